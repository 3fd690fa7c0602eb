import { type SessionLimits, SessionLimitsModel } from 'site/externalServices/qb/js/models/SessionLimitsModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { typedNumber } from 'site/js/utils/common/money';
import { session } from 'site/js/utils/session/Session';
import { sessiontimer } from 'site/js/utils/session/SessionTimer';
import { common } from 'site/nls/i18n';
import { changeRecord, type RecordSource } from 'site/packages/player/utils/changeRecord';

const minute = 60_000;
const hour = 60 * minute;
const day = 24 * hour;

/** The player's own limits of play time, in the order in which they are shown, with the platform's maxima. */
export const playTimes = [
  { limit: 'singleSessionLimit', maximum: 'maxSingleSessionLimit' },
  { limit: 'dailyLimit', maximum: 'maxDailyLimit' },
  { limit: 'weeklyLimit', maximum: 'maxWeeklyLimit' },
  { limit: 'monthlyLimit', maximum: 'maxMonthlyLimit' },
] as const;

export type PlayTime = (typeof playTimes)[number]['limit'];

export const units = { Days: day, Hours: hour, Minutes: minute } as const;
export type Unit = keyof typeof units;

/** Whole days, hours and minutes; seconds are dropped. */
export const partsOf = (time: number | null | undefined): Record<Unit, number> => {
  const left = time ?? 0;
  return {
    Days: Math.floor(left / day),
    Hours: Math.floor((left % day) / hour),
    Minutes: Math.floor((left % hour) / minute),
  };
};

/** What stands after the number of whole days. */
export const daysLabel = (time: number | null | undefined) => {
  const { sessionLimitsDayLabel, sessionLimitsDaysLabel } = common.sessionLimits;
  return partsOf(time).Days === 1 ? sessionLimitsDayLabel : sessionLimitsDaysLabel;
};

/** As the fields have them; an empty one counts as 0. Rounded: 2.3 hours would else be a bit less than their 18 minutes. */
export const timeOf = (read: (unit: Unit) => string) =>
  Math.round(
    Object.entries(units).reduce(
      (sum, [unit, length]) => sum + (Number(typedNumber(read(unit as Unit))) || 0) * length,
      0,
    ),
  );

const isAbove = (value: number | null | undefined, highest: number | null | undefined) =>
  highest != null && Number(value) > highest;

/** Why limits cannot be saved in place of the present ones; the first reason counts. */
export const problemWith = (limits: SessionLimits, present: SessionLimits): string | undefined => {
  const { singleSessionLimit, dailyLimit, weeklyLimit, monthlyLimit } = limits;
  const checks: [boolean, string][] = [
    [playTimes.every(({ limit }) => limits[limit] === present[limit]), common.modifyTheValuesFirst],
    [isAbove(singleSessionLimit, limits.maxSingleSessionLimit), common.singleSessionLimitGreatedThanMax],
    [Number(singleSessionLimit) < minute, common.singleSessionLimitIsZero],
    [isAbove(dailyLimit, limits.maxDailyLimit), common.dailySessionLimitGreatedThanMax],
    [isAbove(weeklyLimit, limits.maxWeeklyLimit), common.weeklyLimitGreatedThanMax],
    [isAbove(monthlyLimit, limits.maxMonthlyLimit), common.monthlyLimitGreatedThanMax],
    [isAbove(singleSessionLimit, dailyLimit), common.singleSessionLimitGreatedThanDaily],
    [isAbove(dailyLimit, weeklyLimit), common.dailyLimitGreatedThanWeekly],
    [isAbove(weeklyLimit, monthlyLimit), common.weeklyLimitGreatedThanMonthly],
  ];
  return checks.find(([isWrong]) => isWrong)?.[1];
};

/** All that the platform allows. */
export const atMaximum = (limits: SessionLimits): SessionLimits => ({
  ...limits,
  ...Object.fromEntries(playTimes.map(({ limit, maximum }) => [limit, limits[maximum]])),
});

/** After a reload the page may come before what is left of the limits is known. */
export const readPlayTimes = async (): Promise<SessionLimits> => {
  if (!session.isAccessKnown) await session.loadAccessList();
  return session.loadOwnLimits();
};

/** What is left of each, in milliseconds. The session ends with the first that is used up. */
export const playTimesLeft = (): Record<PlayTime, number> => ({
  singleSessionLimit: sessiontimer.playTimeLeft,
  dailyLimit: sessiontimer.timeLeft('remainingDailyLimit'),
  weeklyLimit: sessiontimer.timeLeft('remainingWeeklyLimit'),
  monthlyLimit: sessiontimer.timeLeft('remainingMonthlyLimit'),
});

const platformLimits: RecordSource<SessionLimits> = {
  read: async () => (await externalservicemanager.getSessionLimits()).model.attributes,
  async write(limits) {
    await externalservicemanager.setSessionLimits(new SessionLimitsModel(limits));
    return limits;
  },
};

/** Gives the limits as they are then. Play time counts by them at once. */
export const changePlayTimes = async (change: (present: SessionLimits) => SessionLimits): Promise<SessionLimits> => {
  const limits = await changeRecord(platformLimits, change);
  try {
    await session.loadAccessList();
    await session.loadOwnLimits({ mayBeRefused: true });
  } catch {
    console.log('[playTimes] what is left of the new limits could not be read');
  }
  sessiontimer.start();
  return limits;
};
