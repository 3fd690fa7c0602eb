/*
 * Builds the popup that confirms a scanned voucher, with the guest's balance, a small grid of
 * games and a button for the way home. Unlike a greeting that uses GuestWaysOnTmpl, it offers no
 * other voucher and no registration.
 */
import type { GameConfig } from 'site/game/common/GameConfig';
import { GameGridTmpl } from 'site/game/common/templates/GameGridTmpl';
import { html, t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import { GuestBalanceTmpl } from './GuestBalanceTmpl';

interface Greeting {
  /** Cents. */
  balance: number;
  games: readonly GameConfig[];
}

export const AnonymousVoucherScanCallbackPopupTmpl = ({ balance, games }: Greeting) => {
  // The guest message and balance label stand one level above this popup's own texts, so they are
  // taken from myVoucher itself.
  const { voucherScannedPopup: texts, guestMessage, yourBalance } = common.myVoucher;
  return html`
    <div class="popup__dialog">
      <span class="popup__icon">${icon('circle-check')}</span>
      <h2 class="popup__title">${t(texts.title)}</h2>
      <p class="popup__text">${t(texts.tip1)}</p>
      <h3>${t(guestMessage)}</h3>
      ${GuestBalanceTmpl(yourBalance, balance)}
      ${GameGridTmpl(games, 'game-grid--small')}
      <button type="button" class="btn btn--text btn--block" data-qb-selector="redirectHome">${icon('house')} ${t(texts.home)}</button>
    </div>`;
};
