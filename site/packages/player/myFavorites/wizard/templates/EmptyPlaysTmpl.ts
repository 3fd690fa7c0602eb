import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';

/** In place of the plays. */
export const EmptyPlaysTmpl = () => html`
  <li class="empty-state empty-state--part" data-qb-selector="wager-ticket-info-empty">
    <p class="empty-state__title">${common.emptyFavPlays}</p>
    <p class="empty-state__text">${common.emptyFavPlaysDescription}</p>
  </li>`;
