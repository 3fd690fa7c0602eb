/*
 * Builds the popup that shows a returning guest the voucher's balance, a small grid of games and
 * the buttons for going on. The bigBalancePopup texts are handed whole to GuestWaysOnTmpl, so they
 * must hold its button labels beside the title and balance label used here.
 */
import type { GameConfig } from 'site/game/common/GameConfig';
import { GameGridTmpl } from 'site/game/common/templates/GameGridTmpl';
import { html, t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import { GuestBalanceTmpl } from './GuestBalanceTmpl';
import { GuestWaysOnTmpl } from './GuestWaysOnTmpl';

interface Greeting {
  /** Cents. */
  balance: number;
  games: readonly GameConfig[];
}

export const AnonymousBigBalancePopupTmpl = ({ balance, games }: Greeting) => {
  const texts = common.myVoucher.bigBalancePopup;
  return html`
    <div class="popup__dialog">
      <span class="popup__icon">${icon('triangle-alert')}</span>
      <h2 class="popup__title">${t(texts.previousSessionIsStillActive)}</h2>
      ${GuestBalanceTmpl(texts.yourBalance, balance)}
      ${GameGridTmpl(games, 'game-grid--small')}
      ${GuestWaysOnTmpl(texts)}
    </div>`;
};
