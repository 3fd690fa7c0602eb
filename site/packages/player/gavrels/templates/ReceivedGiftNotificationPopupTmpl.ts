/*
 * Builds the popup that offers a received gift: who it is from, its amount, the message if there
 * is one, and what the player can do. A signed-in player gets reject and accept; a guest gets only
 * the way to sign in, since accepting needs an account.
 */
import type { GavrelVoucherModel } from 'site/externalServices/qb/js/models/GavrelVoucherModel';
import { html, t } from 'site/js/utils/common/html';
import { decoded } from 'site/js/utils/common/urls';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import { GiftFactsTmpl, giftAmount } from './GiftFactsTmpl';

const Answers = () => html`
  <p class="popup__text">${common.onceYouAcceptTheGavrelAmountWillBeAddedToYourEWalletAccount}</p>
  <div class="popup__actions popup__actions--side-by-side">
    <button type="button" class="btn btn--light" data-qb-selector="reject">${common.reject}</button>
    <button type="button" class="btn btn--primary" data-qb-selector="accept">${common.accept}</button>
  </div>`;

const SignIn = () => html`
  <p class="popup__text">${common.youNeedToBeRegisteredAndLoggedInToBeAbleToAcceptAnGavrel}</p>
  <div class="popup__actions">
    <button type="button" class="btn btn--primary btn--block" data-qb-selector="login">${common.loginRegister}</button>
  </div>`;

export const ReceivedGiftNotificationPopupTmpl = ({ attributes }: GavrelVoucherModel, isAuthenticated: boolean) => {
  // The default covers a creator that is undefined, not one that is null. The name is used three
  // times below: in the title, in the facts and above the message.
  const { creator = '' } = attributes.gift;
  // An empty, null or missing message leaves out the whole block, heading included.
  const { message } = attributes.giftReceiver;
  return html`
    <div class="popup__dialog" id="receivedGiftPopup">
      <span class="popup__icon">${icon('gift')}</span>
      <h3 class="popup__title">${t(common.youHaveReceivedAnGavrelFrom, creator)}</h3>
      ${GiftFactsTmpl([
        [common.from, creator],
        [common.gavrelAmount, giftAmount(attributes)],
      ])}
      ${
        !!message &&
        html`
          <div class="gift-message">
            <h4>${t(common.messageToYou, creator)}:</h4>
            <p>${decoded(message)}</p>
          </div>`
      }
      ${isAuthenticated ? Answers() : SignIn()}
    </div>`;
};
