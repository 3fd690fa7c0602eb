/*
 * Drives the retry loop on fake timers, so that pauses of seconds pass at once and start times are
 * exact. A helper records when each attempt began and turns the outcome, a value or an error
 * message, into plain data. The second test aborts the task instead and checks that nothing
 * follows.
 */
import { expect, it, vi } from 'vitest';
import { TaskRetryManager } from './TaskRetryManager';

/** When each attempt began, in milliseconds from the first. */
const run = async (retryLimit: number, failures: number) => {
  vi.useFakeTimers();
  const start = Date.now();
  const attempts: number[] = [];
  const result = TaskRetryManager.runWithRetry({
    label: 'order',
    retryLimit,
    timeBetweenAttempts: 500,
    timeBetweenAttemptsMultiplier: 2,
    retryLogicFunction: async () => {
      attempts.push(Date.now() - start);
      if (attempts.length <= failures) throw new Error(`failure ${attempts.length}`);
      return 'bought';
    },
  }).catch((reason: Error) => reason.message);
  await vi.runAllTimersAsync();
  return { result: await result, attempts };
};

it('tries again after growing pauses and gives the result or the last failure', async () => {
  // The wait is doubled before it is first used: 500 becomes 1000, then 2000, so attempts begin at
  // 0, 1000 and 3000.
  expect(await run(3, 2)).toEqual({ result: 'bought', attempts: [0, 1000, 3000] });
  expect(await run(2, 2)).toEqual({ result: 'failure 2', attempts: [0, 1000] });
  // A limit of 0 falls back to 5 attempts; it does not mean "do not try".
  expect((await run(0, 9)).attempts).toHaveLength(5);
});

it.each(['while it waits', 'while it tries'])('says nothing more once it is ended %s', async (moment) => {
  vi.useFakeTimers();
  const visit = new AbortController();
  const tell = vi.fn();
  const tryIt = vi.fn(async () => {
    if (moment === 'while it tries') visit.abort();
    throw new Error('failure');
  });
  const task = { label: 'order', retryLimit: 2, timeBetweenAttempts: 500, signal: visit.signal };
  TaskRetryManager.runWithRetry({ ...task, retryLogicFunction: tryIt }).then(tell, tell);
  await vi.advanceTimersByTimeAsync(100);
  visit.abort();
  // Aborted at 100 ms, the 500 ms pause has to drop its timer; in the other case the loop stopped
  // before it set one.
  expect(vi.getTimerCount()).toBe(0);
  await vi.runAllTimersAsync();
  expect(tryIt).toHaveBeenCalledOnce();
  expect(tell).not.toHaveBeenCalled();
});
