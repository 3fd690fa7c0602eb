import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';

/** What the wager costs, and its code for a retailer's terminal. */
export const TotalWithPlayslipTmpl = () => html`
  <p class="bottom-bar__total">
    <span>${common.total} <b><output data-qb-selector="total"></output></b></span>
    <button type="button" class="btn btn--text btn--small" data-qb-selector="generateQCode">${icon('qr-code')} ${common.Playslip}</button>
  </p>`;
