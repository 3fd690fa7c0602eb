import dayjs from 'dayjs';
import relativeTime from 'dayjs/plugin/relativeTime';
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
dayjs.extend(relativeTime);

type DateValue = Date | number | string | null | undefined;

const day = 86_400_000;
const invalid = 'invalid date';

/** Making one is slow, and a page shows many dates of one zone. */
const offsetFormats = new Map<string, Intl.DateTimeFormat>();

/** Minutes by which the zone's clock is ahead of UTC at that time. */
const offsetAt = (time: Date, zone: string) => {
  const format =
    offsetFormats.get(zone) ?? new Intl.DateTimeFormat('en-US', { timeZone: zone, timeZoneName: 'longOffset' });
  offsetFormats.set(zone, format);
  const [, sign, hours, minutes] = /GMT([+-])(\d+):(\d+)/.exec(format.format(time)) ?? [];
  return (sign === '-' ? -1 : 1) * (Number(hours ?? 0) * 60 + Number(minutes ?? 0));
};

/** An absent date would count as now. */
const read = (date: DateValue, zone = mobileapp.forceDateFormatTimezone) => {
  const read = dayjs(date ?? null);
  return read.isValid() ? read.utcOffset(offsetAt(read.toDate(), zone)) : undefined;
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

const two = (value: number) => String(value).padStart(2, '0');

/** "04:59", or "01:04:59" with hours. */
export const countdown = (milliseconds: number, withHours: boolean) => {
  const seconds = Math.max(0, Math.ceil(milliseconds / 1000));
  const minutes = Math.floor(seconds / 60);
  const time = `${two(withHours ? minutes % 60 : minutes)}:${two(seconds % 60)}`;
  return withHours ? `${two(Math.floor(minutes / 60) % 24)}:${time}` : time;
};
