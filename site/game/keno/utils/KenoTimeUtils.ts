import { KenoDrawCache } from './KenoDrawCache';

const units = [3_600_000, 60_000, 1000];

/** Times of day by the platform's clock, as "HH:mm:ss" or "HH:mm". */
export const KenoTimeUtils = {
  /** Milliseconds since midnight; NaN for anything but a time. */
  timeToNumber: (time: string) =>
    time.split(':').reduce((sum, part, index) => sum + Number.parseInt(part, 10) * (units[index] ?? 0), 0),

  /** Both ends excluded; a range may run past midnight. */
  isTimeInRange(start: string, end: string, time: string) {
    const [from, to, at] = [start, end, time].map(KenoTimeUtils.timeToNumber) as [number, number, number];
    return from > to ? at > from || at < to : from < at && at < to;
  },

  /** The time of day at a moment; empty when there is none. The offset is what the zone is ahead of UTC. */
  getKTSTime24(time: string | number | null, offset: string | null) {
    const date = new Date(new Date(time ?? Number.NaN).getTime() + Number(offset ?? 0));
    return Number.isNaN(date.getTime()) ? '' : date.toISOString().slice(11, 19);
  },

  /** The time of day at a moment, in the zone that the last reply told. */
  getHMSFromTimestamp: (timestamp: number) =>
    KenoTimeUtils.getKTSTime24(timestamp, KenoDrawCache.getKTSSystemTimeOffset()),
};
