/*
 * Renders the wallet page: one row for the balance, one for the winnings that can be cashed out,
 * and a link to top up. It can be rendered before there is a player, and then shows zero amounts.
 */
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { html } from 'site/js/utils/common/html';
import type { PlayerData } from 'site/js/utils/session/PlayerData';
import { common } from 'site/nls/i18n';

const Amount = (name: string, text: string, amount: string) => html`
  <li>
    <div class="list__row">
      <span class="list__main"><span class="list__title">${name}</span><span class="list__detail">${text}</span></span>
      <span class="list__value">${amount}</span>
    </div>
  </li>`;

export const WalletBalanceTmpl = (player?: PlayerData) => {
  // The default covers a player whose amount is undefined, who gets 0 cents through the formatter.
  // Without a player the formatter is not called and the fixed 0.00 stands in both rows.
  const amountOf = (cents = 0) =>
    player
      ? `${common.currencySymbol} ${commonutils.currencyCentsToDollarsFormatted(cents)}`
      : `${common.currencySymbol}0.00`;
  return html`
    <div class="page">
      <h1 class="page__title">${common.myWallet}</h1>
      <ul class="list">
        ${Amount(common.walletBalance, common.walletBalanceText, amountOf(player?.balance))}
        ${Amount(common.walletCashout, common.walletCashoutText, amountOf(player?.winningAmount))}
      </ul>
      <div class="bottom-bar"><a class="btn btn--gold btn--block" href="#player/depositAmount">${common.walletTopUp}</a></div>
    </div>`;
};
