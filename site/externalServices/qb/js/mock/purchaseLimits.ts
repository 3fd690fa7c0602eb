import dayjs from 'dayjs';
import timezone from 'dayjs/plugin/timezone';
import utc from 'dayjs/plugin/utc';
import { deployment } from 'deployment';
import { purchaseLimit } from './api/v2/players/self/limits/mockHandler';
import type { DemoPlayer } from './DemoPlayers';
import type { Order } from './ledger';

dayjs.extend(utc);
dayjs.extend(timezone);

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
    const begin = dayjs().tz(deployment.timeZone).startOf(period).valueOf();
    const spent = moneyIn(orders.filter(({ timestampCreate }) => timestampCreate >= begin));
    return spent + price <= purchaseLimit(limit, player);
  });
