interface RetryTask<T> {
  /** Names the task in the log. */
  label: string;
  retryLogicFunction: () => Promise<T>;
  /** Number of attempts, the first one included. */
  retryLimit?: number;
  timeBetweenAttempts: number;
  timeBetweenAttemptsMultiplier?: number;
  /** Ends the task: nothing is tried any more, and no result or failure comes. */
  signal?: AbortSignal;
}

/** Never ends once `signal` has ended it. */
export const pause = (time: number, signal?: AbortSignal) =>
  new Promise((resolve) => {
    const timer = setTimeout(resolve, time);
    signal?.addEventListener('abort', () => clearTimeout(timer), { once: true });
  });

export const TaskRetryManager = {
  /** Runs a task until it succeeds, with growing pauses; rejects with the last failure. */
  async runWithRetry<T>(task: RetryTask<T>): Promise<T> {
    const { label, retryLogicFunction, timeBetweenAttemptsMultiplier = 1, signal } = task;
    let left = task.retryLimit || 5;
    let wait = task.timeBetweenAttempts;
    const log = (text: string) => console.log(`[TaskRetryManager] ${text}`);
    log(`execute task for ${label}, retry limit = ${left}, time between retry attemps = ${wait}`);
    for (;;) {
      const [attempt] = await Promise.allSettled([retryLogicFunction()]);
      if (signal?.aborted) return new Promise<never>(() => {});
      if (attempt.status === 'fulfilled') {
        log(`task for ${label} is complete`);
        return attempt.value;
      }
      left -= 1;
      wait *= timeBetweenAttemptsMultiplier;
      log(`retry limit for ${label} is now = ${left}, timeBetweenAttempts is ${wait}`);
      if (left <= 0) {
        log(`task for ${label} failed to complete`);
        throw attempt.reason;
      }
      await pause(wait, signal);
    }
  },
};
