/*
 * Holds the texts of Mega Millions; title and icon are markup, and the multiplier's extra cost is
 * worded twice, in dollars per play and in points per ticket.
 */
import type { GameTexts } from 'site/game/common/GameTexts';

export const i18n: GameTexts = {
  title: '<i class="game-image mega">Mega Millions</i>',
  subHeaderTitle: 'Mega Millions',
  secondaryBallName: 'Mega Ball',
  numberPickerSecondaryButtonLabel: 'Select Mega Ball',
  megaplier: 'Megaplier',
  multiplierLabel: 'Add Megaplier?',
  multiplierIcon: '<span class="qb-icon qb-icon-multiplier" aria-hidden="true"></span>',
  multiplierHintText: '(Extra $1.00 per Play)',
  multiplierPointsHintText: '(Extra 100 points per ticket)',
  multiplierSummary: 'Megaplier',
};
