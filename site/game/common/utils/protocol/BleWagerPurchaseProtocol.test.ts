/*
 * Sells a cart with one wager through BleWagerPurchaseProtocol, to a scripted terminal and an
 * offline platform. Before each test a demo player signs in and the cart is filled; a case then
 * changes the terminal's script, a reply of the platform or a method of the radio, and the sale
 * runs on a fake clock. The checks compare the outcome, the seconds it took, the reservations made
 * and released, and what became of the cart and the balance. The two tables cover a phone that
 * searches for a terminal and one that offers its cart to them.
 */
import $ from 'jquery';
import { mobileconfig } from 'site/config/MobileConfig';
import { signedIn } from 'site/externalServices/qb/js/mock/DemoPlayers';
import { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import type { Outcome } from 'site/game/common/utils/buying/Outcome';
import { cart } from 'site/game/flows/shoppingCart/utils/cart';
import { shoppingcartmanager } from 'site/game/flows/shoppingCart/utils/ShoppingCartManager';
import type { BluetoothCentral, BluetoothPeripheral, TerminalEvent } from 'site/js/native/bluetooth';
import { native } from 'site/js/native/native';
import { store } from 'site/js/utils/common/store';
import { pause } from 'site/js/utils/managers/TaskRetryManager';
import { session } from 'site/js/utils/session/Session';
import { sessiontimer } from 'site/js/utils/session/SessionTimer';
import { common } from 'site/nls/i18n';
import { startGames } from 'tests/games';
import { startOffline } from 'tests/offline';
import { beforeEach, describe, expect, it, onTestFinished, vi } from 'vitest';
import { BleWagerPurchaseProtocol } from './BleWagerPurchaseProtocol';
import { startTerminal } from './mock/ScriptedTerminal';
import { purchaseLog } from './purchaseLog';

const play = () => {
  const wager = new WagerModel({ gameName: 'pwrb', multiplier: false, rows: [] });
  wager.addRow([1, 2, 3, 4, 5], [6]);
  return wager;
};

/**
 * The very object that mobileconfig holds, new for each test, so a case changes the replies by
 * writing to it.
 */
let switches: typeof mobileconfig.dynamicMockLoader;
let central: BluetoothCentral;
let peripheral: BluetoothPeripheral;
/** What the phone has asked the platform for. */
let requests: string[];
/**
 * Looks for a piece of "PUT /address", so a method's name alone counts the requests made with it.
 */
const count = (piece: string) => requests.filter((request) => request.includes(piece)).length;

/**
 * Loads the account anew, since the data from the sign-in would not show what a sale has taken.
 */
const balance = async () => {
  await session.loadPlayerAccount();
  return session.getPlayerData()?.balance;
};

// The order counts: the offline platform must stand before the sign-in, and the player must be
// signed in before the cart is filled.
beforeEach(async () => {
  switches = {};
  mobileconfig.dynamicMockLoader = switches;
  mobileconfig.venuo = true;
  mobileconfig.convenience = false;
  startOffline();
  // Steps without a time would keep the clock from going on.
  mobileconfig.mockResponseTime = 40;
  startGames();
  const terminal = startTerminal();
  native.bluetooth = terminal;
  ({ central, peripheral } = terminal);
  // Without an implementation the spy still disconnects; it is there to count the calls.
  vi.spyOn(central, 'disconnect');
  await session.login('Demo', 'sunshine');
  // Begun by the real clock, it would go on by the one of a sale.
  sessiontimer.stop();
  await cart.add([play()]);
  requests = [];
  const note = (_event: unknown, _request: unknown, { type, url }: JQuery.AjaxSettings) => {
    requests.push(`${type} ${url}`);
  };
  // Listening begins after the sign-in and the filling of the cart, so the counts hold what a sale
  // itself asks for.
  $(document).on('ajaxSend', note);
  // Vitest runs the returned function after the test. Real timers come back first, because a sale
  // that threw halfway leaves the fake ones in place and the logout could then hang.
  return async () => {
    vi.useRealTimers();
    $(document).off('ajaxSend', note);
    await session.logout(true);
  };
});

/** Buys what is in the cart; gives how that ended, and after how many seconds. */
const sell = async () => {
  purchaseLog.start();
  vi.useFakeTimers();
  const begin = Date.now();
  let outcome: Outcome<unknown> | undefined;
  void BleWagerPurchaseProtocol.doWagerPurchase().then((end) => {
    outcome = end;
  });
  // Time goes on in steps of 100 ms until the outcome is there. An end at 10,040 ms is noticed at
  // 10,100 and counts as 10 seconds.
  while (!outcome) await vi.advanceTimersByTimeAsync(100);
  // Taken before the overlay gets its extra second, which is no part of the sale.
  const seconds = Math.floor((Date.now() - begin) / 1000);
  // The overlay fades.
  await vi.advanceTimersByTimeAsync(1000);
  // No timer may be left running and no loader may be left on the page, however the sale ended.
  expect([vi.getTimerCount(), document.querySelector('[data-qb-selector="loader"]')]).toEqual([0, null]);
  // Each step that the log has begun must also have been ended, after failures too.
  expect(purchaseLog.records.filter(({ testEndTime }) => !testEndTime)).toEqual([]);
  vi.useRealTimers();
  return { outcome, seconds };
};

/**
 * The title is left out where none is given; toMatchObject then accepts an outcome with any title.
 */
const refused = (text: string, title?: string) => ({ end: 'refused', text, ...(title && { title }) });
/**
 * Bound before a test replaces store.get, so that the replacement can pass other keys on without
 * calling itself.
 */
const read = store.get.bind(store);
const fails = () => Promise.reject(new Error('The radio has trouble.'));
/**
 * Settles neither way, so a sale can get past it by a time limit of its own alone.
 */
const never = () => new Promise<never>(() => {});
/**
 * The events arrive while offer is still being called, before it has returned to the protocol.
 */
const instead = (events: TerminalEvent[]) =>
  vi.spyOn(peripheral, 'offer').mockImplementation((_cart, onEvent) => {
    for (const event of events) onEvent(event);
  });
const { SCAN, SCAN_HEADER, CONNECT, CONNECT_HEADER, WRITE, WRITE_HEADER, RESERVE_DONGLE, RESERVE_DONGLE_HEADER } =
  common.bleErrors;
/**
 * Neither bought nor refused: the cases that end so expect the cart and the balance to be as
 * before.
 */
const unknown = { end: 'unknown' };
const bought = { end: 'bought' };

describe('a phone that searches', () => {
  beforeEach(() => {
    mobileconfig.blePeripheralMode = false;
  });

  // A case that says nothing else takes less than a second and makes one reservation. The releases
  // default to the number of reservations, and stand for DELETE requests as well as
  // disconnections.
  it.each([
    { failure: 'nothing', end: bought },
    { failure: 'no terminal is near', script: 'absent', end: refused(SCAN, SCAN_HEADER), takes: 10, reservations: 0 },
    {
      failure: 'the search fails',
      prepare: () => vi.spyOn(central, 'find').mockImplementation(fails),
      end: refused(SCAN, SCAN_HEADER),
      reservations: 0,
    },
    {
      failure: 'others have the terminals',
      // The platform is asked again while it answers that the terminals are taken: eight requests
      // within the first second. None succeeded, so there is nothing to release.
      prepare: () => Object.assign(switches, { 'PUT /dongle-lock': 'DONGLE_NOT_AVAILABLE' }),
      end: refused(RESERVE_DONGLE, RESERVE_DONGLE_HEADER),
      reservations: 8,
      releases: 0,
    },
    {
      failure: 'the platform cannot reserve',
      // Unlike terminals that are taken, this failure is not tried again: one request, and then
      // the refusal.
      prepare: () => Object.assign(switches, { 'PUT /dongle-lock': true }),
      end: refused(common.bleDongleReservationError),
      releases: 0,
    },
    {
      failure: 'no connection is made',
      // The reservation was made before the connection failed. It must be released, and a
      // disconnection is asked for even so.
      prepare: () => vi.spyOn(central, 'connect').mockImplementation(fails),
      end: refused(CONNECT, CONNECT_HEADER),
    },
    {
      failure: 'the terminal goes as the phone connects',
      // A connection that neither succeeds nor fails is given up, and the sale ends after 50
      // seconds.
      prepare: () => vi.spyOn(central, 'connect').mockImplementation(never),
      end: refused(CONNECT, CONNECT_HEADER),
      takes: 50,
    },
    {
      failure: 'the device takes no carts',
      // The connection succeeds, but without characteristics there is nowhere to write the cart,
      // hence a message of its own.
      prepare: () => vi.spyOn(central, 'connect').mockImplementation(async (id) => ({ id, characteristics: [] })),
      end: refused(common.bluetoothDeviceFoundNotService),
    },
    {
      failure: 'nothing can be written',
      prepare: () => vi.spyOn(central, 'write').mockImplementation(fails),
      end: refused(WRITE, WRITE_HEADER),
    },
    { failure: 'the connection breaks once', script: 'dropping', end: bought },
    { failure: 'there is no answer', script: 'silent', end: bought, takes: 3 },
    { failure: 'the answer is about another cart', script: 'foreign', end: unknown, takes: 19 },
    { failure: 'the limit of a day is reached', script: '83', end: refused(common.dailyLimitReachedErrorMessage) },
    {
      failure: 'the player may spend no more this month',
      // Here the limit stands in the player's account and the terminal has no script, yet the text
      // is the same as for code 85.
      prepare: () => {
        signedIn().parts.limits = [{ type: 'Reserve Monthly Game', status: 'ACTIVE', value: 100 }];
      },
      end: refused(common.monthlyLimitReachedErrorMessage),
    },
    { failure: 'the limit of a week is reached', script: '84', end: refused(common.weeklyLimitReachedErrorMessage) },
    { failure: 'the limit of a month is reached', script: '85', end: refused(common.monthlyLimitReachedErrorMessage) },
    { failure: 'the answer is a code that nobody knows', script: '7', end: unknown },
    {
      failure: 'the device cannot be let go',
      // Trouble with letting go must not turn a finished purchase into a failure. The failing call
      // still counts as a disconnection.
      prepare: () => vi.spyOn(central, 'disconnect').mockImplementation(fails),
      end: bought,
    },
  ])(
    'comes to an end when $failure',
    async ({ script, prepare, end, takes = 0, reservations = 1, releases = reservations }) => {
      switches.terminal = script;
      prepare?.();
      // Kept before the sale, because a purchase leaves the manager without an id.
      const { id } = shoppingcartmanager;
      const { outcome, seconds } = await sell();
      expect(outcome).toMatchObject(end);
      expect(seconds).toBe(takes);

      expect(count('PUT')).toBe(reservations);
      expect([count('DELETE'), vi.mocked(central.disconnect).mock.calls.length]).toEqual([releases, releases]);
      // Compares the object itself: a case has to use the shared constant, as an equal literal
      // would count as not bought.
      const isBought = end === bought;
      // A purchase takes 200, from 20,832 to 20,632, and empties the id. After any other end both
      // must be unchanged.
      expect([shoppingcartmanager.id, await balance()]).toEqual([
        isBought ? undefined : id,
        isBought ? 20_632 : 20_832,
      ]);
    },
  );
});

it('has a terminal reserved that was found while others took the first one', async () => {
  mobileconfig.blePeripheralMode = false;
  // The refusals keep the protocol asking, which gives the second terminal time to turn up.
  switches['PUT /dongle-lock'] = 'DONGLE_NOT_AVAILABLE';
  // Reports "first" at once and again after 60 ms, and "second" after 120 ms.
  vi.spyOn(central, 'find').mockImplementation(async (_service, onFound, signal) => {
    for (const id of ['first', 'first', 'second']) {
      onFound({ id, rssi: 0 });
      await pause(60);
    }
    // The search stays open until the protocol aborts it.
    await new Promise((resolve) => signal.addEventListener('abort', resolve));
  });
  const reserve = vi.spyOn(externalservicemanager, 'reserveBleDongle');
  await sell();
  const offered = reserve.mock.calls.map(([, dongles]) => dongles.map(({ id }) => id).join());
  // The first request names one terminal and the last names both, with "first" in it once although
  // it was found twice.
  expect([offered[0], offered.at(-1)]).toEqual(['first', 'first,second']);
});

it('tells the terminal before it disconnects on iOS, and disconnects also when that fails', async () => {
  mobileconfig.blePeripheralMode = false;
  document.documentElement.dataset.platform = 'iOS';
  // The document outlives the test, so the platform has to be taken off it again.
  onTestFinished(() => {
    document.documentElement.dataset.platform = '';
  });
  const tell = vi.spyOn(central, 'writeUnconfirmed').mockImplementation(fails);
  expect((await sell()).outcome).toMatchObject(bought);
  // The message is plain characters with a zero byte at the end.
  expect(String.fromCharCode(...(tell.mock.calls[0]?.[1] ?? []))).toBe('disconnect\0');
  expect(central.disconnect).toHaveBeenCalledOnce();
});

it('goes to no terminal that could not prove to have the cart', async () => {
  // What the platform sends with a cart is kept as it comes.
  vi.spyOn(store, 'get').mockImplementation((key) => (key.startsWith('cartid_') ? '0123456789' : read(key)));
  expect((await sell()).outcome).toMatchObject(refused(common.problemPlacingWager));
  // The refusal comes before a terminal is reserved.
  expect(count('PUT')).toBe(0);
});

// Offering needs no reservation, so the default is none. A case that expects one has gone over to
// searching for a terminal, and still ends with the purchase.
describe('a phone that offers the cart', () => {
  it.each([
    { failure: 'nothing' },
    { failure: 'no terminal comes', script: 'absent', end: refused(SCAN, SCAN_HEADER), takes: 50 },
    { failure: 'the terminal has bought it without an answer', script: 'silent', takes: 10 },
    { failure: 'the terminal goes once before it has bought it', script: 'dropping', takes: 10 },
    {
      failure: 'only answers about other carts come',
      script: 'foreign',
      end: refused(SCAN, SCAN_HEADER),
      takes: 50,
    },
    { failure: 'the limit of a week is reached', script: '84', end: refused(common.weeklyLimitReachedErrorMessage) },
    {
      failure: 'the phone cannot offer anything',
      // Known before an offer is made, so the change to searching costs no noticeable time.
      prepare: () => vi.spyOn(peripheral, 'isSupported').mockResolvedValue(false),
      reservations: 1,
    },
    {
      failure: 'the phone cannot begin',
      // The change to searching comes about two seconds later here, while a failed plugin leads to
      // it at once.
      prepare: () => instead([{ type: 'unableToStart', reason: '' }]),
      takes: 2,
      reservations: 1,
    },
    {
      failure: 'its plugin fails',
      prepare: () => instead([{ type: 'failed', reason: '' }]),
      reservations: 1,
    },
    {
      failure: 'what comes does not know the cart',
      // Ends in a refusal without a reservation: after such an answer the phone does not go over
      // to searching.
      prepare: () => instead([{ type: 'validation', bytes: new Uint8Array(8) }]),
      end: refused(SCAN, SCAN_HEADER),
    },
    {
      failure: 'the offer cannot be withdrawn',
      // The purchase stands although the offer could not be taken back.
      prepare: () => vi.spyOn(peripheral, 'withdraw').mockImplementation(fails),
    },
  ])('comes to an end when $failure', async ({ script, prepare, end = bought, takes = 0, reservations = 0 }) => {
    switches.terminal = script;
    prepare?.();
    const { id } = shoppingcartmanager;
    const { outcome, seconds } = await sell();
    expect(outcome).toMatchObject(end);
    expect(seconds).toBe(takes);
    // What was reserved on the way must have been released by the end.
    expect([count('PUT'), count('DELETE')]).toEqual([reservations, reservations]);
    const isBought = end === bought;
    expect([shoppingcartmanager.id, await balance()]).toEqual([isBought ? undefined : id, isBought ? 20_632 : 20_832]);
  });
});
