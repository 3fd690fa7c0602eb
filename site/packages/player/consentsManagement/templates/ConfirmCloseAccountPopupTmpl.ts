/*
 * Markup of the warning before an account is closed with its data. The data-answer values are
 * passed on as the answer itself, so they must stay equal to those CloseAccountView compares with.
 */
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';

const { gdpr } = common;

export const ConfirmCloseAccountPopupTmpl = () => html`
  <div class="popup__dialog">
    <h3 class="popup__title">${common.warning}</h3>
    <p class="popup__text">${gdpr.accountClosureConfirmation}</p>
    <div class="popup__actions">
      <button type="button" class="btn btn--primary btn--block" data-answer="requestData">${gdpr.requestData}</button>
      <button type="button" class="btn btn--danger btn--block" data-answer="close">${gdpr.continueClosure}</button>
    </div>
  </div>`;
