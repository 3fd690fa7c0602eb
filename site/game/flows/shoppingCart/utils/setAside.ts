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
import { UserError } from 'site/js/utils/messages/UserError';
import { common } from 'site/nls/i18n';

/** A play of an instant game. */
export type Play = Omit<CartEinstantWager, 'clientWagerId'>;

/** What a venue sells alone, and all that has made room for it in the player's cart. */
interface Sale {
  cartId: string;
  /** Of the one item that is on sale. */
  itemId?: string | number;
  /** When it went on sale. */
  time?: number;
  others: { type?: string; play?: Play }[];
}

/** The player's, as far as it is needed here. */
interface Cart {
  readonly id?: string;
  readonly saleKey: string;
  forget(): void;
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

/** A cart that was sold has its order by then. */
const orderingTime = 600_000;

/** A terminal that still has the cart finds nothing in it. */
const withdraw = async ({ cartId, itemId, time = 0 }: Sale, cart: Cart) => {
  try {
    if (itemId) await externalservicemanager.deleteWagerFromCart(cartId, String(itemId));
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

/**
 * After a sale that came to nothing brings back what was set aside, into a new cart: no terminal knows it. Gives the order
 * where there is one after all. Rejects when nobody can say.
 */
export const settleSale = async (cart: Cart): Promise<OrderModel | undefined> => {
  const key = cart.saleKey;
  const sale = store.get<Sale>(key);
  if (!Array.isArray(sale?.others)) return undefined;
  const { cartId, others } = sale;
  if (cart.id === cartId) cart.forget();
  const { model: order } = await quietly(() => externalservicemanager.getOrderByCartId(cartId));
  const isOrdered = Boolean(order.get('cartId'));
  if (isOrdered && !order.isUnsold()) {
    if (order.isSettled()) store.remove(key);
    return order;
  }
  if (!isOrdered) await withdraw(sale, cart);
  for (const [index, item] of others.entries()) {
    // The next player must not find it.
    if (cart.saleKey !== key) return undefined;
    store.set(key, { cartId, others: others.slice(index) });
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
