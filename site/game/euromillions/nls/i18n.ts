/*
 * Texts of EuroMillions for the shared pages; only `title` is written as markup.
 */
import type { GameTexts } from 'site/game/common/GameTexts';

export const i18n: GameTexts = {
  title: '<i class="game-image euromillions">EuroMillions</i>',
  subHeaderTitle: 'EuroMillions',
  secondaryBallName: 'Lucky Stars',
  numberPickerSecondaryButtonLabel: 'Select Lucky Stars',
};
