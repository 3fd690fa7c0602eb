import { isTakenBack, WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { DrawGamesVoucherServiceManager } from 'site/externalServices/qb/js/services/v2/draw-games/vouchers/DrawGamesVoucherServiceManager';
import { type CartContent, wagerIn } from 'site/game/flows/shoppingCart/utils/ShoppingCartManager';
import { showSale } from 'site/game/flows/shoppingCart/utils/showSale';
import { inBackground } from 'site/js/utils/common/inBackground';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { quietly } from 'site/js/utils/loader/Loader';
import { transitionmanager } from 'site/js/utils/managers/TransitionManager';
import { EVENTS, messagebus, named } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';
import { findGroup } from 'site/packages/player/groupPlay/utils/findGroup';
import { readSubscriptions } from 'site/packages/subscriptions/utils/subscriptionList';
import { type Attempt, attempts } from './attempts';
import { isBuying } from './buyNow';
import { endOfCart, placedWagers, pollForNewBalance } from './orders';
import { loadReceipt, showEarlierReceipt } from './showReceipt';
import { tellCancelled } from './tellCancelled';

/** Gives what shows the player that it was bought; nothing where it was not. */
type Find = (attempt: Attempt) => Promise<(() => unknown) | undefined>;

const amongst =
  (list: (since: number) => Promise<readonly CartContent[]>): Find =>
  async ({ id, time }) => {
    await loadReceipt();
    const placed = (await quietly(() => list(time))).find((content) => wagerIn(content)?.get('requestId') === id);
    if (!placed) return undefined;
    return () => {
      if (isTakenBack(placed.attributes.status)) tellCancelled(id);
      else showEarlierReceipt(placed);
      inBackground('showUnanswered', pollForNewBalance());
    };
  };

const finders: Record<Attempt['kind'], Find> = {
  wager: amongst(placedWagers),
  subscription: amongst(readSubscriptions),
  voucher: amongst(async () => {
    const { model } = await DrawGamesVoucherServiceManager.getVouchers();
    return model.models.map(({ attributes: { voucherCode, voucherDetail } }) =>
      new WagerModel({ ...voucherDetail?.wager, voucherCode }).populateRowsFromBoards(),
    );
  }),
  async group(attempt) {
    const group = await quietly(() => findGroup(attempt));
    if (!group) return undefined;
    return () => {
      attempts.keep({ ...attempt, id: String(group.id) });
      navutils.redirect(`#player/groupPlay/${group.id}/true`);
      inBackground('showUnanswered', pollForNewBalance());
    };
  },
  async cart({ id = '' }) {
    // While its order is under way the same must not be sold a second time.
    const outcome = await endOfCart(id);
    return outcome && outcome.end !== 'unknown' ? () => showSale(id) : undefined;
  },
};

const find: Find = async (attempt) => finders[attempt.kind](attempt);

/**
 * To which the player was led since the sign-in, by their times, and what ends waiting for their pages. One whose page did
 * not come is for the next sign-in or start.
 */
const shown = new Map<number, () => void>();
const forgetShown = () => {
  for (const stopWaiting of shown.values()) stopWaiting();
  shown.clear();
};
messagebus.subscribe(EVENTS.SESSION_LOGOUT_COMPLETE, shown, named({ forgetShown }));

/** Once more when another page has come first. */
const leadTo = async ({ time }: Attempt, show: () => unknown) => {
  shown.set(time, () => undefined);
  // That nobody knows its end is told once.
  if ((await show()) === 'unknown' || !shown.has(time)) return;
  const route = navutils.getCurrentRoute();
  const leadAgain = async () => {
    await transitionmanager.waitForPageTransition();
    const isUntold = attempts.ofPlayer().some((attempt) => attempt.time === time);
    if (isUntold && !isBuying()) await show();
  };
  const onPage = () => {
    if (navutils.getCurrentRoute() === route) return;
    stopWaiting();
    inBackground('showUnanswered', leadAgain());
  };
  const stopWaiting = () => messagebus.unsubscribe(EVENTS.ANALYTICS_TRACK_PAGE_VIEW, onPage);
  messagebus.subscribe(EVENTS.ANALYTICS_TRACK_PAGE_VIEW, shown, onPage);
  shown.set(time, stopWaiting);
};

/**
 * Looks for what the player has bought without an answer, and leads to the first that is found: it is forgotten when that
 * is on screen. What is not found, or cannot be looked for, is for the next time.
 */
export const showUnanswered = async () => {
  const player = session.playerMark();
  for (const attempt of attempts.ofPlayer()) {
    if (shown.has(attempt.time)) continue;
    const show = await find(attempt).catch(() => undefined);
    // What is being bought now may be the same: that purchase tells of it.
    if (session.playerMark() !== player || isBuying() || shown.has(attempt.time)) return;
    if (!show) continue;
    return leadTo(attempt, show);
  }
};

/** Tells of a cart that may have been sold while the app was left; one that is kept as an attempt. */
export const leadToSale = async (cartId: string) => {
  const attempt = attempts.ofPlayer().find(({ id }) => id === cartId);
  if (!attempt || shown.has(attempt.time)) return;
  await leadTo(attempt, () => showSale(cartId));
};
