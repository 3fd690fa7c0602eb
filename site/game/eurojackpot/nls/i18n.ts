/*
 * Texts of EuroJackpot for the shared pages; `title` is markup, the others plain text.
 */
import type { GameTexts } from 'site/game/common/GameTexts';

export const i18n: GameTexts = {
  title: '<i class="game-image eurojackpot">EuroJackpot</i>',
  subHeaderTitle: 'EuroJackpot',
  secondaryBallName: 'EuroNumber',
  numberPickerSecondaryButtonLabel: 'Select EuroNumbers',
};
