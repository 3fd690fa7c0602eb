/*
 * Renders the offer's text above a single button. The route is not part of the markup, so whoever
 * shows the popup has to bind `goToPayment` and go to `paymentPageLink` itself.
 */
import { html, t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';

export interface PaymentSourceOffer {
  text: string;
  /** Route of the page that takes the payment. */
  paymentPageLink: string;
}

export const AddPaymentSourcePopupTmpl = ({ text }: PaymentSourceOffer) => html`
  <div id="addPaymentSourcePopup" class="popup__dialog">
    <h3 class="popup__title">${common.addPaymentSourcePopupHeader}</h3>
    <div class="popup__text">${t(text)}</div>
    <div class="popup__actions">
      <button type="button" id="goToPayment" class="btn btn--primary btn--block">${common.goToPaymentSourceButton}</button>
    </div>
  </div>`;
