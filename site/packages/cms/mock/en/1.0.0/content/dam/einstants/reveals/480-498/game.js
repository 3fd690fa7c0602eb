// Tells the kit the name, the colour and the cents charged.
vrx.game = { name: 'Quartz Harbor', price: 100, color: '#2c8fb8' };
