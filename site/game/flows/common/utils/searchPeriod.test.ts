/*
 * Pins the clock to mid-afternoon and checks both kinds of search range in local time, without and
 * then with a stored clock shift.
 */
import { store } from 'site/js/utils/common/store';
import { expect, it, vi } from 'vitest';
import { lastDays, wholeMonth } from './searchPeriod';

it('looks through whole days of the phone’s calendar, moved by the platform’s clock', () => {
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2026, 2, 20, 15) });
  const [from, to] = [new Date(2026, 2, 13).getTime(), new Date(2026, 2, 21).getTime() - 1];
  expect(lastDays(7)).toEqual({ from, to });
  store.set('drawGameTimeDifferenceBetweenHost', 5000);
  // The stored string counts as a number: 5000 - 18,000,000 gives a shift of -17,995,000, and
  // subtracting that moves both ends later.
  store.set('gmtOffset', '-18000000');
  expect(lastDays(7)).toEqual({ from: from + 17_995_000, to: to + 17_995_000 });
});

it('looks through a whole month, to its last second', () => {
  const { from, to } = wholeMonth(2024, 1);
  expect([new Date(from), new Date(to)]).toEqual([new Date(2024, 1, 1), new Date(2024, 1, 29, 23, 59, 59)]);
});
