import dayjs from 'dayjs';
import relativeTime from 'dayjs/plugin/relativeTime';
import timezone from 'dayjs/plugin/timezone';
import utc from 'dayjs/plugin/utc';
import { deployment } from 'deployment';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { common } from 'site/nls/i18n';

declare module 'site/js/bootstrap/namespace' {
  interface MobileApp {
    /** Every date is shown in this zone, wherever the phone is. */
    forceDateFormatTimezone: string;
  }
}
mobileapp.forceDateFormatTimezone = deployment.timeZone;

dayjs.extend(utc);
dayjs.extend(timezone);
dayjs.extend(relativeTime);

export type DateValue = Date | number | string | null | undefined;

const day = 86_400_000;
const invalid = 'invalid date';

/** An absent date would count as now. */
const read = (date: DateValue, zone = mobileapp.forceDateFormatTimezone) => {
  const read = dayjs(date ?? null);
  return read.isValid() ? read.tz(zone) : undefined;
};

export const formatDate = (date: DateValue, pattern: string, zone?: string) =>
  read(date, zone)?.format(pattern) ?? invalid;

/** "2 hours ago" */
export const timeToNow = (date: DateValue, zone?: string) => read(date, zone)?.fromNow() ?? invalid;

/** A date whose local clock shows what the given one's clock shows in UTC. */
export const getUTCDate = (date: Date) =>
  new Date(
    date.getUTCFullYear(),
    date.getUTCMonth(),
    date.getUTCDate(),
    date.getUTCHours(),
    date.getUTCMinutes(),
    date.getUTCSeconds(),
    date.getUTCMilliseconds(),
  );

/** The pattern of a countdown to a date. */
export const getTimerFormat = (date: Date | number) => {
  const left = Number(date) - Date.now();
  const { myTicketsDays, myTicketsDay, myTicketsHours } = common.ssnDateFormats;
  if (left > 2 * day) return myTicketsDays;
  return left > day ? myTicketsDay : myTicketsHours;
};
