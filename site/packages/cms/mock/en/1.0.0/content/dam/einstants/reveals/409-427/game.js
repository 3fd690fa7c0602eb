// Holds what the kit shows and charges, the price in cents.
vrx.game = { name: 'Cobalt Bells', price: 300, color: '#3346b8' };
