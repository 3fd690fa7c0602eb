/*
 * Checks how the draw cache turns a closing time into a countdown, when it asks the platform again
 * and what it keeps after a failure. A fake server supplies draws and clock headers, and the
 * phone's clock is set by hand. The cache is one shared object, so what a test loads is still
 * there for the next.
 */
import { fakeServer } from 'tests/fakeServer';
import { beforeEach, expect, it, vi } from 'vitest';
import { KenoDrawCache } from './KenoDrawCache';

const { getPreviousAndOpenDraw, getTimeToNextDraw } = KenoDrawCache;
const system = Date.parse('2024-05-01T12:00:00Z');
const clock = { 'X-System-Date': new Date(system).toISOString(), 'X-System-GMT-Offset': '-18000000' };
const past = { id: '3383', status: 'PAYABLE', results: [{ primaryRevealOrder: ['07', '5'] }] };
/**
 * Closing times are relative to the platform's clock, not to the phone's.
 */
const open = (closesIn: number, id = '3384') => ({ id, status: 'OPEN', closeTime: system + closesIn });
const reply = (draws: object[], headers = clock) => ({ 'GET /draw-games/draws.json': { body: { draws }, headers } });

// Only `Date` is replaced. Real timers go on, so awaited requests need no clock to be advanced.
beforeEach(() => {
  vi.useFakeTimers({ toFake: ['Date'] });
});

it('counts down by the platform’s clock, whatever the phone’s says', async () => {
  vi.setSystemTime(0);
  // Holds only before a draw has been loaded: `clearCache` does not reset the countdown.
  expect(getTimeToNextDraw()).toBe(0);
  fakeServer(reply([past, open(50_000, '3380'), open(100_300)]));
  const { openDraw, previousDraw } = await getPreviousAndOpenDraw();
  // Of two open draws in a reply the later one in the list stays.
  expect(openDraw?.id).toBe('3384');
  expect(previousDraw?.results[0]?.primaryRevealOrder).toEqual(['7', '5']);
  // 100,300 to the close plus 15,000 is 115,300; cut to whole seconds 115,000; less half the
  // latency 107,500.
  expect(KenoDrawCache.getNextDrawTime()).toBe(107_500);
  expect(getTimeToNextDraw()).toBe(108_000);
  vi.setSystemTime(120_000);
  // 12.5 seconds past the end give -12, as `Math.round` takes halves upwards.
  expect(getTimeToNextDraw()).toBe(-12_000);
});

it('asks the platform again when the draw is near, and keeps what it knows when that fails', async () => {
  const start = Date.now();
  const server = fakeServer(reply([past, open(100_000)]));
  await getPreviousAndOpenDraw();
  // With 16 seconds left the held draws still count as fresh; with 14, below the limit of 15, they
  // do not.
  vi.setSystemTime(start + 107_500 - 16_000);
  await getPreviousAndOpenDraw();
  expect(server.requests).toHaveLength(1);

  vi.setSystemTime(start + 107_500 - 14_000);
  server.replies = { 'GET /draw-games/draws.json': { status: 500 } };
  await expect(getPreviousAndOpenDraw()).rejects.toThrow();
  expect(server.requests).toHaveLength(2);
  expect(getTimeToNextDraw()).toBe(14_000);

  // Back at the start the held draws would be fresh again, so the third request is owed to
  // `clearCache` alone.
  vi.setSystemTime(start);
  server.replies = reply([open(100_000)]);
  expect(await KenoDrawCache.clearCache().getPreviousAndOpenDraw()).toMatchObject({ previousDraw: undefined });
  expect(server.requests).toHaveLength(3);
});

it('waits for the results of a draw whose time nobody tells', async () => {
  fakeServer(reply([past, open(100_000)], {} as typeof clock));
  await getPreviousAndOpenDraw();
  // Without a platform date the time to the close counts as 0, which leaves 15,000 less 7,500,
  // rounded up to 8 seconds.
  expect(getTimeToNextDraw()).toBe(8000);
});
