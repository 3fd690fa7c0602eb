import type { StoredWager } from 'site/externalServices/qb/js/models/PlayerTicketModel';
import { payTimeOf } from './api/v1/draw-games/draws/drawList';
import { drawsOfWager } from './api/v1/draw-games/draws/schedule';
import { type DemoPlayer, PlayerPart } from './DemoPlayers';
import { pastPurchases, wagerFor } from './demoPurchases';
import { gameOf } from './games';
import { type InstantGameWager, playOf } from './instantPlays';
import { letHit } from './letHit';
import { cancellationOf, type LotteryTransaction, prizeOf, type SentWager, saleOf } from './lotteryTransactions';
import { prizesIn } from './prizes';
import {
  commentOn,
  type Outcome,
  type Payment,
  type Purchase,
  type PurchaseItem,
  paid,
  pointsEarnedBy,
  priceOf,
  wagerItem,
} from './purchases';

/** A movement on the wallet, or on the points. */
export interface Booking {
  id: number;
  parentId: string | null;
  externalId: string;
  /** Cents or points; negative when taken. */
  amount: number;
  type: 'INTERNET PAYMENT' | 'ADJUSTMENTS' | 'VALUE LOAD' | 'EARNED' | 'REDEEMED';
  /** Null for points. */
  currency: 'USD' | null;
  transactionDate: number;
  product: string | null;
  comment: string;
  [field: string]: unknown;
}

interface OrderItem {
  id: string;
  type: string;
  status: Outcome;
  /** What was bought, as JSON. */
  data: string;
  payment: Payment;
  description: string;
}

export interface Order {
  id: string;
  cartId: string | null;
  status: Outcome | 'PARTIAL_SUCCESS' | 'VOIDED';
  items: OrderItem[];
  payments: Payment[];
  timestampCreate: number;
  timestampLastModified: number;
}

export interface Subscription {
  id: string;
  status: string;
  autoRenew: boolean;
  wager: SentWager;
  drawTimes: number[];
  created: number;
  lastModified: number;
  [field: string]: unknown;
}

/** A ticket that still takes part in these draws. */
interface RunningTicket {
  sale: LotteryTransaction['id'];
  wager: SentWager;
  draws: number[];
}

/** All that a player has bought, won, paid and been paid. Each list begins with what was entered last. */
export interface Ledger {
  orders: Order[];
  tickets: LotteryTransaction[];
  running: RunningTicket[];
  bookings: Booking[];
  subscriptions: Subscription[];
  /** What was sold since the ticket store last looked. */
  sold: StoredWager[];
  /** Orders by the request ids with which they were sent. */
  requests: Record<string, string>;
}

const day = 86_400_000;

const nextId = (list: readonly { id: number }[], first: number) => (list[0]?.id ?? first) + 1;

export const book = (
  ledger: Ledger,
  {
    amount,
    inPoints = false,
    time = Date.now(),
    ...entry
  }: Partial<Booking> & Pick<Booking, 'amount' | 'type' | 'comment'> & { inPoints?: boolean; time?: number },
) => {
  ledger.bookings.unshift({
    id: nextId(ledger.bookings, 70_000),
    parentId: null,
    externalId: crypto.randomUUID(),
    accountingDate: time,
    amount,
    originator: inPoints ? 'LOYALTY' : null,
    currency: inPoints ? null : 'USD',
    transactionDate: time,
    product: inPoints ? null : 'Product',
    flags: null,
    resultDate: inPoints ? time : null,
    merchant: null,
    transactionId: null,
    description: null,
    merchantId: null,
    status: null,
    ...entry,
  });
};

/** A prize is booked under the id by which the ticket is found, and a number of its own. */
export const bookPrize = (ledger: Ledger, externalId: string, amount: number, time = Date.now()) =>
  book(ledger, { amount, type: 'ADJUSTMENTS', comment: `Autopay win deposit : ${externalId}`, externalId, time });

/** Enters what a ticket has won. Gives how much of it is paid into the account, in cents. */
const enterPrize = (ledger: Ledger, ticket: LotteryTransaction, prize: Parameters<typeof prizeOf>[2]) => {
  const entry = prizeOf(ticket, nextId(ledger.tickets, 0), prize);
  ledger.tickets.unshift(entry);
  if (!prize.amount || entry.lotteryTransactionType === 'CLAIM') return 0;
  bookPrize(ledger, `${entry.globalTransId}/${entry.id}`, prize.amount, prize.time);
  return prize.amount;
};

/** Takes a wager into its draws; gives what the player has then: the wager, or the subscription around it. */
const sell = (
  ledger: Ledger,
  { wager, subscription, price, inPoints, addOnPrize }: PurchaseItem & { wager: SentWager },
  time: number,
  orderId?: string,
) => {
  const { product } = gameOf(wager.gameName);
  const draws = drawsOfWager(wager.gameName ?? '', wager.duration, time, wager.drawNames);
  const transactionId = nextId(ledger.tickets, 40_000);
  const uuid = `I6-${Math.floor(time / day)}-${transactionId}-1-${product}`;
  // Not longer than the number that a player types.
  const serial = String(product * 10_000_000 + transactionId);
  const subscriptionIds = ledger.subscriptions.map(({ id }) => ({ id: Number(id) }));
  const subscriptionId = subscription && nextId(subscriptionIds, 3300);
  const payment = paid(price, inPoints);
  const globalTransId = crypto.randomUUID();
  const ticket = { wager, payment, draws, time, uuid, serial, globalTransId, orderId, subscriptionId, addOnPrize };
  const sale = saleOf(ticket, transactionId);
  ledger.tickets.unshift(sale);
  if (addOnPrize) {
    enterPrize(ledger, sale, { draw: sale.startDrawNumber, division: 'Vexa Match', amount: addOnPrize, time });
  }
  if ((subscription?.status ?? 'ACTIVE') === 'ACTIVE') {
    ledger.running.push({ sale: transactionId, wager, draws: draws.map(({ number }) => number) });
  }

  const drawIds = draws.map(({ number }) => String(number));
  const accepted: SentWager = {
    ...wager,
    id: uuid,
    status: 'ACCEPTED',
    serialNumber: serial,
    transactionTime: time,
    drawId: drawIds[0],
    ...(drawIds.length > 1 && { drawIds }),
  };
  const ticketed = { ...accepted, id: String(transactionId), correlationId: uuid };
  if (!subscription) {
    ledger.sold.push(ticketed);
    return accepted;
  }

  const bought: Subscription = {
    discountAmount: 0,
    refundAmount: 0,
    renewalStatus: 'NOT_RENEWED',
    autoRenew: false,
    status: 'ACTIVE',
    ...subscription,
    id: String(subscriptionId),
    wager: { ...accepted, type: 'SUBSCRIPTION' },
    // Its first draw is not settled before it runs.
    drawTimes: subscription.status === 'PENDING' ? [] : draws.map((draw) => draw.time),
    created: time,
    lastModified: time,
  };
  ledger.subscriptions.unshift(bought);
  ledger.sold.push({ ...ticketed, type: 'SUBSCRIPTION', subscriptionId: bought.id });
  return bought;
};

const unsold = { FAILED: 'REJECTED', PENDING: 'UNKNOWN' };

const unsoldOf = (
  { wager, subscription }: PurchaseItem,
  outcome: Exclude<Outcome, 'SUCCESS'>,
  id: string,
  time: number,
) => {
  const status = unsold[outcome];
  const refused = { ...wager, id, status, transactionTime: time };
  return subscription ? { autoRenew: false, ...subscription, id, status, wager: refused } : refused;
};

const orderItemOf = (ledger: Ledger, item: PurchaseItem, orderId: string, time: number): OrderItem => {
  const { id = crypto.randomUUID(), type, price, inPoints, wager, outcome, data = {}, description = '' } = item;
  const status: Outcome = outcome ?? 'SUCCESS';
  const order = { id, type, status, payment: paid(price, inPoints) };
  if (type === 'EINSTANT_WAGER') {
    return { ...order, data: JSON.stringify(playOf(data as InstantGameWager, time)), description };
  }
  if (!wager) return { ...order, data: JSON.stringify(data), description };
  const bought = outcome ? unsoldOf(item, outcome, id, time) : sell(ledger, { ...item, wager }, time, orderId);
  return { ...order, data: JSON.stringify(bought), description: `${gameOf(wager.gameName).title} | ${wager.duration}` };
};

/** Writes a purchase into all lists that tell of it; `buy` also takes the money. */
export const enter = (ledger: Ledger, purchase: Purchase, time = Date.now()) => {
  const {
    id = crypto.randomUUID(),
    requestId,
    cartId = null,
    comment = commentOn(purchase),
    product,
    items,
    earned,
  } = purchase;
  const orderItems = items.map((item) => orderItemOf(ledger, item, id, time));
  const [status = 'SUCCESS', another] = new Set(orderItems.map((item) => item.status));
  const [money, points] = [priceOf(items, false), priceOf(items, true)];
  const order: Order = {
    id,
    cartId,
    status: another ? 'PARTIAL_SUCCESS' : status,
    items: orderItems,
    payments: [...(money || !points ? [paid(money)] : []), ...(points ? [paid(points, true)] : [])],
    timestampCreate: time,
    timestampLastModified: time,
  };
  ledger.orders.unshift(order);
  if (requestId) ledger.requests[requestId] = id;

  if (earned) {
    const reason = `Campaign transaction, transaction id: ${id}`;
    // The payment stands above it in the history.
    book(ledger, { amount: earned, inPoints: true, type: 'EARNED', comment: reason, time: time - 1 });
  }
  const { reference = id } = purchase;
  const entry = { parentId: reference, time, ...(product && { product }) };
  if (money) book(ledger, { ...entry, comment, amount: -money, type: 'INTERNET PAYMENT' });
  if (points) {
    const use = product === 'VOUCHER' ? `Execute voucher payment, transaction amount: ${points}` : 'Wager purchase';
    const paidInPoints = { comment: `${use}, transaction id: ${reference}`, type: 'REDEEMED', inPoints: true } as const;
    book(ledger, { ...entry, ...paidInPoints, amount: -points });
  }
  return order;
};

/** Sells what was paid for when its order never came to an end. */
export const settle = (ledger: Ledger, order: Order, { items }: Purchase) => {
  const time = Date.now();
  order.items = items.map((item) => orderItemOf(ledger, item, order.id, time));
  order.status = 'SUCCESS';
  order.timestampLastModified = time;
  return order;
};

/** Takes the tickets of an order out of their draws, and pays it back. */
const cancel = (ledger: Ledger, order: Order, time: number) => {
  order.status = 'VOIDED';
  for (const ticket of ledger.tickets.filter(({ orderId }) => orderId === order.id)) {
    ledger.tickets.unshift(cancellationOf(ticket, nextId(ledger.tickets, 0), time));
    ledger.running = ledger.running.filter(({ sale }) => sale !== ticket.id);
  }
  const refund = { type: 'VALUE LOAD', comment: 'Basket refund payment', parentId: order.id, time } as const;
  for (const { amount } of order.payments) book(ledger, { ...refund, amount });
};

/** Enters what a ticket has won in a draw. Gives how much of it is paid, in cents. */
const payDraw = (ledger: Ledger, { sale, wager }: RunningTicket, draw: number) => {
  const gameName = wager.gameName ?? '';
  const time = payTimeOf(gameName, draw);
  let paidOut = 0;
  for (const prize of prizesIn(wager, draw)) {
    const ticket = ledger.tickets.find(({ id }) => id === sale) as LotteryTransaction;
    paidOut += enterPrize(ledger, ticket, { ...prize, draw, time });
    if (!prize.amount) sell(ledger, wagerItem({ ...wagerFor(gameName), price: 0 }), time);
  }
  return paidOut;
};

/** Enters what the tickets have won since it was last asked for. Gives how much of it is paid, in cents. */
export const payPrizes = (ledger: Ledger) => {
  let paidOut = 0;
  // A free ticket that is won joins them.
  for (const ticket of ledger.running) {
    const drawn = ticket.draws.filter((draw) => payTimeOf(ticket.wager.gameName ?? '', draw) <= Date.now());
    ticket.draws.splice(0, drawn.length);
    for (const draw of drawn) paidOut += payDraw(ledger, ticket, draw);
  }
  ledger.running = ledger.running.filter(({ draws }) => draws.length);
  return paidOut;
};

const daysOfOrders = 30;

/** As if all was bought then. Subscriptions and tickets stay listed for longer than their orders. */
const past = ({ profile }: DemoPlayer) => {
  const ledger: Ledger = {
    orders: [],
    tickets: [],
    running: [],
    bookings: [],
    subscriptions: [],
    sold: [],
    requests: {},
  };
  const now = Date.now();
  for (const { daysAgo, isVoided, hits, ...purchase } of pastPurchases(profile.userName)) {
    const time = now - daysAgo * day;
    const wager = purchase.items[0]?.wager;
    if (wager && hits) letHit(wager, hits, time);
    const earned = isVoided ? 0 : pointsEarnedBy(purchase.items);
    const order = enter(ledger, { ...purchase, earned }, time);
    if (isVoided) cancel(ledger, order, time);
    if (daysAgo > daysOfOrders) ledger.orders = [];
  }
  payPrizes(ledger);
  // The ticket store begins with tickets of its own.
  ledger.sold = [];
  return ledger;
};

export const ledger = new PlayerPart<Ledger>('purchases', past);
