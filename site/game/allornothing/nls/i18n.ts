/*
 * Gives the game's display texts; `title` is HTML, not plain text.
 */
import type { GameTexts } from 'site/game/common/GameTexts';

export const i18n: GameTexts = {
  title: '<i class="game-image aon">All or Nothing</i>',
  maxPayout: '$100,000',
};
