/*
 * Describes Lucky for Life to players; the six numbers to match are the five picks plus the Lucky
 * Ball.
 */
import type { GameDescription } from 'site/game/common/templates/GameDetailTmpl';

export const description: GameDescription = {
  introduction: 'Match all six numbers and win $1,000 a day for the rest of your life.',
  picks: ['Pick five numbers from 1 to 48.', 'Pick a Lucky Ball from 1 to 18.'],
  price: '$2.00',
  drawings: 'Mondays and Thursdays',
};
