/*
 * Checks that a purchase whose answer never came is found later and shown to the player who made
 * it. The usual course is to sign in, make the mock platform withhold its answers through the
 * switches from startSelling, buy, and then search with showUnanswered or by signing in again.
 * Between those steps a test may alter the ledger, which holds what the platform booked. The
 * outcome is read from the current route, the attempts still kept and the player's wealth.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { ledger } from 'site/externalServices/qb/js/mock/ledger';
import { inRange } from 'site/externalServices/qb/js/mock/pageOf';
import { SubscriptionModel } from 'site/externalServices/qb/js/models/SubscriptionModel';
import { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { initialize } from 'site/game/flows/shoppingCart/main';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { interception } from 'site/js/mock/Interception';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { store } from 'site/js/utils/common/store';
import { transitionmanager } from 'site/js/utils/managers/TransitionManager';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';
import { common } from 'site/nls/i18n';
import { NetworkConnectionManager } from 'site/packages/networkConnection/utils/NetworkConnectionManager';
import { initialize as initializeGroups } from 'site/packages/player/groupPlay/main';
import { createGroup } from 'site/packages/player/groupPlay/utils/createGroup';
import { GroupPlayUtils } from 'site/packages/player/groupPlay/utils/GroupPlayUtils';
import { buyVoucher } from 'site/packages/player/rewards/vouchers/utils/buyVoucher';
import { shows, signInAgain, startSelling, wealth } from 'tests/purchase';
import { expect, it, vi } from 'vitest';
import { attempts } from './attempts';
import { buyAtOnce } from './buyAtOnce';
import { showReceipt } from './showReceipt';
import { showUnanswered } from './showUnanswered';

const powerball = () => gameconfigmanager.gameNamed('powerball');
/**
 * Builds a new model at each call, so purchases within a test share the same numbers but not the
 * same object.
 */
const play = () => {
  const wager = new WagerModel({ gameName: 'pwrb', duration: 2, price: 100, multiplier: false, rows: [] });
  wager.addRow([1, 2, 3, 4, 5], [6]);
  return wager;
};

const drawReceipt = '#game/games/receipt';

/**
 * One row for each kind of attempt that showUnanswered has a finder for, run through both tests
 * below. `buy` is a function because the models and the game configuration may only be asked for
 * once startSelling and the login have run.
 */
const unanswered = it.each([
  { what: 'a wager', buy: () => buyAtOnce(play(), powerball()), page: drawReceipt },
  {
    what: 'a subscription',
    buy: () => buyAtOnce(new SubscriptionModel({ wager: play() }), powerball()),
    page: drawReceipt,
  },
  { what: 'a voucher', buy: () => buyVoucher(play()).catch(() => undefined), page: drawReceipt },
  {
    what: 'what a venue has sold',
    // With these settings the same buyAtOnce goes by way of a cart, which is why this row expects
    // the cart's receipt and not the draw receipt.
    buy: () => {
      Object.assign(mobileconfig, { venuo: true, wagerPurchaseProtocol: 'HTTP' });
      return buyAtOnce(play(), powerball());
    },
    page: '#cartReceipt',
  },
  {
    what: 'a group',
    buy: () => {
      GroupPlayUtils.getGroupPlayModel().set({
        name: 'Sunday six',
        type: 'Public',
        maxMembers: 9,
        startDate: '2099-01-01',
      });
      // createGroup takes no arguments: the group's details and the play must both be in their
      // shared places before it is called.
      wagermanager.putWagerModel(play());
      return createGroup();
    },
    page: '#player/groupPlay/',
  },
]);

unanswered('leads to $what that was bought without an answer, its player only, and once', async ({ buy, page }) => {
  const switches = startSelling();
  await session.login('Demo', 'sunshine');
  // The kinds of purchase depend on different calls, so all three are cut off and one test body
  // serves every row.
  for (const name of ['noResponseOnWagerSubmission', 'GET /orders/cart', 'GET /v2/groups']) switches[name] = true;
  await buy();
  // The search needs answers again, otherwise find would fail and leave the attempt for another
  // time.
  for (const name of Object.keys(switches)) switches[name] = false;
  const before = await wealth();
  // Wealth has to differ from this pair, or the rest would prove nothing about a purchase that
  // took effect without an answer.
  expect(before).not.toEqual([20_832, 300]);

  // Another player signs in on the same phone. Attempts are read per player, so this search must
  // find nothing and stay on the start page.
  await session.logout(true);
  await session.login('LowBalanceUser', 'sunshine');
  await showUnanswered();
  expect(navutils.getCurrentRoute()).toBe('#');
  await session.logout(true);
  await session.login('Demo', 'sunshine');
  await showUnanswered();
  // Only part of the route is compared, since a group's address goes on with the id it was given.
  expect(navutils.getCurrentRoute()).toContain(page);

  // Leaving the page first makes a second lead visible as a change of route. The unchanged wealth
  // shows that searching buys nothing again.
  navutils.redirect('#');
  await showUnanswered();
  expect([navutils.getCurrentRoute(), await wealth()]).toEqual(['#', before]);
});

unanswered('tells of $what also when another page comes first, and once', async ({ buy, page }) => {
  const switches = startSelling();
  initialize({ panels: [] });
  initializeGroups({ panels: [] });
  await session.login('Demo', 'sunshine');
  for (const name of ['noResponseOnWagerSubmission', 'GET /orders/cart', 'GET /v2/groups']) switches[name] = true;
  await buy();
  for (const name of Object.keys(switches)) switches[name] = false;
  await signInAgain();
  // Moves away without waiting for the page of the purchase. leadTo listens for page views and, on
  // seeing a route other than the one it led to, shows the purchase once more.
  navutils.redirect('#cart');
  // Leading again runs in the background after the page transition, hence the polling. The list of
  // attempts must also become empty, because an attempt is forgotten only when its page is on
  // screen.
  await vi.waitFor(() =>
    expect([mobileapp.callbacks.prev?.route, attempts.ofPlayer()]).toEqual([expect.stringContaining(page), []]),
  );
  await signInAgain();
  expect(navutils.getCurrentRoute()).toBe('#');
});

it('tells of what was bought at the next start where the app was left before its receipt was drawn', async () => {
  startSelling();
  await session.login('Demo', 'sunshine');
  const outcome = await buyAtOnce(play(), powerball());
  // This purchase did get its answer. The redirect follows at once, before the receipt is drawn,
  // so the attempt is still kept and the next search leads to it.
  if (outcome.end === 'bought') showReceipt(outcome.bought);
  navutils.redirect('#');
  await showUnanswered();
  expect(navutils.getCurrentRoute()).toBe(drawReceipt);
});

it.each([2, -2])('finds a wager by the platform’s clock, %i hours behind the phone’s', async (hours) => {
  const switches = startSelling();
  await session.login('Demo', 'sunshine');
  switches.noResponseOnWagerSubmission = true;
  await buyAtOnce(play(), powerball());
  // For 2 hours this is 7,200,000 ms, and the wager's time is moved that much back; for -2 it is
  // moved forward. The stored difference must agree with the shift, as the search by time relies
  // on it.
  const difference = hours * 3_600_000;
  store.set('drawGameTimeDifferenceBetweenHost', difference);
  for (const item of ledger.of().orders[0]?.items ?? []) {
    // The ledger keeps an item's content as JSON text, so it has to be parsed and written back to
    // change the time.
    const wager = JSON.parse(item.data);
    item.data = JSON.stringify({ ...wager, transactionTime: wager.transactionTime - difference });
  }
  await showUnanswered();
  expect(navutils.getCurrentRoute()).toBe(drawReceipt);
});

it('tells of a subscription that was taken back meanwhile, once', async () => {
  const switches = startSelling();
  await session.login('Demo', 'sunshine');
  switches.noResponseOnWagerSubmission = true;
  await buyAtOnce(new SubscriptionModel({ wager: play() }), powerball());
  // The subscription is still found by its request id, but its status now makes the finder open
  // the cancellation popup instead of a receipt. Opening that popup settles the attempt, so the
  // route stays and no attempt is left.
  Object.assign(ledger.of().subscriptions[0] ?? {}, { status: 'CANCELED' });
  await showUnanswered();
  await shows(common.earlierOrderCancelled);
  expect([navutils.getCurrentRoute(), attempts.ofPlayer()]).toEqual(['#', []]);
});

it('leaves what a venue sells to the next time while its order is under way, and has it bought once', async () => {
  const switches = startSelling();
  Object.assign(mobileconfig, { venuo: true, wagerPurchaseProtocol: 'HTTP' });
  await session.login('Demo', 'sunshine');
  Object.assign(switches, { noResponseOnWagerSubmission: true, 'GET /orders/cart': true });
  await buyAtOnce(play(), powerball());
  Object.assign(switches, { noResponseOnWagerSubmission: false, 'GET /orders/cart': false });
  const [order] = ledger.of().orders;
  const before = await wealth();
  // For an order under way the end of the cart is unknown, so the finder gives nothing and the
  // attempt stays.
  Object.assign(order ?? {}, { status: 'PENDING' });
  await showUnanswered();
  // Buying the same play again meanwhile must end as unknown and cost nothing, or the player would
  // pay twice.
  expect([(await buyAtOnce(play(), powerball())).end, await wealth()]).toEqual(['unknown', before]);
  Object.assign(order ?? {}, { status: 'SUCCESS' });
  await showUnanswered();
  expect(navutils.getCurrentRoute()).toBe('#cartReceipt');
});

it('finds a wager also behind a hundred older ones', async () => {
  const switches = startSelling();
  await session.login('Demo', 'sunshine');
  switches.noResponseOnWagerSubmission = true;
  await buyAtOnce(play(), powerball());
  // Read before the interception below is registered, because that one takes over the answers for
  // this path.
  const { model } = await externalservicemanager.getWagerModels('PLACED');
  const bought = model.at(0)?.attributes;
  // A hundred copies from one day earlier, under another request id. They stand first in the list,
  // so the wanted wager is number 101.
  const older = Array(100).fill({ ...bought, requestId: 'older', transactionTime: Date.now() - 86_400_000 });
  interception.register({
    verb: 'GET',
    path: '/draw-games/wagers',
    isOn: () => true,
    // The time range is applied before the cut to 100. A request that did not narrow the range by
    // the attempt's time would get the older ones only and miss the purchase.
    reply: (request) => ({
      body: { wagers: [...older, bought].filter((one) => inRange(request, one.transactionTime)).slice(0, 100) },
    }),
  });
  await showUnanswered();
  expect(navutils.getCurrentRoute()).toBe(drawReceipt);
});

it('leads there when the network is back, and shows a receipt without network', async () => {
  const switches = startSelling();
  initialize({ panels: [] });
  await session.login('Demo', 'sunshine');
  switches.noResponseOnWagerSubmission = true;
  await buyAtOnce(play(), powerball());
  messagebus.publish(EVENTS.NETWORK_NO_CONNECTION_MODE_OFF);
  NetworkConnectionManager.hasNetworkAccess = true;
  // Waits for the drawn receipt and not just for the route, which can change before the page has
  // any content.
  await vi.waitFor(() => expect(document.querySelector('#pageContent')?.textContent).toContain('Powerball'));
  expect(navutils.getCurrentRoute()).toBe(drawReceipt);
});

it('tells once that nobody knows the end of a cart, and keeps it for the next start', async () => {
  const switches = startSelling();
  initialize({ panels: [] });
  await session.login('Demo', 'sunshine');
  navutils.redirect('#');
  const read = vi.spyOn(externalservicemanager, 'getOrderByCartId');
  switches['GET /orders/cart'] = true;
  messagebus.publish(EVENTS.CART_SOLD_UNSEEN, 'cart-1');
  await shows(common.orderSentButConfirmationNotReceived);
  mobileapp.currentPopup?.close();
  // Counted after the popup, so that reads made up to then don't matter and any later one shows as
  // a difference.
  const { length } = read.mock.calls;
  navutils.redirect('#cart');
  await vi.waitFor(() => expect(document.querySelector('#pageContent')?.textContent).toContain('Play Now'));
  await transitionmanager.waitForPageTransition();
  // The page, its transition and one more request are awaited to give a stray read time to happen.
  // When showing ends as 'unknown', leadTo returns before it listens for page views, so the new
  // page must not cause another read, while the attempt remains.
  await externalservicemanager.getShoppingCartItems().catch(() => undefined);
  expect([read.mock.calls.length, attempts.ofPlayer()]).toEqual([length, [expect.objectContaining({ id: 'cart-1' })]]);
});
