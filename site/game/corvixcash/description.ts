/*
 * Holds the game's description as ready text; prices and drawing days are written out here, not
 * computed from the configuration.
 */
import type { GameDescription } from 'site/game/common/templates/GameDetailTmpl';

export const description: GameDescription = {
  introduction: 'Five numbers, and a jackpot that grows until somebody matches them all.',
  picks: ['Pick five numbers from 1 to 39.'],
  addOns: [['Vexa Match', 'a second row of numbers that can win at once, for $1.00 more a play.']],
  price: '$1.00',
  drawings: 'Wednesdays and Sundays',
};
