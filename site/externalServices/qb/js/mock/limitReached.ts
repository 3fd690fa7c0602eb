import dayjs from 'dayjs';
import timezone from 'dayjs/plugin/timezone';
import utc from 'dayjs/plugin/utc';
import { deployment } from 'deployment';
import { amountAllowed } from './api/v2/players/self/limits/mockHandler';
import { type DemoPlayer, signedIn } from './DemoPlayers';

dayjs.extend(utc);
dayjs.extend(timezone);

const periods = [
  ['daily', 'day'],
  ['weekly', 'week'],
  ['monthly', 'month'],
] as const;

interface Payment {
  time: number;
  /** Cents. */
  amount: number;
}

/** The first of the player's limits of that kind that does not allow one payment more, in this day, week or month of the lottery. */
export const limitReached = (
  kind: 'deposit' | 'purchase',
  amount: number,
  earlier: readonly Payment[],
  player: DemoPlayer = signedIn(),
) =>
  periods.find(([limit, period]) => {
    const begin = dayjs().tz(deployment.timeZone).startOf(period).valueOf();
    const sum = earlier.reduce((total, payment) => total + (payment.time >= begin ? payment.amount : 0), amount);
    return sum > amountAllowed(kind, limit, player);
  })?.[0];
