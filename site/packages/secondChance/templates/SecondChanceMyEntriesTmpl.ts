/*
 * Draws the page of a player's entries, with five placeholders in the list until it is filled.
 */
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import 'site/skin/second-chance.css';

export const SecondChanceMyEntriesTmpl = () => html`
  <div class="page">
    <h1 class="page__title">${common.myEntries}</h1>
    <div data-qb="filters"></div>
    <div>
      <ul class="wager-list" data-qb="entries">
        ${Array.from({ length: 5 }, () => html`<li class="skeleton skeleton--card"></li>`)}
      </ul>
    </div>
  </div>`;

/**
 * A list item, because it stands inside the `ul` in place of the entries.
 */
export const NoResultsTmpl = () => html`<li class="empty-state empty-state--part">${common.noResults}</li>`;
