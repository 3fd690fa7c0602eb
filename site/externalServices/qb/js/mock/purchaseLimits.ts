import { purchaseLimit } from './api/v2/players/self/limits/mockHandler';
import type { DemoPlayer } from './DemoPlayers';
import type { Order } from './ledger';
import { beginOf } from './periods';

const periods = [
  ['daily', 'day'],
  ['weekly', 'week'],
  ['monthly', 'month'],
] as const;

const moneyIn = (orders: readonly Order[]) =>
  orders
    .filter(({ status }) => status !== 'VOIDED')
    .flatMap(({ payments }) => payments)
    .reduce((sum, { amount, source }) => sum + (source.id === 'MONEY' ? amount : 0), 0);

/** Whether the player may spend so much, in cents, beside what was spent since the day, the week and the month began. */
export const maySpend = (price: number, orders: readonly Order[], player: DemoPlayer) =>
  periods.every(([limit, period]) => {
    const spent = moneyIn(orders.filter(({ timestampCreate }) => timestampCreate >= beginOf(period)));
    return spent + price <= purchaseLimit(limit, player);
  });
