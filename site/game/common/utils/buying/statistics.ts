/*
 * Reports finished purchases to analytics, either a single wager or subscription or a whole cart
 * order. Both ways open a transaction, add items under its id and then send, and the order of
 * these calls matters. Item details come from the shared playOf, while prices are turned from
 * cents into dollars, except for points.
 */
import type { OrderModel } from 'site/externalServices/qb/js/models/OrderModel';
import { SubscriptionModel } from 'site/externalServices/qb/js/models/SubscriptionModel';
import type { WagerAttributes } from 'site/externalServices/qb/js/models/WagerModel';
import { type CartContent, wagerIn } from 'site/game/flows/shoppingCart/utils/ShoppingCartManager';
import { SiteAnalyticsManager } from 'site/js/analytics/SiteAnalyticsManager';
import { boughtIn } from './orders';

const flag = (value: unknown) => (value ? 1 : 0);

/**
 * The duration counts either as draws or as subscription draws: 8 draws give 8 and 0 for a wager,
 * 0 and 8 for a subscription. Only the first board is looked at, and a multiplier set on the
 * wager, even false, goes before the board's.
 */
const playOf = (
  { gameName, duration = 0, multiplier, boards }: Partial<WagerAttributes>,
  subscription?: { autoRenew?: boolean },
) => ({
  gameName,
  item_quantity: duration,
  QuickPick: flag(boards?.[0]?.quickpick),
  NumberOfDraws: subscription ? 0 : duration,
  NumberOfDrawSubscriptions: subscription ? duration : 0,
  OptForContinuousPlay: flag(subscription?.autoRenew),
  PlayMegaplier: flag(multiplier ?? boards?.[0]?.multiplier),
  playStyle: 0,
  drawSelection: 0,
});

const addItem = (item: object) => SiteAnalyticsManager.execute('ecommerce-addWagerItem', item);

/** Of a wager or a subscription that was bought without the cart. As below, a failure rejects: the purchase stands. */
export const reportBought = async (content: CartContent) => {
  const wager = wagerIn(content)?.attributes;
  // Leaves before a transaction is opened, so none is sent without an item.
  if (!wager) return;
  const inPoints = wager.paymentType === 'POINTS';
  // 200 stays 200 in points and becomes 2 in dollars.
  const price = (wager.price ?? 0) / (inPoints ? 1 : 100);
  const transactionId = content.id;
  SiteAnalyticsManager.execute('ecommerce-addTransaction', { transactionId, price });
  addItem({
    ...playOf(wager, content instanceof SubscriptionModel ? content.attributes : undefined),
    paymentType: inPoints ? 'POINTS' : 'USD',
    transactionId,
    item_price: price,
    sku: content.id,
    category: 'no-cart',
  });
  SiteAnalyticsManager.execute('ecommerce-send');
};

/** Of a cart that was bought. */
export const reportOrder = async (order: OrderModel) => {
  const transactionId = order.id;
  // Without a payments list the sum is undefined and the price is reported as null; an empty list
  // gives 0.
  const paid = order.get('payments')?.reduce((sum, { amount = 0 }) => sum + amount, 0);
  SiteAnalyticsManager.execute('ecommerce-addTransaction', {
    transactionId,
    price: paid === undefined ? null : paid / 100,
  });
  for (const orderItem of order.get('items') ?? []) {
    const type = orderItem.get('type');
    const bought = boughtIn(orderItem);
    const item = { transactionId, category: 'cart' };
    if (!bought) continue;
    if (type === 'DISCOUNT') {
      const price = (bought.discountAmount ?? 0) / 100;
      // Later spreads win: playOf({}) fills in the zeros, then the name and quantity of the
      // discount replace its empty ones.
      addItem({ ...playOf({}), ...item, gameName: 'DISCOUNT', item_quantity: 1, item_price: price, sku: 'DISCOUNT' });
    } else if (type === 'WAGER' || type === 'SUBSCRIPTION') {
      // A subscription carries its wager inside, whereas a wager item is the wager itself.
      const wager = bought.wager ?? bought;
      const subscription = type === 'SUBSCRIPTION' ? bought : undefined;
      addItem({ ...playOf(wager, subscription), ...item, item_price: (wager.price ?? 0) / 100, sku: orderItem.id });
    }
  }
  SiteAnalyticsManager.execute('ecommerce-send');
};
