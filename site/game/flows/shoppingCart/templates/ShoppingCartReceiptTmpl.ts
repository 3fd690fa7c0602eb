import { mobileconfig } from 'site/config/MobileConfig';
import { ItemTmpl } from 'site/game/common/templates/ItemTmpl';
import { NoPlaysTmpl } from 'site/game/common/templates/NoPlaysTmpl';
import { WagerItemTmpl } from 'site/game/common/templates/WagerItemTmpl';
import { dollars } from 'site/game/common/utils/costLabels';
import { factsOf } from 'site/game/common/utils/factsOf';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import 'site/skin/purchase.css';
import { type ReceiptEntry, receiptTypes } from '../utils/receiptEntry';

const costOf = ({ type, isFailed, price, inPoints }: ReceiptEntry) => {
  if (isFailed) return html`<span class="pill pill--bad">Not purchased</span>`;
  if (type === 'FREE_WAGER') return html`<span class="pill pill--game">${common.freeTicket}</span>`;
  return inPoints ? `${price} ${common.pointSymbol}` : dollars(price);
};

/** Sharing is drawn into its place once its texts are there. */
const MoreTmpl = ({ id, type, name }: ReceiptEntry) => html`
  <div class="wager-item__actions">
    <span data-qb-selector="share" data-ticket-id="${id}"></span>
    ${
      type === 'WAGER' &&
      mobileconfig.allowFavorites &&
      html`<button type="button" class="btn btn--icon" data-qb-selector="addToFavorites" data-ticket-id="${id}" aria-label="${common.addToFavorites} ${name}">${icon('heart')}</button>`
    }
  </div>`;

const EntryTmpl = (entry: ReceiptEntry) => {
  const { id, type, wager, game, autoRenew, name, isFailed } = entry;
  const cost = costOf(entry);
  if (!wager || !game) return ItemTmpl({ id, name, cost });
  return WagerItemTmpl({
    wager,
    game,
    cost,
    facts: [[`${common.ticketNumber}:`, id], ...factsOf({ wager, game }, autoRenew)],
    more: type !== 'FREE_WAGER' && !isFailed && MoreTmpl(entry),
  });
};

const DiscountTmpl = ({ price }: ReceiptEntry) => html`
  <p class="card"><b>Congratulations!</b> You qualify for a discount of <b>${dollars(price)}</b>. It has been deducted from your shopping cart total.</p>`;

export const ShoppingCartReceiptTmpl = (entries: readonly ReceiptEntry[]) => {
  if (!entries.length) return html`<div class="page">${NoPlaysTmpl('There is no purchase to show here.')}</div>`;
  const shown = entries.filter(({ type }) => receiptTypes.includes(type));
  const hasInstantGame = shown.some(({ type }) => type === 'EINSTANT_WAGER');
  return html`
    <div class="page">
      ${
        shown.some(({ isFailed }) => !isFailed) &&
        html`
          <section class="purchase-done">
            ${icon('circle-check')}
            <b>${common.successfullyPurchased}</b>
            <p>${common.gotoTrans}<a href="#player/mytransactions">${common.transactionHistory}</a>.</p>
          </section>`
      }
      <ul class="wager-list">${shown.map(EntryTmpl)}</ul>
      ${entries.filter(({ type }) => type === 'DISCOUNT').map(DiscountTmpl)}
      ${entries.some(({ type }) => type !== 'EINSTANT_WAGER') && html`<a href="#myTickets" class="btn btn--light btn--block">View All Upcoming draws</a>`}
      ${hasInstantGame && html`<a href="#game/einstants/purchased" class="btn btn--light btn--block">View All Purchased Instant Win games</a>`}
      <div class="bottom-bar">
        <button type="button" class="btn btn--gold" data-qb-selector="showAllGamesPopup">${common.playAnotherGame}</button>
      </div>
    </div>`;
};
