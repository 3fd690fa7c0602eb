import { type SessionLimits, SessionLimitsModel } from 'site/externalServices/qb/js/models/SessionLimitsModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { common } from 'site/nls/i18n';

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

/** As the fields have them; an empty one counts as 0. */
export const timeOf = (read: (unit: Unit) => string) =>
  Object.entries(units).reduce((sum, [unit, length]) => sum + (Number.parseFloat(read(unit as Unit)) || 0) * length, 0);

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

/** What is left of each, in milliseconds; none where the platform does not say. */
export type TimesLeft = Record<PlayTime, number | undefined>;

export const readPlayTimes = async () => {
  const [{ model: limits }, remaining] = await Promise.all([
    externalservicemanager.getSessionLimits(),
    externalservicemanager.getRemainingSessionLimits(),
  ]);
  const leftOf = (value: string | undefined) => {
    const left = Number.parseInt(value ?? '', 10);
    return Number.isNaN(left) ? undefined : left;
  };
  const { remainingSessionLimit, remainingDailyLimit, remainingWeeklyLimit, remainingMonthlyLimit } =
    remaining?.model.attributes ?? {};
  const left: TimesLeft = {
    singleSessionLimit: leftOf(remainingSessionLimit),
    dailyLimit: leftOf(remainingDailyLimit),
    weeklyLimit: leftOf(remainingWeeklyLimit),
    monthlyLimit: leftOf(remainingMonthlyLimit),
  };
  return { limits: limits.attributes, left };
};

/** Gives the limits as the platform has them now. */
export const savePlayTimes = async (limits: SessionLimits) =>
  (await externalservicemanager.setSessionLimits(new SessionLimitsModel(limits))).model.attributes;
