import { html, t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';

/** What the plays list says when it is full and when it is empty; who appends it removes the one that does not apply. */
export const WagerTicketsErrorTmpl = () => html`
  <li class="alert in alert--warning" role="alert" data-qb-selector="wager-ticket-info-full"><div class="alert__text">${t(common.PurchaseLimitMsg)}.</div></li>
  <li class="alert in alert--warning" role="alert" data-qb-selector="wager-ticket-info-empty"><div class="alert__text">${t(common.selectOneBoardMsg)}.</div></li>`;
