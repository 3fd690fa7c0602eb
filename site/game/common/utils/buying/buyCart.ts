import type { CartItemModel } from 'site/externalServices/qb/js/models/CartItemModel';
import type { OrderModel } from 'site/externalServices/qb/js/models/OrderModel';
import type { ShoppingCartModel } from 'site/externalServices/qb/js/models/ShoppingCartModel';
import type { WagerPurchaseProtocol } from 'site/game/common/utils/protocol/WagerPurchaseProtocol';
import { wagerpurchaseprotocol } from 'site/game/common/utils/protocol/WagerPurchaseProtocolFactory';
import {
  costOf,
  type SoldContent,
  shoppingcartmanager,
  wagerIn,
} from 'site/game/flows/shoppingCart/utils/ShoppingCartManager';
import { inBackground } from 'site/js/utils/common/inBackground';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { UserError } from 'site/js/utils/messages/UserError';
import { session } from 'site/js/utils/session/Session';
import { whilePlayerStays } from 'site/js/utils/session/whilePlayerStays';
import { common } from 'site/nls/i18n';
import { attempts, purchaseOf } from './attempts';
import { isUnsettled, type Outcome, outcomeOf, refusalOf } from './Outcome';
import { endOf, orderOf, pollForNewBalance } from './orders';
import { reportOrder } from './statistics';
import { teach } from './teach';

const buyerNow = () => session.playerMark();

/** How an earlier sale of the same has ended; nothing where it was not bought, and can be sold now. */
const endOfEarlier = async (cartId?: string): Promise<Outcome<OrderModel> | undefined> => {
  try {
    const order = cartId && (await orderOf(cartId));
    if (order) return await endOf(cartId, order);
    await shoppingcartmanager.settleSale();
    return undefined;
  } catch (error) {
    return cartId ? { end: 'unknown', status: 0, cartId } : refusalOf(error);
  }
};

/** Alone in the cart, it has to cost what the player has confirmed. Gives the cart's id. */
const putForSale = async (content: SoldContent, others: readonly CartItemModel[]) => {
  // The platform's answer puts its own price there.
  const { price, inPoints } = costOf(content);
  const id = await shoppingcartmanager.putForSale(content, others);
  const cart = await shoppingcartmanager.read();
  if (cart.costsMoreThan(inPoints ? { points: price } : { money: price })) throw new UserError(common.costsMore);
  return id;
};

/** All else makes room in the cart, as late as can be, and is there again when nothing was bought. */
const sellAlone = async (protocol: WagerPurchaseProtocol, content: SoldContent, purchase: string, buyer?: string) => {
  const outcome = await protocol.doWagerPurchase(async () => {
    const others = (await shoppingcartmanager.read()).get('items');
    // A cart that is made now would be the next player's.
    if (buyerNow() !== buyer) throw new UserError(common.sessionTimeout);
    const id = await whilePlayerStays(() => putForSale(content, others));
    // A cart has one order, which tells of what it was sold for last.
    attempts.forgetSettled(id);
    attempts.keep({ purchase, kind: 'cart', id });
    teach(wagerIn(content));
  });
  if (outcome.end === 'bought' || buyerNow() !== buyer) return outcome;
  try {
    // It may have been sold after all.
    const order = await shoppingcartmanager.settleSale();
    messagebus.publish(EVENTS.HEADER_UPDATE_CART_ITEM_COUNT);
    return order ? await endOf(String(order.get('cartId')), order) : outcome;
  } catch {
    return outcome;
  }
};

const buyAlone = async (protocol: WagerPurchaseProtocol, content: SoldContent, buyer?: string) => {
  const purchase = purchaseOf(content);
  const earlier = attempts.find(purchase, wagerIn(content));
  const outcome = (await endOfEarlier(earlier?.id)) ?? (await sellAlone(protocol, content, purchase, buyer));
  // Who has left hears of it at the next sign-in.
  if (buyerNow() !== buyer) return outcome;
  if (!isUnsettled(outcome)) attempts.forget(purchase);
  if (outcome.end === 'bought') shoppingcartmanager.endSale();
  return outcome;
};

const buy = async (
  protocol: WagerPurchaseProtocol,
  buyer?: string,
  content?: SoldContent,
  confirmed?: ShoppingCartModel,
): Promise<Outcome<OrderModel>> => {
  try {
    await protocol.hasPermission();
  } catch {
    return { end: 'refused', text: common.pleaseGrantPermissions, code: '' };
  }
  try {
    await protocol.initialize();
  } catch {
    return { end: 'refused', text: common.cannotEnableBle, code: '' };
  }
  if (!content) attempts.forgetSettled(shoppingcartmanager.id);
  const outcome = await (content ? buyAlone(protocol, content, buyer) : protocol.doWagerPurchase(undefined, confirmed));
  // Who has left hears of it at the next sign-in.
  if (!isUnsettled(outcome) && buyerNow() === buyer) shoppingcartmanager.takeBack();
  return outcome;
};

let underWay: Promise<Outcome<OrderModel>> | undefined;

const run = async (content?: SoldContent, confirmed?: ShoppingCartModel) => {
  const buyer = buyerNow();
  const outcome = await wagerpurchaseprotocol().then(
    (protocol) => buy(protocol, buyer, content, confirmed).catch(outcomeOf),
    // Its code could not be loaded: nothing was begun.
    refusalOf,
  );
  underWay = undefined;
  if (outcome.end !== 'refused') inBackground('buyCart', pollForNewBalance());
  if (outcome.end === 'bought') inBackground('buyCart', reportOrder(outcome.bought));
  return outcome;
};

/**
 * Buys what is in the platform's cart, unless it holds or costs more than the player has `confirmed`; with `content`
 * that alone, for which all else leaves the cart. Runs to its end whatever page is on screen. A second call while it runs
 * gets the same answer, unless it is for something else.
 */
export const buyCart = async (content?: SoldContent, confirmed?: ShoppingCartModel): Promise<Outcome<OrderModel>> => {
  while (content && underWay) await underWay;
  if (!underWay) {
    underWay = run(content, confirmed);
    shoppingcartmanager.closeFor(underWay);
  }
  return underWay;
};
