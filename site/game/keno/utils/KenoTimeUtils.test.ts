/*
 * Checks the time-of-day helpers: ranges with open ends, ranges past midnight and the shift into
 * the platform's zone. The last part goes through the offset held in the shared draw cache.
 */
import { expect, it } from 'vitest';
import { KenoDrawCache } from './KenoDrawCache';
import { KenoTimeUtils } from './KenoTimeUtils';

const { timeToNumber, isTimeInRange, getKTSTime24, getHMSFromTimestamp } = KenoTimeUtils;

// Equal ends make an empty range, not a whole day. An empty time parses to NaN, for which each
// comparison is false.
it.each([
  ['01:52:00', '02:00', '01:55:00', true],
  ['01:52:00', '02:00', '01:52:00', false],
  ['01:52:00', '02:00', '02:00:00', false],
  ['23:00', '01:00', '23:30:00', true],
  ['23:00', '01:00', '00:30:00', true],
  ['23:00', '01:00', '01:00:00', false],
  ['23:00', '01:00', '22:59:59', false],
  ['05:00', '05:00', '05:00:00', false],
  ['05:00', '05:00', '06:00:00', false],
  ['01:52:00', '02:00', '', false],
])('says whether between %s and %s it is %s: %s', (start, end, time, isWithin) => {
  expect(isTimeInRange(start, end, time)).toBe(isWithin);
});

// The offset is added before the time is cut out, so 23:30 plus one hour wraps to 00:30.
it('tells the time of day by the platform’s zone, east and west of Greenwich', () => {
  expect(getKTSTime24('2015-07-11T14:49:17Z', '-18000000')).toBe('09:49:17');
  expect(getKTSTime24('2015-07-11T23:30:00Z', '3600000')).toBe('00:30:00');
  expect(getKTSTime24(null, null)).toBe('');
  KenoDrawCache.ktsSystemTimeOffset = '-21600000';
  expect(getHMSFromTimestamp(1_416_632_400_000)).toBe('23:00:00');
  expect(timeToNumber('01:52:00')).toBe(6_720_000);
});
