/*
 * Holds the texts of the Lotto game; the icon is markup hidden from screen readers, so the label
 * has to carry the meaning.
 */
import type { GameTexts } from 'site/game/common/GameTexts';

export const i18n: GameTexts = {
  title: 'Edit Numbers',
  subHeaderTitle: 'Lotto',
  megaplier: 'Vexa Match',
  multiplierLabel: 'Add ReveRadaz?',
  multiplierIcon: '<span class="qb-icon qb-icon-vexa-match" aria-hidden="true"></span>',
  multiplierText: 'Vexa Match',
  numberPickerSecondaryButtonLabel: 'Select numbers',
  drawingSchedule: 'Draws twice a week',
  winningPrizeText: 'Prize',
  dollarWon: 'Amount won',
};
