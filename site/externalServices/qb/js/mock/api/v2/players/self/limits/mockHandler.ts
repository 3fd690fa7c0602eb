/*
 * Keeps each player's money limits and playing times. A type of money limit can stand in the list
 * twice: once ACTIVE and once INACTIVE, with the time from which the higher value counts. Nothing
 * runs in the background; each use of the list first lets the limits that are due take over.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { type DemoPlayer, PlayerPart } from 'site/externalServices/qb/js/mock/DemoPlayers';
import type { WagerLimit } from 'site/externalServices/qb/js/models/WagerLimitsModel';
import type { InterceptedRequest } from 'site/js/mock/Interception';
import { answer, bodyOf } from 'site/js/mock/MockHandler';

const day = 86_400_000;
const hour = 3_600_000;

/** In cents: the player's own, and the highest that the platform allows. */
const usual: Record<string, number> = {
  'Daily Deposit': 1_000_000,
  'Reserve Daily Game': 1_000_000,
  'Reserve Monthly Game': 1_000_000,
  'Reserve Weekly Game': 1_000_000,
  'Weekly Deposit': 10_000_000,
  'Monthly Deposit': 100_000_000,
  'Reserve Daily Game Max': 1_000_000,
  'Reserve Weekly Game Max': 10_000_000,
  'Reserve Monthly Game Max': 100_000_000,
  'Max Daily Deposit': 1_000_000,
  'Max Weekly Deposit': 10_000_000,
  'Max Monthly Deposit': 100_000_000,
};

const limitOf = (type: string, value: number): WagerLimit => ({
  value,
  valueLeft: null,
  type,
  status: 'ACTIVE',
  beginTime: null,
  freezeEndTime: null,
  endTime: null,
  currentPeriodBeginTime: type.includes('Max') ? 0 : Date.now(),
  currentPeriodEndTime: null,
});

const limits = new PlayerPart('limits', () => Object.entries(usual).map(([type, value]) => limitOf(type, value)));

/** A raised limit waits a day. */
const inForce = (list: readonly WagerLimit[], now = Date.now()) => {
  // A missing beginTime becomes 0 as a number, so such a limit is due at once.
  const due = list.filter(({ status, beginTime }) => status === 'INACTIVE' && Number(beginTime) <= now);
  // The active limit must go when its successor starts, or two of the same type would be active.
  const isReplaced = (limit: WagerLimit) => due.some(({ type }) => limit.status === 'ACTIVE' && type === limit.type);
  return list
    .filter((limit) => !isReplaced(limit))
    .map((limit) => (due.includes(limit) ? { ...limit, status: 'ACTIVE' as const } : limit));
};

const read = () => ({ body: limits.put(inForce(limits.of())) });

/** How much the player may pay in, or spend, in such a period: without a limit of the player's own, what the platform allows. */
export const amountAllowed = (
  kind: 'deposit' | 'purchase',
  period: 'daily' | 'weekly' | 'monthly',
  player: DemoPlayer,
) => {
  const types = mobileconfig.wagerLimitsType[kind];
  // Worked out for this player without storing it, so a raise that is due counts here even before
  // the limits are read.
  const known = inForce(limits.of(player));
  const limitNamed = (name: string) => known.find(({ type, status }) => type === name && status === 'ACTIVE')?.value;
  // A limit of 0 of the player's own counts as none and gives way to the platform's. A platform
  // limit of 0 does hold; only a missing one means no bound.
  return limitNamed(types[period]) || (limitNamed(types[`${period}Max`]) ?? Number.POSITIVE_INFINITY);
};

const replace = (request: InterceptedRequest) => {
  const before = inForce(limits.of());
  // Waiting limits in the request are ignored; those already kept are used instead. An active
  // limit that is left out is not kept, so the list has to be sent whole.
  const sent = bodyOf<WagerLimit[]>(request).filter(({ status }) => status === 'ACTIVE');
  const changed = sent.flatMap((limit) => {
    const known = before.find(({ type, status }) => type === limit.type && status === 'ACTIVE');
    // A new, equal or lower value holds at once.
    if (!known || Number(limit.value) <= Number(known.value)) return [limit];
    // The list is sent whole: what waits already does not begin anew.
    const asked = before.find(
      ({ type, status, value }) => status === 'INACTIVE' && type === limit.type && value === limit.value,
    );
    // Raising 1,000,000 to 2,000,000 leaves the first active and adds the second to wait for a
    // day. Sending 2,000,000 again finds the waiting one and keeps its beginTime.
    return [known, asked ?? { ...limit, status: 'INACTIVE' as const, beginTime: Date.now() + day }];
  });
  // A waiting raise is carried over only if its type was not sent. Sending an equal or lower value
  // therefore withdraws it.
  const waiting = before.filter(
    ({ type, status }) => status === 'INACTIVE' && !changed.some((one) => one.type === type),
  );
  return { body: limits.put([...changed, ...waiting]) };
};

/**
 * In milliseconds; at first each limit equals its maximum.
 */
export const playTimes = new PlayerPart('playTimes', () => ({
  singleSessionLimit: 23 * hour,
  dailyLimit: day,
  weeklyLimit: 7 * day,
  monthlyLimit: 31 * day,
  maxSingleSessionLimit: 23 * hour,
  maxDailyLimit: day,
  maxWeeklyLimit: 7 * day,
  maxMonthlyLimit: 31 * day,
}));

export const initialize = () => {
  answer({ verb: 'GET', path: '/players/self/limits', reply: read });
  answer({ verb: 'PUT', path: '/players/self/limits', reply: replace });
  answer({ verb: 'GET', path: '/players/self/session-limits', reply: () => ({ body: playTimes.of() }) });
  answer({
    verb: 'PUT',
    path: '/players/self/session-limits',
    // Fields that are not sent keep their values.
    reply: (request) => ({ body: playTimes.put({ ...playTimes.of(), ...bodyOf<object>(request) }) }),
  });
};
