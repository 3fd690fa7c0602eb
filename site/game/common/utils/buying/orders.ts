import { mobileconfig } from 'site/config/MobileConfig';
import type { OrderItemModel } from 'site/externalServices/qb/js/models/OrderItemModel';
import type { OrderModel } from 'site/externalServices/qb/js/models/OrderModel';
import type { WagerAttributes } from 'site/externalServices/qb/js/models/WagerModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { shoppingcartmanager } from 'site/game/flows/shoppingCart/utils/ShoppingCartManager';
import { quietly } from 'site/js/utils/loader/Loader';
import { TaskRetryManager } from 'site/js/utils/managers/TaskRetryManager';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';
import { common } from 'site/nls/i18n';
import type { Outcome } from './Outcome';

/** The order that a cart has become; nothing while there is none. Rejects when that cannot be read. */
export const orderOf = async (cartId: string): Promise<OrderModel | undefined> => {
  const { model } = await quietly(() => externalservicemanager.getOrderByCartId(cartId));
  return model.get('cartId') ? model : undefined;
};

/** How far the phone's clock is off is known roughly, and may have changed since the purchase. */
const clockError = 3_600_000;

const wagersSince = async (status: string, time: number) => {
  const platformTime = time - externalservicemanager.getDrawGameTimeDifferenceBetweenHost();
  const { model } = await externalservicemanager.getWagerModels(status, undefined, platformTime - clockError);
  return model.models.map((wager) => wager.populateRowsFromBoards());
};

/** The player's wagers that were bought without a cart since then. */
export const placedWagers = (time: number) => wagersSince('PLACED', time);

/** Those of which the platform itself does not know what became of them. */
export const unsettledWagers = (time: number) => wagersSince('UNKNOWN', time);

/** A wager, or the subscription around one, as the platform writes it into an order. */
interface Bought extends Partial<WagerAttributes> {
  wager?: Partial<WagerAttributes>;
  autoRenew?: boolean;
  /** Of an instant game. */
  revealName?: string;
}

/** What an item of an order is about; nothing where it cannot be read. */
export const boughtIn = (item?: OrderItemModel): Bought | undefined => {
  try {
    return JSON.parse(item?.get('data') ?? '');
  } catch {
    return undefined;
  }
};

/** Seven attempts with growing pauses, the last after some fifteen seconds. Gives nothing when that is not enough. */
const poll = async <T>(label: string, retryLogicFunction: () => Promise<T>): Promise<T | undefined> => {
  try {
    return await TaskRetryManager.runWithRetry({
      label: `orders.${label}`,
      retryLogicFunction,
      retryLimit: 7,
      timeBetweenAttempts: mobileconfig.transactionPollingStartingDelay,
      timeBetweenAttemptsMultiplier: 1.5,
    });
  } catch {
    return undefined;
  }
};

/** Asks until the order is settled; nothing when that takes too long. */
const pollForOrderHistoryEntry = (cartId: string) =>
  poll('pollForOrderHistoryEntry', async () => {
    const order = await orderOf(cartId);
    if (!order?.isSettled()) throw new Error('The order is still under way.');
    return order;
  });

/**
 * What became of a cart, once the platform is done with its order. Nobody is thanked for one that failed. A terminal
 * does not tell about which order it speaks: a cart with a failed one is not brought there again.
 */
export const endOf = async (cartId: string, order?: OrderModel): Promise<Outcome<OrderModel>> => {
  const final = order?.isSettled() ? order : await pollForOrderHistoryEntry(cartId);
  if (!final) return { end: 'unknown', status: 0, cartId };
  const { venuo } = mobileconfig;
  const hasFailed = final.isUnsold();
  // A cart that was begun meanwhile stays.
  if ((venuo || !hasFailed) && shoppingcartmanager.id === cartId) shoppingcartmanager.forget();
  if (!hasFailed) return { end: 'bought', bought: final };
  return { end: 'refused', text: venuo ? common.cartReciptFailedWagerMsg : common.orderNotPlaced, code: 'FAILED' };
};

/** A purchase without a clear answer has an order, or has none: then this gives nothing. */
export const endOfCart = async (cartId?: string): Promise<Outcome<OrderModel> | undefined> => {
  const order = cartId && (await orderOf(cartId).catch(() => undefined));
  return order ? endOf(cartId, order) : undefined;
};

const moneyAndPoints = () => {
  const { balance, accountModel } = session.getPlayerData() ?? {};
  return JSON.stringify([balance, accountModel?.PointsBalance]);
};

/** Reads the account until a purchase shows in it, and has the pages show it too. Ends with the player's session. */
export const pollForNewBalance = async () => {
  const before = moneyAndPoints();
  const hasChanged = await poll('pollForNewBalance', async () => {
    await quietly(() => session.loadPlayerAccount());
    if (!session.isAuthenticated()) return false;
    if (moneyAndPoints() === before) throw new Error('The balance is as it was.');
    return true;
  });
  if (hasChanged) messagebus.publish(EVENTS.DRAW_GAME_REFRESH_PAGE);
};
