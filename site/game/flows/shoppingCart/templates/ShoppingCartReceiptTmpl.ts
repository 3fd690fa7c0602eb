/*
 * Draws the receipt of a bought cart: thanks, the items, discounts and links to what was bought.
 * Without entries it shows a notice instead.
 */
import { NoPlaysTmpl } from 'site/game/common/templates/NoPlaysTmpl';
import { dollars } from 'site/game/common/utils/costLabels';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { type ReceiptEntry, receiptTypes } from '../utils/receiptEntry';
import { ReceiptItemTmpl, ThanksTmpl } from './ReceiptItemTmpl';

/**
 * The price of a discount entry is the amount taken off, in cents: 250 reads $2.50.
 */
const DiscountTmpl = ({ price }: ReceiptEntry) => html`
  <p class="card"><b>Congratulations!</b> You qualify for a discount of <b>${dollars(price)}</b>. It has been deducted from your shopping cart total.</p>`;

export const ShoppingCartReceiptTmpl = (entries: readonly ReceiptEntry[]) => {
  if (!entries.length) return html`<div class="page">${NoPlaysTmpl('There is no purchase to show here.')}</div>`;
  // Only these types become items in the list. Discounts are picked from the full entries and get
  // cards below it.
  const shown = entries.filter(({ type }) => receiptTypes.includes(type));
  const hasInstantGame = shown.some(({ type }) => type === 'EINSTANT_WAGER');
  // One shown entry that did not fail is enough for the thanks, so a cart that was bought in part
  // has them beside the label of the failed item.
  return html`
    <div class="page">
      ${shown.some(({ isFailed }) => !isFailed) && ThanksTmpl()}
      <ul class="wager-list">${shown.map(ReceiptItemTmpl)}</ul>
      ${entries.filter(({ type }) => type === 'DISCOUNT').map(DiscountTmpl)}
      ${entries.some(({ type }) => type !== 'EINSTANT_WAGER') && html`<a href="#myTickets" class="btn btn--light btn--block">View All Upcoming draws</a>`}
      ${hasInstantGame && html`<a href="#game/einstants/purchased" class="btn btn--light btn--block">View All Purchased Instant Win games</a>`}
      <div class="bottom-bar">
        <button type="button" class="btn btn--gold" data-qb-selector="showAllGamesPopup">${common.playAnotherGame}</button>
      </div>
    </div>`;
};
