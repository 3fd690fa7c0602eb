/*
 * Checks when the busy overlay appears and goes, on a fake clock and in a real document. Requests
 * are plain objects put into `requestsInFlight` by hand, so each test decides how long they run.
 * The loader keeps its state in the module, which is why every test ends by hiding it and letting
 * the timers run out.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { loader, quietly, requestsInFlight, showWork } from './Loader';

const shown = () => document.querySelector('[data-qb-selector="loader"]')?.textContent?.trim();

beforeEach(() => {
  // Requests of the tests before have just hidden it.
  vi.useFakeTimers({ now: Date.now() + 1000 });
  requestsInFlight.clear();
});
afterEach(async () => {
  loader('hide');
  await vi.runAllTimersAsync();
});

test('stays while a request is in flight, with the last text', async () => {
  const request = {};
  requestsInFlight.add(request);
  loader('show', 'Signing in');
  loader('show');
  expect(shown()).toBe('Signing in');
  loader('success', '<b>Done');
  expect(shown()).toBe('<b>Done');
  loader('hide');
  // Attempts to remove it are 500 ms apart, so the one after 1400 ms comes at about 1500, within
  // the next 200.
  await vi.advanceTimersByTimeAsync(1400);
  expect(shown()).toBeDefined();
  requestsInFlight.delete(request);
  await vi.advanceTimersByTimeAsync(200);
  expect(shown()).toBeUndefined();
});

test('a request that never ends keeps it up for ten seconds at most', async () => {
  requestsInFlight.add({});
  loader('show');
  loader('hide');
  await vi.advanceTimersByTimeAsync(9000);
  expect(shown()).toBeDefined();
  // The limit of 20 attempts, 500 ms apart, runs out between 9 and 10 seconds.
  await vi.advanceTimersByTimeAsync(1000);
  expect(shown()).toBeUndefined();
  expect(requestsInFlight.size).toBe(0);
});

test('can be kept away once, or until it is wanted again', () => {
  loader('disableOneTime');
  loader('show');
  expect(shown()).toBeUndefined();
  loader('disable');
  loader('show');
  // Enabling does not bring back the show that was dropped.
  loader('enable');
  expect(shown()).toBeUndefined();
  loader('show');
  expect(shown()).toBeDefined();
});

test('a request made quietly neither shows it nor keeps it up', async () => {
  loader('show');
  quietly(() => requestsInFlight.add({}));
  loader('hide');
  await vi.advanceTimersByTimeAsync(200);
  quietly(() => loader('show'));
  expect(shown()).toBeUndefined();
});

test('stays for a whole work, whatever requests come and go meanwhile', async () => {
  let end = () => {};
  const work = showWork(() => new Promise<void>((resolve) => (end = resolve)));
  loader('show', 'Connecting');
  loader('hide');
  // Far beyond the ten seconds after which waiting for requests is given up.
  await vi.advanceTimersByTimeAsync(60_000);
  expect(shown()).toBe('Connecting');
  end();
  await work;
  await vi.advanceTimersByTimeAsync(200);
  expect(shown()).toBeUndefined();
});
