/*
 * Holds the texts of Lucky for Life; maxPayout and gameFrequency together give the top prize,
 * $1,000 a day for life.
 */
import type { GameTexts } from 'site/game/common/GameTexts';

export const i18n: GameTexts = {
  title: 'Edit Numbers',
  winNumberTitle: 'Lucky For Life',
  subHeaderTitle: 'Lucky for Life',
  secondaryBallName: 'Lucky Ball',
  numberPickerSecondaryButtonLabel: 'Select Lucky Ball',
  gameFrequency: 'A day for life',
  maxPayout: '$1,000',
  winningPrizeText: 'Prize',
  dollarWon: 'Amount won',
};
