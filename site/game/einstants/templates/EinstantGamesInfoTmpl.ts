/*
 * Renders the page of one instant game: its picture, its name, an area for tabs and the buttons to
 * try or to buy. Without a game the same frame comes out with skeletons, the loading text as its
 * title and both buttons disabled, so neither can be pressed before there is a game to start.
 */
import type { EinstantRevealSummary } from 'site/externalServices/qb/js/models/EinstantRevealSummary';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { GamePictureTmpl } from './GameTileTmpl';

/**
 * Fills the tab area even when the game is known, since the template is handed no tab content.
 */
const Shape = () => html`
  <div role="tabpanel" aria-busy="true">
    <span class="skeleton skeleton--title"></span>
    <span class="skeleton skeleton--text"></span>
  </div>`;

/** Without a game its shape. */
export const EinstantGamesInfoTmpl = (game?: EinstantRevealSummary) => html`
  <div class="page instant-page">
    <div class="instant-page__banner">${game ? GamePictureTmpl(game) : html`<span class="skeleton"></span>`}</div>
    <h1 class="page__title">${game?.get('name') ?? common.loading}</h1>
    <div data-qb-selector="tabs">${Shape()}</div>
    <div class="bottom-bar bottom-bar--side-by-side">
      <button type="button" class="btn btn--light" data-qb-selector="try" ${!game && 'disabled'}>${common.try}</button>
      <button type="button" class="btn btn--gold" data-qb-selector="buy" ${!game && 'disabled'}>${common.buyAndPlay}</button>
    </div>
  </div>`;
