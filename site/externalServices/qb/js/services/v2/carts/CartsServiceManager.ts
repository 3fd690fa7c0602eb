import { mobileconfig } from 'site/config/MobileConfig';
import { CartItemModel } from 'site/externalServices/qb/js/models/CartItemModel';
import { CartsMergeModel } from 'site/externalServices/qb/js/models/CartsMergeModel';
import { type MoneyDeposit, MoneyDepositModel } from 'site/externalServices/qb/js/models/MoneyDepositModel';
import type { OrderModel } from 'site/externalServices/qb/js/models/OrderModel';
import { type CartReply, ShoppingCartModel } from 'site/externalServices/qb/js/models/ShoppingCartModel';
import { SubscriptionCollection } from 'site/externalServices/qb/js/models/SubscriptionCollection';
import { SubscriptionModel } from 'site/externalServices/qb/js/models/SubscriptionModel';
import { WagerCollection } from 'site/externalServices/qb/js/models/WagerCollection';
import { type WagerAttributes, WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import type { Reply } from 'site/externalServices/qb/js/utils/Reply';
import { filled, localReply, read, send, withDeviceRisk, write } from 'site/externalServices/qb/js/utils/request';
import { BaseModel } from 'site/js/models/BaseModel';
import { store } from 'site/js/utils/common/store';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';

const keys = {
  add: 'ERROR.KTS.Player.ADDTOCART',
  order: 'ERROR.KTS.Player.ORDER',
  any: 'ERROR.KTS.SYSTEM_ERROR',
} as const;

/** A device by which a retailer's terminal takes a cart. */
interface Dongle {
  id: string | number;
}

const addressOf = (cartId: string, path: string) => `${mobileconfig.serviceHost}v1/carts/${cartId}/${path}`;

const ownCart = () => `${mobileconfig.serviceHost}v1/carts`;

/** The cart as it was read last: this is what is validated and, where no other is given, checked out. */
let held = new ShoppingCartModel();

/** Without what the items are about: the platform has that. */
const inShort = (cart: ShoppingCartModel) => ({
  ...cart.attributes,
  items: cart.get('items').map(({ attributes: { id, type, payment } }) => ({ id, type, payment })),
});

/** A terminal checks by it that it has the right cart. */
const keepChecksum = ({ model, options }: Reply<ShoppingCartModel>) => {
  const checksum = options.xhr?.getResponseHeader('X-CARTID-CHECKSUM');
  if (checksum) store.set(`cartid_${model.id}`, checksum);
};

const readWager = async (cartId: string, id: string) => {
  const wager = new WagerModel({ id });
  wager.setCartUrl(cartId);
  const reply = await read(wager, keys.any);
  wager.populateRowsFromBoards().set('id', id);
  return reply;
};

const readSubscription = async (cartId: string, id: string) => {
  const subscription = new SubscriptionModel({ id });
  subscription.setCartUrl(cartId);
  const reply = await read(subscription, keys.any);
  subscription.set('id', id);
  return reply;
};

const complete = async (cartId: string, item: CartItemModel) => {
  const { id, type, amount, description } = item.attributes;
  if (type === 'WAGER') item.set('wager', (await readWager(cartId, id)).model);
  if (type === 'SUBSCRIPTION') item.set('subscription', (await readSubscription(cartId, id)).model);
  if (type === 'EINSTANT_WAGER') item.set('wager', new WagerModel({ id, price: amount, gameName: description }));
};

/** A wager that is in the cart, which has an id, takes its own place. */
const saveWager = (cartId: string, wager: WagerModel) => {
  wager.setCartUrl(cartId);
  return write(wager, keys.add, { attrs: wager.toJSON()[0] });
};

const saveSubscription = (cartId: string, subscription: SubscriptionModel) => {
  subscription.setCartUrl(cartId);
  return write(subscription, keys.add);
};

const deleteItem = (cartId: string, id: string) => {
  const item = new CartItemModel({ id });
  item.setCartUrl(cartId);
  return send<CartItemModel>(keys.any, {}, (options) => item.destroy(options));
};

const lockDongle = (cartId: string, type: 'PUT' | 'DELETE', attrs: Dongle | Dongle[], headers = {}) =>
  write<BaseModel<Dongle>, Dongle>(new BaseModel(), keys.any, {
    url: `${mobileconfig.serviceHostExact}/api/v2/carts/${cartId}/dongle-lock`,
    type,
    attrs,
    headers,
  });

export const CartsServiceManager = {
  async createShoppingCart() {
    const reply = filled(await write<ShoppingCartModel, CartReply>(new ShoppingCartModel(), keys.add), keys.add);
    keepChecksum(reply);
    return reply;
  },

  /** The cart with all that its items are about; without an id the signed-in player's, which may not be there yet. */
  async getShoppingCartItems(cartId?: string) {
    const reply = await read<ShoppingCartModel, CartReply | undefined>(new ShoppingCartModel(), keys.any, {
      url: cartId ? `${mobileconfig.serviceHost}v2/carts/${cartId}?cartId=${cartId}` : ownCart(),
    });
    held = reply.model;
    keepChecksum(reply);
    const { id = '', items } = held.attributes;
    await Promise.all(items.map((item) => complete(id, item)));
    messagebus.publish(EVENTS.HEADER_UPDATE_CART_ITEM_COUNT, items.length);
    return reply;
  },

  /** The signed-in player's, without what its items are about; it has no id where there is none. */
  getOwnCart: () =>
    read<ShoppingCartModel, CartReply | undefined>(new ShoppingCartModel(), keys.any, { url: ownCart() }),

  getShoppingCartItem: (
    cartId: string,
    itemId: string,
    isWager: boolean,
  ): Promise<Reply<WagerModel> | Reply<SubscriptionModel>> =>
    isWager ? readWager(cartId, itemId) : readSubscription(cartId, itemId),

  getShoppingCart: (
    cartId: string,
    wagers: boolean,
  ): Promise<Reply<WagerCollection> | Reply<SubscriptionCollection>> =>
    wagers
      ? CartsServiceManager.getShoppingCartWagers(cartId)
      : CartsServiceManager.getShoppingCartSubscriptions(cartId),

  async getShoppingCartWagers(cartId: string) {
    const reply = await read(new WagerCollection(), keys.any, { url: addressOf(cartId, 'draw-games/wagers') });
    for (const wager of reply.model.models) wager.populateRowsFromBoards();
    return reply;
  },

  getShoppingCartSubscriptions: (cartId: string) =>
    read(new SubscriptionCollection(), keys.any, { url: addressOf(cartId, 'draw-games/subscriptions') }),

  addWagerToCart: saveWager,
  updateWager: saveWager,

  /** All of them or none; the list is then the platform's, if that answers with one. */
  async addWagersToCart(cartId: string, wagers: WagerCollection) {
    const reply = await write<BaseModel, object | undefined>(new BaseModel(), keys.add, {
      url: CartsServiceManager.getBatchUrl(cartId),
      attrs: wagers.models.map((wager) => wager.toJSON()[0]),
    });
    if (reply.response) {
      wagers.reset(reply.response, { parse: true });
      for (const wager of wagers.models) wager.populateRowsFromBoards();
    }
    return { ...reply, model: wagers };
  },

  getBatchUrl: (cartId: string) => `${mobileconfig.drawGamesServiceHost}/carts/${cartId}/draw-games/wagers/batch`,

  addSubscriptionToCart: saveSubscription,

  /** A subscription is never paid in points. */
  updateSub(cartId: string, subscription: SubscriptionModel) {
    const wager = subscription.get('wager');
    for (const name of ['paymentAmount', 'paymentType'] as const) wager?.unset(name);
    return saveSubscription(cartId, subscription);
  },

  /** Whatever the item is. */
  deleteWagerFromCart: deleteItem,
  deleteSubscriptionFromCart: deleteItem,

  addMoneyDepositToCart(cartId: string, deposit: MoneyDepositModel) {
    deposit.setUrl(cartId);
    return write<MoneyDepositModel, MoneyDeposit>(deposit, keys.any);
  },

  getShoppingCartMoneyDeposit(cartId: string, id: string) {
    const deposit = new MoneyDepositModel({ id });
    deposit.setUrl(cartId);
    return read<MoneyDepositModel, MoneyDeposit>(deposit, keys.any);
  },

  /** Into the signed-in player's cart. */
  transferShoppingCart: (fromCartId: string) =>
    write<CartsMergeModel, CartReply | undefined>(new CartsMergeModel({ fromCart: { id: fromCartId } }), keys.add),

  /** Of the cart that was read last. */
  validateCart: () =>
    write(new ShoppingCartModel(), keys.add, {
      url: `${mobileconfig.serviceHost}v1/carts/validate`,
      attrs: inShort(held),
    }),

  getOrderPreCheckout: (order: OrderModel) => order.set(order.parse(JSON.parse(JSON.stringify(held)))),

  /** Buys what is in the `cart`, whatever was put into it since it was read. */
  async checkoutCart(order: OrderModel, cart = held) {
    const options = await withDeviceRisk(order, keys.order, {
      url: `${mobileconfig.serviceHost}v1/carts/checkout?_=${Date.now()}`,
      type: 'POST',
      attrs: inShort(cart),
    });
    return write(order, keys.order, options);
  },

  /** "NOWAIT" or "WAIT" for one that is taken; gives the one of them that the cart has now. */
  reserveBleDongle: async (cartId: string, dongles: Dongle[], lockMode: string) =>
    filled(await lockDongle(cartId, 'PUT', dongles, { 'X-LOCK-MODE': lockMode }), keys.any),

  releaseBleDongle: (cartId: string, { id }: Dongle) => lockDongle(cartId, 'DELETE', { id }),

  /** Pays a wager in points, all of it where no amount is given, or in money again. */
  async updatePaymentType(cartId: string, wagerId: string, usePoints: boolean, pointsAmount?: number) {
    const url = addressOf(cartId, `draw-games/wagers/${wagerId}`);
    const { response } = await read<WagerModel, WagerAttributes>(new WagerModel(), keys.any, { url });
    const { paymentType, paymentAmount, ...wager } = response;
    const inPoints = { paymentType: 'POINTS', paymentAmount: pointsAmount ?? wager.price };
    return write(new WagerModel(), keys.any, { url, type: 'PUT', attrs: { ...wager, ...(usePoints && inPoints) } });
  },

  /** The platform keeps the cart; there is nothing to clear on the phone. */
  clearCart: () => localReply(undefined),
  removeAllSubscriptions: (_cartId: string) => localReply(undefined),
};
