import { quietly } from 'site/js/utils/loader/Loader';
import { TaskRetryManager } from 'site/js/utils/managers/TaskRetryManager';
import { config } from '../config';
import { KenoDrawCache } from './KenoDrawCache';

type Draws = Awaited<ReturnType<typeof KenoDrawCache.getPreviousAndOpenDraw>>;

/**
 * Asks for the draws until there is one to wait for; after the last try it gives those that there are, or rejects.
 * Nothing comes once `signal` has ended it.
 */
export const loadKenoDraws = async (signal: AbortSignal): Promise<Draws> => {
  let latest: Draws | undefined;
  try {
    return await TaskRetryManager.runWithRetry({
      label: 'keno draws',
      retryLimit: config.getDrawsRetryLimit,
      timeBetweenAttempts: config.getDrawsCallbackTimeout,
      signal,
      retryLogicFunction: async () => {
        latest = undefined;
        latest = await quietly(() => KenoDrawCache.getPreviousAndOpenDraw());
        if (KenoDrawCache.getTimeToNextDraw() <= 0) throw new Error('The draw on sale has closed.');
        return latest;
      },
    });
  } catch (error) {
    if (latest) return latest;
    throw error;
  }
};
