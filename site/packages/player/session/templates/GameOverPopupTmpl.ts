/*
 * Builds the popup for a guest whose last purchase has used the voucher up, which
 * GameOverPopupView shows unless isWithoutFunds is set. The tip, the line on options and the ways
 * on are shared with NoFundPopupTmpl.
 */
import { html, t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { GuestWaysOnTmpl } from 'site/packages/venuo/anonymousVouchers/templates/GuestWaysOnTmpl';
import { icon } from 'site/skin/icons';

export const GameOverPopupTmpl = () => {
  const texts = common.gameOverPopup;
  return html`
    <div id="gameOverPopup" class="popup__dialog">
      <span class="popup__icon">${icon('info')}</span>
      <h2 class="popup__title">${t(texts.gameOverHeader)}</h2>
      <p>${t(texts.gameOverSubHeader)}</p>
      <p class="popup__text">${t(texts.gameOverBody)}</p>
      <p class="popup__text">${t(texts.gameOverBodyTip1)}</p>
      <p>${t(texts.gameOverOptionsTip)}</p>
      ${GuestWaysOnTmpl(texts)}
    </div>`;
};
