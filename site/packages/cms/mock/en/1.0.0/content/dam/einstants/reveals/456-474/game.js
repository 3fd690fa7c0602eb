// Sets the game the kit plays; 50 cents show as $0.50.
vrx.game = { name: 'Nimbus Grid', price: 50, color: '#2757c9' };
