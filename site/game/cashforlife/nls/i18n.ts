/*
 * Plain texts of one game; since `megaplier` is there, the draw results can print a line with the
 * multiplier.
 */
import type { GameTexts } from 'site/game/common/GameTexts';

export const i18n: GameTexts = {
  title: 'Edit Numbers',
  winNumberTitle: 'Cash For Life',
  subHeaderTitle: 'Cash for Life',
  secondaryBallName: 'Cash Ball',
  numberPickerSecondaryButtonLabel: 'Select Cash Ball',
  megaplier: 'Vexa Match',
  gameFrequency: 'A day for life',
  maxPayout: '$1,000',
  winningPrizeText: 'Prize',
  dollarWon: 'Amount won',
};
