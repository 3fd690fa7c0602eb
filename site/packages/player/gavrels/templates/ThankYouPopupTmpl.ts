/*
 * Asks the player whether to thank the giver, with the message in full above the choice. The text
 * comes from the same thankYouText that acceptGift sends, so what the player reads here and what
 * the giver gets cannot drift apart.
 */
import type { GavrelVoucherModel } from 'site/externalServices/qb/js/models/GavrelVoucherModel';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { thankYouText } from '../utils/thankYouText';
import 'site/skin/gift.css';

export const ThankYouPopupTmpl = (gift: GavrelVoucherModel) => html`
  <div class="popup__dialog" id="thankYouPopup">
    <h3 class="popup__title">${common.wantToSayThankYouTo} ${gift.get('gift').creator}?</h3>
    <div class="gift-message">
      <h4>${common.yourThankYouMessage}:</h4>
      <p>${thankYouText(gift)}</p>
    </div>
    <div class="popup__actions">
      <button type="button" class="btn btn--primary btn--block" data-qb-selector="sendThankYou">${common.sendThankYouMessage}</button>
      <button type="button" class="btn btn--light btn--block" data-qb-selector="skip">${common.skip}</button>
    </div>
  </div>`;
