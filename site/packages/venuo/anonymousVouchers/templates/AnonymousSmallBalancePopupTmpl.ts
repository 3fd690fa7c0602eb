/*
 * Builds the popup for a returning guest whose balance is low: a warning, the amount and some tips
 * take the place of a grid of games. The lowBalancePopup texts also go whole to GuestWaysOnTmpl,
 * which takes its button labels from them.
 */
import { html, t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import { GuestBalanceTmpl } from './GuestBalanceTmpl';
import { GuestWaysOnTmpl } from './GuestWaysOnTmpl';

/** Takes cents. */
export const AnonymousSmallBalancePopupTmpl = (balance: number) => {
  const texts = common.myVoucher.lowBalancePopup;
  return html`
    <div class="popup__dialog">
      <span class="popup__icon">${icon('triangle-alert')}</span>
      <h2 class="popup__title">${t(texts.previousSessionStillActive)}</h2>
      <p class="guest-balance__low">${icon('wallet')} <b>${t(texts.yourBalanceBelow)}</b></p>
      ${GuestBalanceTmpl(texts.yourBalance, balance)}
      <p class="popup__text">${t(texts.tip1)}</p>
      <p class="popup__text">${t(texts.tip2)}</p>
      <p>${t(texts.buttonsTip)}</p>
      ${GuestWaysOnTmpl(texts)}
    </div>`;
};
