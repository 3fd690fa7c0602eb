// Gives the kit this game's name, price in cents and colour.
vrx.game = { name: 'Velvet Canyon', price: 500, color: '#8c2f5e' };
