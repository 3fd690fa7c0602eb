import { html, t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';

/** What the list of plays says at its end when no more fit in, or when there is none yet. */
export const WagerTicketsErrorTmpl = (state: 'full' | 'empty') => html`
  <li data-qb-selector="wager-ticket-info-${state}">
    <div class="alert in alert--warning" role="alert">
      <div class="alert__text">${t(state === 'full' ? common.PurchaseLimitMsg : common.selectOneBoardMsg)}.</div>
    </div>
  </li>`;
