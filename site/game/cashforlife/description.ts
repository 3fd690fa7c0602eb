/*
 * Holds the game's description as prose. Its two drawing days and the prizes repeat what config.ts
 * states, so a change there has to be made here too.
 */
import type { GameDescription } from 'site/game/common/templates/GameDetailTmpl';

export const description: GameDescription = {
  introduction: 'Match all six numbers and win $1,000 a day for life; without the Cash Ball it is still $1,000 a week.',
  picks: ['Pick five numbers from 1 to 60.', 'Pick a Cash Ball from 1 to 4.'],
  addOns: [['Vexa Match', 'a second row of numbers that can win at once, for $1.00 more a play.']],
  price: '$2.00',
  drawings: 'Tuesdays and Saturdays',
};
