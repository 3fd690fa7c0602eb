/*
 * Plays the server's part for shopping carts, from creating and filling them to merging and
 * buying. Handlers fetch a cart by its id, where an unknown one ends in a 404, build a changed
 * copy and hand it to carts.keep, which stores it in place of the old one. Wagers, subscriptions
 * and instant games become purchase items on the way in and are turned back into what the phone
 * sent on the way out. Checkout passes items, deposits and an earned free play to buy as one
 * order, and the ledger's orders then tell which carts were bought.
 */
import { buy } from 'site/externalServices/qb/js/mock/buying';
import { mockstate, signedIn } from 'site/externalServices/qb/js/mock/DemoPlayers';
import type { InstantGameWager } from 'site/externalServices/qb/js/mock/instantPlays';
import { ledger } from 'site/externalServices/qb/js/mock/ledger';
import type { SentWager } from 'site/externalServices/qb/js/mock/lotteryTransactions';
import {
  instantGameItem,
  type PurchaseItem,
  paid,
  priceOf,
  type SentSubscription,
  subscriptionItem,
  wagerItem,
} from 'site/externalServices/qb/js/mock/purchases';
import { recordOf } from 'site/externalServices/qb/js/mock/records';
import { type InterceptedReply, type InterceptedRequest, Refusal } from 'site/js/mock/Interception';
import { answer, bodyOf, failure, sale } from 'site/js/mock/MockHandler';
import { type Cart, type CartItem, carts } from './carts';

const playsForFreePlay = 5;
const freePlay = { wagers: [{ gameName: 'loto', duration: 1, boards: [{ quickpick: true }] }] };

/**
 * Counts boards, not items: a wager with three boards and another with two reach the five. An item
 * without a wager adds nothing.
 */
const earnsFreePlay = (items: readonly PurchaseItem[]) =>
  items.reduce((plays, { wager }) => plays + (wager?.boards.length ?? 0), 0) >= playsForFreePlay;

const shown = ({ id, items }: Cart): InterceptedReply => {
  // The money total is listed even when it is zero, but the total in points just when there is
  // one.
  const points = priceOf(items, true);
  return {
    body: {
      id,
      cartType: 'REGULAR',
      items: items.map((item) => ({
        id: item.id,
        type: item.type,
        description: item.description,
        payment: paid(item.price, item.inPoints),
      })),
      totals: [paid(priceOf(items, false)), ...(points ? [paid(points, true)] : [])],
      externalRequestId: '12345+ABC',
      ...(earnsFreePlay(items) && { cartPromotion: freePlay }),
    },
    headers: { 'X-CARTID-CHECKSUM': id.replaceAll('-', '').slice(0, 16) },
  };
};

/**
 * The owner stays undefined while nobody is signed in. For a signed-in player, keep replaces the
 * cart they had, so this also empties it.
 */
const create = () =>
  shown(carts.keep({ id: crypto.randomUUID(), owner: mockstate().regUser?.id, items: [], deposits: [] }));

/**
 * A player without a cart gets a 204 with no body, not a refusal.
 */
const mine = () => {
  const cart = carts.ownedBy(signedIn().id);
  return cart ? shown(cart) : { status: 204 };
};

/** As the phone sent it, under the item's id. */
const contentsOf = ({ id, wager, subscription, data }: CartItem) =>
  subscription ? { ...subscription, wager, id } : { ...(wager ?? data), id };

const listOf =
  (type: string) =>
  ({ parameters }: InterceptedRequest) => ({
    body: carts
      .named(parameters.cart)
      .items.filter((item) => item.type === type)
      .map(contentsOf),
  });

const itemOf = ({ parameters }: InterceptedRequest) =>
  recordOf(carts.named(parameters.cart).items, parameters.id, 'CART_ITEM_NOT_FOUND');

/**
 * The id is given here and overrides one that came along, so the same wager sent twice becomes two
 * separate items.
 */
const put = ({ parameters }: InterceptedRequest, added: readonly PurchaseItem[]) => {
  const cart = carts.named(parameters.cart);
  const items = added.map((item) => ({ ...item, id: crypto.randomUUID() }));
  carts.keep({ ...cart, items: [...cart.items, ...items] });
  return items.map(contentsOf);
};

/**
 * The item keeps its id and its place in the list. An unknown id is refused by itemOf before
 * anything is written.
 */
const replace = (request: InterceptedRequest, changed: PurchaseItem) => {
  const { id } = itemOf(request);
  const cart = carts.named(request.parameters.cart);
  const item = { ...changed, id };
  carts.keep({ ...cart, items: cart.items.map((one) => (one.id === id ? item : one)) });
  return { body: contentsOf(item) };
};

/**
 * An item id that the cart does not hold leaves the items as they were; an unknown cart is
 * refused.
 */
const remove = (request: InterceptedRequest) => {
  const cart = carts.named(request.parameters.cart);
  carts.keep({ ...cart, items: cart.items.filter(({ id }) => id !== request.parameters.id) });
  return {};
};

/**
 * The deposit is just noted on the cart here; checkOut adds up the amounts and passes the sum to
 * buy.
 */
const deposit = (request: InterceptedRequest) => {
  const cart = carts.named(request.parameters.cart);
  const made = { ...bodyOf<{ amount: number }>(request), id: crypto.randomUUID() };
  carts.keep({ ...cart, deposits: [...cart.deposits, made] });
  return { body: made };
};

const depositOf = ({ parameters }: InterceptedRequest) => ({
  body: recordOf(carts.named(parameters.cart).deposits, parameters.id, 'DEPOSIT_NOT_FOUND'),
});

/**
 * The wager is kept apart from the items, so its boards do not count towards earning a free play.
 * Whether it has been earned is decided in checkOut.
 */
const takeFreePlay = (request: InterceptedRequest) => {
  const [wager] = bodyOf<[SentWager]>(request);
  carts.keep({ ...carts.named(request.parameters.cart), freeWager: { ...wager, price: 0 } });
  return { body: [wager] };
};

const merge = (request: InterceptedRequest) => {
  const { fromCart } = bodyOf<{ fromCart: { id: string } }>(request);
  const { id: owner } = signedIn();
  const from = carts.named(fromCart.id);
  // Without a cart of their own, the player takes over the sent one: `own` falls back to `from`,
  // and the equal ids lead to the branch that just sets the owner. That branch also keeps a cart
  // from being merged with itself, which would double its items.
  const own = carts.ownedBy(owner) ?? from;
  if (own.id === from.id) return shown(carts.keep({ ...from, owner }));
  // The source has been read by now, so dropping it loses nothing; left in the store, its items
  // would exist twice.
  carts.drop(from.id);
  const items = [...own.items, ...from.items];
  return shown(carts.keep({ ...own, items, deposits: [...own.deposits, ...from.deposits] }));
};

/** A cart is gone once all of it is bought. */
const isBought = (id: string) => ledger.of().orders.some(({ cartId }) => cartId === id);

interface SentCart {
  id: string;
  items: { id: string }[];
}

const validate = (request: InterceptedRequest) => {
  const { id } = bodyOf<SentCart>(request);
  // The checkout tells the player that it was bought.
  if (!isBought(id)) carts.named(id);
  return { body: {} };
};

/** Buys what the phone has seen of the cart; what came in since then stays there. */
const checkOut = (request: InterceptedRequest) => {
  const { id, items: seen } = bodyOf<SentCart>(request);
  // An order alone does not mean that the cart is finished, because one with items left over stays
  // stored under the same id and can be bought again. So the cart has to be gone as well; an id
  // with neither cart nor order ends in the 404 of the next line.
  if (!carts.find(id) && isBought(id)) throw new Refusal('CART_ALREADY_PROCESSED');
  const cart = carts.named(id);
  // When the cart holds items a, b and c and the phone sent a and b, those two are bought and c
  // stays. A sent id that is no longer in the cart is passed over.
  const isSeen = (item: CartItem) => seen.some((one) => one.id === item.id);
  const items = cart.items.filter(isSeen);
  if (!items.length) throw new Refusal('CART_EMPTY');

  // Judged by the items being bought, not by the whole cart: with three boards seen and two added
  // since, there is no free play yet. The player must also have sent the numbers for it.
  const freePlays =
    earnsFreePlay(items) && cart.freeWager ? [{ ...wagerItem(cart.freeWager), type: 'FREE_WAGER' }] : [];
  const money = cart.deposits.reduce((sum, { amount }) => sum + amount, 0);
  // The store is changed after buying, so if buy throws, the cart is still there with its
  // deposits.
  const order = buy({ cartId: id, deposit: money, items: [...items, ...freePlays] });
  const left = cart.items.filter((item) => !isSeen(item));
  // The deposits and the free play went into this order, so the remaining cart must not carry them
  // into the next one.
  if (left.length) carts.keep({ ...cart, items: left, deposits: [], freeWager: undefined });
  else carts.drop(id);
  return { body: order };
};

/** What a cart takes: each kind has an address of its own. */
const kinds = [
  {
    type: 'WAGER',
    path: 'draw-games/wagers',
    sent: (request: InterceptedRequest) => wagerItem(bodyOf<SentWager>(request)),
  },
  {
    type: 'SUBSCRIPTION',
    path: 'draw-games/subscriptions',
    sent: (request: InterceptedRequest) => subscriptionItem(bodyOf<SentSubscription>(request)),
  },
  {
    type: 'EINSTANT_WAGER',
    path: 'einstant-games/wagers',
    sent: (request: InterceptedRequest) => instantGameItem(bodyOf<InstantGameWager>(request)),
  },
];

/** The terminal's device that the cart has now. */
const lockDongle = (request: InterceptedRequest) => ({ body: bodyOf<object[]>(request)[0] });

export const initialize = () => {
  answer({ verb: 'POST', path: '/v2/carts', reply: create });
  answer({ verb: 'GET', path: '/v1/carts', reply: mine });
  answer({ verb: 'GET', path: '/v2/carts/:cart', reply: ({ parameters }) => shown(carts.named(parameters.cart)) });
  answer({ verb: 'POST', path: '/carts/merge', reply: merge });
  answer({ verb: 'POST', path: '/carts/validate', reply: validate });

  const checkout = '/carts/checkout';
  sale({ verb: 'POST', path: checkout, reply: checkOut }, 'noResponseOnWagerSubmissionFromCart');
  failure('failureOfSubmittedSubscription', { verb: 'POST', path: checkout });

  // Each kind gets the same four routes. Its `sent` turns the request body into a purchase item,
  // so put and replace need not know the kinds.
  for (const { type, path, sent } of kinds) {
    const items = `/carts/:cart/${path}`;
    answer({ verb: 'GET', path: items, reply: listOf(type) });
    // put takes and returns lists, so the single item is wrapped for it and unwrapped for the
    // answer.
    answer({ verb: 'POST', path: items, reply: (request) => ({ body: put(request, [sent(request)])[0] }) });
    answer({ verb: 'GET', path: `${items}/:id`, reply: (request) => ({ body: contentsOf(itemOf(request)) }) });
    answer({ verb: 'PUT', path: `${items}/:id`, reply: (request) => replace(request, sent(request)) });
  }
  const wagers = '/carts/:cart/draw-games/wagers';
  answer({
    verb: 'POST',
    path: `${wagers}/batch`,
    // The batch is added in one write and answered in the order in which it was sent.
    reply: (request) => ({ body: put(request, bodyOf<SentWager[]>(request).map(wagerItem)) }),
  });
  failure('itemFailsToCopyToCart', { verb: 'POST', path: wagers });
  answer({ verb: 'DELETE', path: '/carts/:cart/items/:id', status: 204, reply: remove });
  answer({ verb: 'POST', path: '/carts/:cart/draw-games/promotion-wagers', reply: takeFreePlay });

  const deposits = '/carts/:cart/deposits';
  answer({ verb: 'POST', path: deposits, reply: deposit });
  failure('externalPaymentSourceFailsForShoppingCartPurchase', { verb: 'POST', path: deposits });
  answer({ verb: 'GET', path: `${deposits}/:id`, reply: depositOf });

  answer({ verb: 'PUT', path: '/carts/:cart/dongle-lock', reply: lockDongle });
  answer({ verb: 'DELETE', path: '/carts/:cart/dongle-lock', status: 204 });
};
