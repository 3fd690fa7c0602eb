// Describes the game for the kit; 300 cents show as $3.00.
vrx.game = { name: 'Ember Drift', price: 300, color: '#d9541e' };
