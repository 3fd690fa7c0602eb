/*
 * Builds the page of a game's past draws, with a search panel above the list. At first the panel
 * is empty and hidden, and the list holds placeholder rows; both have ids by which they can be
 * filled later. The toggle's content and the placeholder rows are templates of their own, so
 * either can be rendered again without the page.
 */
import type { GameConfig } from 'site/game/common/GameConfig';
import { WinningNumbersHeaderTmpl } from 'site/game/common/templates/WinningNumbersHeaderTmpl';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import 'site/skin/draw-search.css';
import 'site/skin/past-draw.css';

const texts = common.winningNumbersSection;

/** The past draws of a game, and a search that opens above them. */
export const WinningNumbersTmpl = ({ classname, isKeno }: GameConfig) => html`
  <div class="page game--${classname}">
    ${WinningNumbersHeaderTmpl({ scanButton: 'scanMyTicketSmallOne' })}
    <div class="draw-search__bar">
      <button type="button" class="btn btn--light btn--small" data-qb-selector="search-panel-toggle" aria-expanded="false" aria-controls="search-panel">${SearchToggleTmpl(false)}</button>
      ${isKeno && html`<button type="button" class="btn btn--text btn--small" data-qb-selector="watch">${icon('eye')} ${texts.watchDrawing}</button>`}
    </div>
    <div id="search-panel" class="card fade-in" hidden></div>
    <ul id="winning-numbers-list" class="list draw-search__results">${PastDrawsLoaderTmpl()}</ul>
  </div>`;

/**
 * Gives only what is inside the button. Its `aria-expanded` and the panel's `hidden` have to be
 * changed along with it; the page starts with all three closed.
 */
export const SearchToggleTmpl = (isOpen: boolean) => html`
  ${icon(isOpen ? 'x' : 'search')} <span>${isOpen ? 'Close Search' : texts.searchDrawResults}</span>`;

/** The shape of the list while it loads. */
export const PastDrawsLoaderTmpl = () => html`
  ${Array.from({ length: 6 }, () => html`<li><div class="list__row"><span class="skeleton skeleton--picture"></span><span class="skeleton past-draw past-draw--loading"></span></div></li>`)}`;
