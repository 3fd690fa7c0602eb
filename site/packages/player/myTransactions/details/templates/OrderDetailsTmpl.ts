/*
 * Draws the entries of an order as up to two lists, first what was bought and then what failed.
 * `Entry` sends each one to a renderer by the keys that it carries; plays of known games get the
 * full wager item with facts, promotion and button, and the rest a simpler item. Prices arrive
 * settled from `orderEntries`, so the code here just formats them. `isFailed` decides the
 * grouping, the status pill, the facts and the promotion notice alike, which keeps these in step
 * for an entry.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { ItemTmpl } from 'site/game/common/templates/ItemTmpl';
import { WagerItemTmpl } from 'site/game/common/templates/WagerItemTmpl';
import { dollars } from 'site/game/common/utils/costLabels';
import type { Fact } from 'site/game/common/utils/factsOf';
import type { GameWager } from 'site/game/common/utils/gameWagers';
import { wagerutils } from 'site/game/common/utils/WagerUtils';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import { HistoryUtils } from '../../utils/HistoryUtils';
import {
  type InstantEntry,
  isFailed,
  type OrderEntry,
  type OtherEntry,
  type PlayEntry,
  type Promotion,
} from '../utils/orderEntries';
import { EntryFactsTmpl } from './EntryTmpl';

const yesNo = (flag?: boolean) => (flag ? common.yes : common.no);

/**
 * A subscription of 26 draws reads "26 (…)" with its length in words, if there is such a text for
 * the game; otherwise the bare number is shown.
 */
const drawsText = ({ wager, game }: GameWager, isSubscription: boolean) => {
  const draws = wager.get('duration');
  const weeks = isSubscription && wagerutils.createSubscriptionText(draws, game.apiName);
  return weeks ? `${draws} (${weeks})` : draws;
};

/** A ticket that was not sold has no number. */
const factsOf = (entry: PlayEntry, play: GameWager): Fact[] => {
  const { id, status, subscription } = entry;
  const { wager, game } = play;
  const { betType, drawNames, drawWeeks, multiplier, addonPlayed, addonWagers, boards } = wager.attributes;
  const isSold = !isFailed(entry);
  // Zero means that there is no cost per draw to show, and drops that fact.
  const stake = wagerutils.calculateStake(wager);
  const { megaplier } = game.i18n;
  // The order here is the order on the page. A condition that does not hold leaves false or
  // undefined in its place, and the filter at the end removes these; a value of 0 inside a pair,
  // such as a count of boards, stays.
  const facts: (Fact | false | undefined)[] = [
    [common.type, subscription ? common.typeSubscription : common.typeWager],
    subscription && [common.subscriptionId, subscription.id],
    !!betType && game.isPickGame && [common.playStyle, wagerutils.getBetTypeLabel(wager, betType) ?? betType],
    !!drawNames?.length && [common.drawSelection, drawNames.join(', ')],
    stake > 0 && [common.drawCost, dollars(stake)],
    !!drawWeeks && [common.advancePlay, drawWeeks],
    isSold && [common.cartPurchaseID, commonutils.getMaskedId(id)],
    [common.cartNumberOfDraws, drawsText(play, Boolean(subscription))],
    subscription && [common.cartContinuousPlay, yesNo(subscription.autoRenew)],
    !!megaplier && [subscription ? megaplier : common.multiplier, yesNo(multiplier)],
    isSold && !!status && [common.status, subscription ? HistoryUtils.getTransactionTypeName(status) : status],
    addonPlayed && [common.addOn, dollars(addonWagers?.[0]?.boards[0]?.stake ?? 0)],
    isSold && [common.boards, boards.length],
  ];
  return facts.filter((fact) => !!fact);
};

/**
 * The order of the checks matters. A coupon shows its number even at a price of 0, but a voucher
 * does not, since the check for 0 comes before it.
 */
const promotionText = ({ prizeType, description = '', prize }: Promotion, price: number) => {
  if (prizeType === 'COUPON_PRIZE') {
    return `${description}. ${common.couponNumber} ${prize?.couponPrize?.coupounNumber ?? ''}`;
  }
  // A free ticket's entry has the price 0; with no description of its own it reads "Free Ticket".
  if (price === 0) return description || common.freeTicket;
  if (prizeType === 'VOUCHER_PRIZE') {
    return `${description}. ${common.YOUR_VOUCHER_NUMBER} ${prize?.voucherPrize?.voucherNbr ?? ''}`;
  }
  // Other kinds of prize add nothing to the general notice.
  return prizeType === 'DISCOUNT' || prizeType === 'CASH_PRIZE' ? description : '';
};

const PromotionTmpl = (entry: PlayEntry) => {
  const { promotion, price } = entry;
  if (!promotion) return false;
  // A failed play never claims that its promotion was applied. It gets a notice of its own if a
  // free ticket had been requested, and none otherwise.
  if (!isFailed(entry)) {
    return html`<p class="history__notice">${icon('gift')} <span>${common.promotionApplied}${promotionText(promotion, price)}</span></p>`;
  }
  return (
    Boolean(promotion.freeTicketRequest) &&
    html`<p class="history__notice history__notice--bad">${common.promotionFailed}</p>`
  );
};

/** Statuses stand in capitals on this page. */
const withStatus = (cost: string, entry: OrderEntry) =>
  isFailed(entry)
    ? html`
      <span class="history__amount">
        ${cost} <span class="pill pill--bad">${HistoryUtils.unsoldText(entry.status).toUpperCase()}</span>
      </span>`
    : cost;

/**
 * The sign goes before the currency: -150 becomes "-$1.50", because `dollars` is given the
 * absolute value.
 */
const costOf = (entry: PlayEntry | OtherEntry, inPoints: boolean) => {
  const { price } = entry;
  const text = inPoints ? HistoryUtils.pointsText(price) : `${price < 0 ? '-' : ''}${dollars(Math.abs(price))}`;
  return withStatus(text, entry);
};

/**
 * The button needs the item's id, which it carries in `data-item`, so an item without one gets no
 * button. Neither does a free play, which cannot be bought by itself.
 */
const PlayTmpl = (entry: PlayEntry, canBuyAgain: boolean) => {
  const { id, wager, game, isFree } = entry;
  const cost = costOf(entry, wager.get('paymentType') === 'POINTS');
  const name = wager.get('gameName') ?? '';
  // Facts and button both need the game's configuration; without it the name that was sent and the
  // cost are all there is.
  if (!game) return ItemTmpl({ id, name, cost });
  const buttonText = mobileconfig.convenience ? common.addToDigitalPlayslip : common.addToCart;
  // The item is told to be unfolded. Labels end in exactly one colon: "Type" and "Type:" both
  // become "Type:".
  return WagerItemTmpl({
    wager,
    game,
    cost,
    isUnfolded: true,
    isPlayslip: true,
    facts: factsOf(entry, { wager, game }).map(([label, value]) => [label.replace(/:?$/, ':'), value]),
    more: html`
      ${PromotionTmpl(entry)}
      ${canBuyAgain && !!id && !isFree && html`<button type="button" class="btn btn--light btn--block" data-qb-selector="addToCart" data-item="${id}" aria-label="${buttonText} ${game.displayName}">${buttonText}</button>`}`,
  });
};

const InstantGameTmpl = (entry: InstantEntry) => {
  const { id, instantGame } = entry;
  // Missing ids fall back to empty strings, so their facts stay on the page with no value, while a
  // missing client wager id drops its fact.
  const { amount, clientWagerId, revealId = '', revealName = '', revealVersionId = '' } = instantGame;
  return ItemTmpl({
    id,
    name: revealName,
    classname: 'einstants',
    cost: withStatus(HistoryUtils.moneyText(Number(amount)), entry),
    body: EntryFactsTmpl([
      !!clientWagerId && [common.clientWagerId, commonutils.getMaskedId(clientWagerId)],
      [common.revealId, revealId],
      [common.revealVersion, revealVersionId],
    ]),
  });
};

/**
 * The title is the description, else the name of the type, else a general word. The type moves to
 * the detail line when a description has taken the title, so it does not appear twice.
 */
const OtherTmpl = (entry: OtherEntry) => {
  const { id, type, description, inPoints } = entry;
  // `GIFT_VOUCHER` is looked up as "GIFT VOUCHER" and reads "Gift voucher".
  const typeName = HistoryUtils.getTransactionTypeName(type.replaceAll('_', ' '));
  return ItemTmpl({
    id,
    name: description || typeName || common.purchase,
    detail: description ? typeName : undefined,
    cost: costOf(entry, inPoints),
  });
};

const Entry = (entry: OrderEntry, canBuyAgain: boolean) => {
  // The kinds of entry have no tag of their own and are told apart by their keys, so neither of
  // the other two may be given a `wager`, not even an undefined one.
  if ('wager' in entry) return PlayTmpl(entry, canBuyAgain);
  return 'instantGame' in entry ? InstantGameTmpl(entry) : OtherTmpl(entry);
};

/** What was not bought after all comes last. Where the page can buy again, each play has a button for it. */
export const OrderDetailsTmpl = (entries: readonly OrderEntry[], canBuyAgain = true) => html`
  ${[entries.filter((entry) => !isFailed(entry)), entries.filter(isFailed)].map(
    (list) => list.length > 0 && html`<ul class="wager-list">${list.map((entry) => Entry(entry, canBuyAgain))}</ul>`,
  )}`;
