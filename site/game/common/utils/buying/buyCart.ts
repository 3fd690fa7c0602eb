import type { CartItemModel } from 'site/externalServices/qb/js/models/CartItemModel';
import type { OrderModel } from 'site/externalServices/qb/js/models/OrderModel';
import type { WagerPurchaseProtocol } from 'site/game/common/utils/protocol/WagerPurchaseProtocol';
import { wagerpurchaseprotocol } from 'site/game/common/utils/protocol/WagerPurchaseProtocolFactory';
import type { CartTotals } from 'site/game/flows/shoppingCart/utils/cartEntries';
import { type SoldContent, shoppingcartmanager, wagerIn } from 'site/game/flows/shoppingCart/utils/ShoppingCartManager';
import { inBackground } from 'site/js/utils/common/inBackground';
import { UserError } from 'site/js/utils/messages/UserError';
import { session } from 'site/js/utils/session/Session';
import { common } from 'site/nls/i18n';
import { isUnsettled, type Outcome, outcomeOf, refusalOf } from './Outcome';
import { endOfCart, pollForNewBalance } from './orders';
import { reportOrder } from './statistics';
import { teach } from './teach';

const buyerNow = () => session.playerMark();

/** All else makes room in the cart, as late as can be, and is there again when nothing was bought. */
const buyAlone = async (protocol: WagerPurchaseProtocol, content: SoldContent): Promise<Outcome<OrderModel>> => {
  const buyer = buyerNow();
  let former: readonly CartItemModel[] = [];
  const outcome = await protocol.doWagerPurchase(async () => {
    former = (await shoppingcartmanager.read()).get('items');
    // A cart that is made now would be the next player's.
    if (buyerNow() !== buyer) throw new UserError(common.sessionTimeout);
    await shoppingcartmanager.putForSale(content);
    for (const { id } of former) await shoppingcartmanager.remove(String(id));
    teach(wagerIn(content));
  });
  // Whoever has left would find it in the next player's cart.
  if (outcome.end === 'bought' || buyerNow() !== buyer) return outcome;
  const { id } = shoppingcartmanager;
  try {
    // A terminal that still has the cart would sell what comes back.
    await shoppingcartmanager.restore(outcome.cartId ? [] : former, content);
    return outcome;
  } catch {
    // What cannot leave the cart may have been sold after all.
    return (outcome.end === 'refused' && (await endOfCart(id))) || outcome;
  }
};

const buy = async (
  protocol: WagerPurchaseProtocol,
  content?: SoldContent,
  confirmed?: CartTotals,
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
  return content ? buyAlone(protocol, content) : protocol.doWagerPurchase(undefined, confirmed);
};

const answered = new Set<string | null | undefined>();

/** Whether the player knows already what the cart's order was for. */
export const isAnswered = (cartId: string) => answered.has(cartId);

let underWay: Promise<Outcome<OrderModel>> | undefined;

const run = async (content?: SoldContent, confirmed?: CartTotals) => {
  const outcome = await wagerpurchaseprotocol().then(
    (protocol) => buy(protocol, content, confirmed).catch(outcomeOf),
    // Its code could not be loaded: nothing was begun.
    refusalOf,
  );
  underWay = undefined;
  if (!isUnsettled(outcome)) shoppingcartmanager.takeBack();
  if (outcome.end !== 'refused') inBackground('buyCart', pollForNewBalance());
  if (outcome.end === 'bought') {
    answered.add(outcome.bought.get('cartId'));
    inBackground('buyCart', reportOrder(outcome.bought));
  }
  return outcome;
};

/**
 * Buys what is in the platform's cart, unless it costs more than the player has `confirmed`; with `content` that alone,
 * for which all else leaves the cart. Runs to its end whatever page is on screen. A second call while it runs gets the
 * same answer, unless it is for something else.
 */
export const buyCart = async (content?: SoldContent, confirmed?: CartTotals): Promise<Outcome<OrderModel>> => {
  while (content && underWay) await underWay;
  if (!underWay) {
    underWay = run(content, confirmed);
    shoppingcartmanager.closeFor(underWay);
  }
  return underWay;
};
