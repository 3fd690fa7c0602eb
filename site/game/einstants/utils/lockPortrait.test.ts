/*
 * Checks, on a screen that stays in landscape, that lockPortrait resolves both when the lock never
 * answers and when it is refused.
 */
import { expect, it, vi } from 'vitest';
import { lockPortrait } from './lockPortrait';

it.each([
  ['does not answer', () => new Promise<void>(() => undefined), 2000],
  ['refuses', () => Promise.reject(new Error('not supported')), 50],
])('waits no longer than it should for a screen that %s', async (_, lock, longest) => {
  vi.useFakeTimers();
  vi.spyOn(window, 'screen', 'get').mockReturnValue({
    orientation: { type: 'landscape-primary', lock },
  } as unknown as Screen);
  const locked = vi.fn();
  void lockPortrait().then(locked);
  // A refusal is noticed after one interval of 50 ms; silence lasts the full 2000.
  await vi.advanceTimersByTimeAsync(longest);
  expect(locked).toHaveBeenCalled();
});
