/*
 * Builds the popup for a guest when something could not be paid, chosen by isWithoutFunds. Its own
 * header and body stand in the same group of texts as those of GameOverPopupTmpl.
 */
import { html, t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { GuestWaysOnTmpl } from 'site/packages/venuo/anonymousVouchers/templates/GuestWaysOnTmpl';
import { icon } from 'site/skin/icons';

export const NoFundPopupTmpl = () => {
  const texts = common.gameOverPopup;
  return html`
    <div id="noFundPopup" class="popup__dialog">
      <span class="popup__icon">${icon('wallet')}</span>
      <h2 class="popup__title">${t(texts.noFundHeader)}</h2>
      <p class="popup__text">${t(texts.noFundBody)}</p>
      <p class="popup__text">${t(texts.gameOverBodyTip1)}</p>
      <p>${t(texts.gameOverOptionsTip)}</p>
      ${GuestWaysOnTmpl(texts)}
    </div>`;
};
