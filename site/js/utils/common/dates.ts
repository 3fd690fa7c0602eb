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

const hour = 3_600_000;
const day = 24 * hour;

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

/** Nothing for a date that is missing or none. */
export const formatDate = (date: DateValue, pattern: string, zone?: string) => read(date, zone)?.format(pattern) ?? '';

/** "2 hours ago" */
export const timeToNow = (date: DateValue, zone?: string) => read(date, zone)?.fromNow() ?? '';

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

/** The pattern of a clock that counts down from so much; it is kept to the end. */
export const clockFormat = (left: number) => (left > hour ? '%H:%M:%S' : '%M:%S');

const units: [mark: string, length: number][] = [
  ['%d', day],
  ['%H', hour],
  ['%M', 60_000],
  ['%S', 1000],
];

/** Fills "%d days %H hrs", "%H:%M:%S" or "%M:%S" with the time left, if it is known; the first unit takes all of it. */
export const formatTimeLeft = (left: number, pattern: string) => {
  if (Number.isNaN(left)) return '';
  // A second counts until it is used up.
  let rest = Math.max(0, Math.ceil(left / 1000) * 1000);
  return units.reduce((text, [mark, length]) => {
    if (!text.includes(mark)) return text;
    const count = Math.floor(rest / length);
    rest %= length;
    return text.replace(mark, mark === '%d' ? String(count) : String(count).padStart(2, '0'));
  }, pattern);
};
