/*
 * Turns a terminal's code into the outcome for the player and writes the result to the purchase
 * log. `outcomeOf` looks up the order where the code allows it, and `endOfSale` notes what came of
 * that.
 */
import type { OrderModel } from 'site/externalServices/qb/js/models/OrderModel';
import type { Outcome } from 'site/game/common/utils/buying/Outcome';
import { endOf } from 'site/game/common/utils/buying/orders';
import { common } from 'site/nls/i18n';
import type { CartSale } from './CartSale';
import { resultCodes } from './frames';
import { testStatus } from './purchaseLog';

/** By the answer of a terminal. */
const limits: Record<number, string | undefined> = {
  83: common.dailyLimitReachedErrorMessage,
  84: common.weeklyLimitReachedErrorMessage,
  85: common.monthlyLimitReachedErrorMessage,
};

const outcomeOf = async (cartId: string, code: number): Promise<Outcome<OrderModel>> => {
  // For 0 and 68 the order decides. 83 is a refusal with the daily limit's text and code "83"; a
  // code without a text, such as 1, ends as unknown.
  if (code === resultCodes.sold || code === resultCodes.unanswered) return endOf(cartId);
  const text = limits[code];
  return text ? { end: 'refused', text, code: String(code) } : { end: 'unknown', status: 0, cartId };
};

/** What a terminal's answer means for the player. */
export const endOfSale = async (sale: CartSale, code: number) => {
  // If the lookup rejects, nothing is noted here and the caller gets the rejection.
  const outcome = await outcomeOf(sale.cartId, code);
  const isBought = outcome.end === 'bought';
  const now = Date.now();
  sale.note({
    testStatus: isBought ? testStatus.success : testStatus.failed,
    wagerMessage: isBought ? 'Checkout Success' : 'Checkout Failure',
    OrderStatus: isBought ? outcome.bought.get('status') : outcome.end,
    checkoutCompletedTime: now,
    testEndTime: now,
  });
  return outcome;
};
