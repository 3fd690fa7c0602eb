/*
 * Buys wagers, subscriptions and carts through the client's services against the offline mock, and
 * checks the money, the lists and the refusals that follow. Helpers build the models, check out a
 * cart and gather what the player finds afterwards. Money is in cents, and Demo starts with
 * 20,832. The tests of limits move the clock, while `reload` replaces the running mock with one
 * that has to live on what was stored.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { players, signedIn } from 'site/externalServices/qb/js/mock/DemoPlayers';
import { ledger } from 'site/externalServices/qb/js/mock/ledger';
import { OrderModel } from 'site/externalServices/qb/js/models/OrderModel';
import { PrepaidCardModel } from 'site/externalServices/qb/js/models/PrepaidCardModel';
import { SubscriptionModel } from 'site/externalServices/qb/js/models/SubscriptionModel';
import { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { externalservicemanager as services } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { MockServerInit } from 'site/js/bootstrap/MockServerInit';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { store } from 'site/js/utils/common/store';
import { messages } from 'site/nls/messages';
import { startGames } from 'tests/games';
import { signInAs, startOffline } from 'tests/offline';
import { beforeEach, expect, it, vi } from 'vitest';

beforeEach(() => {
  startGames();
  startOffline();
});

const wagerOf = (gameName: string, plays: number[][], changes: Partial<WagerModel['attributes']> = {}) => {
  const wager = new WagerModel({ gameName, rows: [], ...changes });
  // The first five numbers are the primary ones and the rest the secondary ones: `[4, 8, 15, 16,
  // 23, 7]` gives five and the 7, while a play of five numbers has no secondary ones.
  for (const numbers of plays) wager.addRow(numbers.slice(0, 5), numbers.slice(5));
  return services.setWager(wager, gameconfigmanager.gameNamed(gameName));
};

const subscriptionOf = (wager: WagerModel) =>
  new SubscriptionModel({ autoRenew: true }).setWager(
    wager,
    gameconfigmanager.gameNamed(wager.get('gameName')),
    wager.get('price') ?? 0,
  );

const createCart = async () => String((await services.createShoppingCart()).model.id);

/** Reads the cart, as whoever buys one does, and buys it. */
const checkOut = async (cartId: string) => {
  await services.getShoppingCartItems(cartId);
  await services.validateCart();
  return (await services.checkoutCart(new OrderModel({ cartId }))).model;
};

const money = async () => (await services.getPlayerAccount('token')).model.getBalance();

/** The next run knows what the phone has kept. */
const reload = () => {
  // Has to hold before the mock is dropped: the new one starts from the store, so whatever was not
  // written there would be lost.
  expect(store.get(players.key)).toEqual(players.all);
  // Records who is signed in, and must run while the old mock still knows the name.
  store.set(`${mobileconfig.appName}-playerData`, { fullUserName: mobileapp.mock?.regUser?.profile.userName });
  mobileapp.mock = undefined;
  MockServerInit.initialize();
};

const plays = [
  [4, 8, 15, 16, 23, 7],
  [1, 2, 3, 40, 69, 26],
];
const subscribed = [5, 10, 20, 30, 70, 25];

const numbersIn = (wager?: WagerModel | null) =>
  wager?.get('rows')?.map(({ primary, secondary }) => [...primary, ...secondary].map(({ number }) => number));

/** What the player finds after buying the cart. */
const listsOf = async (orderId: string, cartId: string) => {
  const now = new Date();
  const weekAgo = new Date(now.getTime() - 7 * 86_400_000);
  const { orders } = (await services.getOrderHistory(weekAgo, now, false, undefined, 0)).response;
  const [lastWager] = (await services.getWagerModels('PLACED', 'pwrb')).model.models;
  const [subscription] = (await services.getSubscriptions('ACTIVE', 'mega,pwrb')).model.models;
  const { tickets, bookings } = ledger.of();
  const { model: kept } = await services.getPlayerTickets();
  // Holds plain values instead of models, so that the result from before a reload can be compared
  // with the one from after it. The order is fetched by its id, by its cart and from the history,
  // and all three must agree.
  return {
    money: await money(),
    orders: [
      (await services.getOrder(orderId)).response,
      (await services.getOrderByCartId(cartId)).response,
      orders[0],
    ].map((order) => [order?.id, order?.status]),
    bought: orders[0]?.items?.map(({ data = '' }) => JSON.parse(data)),
    recentPlay: numbersIn(lastWager?.populateRowsFromBoards()),
    ticket: tickets.find(({ subscriptionId }) => !subscriptionId)?.body,
    bookings: bookings.slice(0, 2),
    kept: kept.models
      .slice(-2)
      .map((one) => [one.get('wager').gameName, one.get('wager').drawIds?.length, one.isSubscription()]),
    subscription: [numbersIn(subscription?.get('wager')), subscription?.get('drawTimes')?.length],
  };
};

it('shows what was bought in every list that tells of it, also after a reload', async () => {
  await signInAs('Demo');
  const cartId = await createCart();
  await services.addWagerToCart(cartId, wagerOf('pwrb', plays, { duration: 2, multiplier: true }));
  await services.addSubscriptionToCart(cartId, subscriptionOf(wagerOf('mega', [subscribed], { duration: 26 })));
  const { model: cart } = await services.getShoppingCartItems(cartId);
  // Two plays for two draws at 300, multiplier included, make 1200; one play for 26 draws at 200
  // makes 5200. The sum of 6400 leaves 20,832 - 6400 = 14,432.
  expect(cart.get('totals')[0]?.get('amount')).toBe(6400);

  const order = await checkOut(cartId);
  const lists = await listsOf(String(order.id), cartId);
  expect(lists).toMatchObject({
    money: 14_432,
    orders: Array.from({ length: 3 }, () => [order.id, 'SUCCESS']),
    bought: [
      { gameName: 'pwrb', price: 1200, duration: 2, boards: [{ multiplier: true }, { multiplier: true }] },
      { autoRenew: true, wager: { gameName: 'mega', price: 5200, duration: 26 } },
    ],
    recentPlay: plays,
    ticket: expect.stringMatching(/>4 8 15 16 23 - 7<.*>1 2 3 40 69 - 26</s),
    bookings: [
      { amount: -6400, comment: 'Basket payment' },
      { amount: 100, type: 'EARNED' },
    ],
    kept: [
      ['pwrb', 2, false],
      ['mega', 26, true],
    ],
    subscription: [[subscribed], 26],
  });

  reload();
  expect(await listsOf(String(order.id), cartId)).toEqual(lists);
});

it('buys a wager once whose answer was lost, and another one anew', async () => {
  await signInAs('Demo');
  const game = gameconfigmanager.gameNamed('pwrb');
  const wager = wagerOf('pwrb', plays);
  mobileconfig.dynamicMockLoader = { noResponseOnWagerSubmission: true };
  await expect(services.placeWager(wager, game)).rejects.toThrow(/./);
  mobileconfig.dynamicMockLoader = {};
  // The same model is sent again and recognized, so its two plays at 200 are paid once. The one
  // built below has the same numbers but is a new purchase, and another 400 is taken.
  expect((await services.placeWager(wager, game)).model.get('status')).toBe('ACCEPTED');
  expect(await money()).toBe(20_832 - 400);
  await services.placeWager(wagerOf('pwrb', plays), game);
  expect(await money()).toBe(20_832 - 800);
});

it('settles a wager that never got an answer, for the money that was paid then', async () => {
  await signInAs('LowBalanceUser');
  const unknown = async () => (await services.getWagerModels('UNKNOWN')).model.models;
  const [wager] = await unknown();
  const before = await money();
  // Cloned because the retry could change the ledger's own array, and the comparison at the end
  // would then compare it with itself.
  const bookings = structuredClone(ledger.of().bookings);
  const payment = { amount: -200, transactionDate: wager?.get('transactionTime'), parentId: ledger.of().orders[0]?.id };
  expect(bookings).toContainEqual(expect.objectContaining(payment));
  // The 200 were booked when the wager was first sent. The retry settles its state and must
  // neither take money again nor add a booking.
  const { model } = await services.retryWager((wager as WagerModel).populateRowsFromBoards());
  expect([model.get('status'), await money(), await unknown()]).toEqual(['ACCEPTED', before, []]);
  expect(ledger.of().bookings).toEqual(bookings);
});

const limit = async (type: string, value: number) => {
  const { model: limits } = await services.getWagerLimits();
  limits.getModel(type)?.set('value', value);
  await services.updateWagerLimits(limits);
};

// Limits start anew at local midnight: 06:00 UTC is midnight at UTC-6, and 05:00 UTC is midnight
// at UTC-5, once summer time has begun. The week turns on a Sunday.
it.each([
  ['Daily', '2026-03-05T06:00Z'],
  ['Weekly', '2026-03-08T06:00Z'],
  ['Monthly', '2026-04-01T05:00Z'],
])('sells no more than the %s limit allows before %s', async (period, next) => {
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-03-04T18:00Z') });
  await signInAs('LowBalanceUser');
  // Enough money and no earlier orders leave the limit as the one reason for a refusal: the first
  // 400 fit into 500, another 400 would make 800.
  signedIn().account.balances.default.balance = 10_000;
  ledger.of().orders = [];
  await limit(`Reserve ${period} Game`, 500);

  // Builds a new wager at each call, since one sent again would pass for the earlier purchase and
  // not test the limit.
  const buy = () => services.placeWager(wagerOf('pwrb', plays), gameconfigmanager.gameNamed('pwrb'));
  const isRefused = () =>
    expect(buy()).rejects.toThrow('You have reached your daily, weekly or monthly purchase limit.');
  await buy();
  await isRefused();
  // One millisecond before the turn the first 400 still count.
  vi.setSystemTime(Date.parse(next) - 1);
  await isRefused();
  vi.setSystemTime(new Date(next));
  await buy();
});

it('sells nothing to who has excluded himself, or has not enough money', async () => {
  await signInAs('ExcludedUser');
  const excluded = await createCart();
  await services.addWagerToCart(excluded, wagerOf('loto', [[1, 2, 3, 4, 5]]));
  await expect(checkOut(excluded)).rejects.toThrow('You have Self Excluded from Playing.');

  await signInAs('LowBalanceUser');
  const cartId = await createCart();
  await services.addWagerToCart(cartId, wagerOf('pwrb', plays.slice(0, 1)));
  await expect(checkOut(cartId)).rejects.toThrow(messages['ERROR.KTS.Player.ORDER.NOT_ENOUGH_FUNDS']);
  await services.submitPrepaidCardNumber(new PrepaidCardModel({ inputBarcode: '738264917305' }));
  // The account was empty, so the card's 2500 is the whole balance. The cart whose checkout failed
  // can still be bought, and its single play leaves 2300.
  expect(await money()).toBe(2500);
  expect((await checkOut(cartId)).get('status')).toBe('SUCCESS');
  expect(await money()).toBe(2300);
  await expect(
    services.submitPrepaidCardNumber(new PrepaidCardModel({ inputBarcode: '738264917305' })),
  ).rejects.toThrow('This card has already been used.');

  await limit('Daily Deposit', 4000);
  // This card number was not used before, so the refusal comes from the limit and not from the
  // card.
  await expect(services.submitPrepaidCardNumber(new PrepaidCardModel({ inputBarcode: '358' }))).rejects.toThrow(
    'You have reached your daily, weekly or monthly deposit limit.',
  );
});
