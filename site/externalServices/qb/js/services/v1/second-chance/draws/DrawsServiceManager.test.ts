/*
 * Pins the clock and checks the start date that each period puts into the winners' address.
 */
import { fakeServer } from 'tests/fakeServer';
import { expect, it, vi } from 'vitest';
import { DrawsServiceManager } from './DrawsServiceManager';

it.each([
  { today: '2026-03-15', period: 'lastweek', start: '2026-03-08' },
  { today: '2026-03-15', period: 'lastmonth', start: '2026-02-15' },
  { today: '2026-03-31', period: 'lastmonth', start: '2026-03-03' },
  { today: '2026-03-15', period: undefined, start: '2025-03-15' },
] as const)('$period reaches back from $today to $start, at the same hour', async ({ today, period, start }) => {
  // Only the date is faked; real timers keep running for whatever the request waits on.
  vi.useFakeTimers({ toFake: ['Date'] });
  // Without a zone the text is read as local time, like the date arithmetic under test. February
  // 2026 has 28 days, so a month before 31 March becomes 3 March.
  vi.setSystemTime(`${today}T12:00`);
  const server = fakeServer({ 'GET /second-chance/draws': { body: { draws: [] } } });
  await DrawsServiceManager.getSecondChanceWinners('lotto', period);
  expect(server.requests[0]?.url).toMatch(
    new RegExp(`\\?type=lotto&winners-posted-date-start=${Date.parse(`${start}T12:00`)}$`),
  );
});
