import { pause } from 'site/js/utils/managers/TaskRetryManager';

/** Gives nothing when the work takes longer than that. */
export const within = async <T>(time: number, work: Promise<T>): Promise<T | undefined> => {
  const timer = new AbortController();
  try {
    return await Promise.race([work, pause(time, timer.signal).then(() => undefined)]);
  } finally {
    timer.abort();
  }
};

const patience = 10_000;

/** A phone may try to reach a device that has gone for as long as the app runs: here a step without an end has failed. */
export const answered = async <T>(step: Promise<T>): Promise<T> => {
  const end = await within(
    patience,
    step.then((value) => ({ value })),
  );
  if (!end) throw new Error('The device does not answer.');
  return end.value;
};
