import { mobileconfig } from 'site/config/MobileConfig';
import type { OrderModel } from 'site/externalServices/qb/js/models/OrderModel';
import { HttpWagerPurchaseProtocol } from 'site/game/common/utils/protocol/HttpWagerPurchaseProtocol';
import { wagerpurchaseprotocol } from 'site/game/common/utils/protocol/WagerPurchaseProtocolFactory';
import type { CartTotals } from 'site/game/flows/shoppingCart/utils/cartEntries';
import { type CartContent, shoppingcartmanager } from 'site/game/flows/shoppingCart/utils/ShoppingCartManager';
import { inBackground } from 'site/js/utils/common/inBackground';
import { common } from 'site/nls/i18n';
import { type Outcome, outcomeOf, refusalOf } from './Outcome';
import { refreshBalance } from './orders';
import { reportOrder } from './statistics';

const buy = async (content?: CartContent, confirmed?: CartTotals): Promise<Outcome<OrderModel>> => {
  const protocol = mobileconfig.venuo ? wagerpurchaseprotocol() : HttpWagerPurchaseProtocol;
  try {
    await protocol.initialize();
  } catch {
    return { end: 'refused', text: common.cannotEnableBle, code: '' };
  }
  try {
    await protocol.hasPermission();
  } catch {
    return { end: 'refused', text: common.pleaseGrantPermissions, code: '' };
  }
  try {
    if (content) await shoppingcartmanager.empty();
  } catch (error) {
    return refusalOf(error);
  }
  return protocol.doWagerPurchase(content, confirmed);
};

let underWay: Promise<Outcome<OrderModel>> | undefined;

const run = async (content?: CartContent, confirmed?: CartTotals) => {
  const outcome = await buy(content, confirmed).catch(outcomeOf);
  underWay = undefined;
  if (outcome.end !== 'refused') inBackground('buyCart', refreshBalance());
  if (outcome.end === 'bought') inBackground('buyCart', reportOrder(outcome.bought));
  return outcome;
};

/**
 * Buys what is in the platform's cart, unless it costs more than the player has `confirmed`; with `content` that alone,
 * for which all else leaves the cart. Runs to its end whatever page is on screen. A second call while it runs gets the
 * same answer, unless it is for something else.
 */
export const buyCart = async (content?: CartContent, confirmed?: CartTotals): Promise<Outcome<OrderModel>> => {
  while (content && underWay) await underWay;
  if (!underWay) {
    underWay = run(content, confirmed);
    shoppingcartmanager.closeFor(underWay);
  }
  return underWay;
};
