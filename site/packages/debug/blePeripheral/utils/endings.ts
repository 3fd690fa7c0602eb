import { logFailure } from 'site/game/common/utils/protocol/bleLog';
import { pause } from 'site/js/utils/managers/TaskRetryManager';

/** The result of the work, or a rejection as soon as `signal` ends the wait for it. */
export const until = <T>(signal: AbortSignal, work: Promise<T>) =>
  new Promise<T>((resolve, reject) => {
    const stop = () => reject(signal.reason);
    if (signal.aborted) stop();
    signal.addEventListener('abort', stop, { once: true });
    work.then(resolve, reject).finally(() => signal.removeEventListener('abort', stop));
  });

/** Work that is told to end after `time`, and then gives nothing. It also ends with `signal`, and rejects. */
export const forAtMost = async <T>(time: number, signal: AbortSignal, work: (signal: AbortSignal) => Promise<T>) => {
  const end = new AbortController();
  const stop = () => end.abort();
  if (signal.aborted) stop();
  signal.addEventListener('abort', stop, { once: true });
  const timer = setTimeout(stop, time);
  try {
    return await work(end.signal);
  } catch (error) {
    if (signal.aborted || !end.signal.aborted) throw error;
    return undefined;
  } finally {
    clearTimeout(timer);
    signal.removeEventListener('abort', stop);
  }
};

/** Is told how often it has failed; where it rejects, there is no other try. */
export type OnFailure = (failures: number) => unknown;

const ignore: OnFailure = () => undefined;

/** Tries again at once, three times. An attempt under way comes to its end, whatever `signal` says. */
export const retry = async <T>(signal: AbortSignal, attempt: () => Promise<T>, onFailure = ignore, maxRetries = 3) => {
  for (let failures = 1; ; failures++) {
    signal.throwIfAborted();
    try {
      return await attempt();
    } catch (error) {
      signal.throwIfAborted();
      logFailure(error as Error);
      await onFailure(failures);
      if (failures > maxRetries) throw error;
    }
  }
};

const timeBetweenTries = 1000;

/** Tries until it works, with pauses: the phone may have Bluetooth switched off. */
export const persist = <T>(signal: AbortSignal, attempt: () => Promise<T>, onFailure = ignore) => {
  const rest = async (failures: number) => {
    onFailure(failures);
    await until(signal, pause(timeBetweenTries, signal));
  };
  return retry(signal, attempt, rest, Number.POSITIVE_INFINITY);
};
