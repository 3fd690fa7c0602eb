// Names, prices and colours this game, with the price in cents.
vrx.game = { name: 'Orchid Lane Deluxe', price: 300, color: '#7a2d8c' };
