/*
 * Renders the page for choosing a game: a title above the shared game grid, which gets the games
 * as they were passed.
 */
import type { GameConfig } from 'site/game/common/GameConfig';
import { GameGridTmpl } from 'site/game/common/templates/GameGridTmpl';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';

export const GamesListDialogTmpl = (games: readonly GameConfig[]) => html`
  <div class="page">
    <h1 class="page__title">${common.selectGame}</h1>
    ${GameGridTmpl(games)}
  </div>`;
