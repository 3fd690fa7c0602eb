import { CartItemModel } from 'site/externalServices/qb/js/models/CartItemModel';
import type { CartEinstantWager } from 'site/externalServices/qb/js/models/EinstantsWagerModel';
import type { OrderModel } from 'site/externalServices/qb/js/models/OrderModel';
import type { SubscriptionModel } from 'site/externalServices/qb/js/models/SubscriptionModel';
import type { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { ServiceError } from 'site/externalServices/qb/js/utils/Reply';
import { store } from 'site/js/utils/common/store';
import { quietly } from 'site/js/utils/loader/Loader';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { UserError } from 'site/js/utils/messages/UserError';
import { common } from 'site/nls/i18n';

/** A play of an instant game. */
export type Play = Omit<CartEinstantWager, 'clientWagerId'>;

/** What a venue sells alone, and all that has made room for it in the player's cart. */
interface Sale {
  /** Nothing once it is known that it came to nothing. */
  cartId?: string;
  /** Of the one item that is on sale. */
  itemId?: string | number;
  /** When it went on sale. */
  time?: number;
  others: { id?: string; type?: string; play?: Play }[];
}

/** The player's, as far as it is needed here. */
interface Cart {
  readonly id?: string;
  readonly saleKey: string;
  forget(): void;
  regain(id: string): void;
  takeUpOwn(): Promise<void>;
  put(contents: (WagerModel | SubscriptionModel)[]): Promise<void>;
  putPlay(play: Play): Promise<void>;
}

const playsKey = 'shopping-cart-plays';
const nameOf = (game = '', amount = 0) => `${game} ${amount}`;
const all = () => store.get<Record<string, Play | undefined>>(playsKey);

/** The platform tells too little of an instant game in the cart to put it into another one: the phone remembers it. */
export const plays = {
  remember: (play: Play) => store.set(playsKey, { ...all(), [nameOf(play.revealName, play.amount)]: play }),
  find: ({ attributes: { type, description, amount } }: CartItemModel) =>
    type === 'EINSTANT_WAGER' ? all()?.[nameOf(description, amount)] : undefined,
  forget: () => store.remove(playsKey),
};

/** The order is the platform's: it tells of a cart that it does not know any more by this. */
export const isGone = (error: unknown) => error instanceof ServiceError && error.request.status === 404;

/** Also over a restart, until it is known what has become of the sale. */
export const setAside = (key: string, cartId: string, itemId: Sale['itemId'], others: readonly CartItemModel[]) => {
  const copies = others.map((item) => ({ ...item.toJSON(), play: plays.find(item) }));
  store.set(key, { cartId, itemId, time: Date.now(), others: copies } satisfies Sale);
};

/** Nobody knows yet what has become of it. */
export const isOnSale = (key: string) => Boolean(store.get<Sale>(key)?.cartId);

/** A cart that was sold has its order by then. */
const orderingTime = 600_000;

/** A terminal that still has the cart finds nothing in it. */
const withdraw = async (cartId: string, { itemId, time = 0 }: Sale, cart: Cart) => {
  try {
    if (!itemId) return;
    await externalservicemanager.deleteWagerFromCart(cartId, String(itemId));
    messagebus.publish(EVENTS.CART_UNSOLD, cartId);
  } catch (error) {
    // Gone without an order it may just have been sold, unless another cart has taken its place.
    if (!isGone(error) || (!cart.id && Date.now() - time < orderingTime)) throw error;
  }
};

/** An instant game that another phone has put into the cart is lost. */
const bringBack = async ({ play, ...item }: Sale['others'][number], cart: Cart) => {
  if (play) return cart.putPlay(play);
  const { wager, subscription } = new CartItemModel(item as object, { parse: true }).attributes;
  const content = item.type === 'EINSTANT_WAGER' ? undefined : (wager ?? subscription);
  content?.unset('id');
  if (content) await cart.put([content]);
};

/** Gives the order where there is one after all; else the cart is its player's own again, unless its order has failed. */
const endSale = async (cartId: string, sale: Sale, cart: Cart): Promise<OrderModel | undefined> => {
  if (cart.id === cartId) cart.forget();
  const { model: order } = await quietly(() => externalservicemanager.getOrderByCartId(cartId));
  if (order.get('cartId')) return order.isUnsold() ? undefined : order;
  await withdraw(cartId, sale, cart);
  cart.regain(cartId);
  return undefined;
};

/** Without those that are still in the player's cart: the app may have been left before all had made room. */
const missingOf = async (others: Sale['others'], cart: Cart) => {
  if (others.length) await cart.takeUpOwn();
  const { id } = cart;
  if (!others.length || !id) return others;
  const { model } = await quietly(() => externalservicemanager.getShoppingCartItems(id));
  const kept = model.get('items').map((item) => item.id);
  return others.filter((item) => !kept.includes(item.id));
};

/**
 * After a sale that came to nothing brings back what was set aside: into what the player has put together elsewhere
 * meanwhile, else into a new cart, which no terminal knows. Gives the order where there is one after all. Rejects when
 * nobody can say.
 */
export const settleSale = async (cart: Cart): Promise<OrderModel | undefined> => {
  const key = cart.saleKey;
  const sale = store.get<Sale>(key);
  if (!Array.isArray(sale?.others)) return undefined;
  const { cartId, others } = sale;
  const order = cartId && (await endSale(cartId, sale, cart));
  if (order) {
    if (order.isSettled()) store.remove(key);
    return order;
  }
  store.set(key, { others });
  const missing = await missingOf(others, cart);
  for (const [index, item] of missing.entries()) {
    // The next player must not find it.
    if (cart.saleKey !== key) return undefined;
    store.set(key, { others: missing.slice(index) });
    try {
      await bringBack(item, cart);
    } catch (error) {
      const isUnanswered = error instanceof ServiceError && !error.isRefusal;
      if (cart.saleKey !== key || isUnanswered) throw error;
      // One that is refused for good would keep back all others, and every later sale.
      globalmessagenotifier.queueMessage({
        message: UserError.textOf(error),
        title: common.failureCallbackGenericTitle,
      });
    }
  }
  store.remove(key);
  return undefined;
};
