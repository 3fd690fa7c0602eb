/*
 * Supplies the Powerball wording for the shared GameTexts shape. title and multiplierIcon carry
 * markup, so they show properly only when inserted as HTML, while the other entries are plain
 * text.
 */
import type { GameTexts } from 'site/game/common/GameTexts';

export const i18n: GameTexts = {
  title: '<i class="game-image powerball">Powerball</i>',
  subHeaderTitle: 'Powerball',
  secondaryBallName: 'Powerball',
  numberPickerSecondaryButtonLabel: 'Select Powerball',
  megaplier: 'Power Play',
  multiplierLabel: 'Add Power Play?',
  multiplierIcon: '<span class="qb-icon qb-icon-powerplay" aria-hidden="true"></span>',
  multiplierHintText: '(Extra $1.00 per Play)',
  multiplierPointsText: '(Extra 100 points per Play)',
  multiplierSummary: 'Power Play',
  doubleplay: 'Double Play',
  doubleplayLabel: 'Add Double Play?',
  doubleplayHintText: '(Extra $1.00 per Play)',
};
