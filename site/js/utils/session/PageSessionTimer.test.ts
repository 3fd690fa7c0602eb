/*
 * Drives the shared timers with a fake clock to check when the callback runs and what a pause
 * does.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { PageSessionTimer } from './PageSessionTimer';

const callback = vi.fn();

beforeEach(() => {
  vi.useFakeTimers();
  callback.mockClear();
  // `add` keeps a timer that exists, so without this a test would inherit the previous one's
  // `max`.
  PageSessionTimer.remove('keno');
});

// Time is counted in steps of 1000 ms, so a `max` of 2500 is passed only at the third tick, when
// the count is 3000.
it.each([3000, 2500])('calls back at the first tick that reaches %d ms', (max) => {
  PageSessionTimer.add({ name: 'keno', max, callback }).start('keno');
  vi.advanceTimersByTime(2999);
  expect(callback).not.toHaveBeenCalled();
  vi.advanceTimersByTime(60_000);
  expect(callback).toHaveBeenCalledOnce();
});

it('counts no pause of the phone, and starts from nought after it', () => {
  PageSessionTimer.add({ name: 'keno', max: 3000, callback }).start('keno');
  PageSessionTimer.add({ name: 'keno', max: 1000, callback: () => expect.unreachable('the first timer stays') });
  vi.advanceTimersByTime(2000);
  PageSessionTimer.onPause();
  vi.advanceTimersByTime(60_000);
  PageSessionTimer.start('keno');
  vi.advanceTimersByTime(2999);
  expect(callback).not.toHaveBeenCalled();
  vi.advanceTimersByTime(1);
  expect(callback).toHaveBeenCalledOnce();
});
