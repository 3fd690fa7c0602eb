/*
 * Draws the cart, or the digital playslips that take its place where the configuration says
 * convenience. Entries with a wager and a game get the full form with facts and actions, others a
 * plain one with deletion alone. Free tickets follow the entries in the same list. Buttons and
 * switches of an entry carry its item's id, so that handlers can find the item again.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import type { CartTotals, ShoppingCartModel } from 'site/externalServices/qb/js/models/ShoppingCartModel';
import type { GameConfig } from 'site/game/common/GameConfig';
import { ItemTmpl } from 'site/game/common/templates/ItemTmpl';
import { PlayCountTmpl } from 'site/game/common/templates/PlayCountTmpl';
import { WagerItemTmpl } from 'site/game/common/templates/WagerItemTmpl';
import { dollars } from 'site/game/common/utils/costLabels';
import { factsOf } from 'site/game/common/utils/factsOf';
import { type CartEntry, costText } from 'site/game/flows/shoppingCart/utils/cartEntries';
import { html, t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import { image } from 'site/skin/images';

/** A play that the cart has earned: it gets its numbers when the cart is bought. */
interface FreeTicket {
  gameName: string;
  /**
   * May be absent; the ticket is then named by gameName and has no class of its own.
   */
  game?: GameConfig;
  plays: number;
}

export interface ShownCart {
  model: ShoppingCartModel;
  /**
   * What is paid for. The limit on items and the empty state go by these alone, not by the free
   * tickets.
   */
  entries: readonly CartEntry[];
  freeTickets: readonly FreeTicket[];
  /** Of the player; nothing where there are none to pay with. */
  points?: number;
}

const DeleteTmpl = ({ item, name }: CartEntry) => html`
  <button type="button" class="btn btn--icon" data-trigger="deleteWager" data-item-id="${item.id}" aria-label="${common.deleteLabel} ${name}">${icon('trash-2')}</button>`;

/**
 * The box is drawn from the entry's own state, so it shows the right choice after each render.
 */
const PointsSwitchTmpl = ({ item, inPoints }: CartEntry) => html`
  <label class="switch"><input type="checkbox" data-qb-selector="useLoyaltyPoints" data-item-id="${item.id}" ${inPoints && 'checked'}><span>${common.rewards.PayWithLoyaltyPoints}</span></label>`;

/** What is paid in points can always be paid in money again. */
const hasPointsSwitch = ({ game, autoRenew, price, inPoints }: CartEntry, points = -1) =>
  inPoints || (autoRenew === undefined && !game?.isKeno && points >= price);

/**
 * The points decide on the switch: at a price of 500, a player with 500 points gets it and one
 * with 499 does not. Unknown points count as -1, so that even a price of 0 offers no switch. An
 * entry already paid in points keeps its switch whatever the balance is.
 */
const EntryTmpl = (entry: CartEntry, points?: number) => {
  const { item, wager, game, autoRenew, name } = entry;
  const id = String(item.id ?? '');
  const cost = costText(entry);
  // Facts, playslip and editing all need the wager and its game, so an entry that lacks either can
  // only be deleted.
  if (!wager || !game) {
    const classname = entry.item.get('type') === 'EINSTANT_WAGER' ? 'einstants' : undefined;
    return ItemTmpl({ id, name, cost, classname, actions: DeleteTmpl(entry) });
  }
  // The ticket number comes before the facts of the wager. A defined autoRenew, even false, takes
  // away the button for favourites, just as it rules out switching to points.
  return WagerItemTmpl({
    wager,
    game,
    cost,
    namesDraw: true,
    facts: [[`${common.ticketNumber}:`, id], ...factsOf({ wager, game }, autoRenew)],
    body: html`
      ${hasPointsSwitch(entry, points) && PointsSwitchTmpl(entry)}
      <button type="button" class="btn btn--light btn--small" data-qb-selector="showPlayslipPopupForWager" data-item-id="${id}">${icon('qr-code')} ${common.Playslip}</button>`,
    actions: html`
      ${
        autoRenew === undefined &&
        html`<button type="button" class="btn btn--icon" data-qb-selector="addToFavorites" data-item-id="${id}" aria-label="${common.addToFavorites} ${name}">${icon('heart')}</button>`
      }
      <button type="button" class="btn btn--icon" data-qb-selector="editTicket" data-item-id="${id}" aria-label="${common.editTicket} ${name}">${icon('pencil')}</button>
      ${DeleteTmpl(entry)}`,
  });
};

/**
 * The ticket has no item in the cart, so its place in the list makes the id: free-0, free-1 and so
 * on. For the same reason it has no actions.
 */
const FreeTicketTmpl = ({ gameName, game, plays }: FreeTicket, index: number) =>
  ItemTmpl({
    id: `free-${index}`,
    name: game?.displayName ?? gameName,
    classname: game?.classname,
    detail: PlayCountTmpl(plays),
    cost: html`<span class="pill pill--game">${common.freeTicket}</span>`,
    details: html`<p>${t(common.freeTicketDetailsInfo, game?.displayName ?? gameName)}</p>`,
  });

/** Money, points or both; money where there is nothing to pay. */
const TotalsTmpl = ({ money, points }: CartTotals) => html`
  ${(money > 0 || !points) && html`<b data-qb-selector="playTotal">${dollars(money)}</b>`}
  ${points > 0 && html`<b data-qb-selector="pointsTotal">${points} ${common.points}</b>`}`;

/** With playslips in the place of a cart there is nothing to check out. */
export const ShoppingCartTmpl = ({ model, entries, freeTickets, points }: ShownCart) => {
  // Decides on the title, the words for an empty cart and whether there is a checkout at all.
  const sells = !mobileconfig.convenience;
  const title = sells ? common.shoppingCart : common.digitalPlayslip;
  // Free tickets are not looked at here, so without entries the page is empty even if some were
  // passed. The checkout button stays in view but is disabled, and its selector differs from that
  // of the working one below.
  if (!entries.length) {
    return html`
      <div class="page">
        <h1 class="page__title">${title}</h1>
        <section class="empty-state">
          <img class="empty-state__picture" src="${image('playslips-empty')}" alt="">
          <h2 class="empty-state__title">${sells ? common.yourShoppingCartEmpty : common.yourDigitialPlayslipEmpty}</h2>
          <div class="empty-state__text">${t(common.cartEmptyMessage)}</div>
          <button type="button" class="btn btn--gold" data-qb-selector="showAllGamesPopup">${common.playNow}</button>
        </section>
        ${sells && html`<div class="bottom-bar"><button type="button" class="btn btn--gold" data-qb-selector="playNow" disabled>${common.checkout}</button></div>`}
      </div>`;
  }
  // A single instant game hides the button for the playslip of the whole cart, while draw games
  // keep their own buttons.
  const hasInstantGame = entries.some(({ item }) => item.get('type') === 'EINSTANT_WAGER');
  // The button to add a game goes once the limit is reached: with a limit of 10 it is there at 9
  // entries and gone at 10. The totals come from the model and are not summed up from the entries.
  // Money of 0 with 500 points shows the points alone, and 0 of both shows $0.00.
  return html`
    <div class="page">
      <h1 class="page__title">${title}</h1>
      ${freeTickets.length > 0 && html`<p class="card">${common.freeTicketCongratMsgTop}</p>`}
      <ul class="wager-list">
        ${entries.map((entry) => EntryTmpl(entry, points))}
        ${freeTickets.map(FreeTicketTmpl)}
      </ul>
      ${
        entries.length < mobileconfig.maximumShoppingCartItems &&
        html`<button type="button" class="btn btn--light btn--block" data-qb-selector="showAllGamesPopup">${common.playNow}</button>`
      }
      <div class="bottom-bar bottom-bar--side-by-side">
        <div class="bottom-bar__total"><span>${common.total}</span><span data-qb-selector="totalWrapper" role="status">${TotalsTmpl(model.getTotals())}</span></div>
        ${
          mobileconfig.ageVerificationEnabled &&
          !hasInstantGame &&
          html`<button type="button" class="btn btn--light" data-qb-selector="showPlayslipPopupForCart">${common.Playslip}</button>`
        }
        ${sells && html`<button type="button" class="btn btn--gold" data-qb-selector="checkout">${common.checkout}</button>`}
      </div>
    </div>`;
};
