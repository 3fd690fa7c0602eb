/*
 * Draws one entry of a receipt, for both the cart's receipt and that of draw games. The entry
 * takes one of three forms: an instant game to play now, a plain item, or a full wager with its
 * facts. The buttons carry the entry's id, by which a handler can tell the ticket.
 */
import { ItemTmpl } from 'site/game/common/templates/ItemTmpl';
import { WagerItemTmpl } from 'site/game/common/templates/WagerItemTmpl';
import { dollars } from 'site/game/common/utils/costLabels';
import { factsOf } from 'site/game/common/utils/factsOf';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import type { ReceiptEntry } from '../utils/receiptEntry';
import 'site/skin/purchase.css';

/**
 * The order matters: a failed purchase shows no price even if it was free, and a free ticket shows
 * its label instead of a price. Otherwise 500 shows as 500 with the point symbol when paid in
 * points, or as $5.00.
 */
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
      html`<button type="button" class="btn btn--icon" data-qb-selector="addToFavorites" data-ticket-id="${id}" aria-label="${common.addToFavorites} ${name}">${icon('heart')}</button>`
    }
  </div>`;

const PlayNowTmpl = ({ id, name }: ReceiptEntry) => html`
  <button type="button" class="btn btn--light btn--block" data-qb-selector="unattempted-game" data-ticket-id="${id}" aria-label="Play now ${name}">Play now</button>`;

export const ReceiptItemTmpl = (entry: ReceiptEntry) => {
  const { id, type, wager, game, autoRenew, name, isFailed, facts } = entry;
  const cost = costOf(entry);
  // Instant play is asked first, so it wins even where the entry has a wager. Without a wager or a
  // game there are no facts to draw, and the name and cost must do.
  if (entry.instantPlay) return ItemTmpl({ id, name, cost, classname: 'einstants', body: PlayNowTmpl(entry) });
  if (!wager || !game) return ItemTmpl({ id, name, cost });
  // A failed wager names no draw and offers no actions. A free ticket names its draw but has no
  // actions either.
  return WagerItemTmpl({
    wager,
    game,
    cost,
    namesDraw: !isFailed,
    facts: [...facts, ...factsOf({ wager, game }, autoRenew)],
    more: type !== 'FREE_WAGER' && !isFailed && MoreTmpl(entry),
  });
};

export const ThanksTmpl = () => html`
  <section class="purchase-done">
    ${icon('circle-check')}
    <b>${common.successfullyPurchased}</b>
    <p>${common.gotoTrans}<a href="#player/mytransactions">${common.transactionHistory}</a>.</p>
  </section>`;
