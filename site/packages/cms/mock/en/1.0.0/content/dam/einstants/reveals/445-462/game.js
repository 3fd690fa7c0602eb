// Supplies the kit with title, symbol colour and price in cents.
vrx.game = { name: 'Orchid Lane', price: 100, color: '#1c7a5f' };
