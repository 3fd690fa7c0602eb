/*
 * Watches the points of a newly signed-in player in the background and refreshes the page once the
 * balance has changed.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { inBackground } from 'site/js/utils/common/inBackground';
import { quietly } from 'site/js/utils/loader/Loader';
import { TaskRetryManager } from 'site/js/utils/managers/TaskRetryManager';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';

/**
 * A player whose account is not loaded yet counts as having 0 points.
 */
const points = () => session.playerData?.accountModel?.balances?.points?.balance ?? 0;

/** New players get points a little later: the header shows them when they are there. */
export const watchPoints = () => {
  // Read at once, before the first look, as the value to compare with.
  const before = points();
  const look = async () => {
    // Returning without an error ends the retries, so nothing more is loaded after a sign-out.
    if (!session.isAuthenticated()) return;
    await quietly(() => session.loadPlayerAccount());
    // The error is the signal to try again later.
    if (points() === before) throw new Error('The points are the same.');
    messagebus.publish(EVENTS.DRAW_GAME_REFRESH_PAGE);
  };
  // The caller does not wait for this. The factor 1.5 lengthens the pauses: 2 seconds would become
  // 3, then 4.5.
  inBackground(
    'watchPoints',
    TaskRetryManager.runWithRetry({
      label: 'watchPoints',
      retryLogicFunction: look,
      retryLimit: 7,
      timeBetweenAttempts: mobileconfig.transactionPollingStartingDelay,
      timeBetweenAttemptsMultiplier: 1.5,
    }),
  );
};
