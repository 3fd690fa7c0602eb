/*
 * Draws the inside of a filter panel: a bar with its controls above an empty area for the view.
 * The back button starts hidden. The heading's id is built from `id`, so 'games' gives
 * 'gamesTitle', which the panel's element can use as its label.
 */
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';

export const FilterPanelTmpl = ({ id }: { id: string }) => html`
  <div class="filter-panel__bar">
    <button type="button" class="btn btn--text btn--icon panelClose" aria-label="${common.close}">${icon('x')}</button>
    <button type="button" class="btn btn--text btn--icon panelBack" aria-label="${common.back}" hidden>${icon('chevron-left')}</button>
    <h2 id="${id}Title" class="filter-panel__title">${common.refine}</h2>
    <button type="button" class="btn btn--text panelDone">${common.done}</button>
  </div>
  <div class="filter-panel__content">
    <div class="view-content mainNav"></div>
  </div>`;
