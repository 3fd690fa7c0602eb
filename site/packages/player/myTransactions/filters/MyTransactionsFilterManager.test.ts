/*
 * Checks that each kind of range becomes the right two instants, each with the offset of its own
 * day: the last 7 days begin at -06:00 and end at -05:00.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { MyTransactionsFilterManager } from './MyTransactionsFilterManager';

// The manager is one shared object. The first case sets nothing and counts on the default range,
// so no case may leave its filters behind.
afterEach(() => MyTransactionsFilterManager.resetFilters());

// In Chicago: its clocks are set forward on 8 March 2026.
it.each([
  ['the last 7 days', {}, '2026-03-04T00:00-06:00', '2026-03-10T23:59:59-05:00'],
  ['the last 30 days', { dateRange: 'last30Days' }, '2026-02-09T00:00-06:00', '2026-03-10T23:59:59-05:00'],
  [
    'days of the player’s own, the first and the last of them included',
    { dateRange: 'customDate', customDates: { from: '2026-03-01', to: '2026-03-03' } },
    '2026-03-01T00:00-06:00',
    '2026-03-03T23:59:59-06:00',
  ],
] as const)('asks for %s by the lottery’s clock', (_, filters, from, to) => {
  vi.useFakeTimers({ toFake: ['Date'] });
  // There it is still the tenth.
  vi.setSystemTime(new Date('2026-03-11T03:00Z'));
  MyTransactionsFilterManager.setFilters(filters);
  expect(MyTransactionsFilterManager.getPeriod()).toEqual({ from: new Date(from), to: new Date(to) });
});
