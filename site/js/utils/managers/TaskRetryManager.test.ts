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
  expect(await run(3, 2)).toEqual({ result: 'bought', attempts: [0, 1000, 3000] });
  expect(await run(2, 2)).toEqual({ result: 'failure 2', attempts: [0, 1000] });
  expect((await run(0, 9)).attempts).toHaveLength(5);
});
