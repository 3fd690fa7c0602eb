/*
 * Shows the gift for a last look before it is paid: receiver, amount and message, with one button
 * to send it and one to go back and change it.
 */
import type { GavrelVoucherModel } from 'site/externalServices/qb/js/models/GavrelVoucherModel';
import { html } from 'site/js/utils/common/html';
import { decoded } from 'site/js/utils/common/urls';
import { common } from 'site/nls/i18n';
import { GiftFactsTmpl, giftAmount } from './GiftFactsTmpl';

export const SentGiftReviewPopupTmpl = ({ attributes }: GavrelVoucherModel) => {
  // Only one contact is shown, the email before the phone number. Name and contact are joined as
  // markup because a line break stands between them.
  const { name, email, phoneNumber, message } = attributes.giftReceiver;
  return html`
    <div class="popup__dialog">
      <h3 class="popup__title">${common.reviewYourGavrelDetails}:</h3>
      ${GiftFactsTmpl([
        [common.sendTo, html`${decoded(name ?? '')}<br>${email || phoneNumber}`],
        [common.gavrelAmount, giftAmount(attributes)],
      ])}
      <div class="gift-message">
        <h4>${common.yourMessage}:</h4>
        <p>${decoded(message ?? '')}</p>
      </div>
      <div class="popup__actions">
        <button type="button" class="btn btn--gold btn--block" data-qb-selector="sendGavrelNow">${common.sendGavrelNow}</button>
        <button type="button" class="btn btn--light btn--block" data-qb-selector="popupClose">${common.changeDetails}</button>
      </div>
    </div>`;
};
