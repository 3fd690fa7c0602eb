import { navutils } from 'site/js/utils/common/NavigationUtils';
import { EVENTS, messagebus, named } from 'site/js/utils/messages/MessageBus';

/** One that asks something may never get an answer. While the phone sleeps no purchase goes on, and no timer. */
const longestPurchase = 1_800_000;
const readingTime = 60_000;

/** A purchase under way or, with the route on screen, what tells how it has ended. */
let awaited: { until: number; route?: string } | undefined;

const endReading = () => {
  if (awaited?.route) awaited = undefined;
};
messagebus.subscribe(EVENTS.POPUP_HAS_CLOSED, {}, named({ endReading }));

/**
 * Buys, pays in or upgrades, and tells the player how that has ended. A session that runs out meanwhile ends when the
 * player has read it.
 */
export const beforeSignOut = async <T>(purchase: () => Promise<T>): Promise<T> => {
  const underWay = { until: Number.POSITIVE_INFINITY };
  awaited = underWay;
  const limit = setTimeout(() => {
    underWay.until = 0;
  }, longestPurchase);
  try {
    return await purchase();
  } finally {
    clearTimeout(limit);
    awaited = { until: Date.now() + readingTime, route: navutils.getCurrentRoute() };
  }
};

/** Whether a session that has run out has to wait for a purchase, or for its end to be read. */
export const isPurchaseAwaited = () => {
  const onScreen = navutils.getCurrentRoute();
  const { until, route = onScreen } = awaited ?? { until: 0 };
  return Date.now() < until && route === onScreen;
};
