interface RetryTask<T> {
  /** Names the task in the log. */
  label: string;
  retryLogicFunction: () => Promise<T>;
  /** Number of attempts, the first one included. */
  retryLimit?: number;
  timeBetweenAttempts: number;
  timeBetweenAttemptsMultiplier?: number;
}

export const TaskRetryManager = {
  /** Runs a task until it succeeds, with growing pauses; rejects with the last failure. */
  async runWithRetry<T>(task: RetryTask<T>): Promise<T> {
    const { label, retryLogicFunction, timeBetweenAttemptsMultiplier = 1 } = task;
    let left = task.retryLimit || 5;
    let wait = task.timeBetweenAttempts;
    const log = (text: string) => console.log(`[TaskRetryManager] ${text}`);
    log(`execute task for ${label}, retry limit = ${left}, time between retry attemps = ${wait}`);
    for (;;) {
      try {
        const result = await retryLogicFunction();
        log(`task for ${label} is complete`);
        return result;
      } catch (reason) {
        left -= 1;
        wait *= timeBetweenAttemptsMultiplier;
        log(`retry limit for ${label} is now = ${left}, timeBetweenAttempts is ${wait}`);
        if (left <= 0) {
          log(`task for ${label} failed to complete`);
          throw reason;
        }
      }
      await new Promise((resolve) => setTimeout(resolve, wait));
    }
  },
};
