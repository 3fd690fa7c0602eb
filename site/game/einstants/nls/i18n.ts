import type { GameTexts } from 'site/game/common/GameTexts';

export const i18n: GameTexts = {
  title: 'eInstants',
  filterAlertTitle: 'Filter',
  filterNoResults: 'No results found.',
};
