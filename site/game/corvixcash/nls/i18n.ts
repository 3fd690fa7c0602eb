/*
 * Gives the game's own wording for shared labels; `title` contains markup, the others plain text.
 */
import type { GameTexts } from 'site/game/common/GameTexts';

export const i18n: GameTexts = {
  title: '<i class="game-image corvixcash">Corvix cash</i>',
  winNumberTitle: 'Corvix Cash',
  subHeaderTitle: 'Corvix Cash',
  megaplier: 'Vexa Match',
  multiplierText: 'Vexa Match',
  winningPrizeText: 'Prize',
  dollarWon: 'Amount won',
};
