/*
 * Runs purchases from start to end against an offline platform and checks how each one ended, what
 * is left in the cart and what the player was charged. A test usually breaks something through
 * `switches` or a spy, buys with `buyAtOnce` or `buyCart`, mends it and buys again, since the
 * second try shows whether the first one is recognised. The balance is the main witness: the
 * player starts with 20_832 cents and a default play costs 200, so 20_632 means one charge and
 * 20_432 two. The later groups repeat this in a venue, where the wager is sold through a cart of
 * its own, by HTTP or by a simulated terminal.
 */
import $ from 'jquery';
import { mobileconfig } from 'site/config/MobileConfig';
import { type CartItem, carts } from 'site/externalServices/qb/js/mock/api/v2/carts/carts';
import { signedIn } from 'site/externalServices/qb/js/mock/DemoPlayers';
import { ledger, type Order } from 'site/externalServices/qb/js/mock/ledger';
import { EinstantsWagerModel } from 'site/externalServices/qb/js/models/EinstantsWagerModel';
import { OrderModel } from 'site/externalServices/qb/js/models/OrderModel';
import { SubscriptionModel } from 'site/externalServices/qb/js/models/SubscriptionModel';
import { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { ServiceError } from 'site/externalServices/qb/js/utils/Reply';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { HttpWagerPurchaseProtocol } from 'site/game/common/utils/protocol/HttpWagerPurchaseProtocol';
import { startTerminal } from 'site/game/common/utils/protocol/mock/ScriptedTerminal';
import { cart } from 'site/game/flows/shoppingCart/utils/cart';
import { shoppingcartmanager } from 'site/game/flows/shoppingCart/utils/ShoppingCartManager';
import { SiteAnalyticsManager } from 'site/js/analytics/SiteAnalyticsManager';
import { native } from 'site/js/native/native';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';
import { sessiontimer } from 'site/js/utils/session/SessionTimer';
import { common } from 'site/nls/i18n';
import { startGames } from 'tests/games';
import { startOffline } from 'tests/offline';
import { leaveDuring } from 'tests/purchase';
import { beforeEach, describe, expect, it, onTestFinished, vi } from 'vitest';
import { buyAtOnce } from './buyAtOnce';
import { buyCart } from './buyCart';

/**
 * Looked up at each call, because the games are started in `beforeEach`; a constant would be read
 * while the module loads, before that has run.
 */
const powerball = () => gameconfigmanager.gameNamed('powerball');

/**
 * Each call makes a new model, so two plays with the same numbers are equal in content but not the
 * same object. Several tests need just that, to show that an earlier try is found again by what it
 * contains.
 */
const play = (...numbers: number[]) => {
  const wager = new WagerModel({ gameName: 'pwrb', multiplier: false, rows: [] });
  wager.addRow(numbers.length ? numbers : [1, 2, 3, 4, 5], [6]);
  return wager;
};

/**
 * The amount of 200 is the price that counts as confirmed when this game is bought below.
 */
const instantGame = {
  revealName: 'Lucky 7',
  amount: 200,
  productId: 19,
  revealId: 480,
  revealVersionId: 498,
  channel: 'Mobile',
  currency: 'USD',
  organizationName: '',
  subChannel: '',
  wagerType: 'BUY',
} as const;

/**
 * Loads the account first, because the session holds only what it was last told. The result is in
 * cents and belongs to whoever is signed in at the moment of the call.
 */
const balance = async () => {
  await session.loadPlayerAccount();
  return session.getPlayerData()?.balance;
};

/** Failures of the platform, by name or by address. */
let switches: typeof mobileconfig.dynamicMockLoader;

// The object is new for every test, so no failure leaks into the next one. The mock loader and the
// tests share it: writing to `switches` later takes effect without assigning it again. The delay
// of 1 keeps the polling for an answer short. The function returned at the end is run by vitest as
// the cleanup.
beforeEach(async () => {
  switches = {};
  mobileconfig.dynamicMockLoader = switches;
  mobileconfig.convenience = false;
  mobileconfig.transactionPollingStartingDelay = 1;
  startOffline();
  startGames();
  await session.login('Demo', 'sunshine');
  return () => session.logout(true);
});

// The purchase is complete once the platform has sold, so a listener or the analytics that throw
// afterwards must not turn it into a failure. Two sales of 200 bring 20_832 down to 20_432, and
// the cart must still take a new play afterwards.
it('is bought, whatever fails in those who are told of it', async () => {
  await cart.add([play()]);
  const fail = () => {
    throw new TypeError('It is broken.');
  };
  vi.spyOn(SiteAnalyticsManager, 'execute').mockImplementation(fail);
  // Throws only for a count of 0, which is what the header hears when the cart has been emptied.
  // Adding the play before publishes other counts and must not fail here.
  messagebus.subscribe(EVENTS.HEADER_UPDATE_CART_ITEM_COUNT, null, (count) => count === 0 && fail());
  expect([(await buyAtOnce(play(), powerball())).end, (await buyCart()).end]).toEqual(['bought', 'bought']);
  expect([await balance(), await cart.add([play()])]).toEqual([20_432, true]);
});

describe('at once', () => {
  // The switch loses the reply, not the sale: the first try is charged although it ends as
  // unknown. The second try with the same content finds that sale, so the balance is 20_632 and
  // not 20_432.
  it('buys a wager whose reply was lost once, and a changed one as a new one', async () => {
    const wager = play();
    switches.noResponseOnWagerSubmission = true;
    expect(await buyAtOnce(wager, powerball())).toEqual({ end: 'unknown', status: 500 });
    switches.noResponseOnWagerSubmission = false;
    const { end } = await buyAtOnce(wager, powerball());
    expect([end, await balance()]).toEqual(['bought', 20_632]);

    const changed = play();
    switches.noResponseOnWagerSubmission = true;
    await buyAtOnce(changed, powerball());
    switches.noResponseOnWagerSubmission = false;
    // With other numbers it is no longer the wager whose answer is missing. Both the lost sale and
    // the changed one are charged: 20_632 less twice 200 is 20_232.
    changed.updateRow(0, [7, 8, 9, 10, 11], [12]);
    const outcome = await buyAtOnce(changed, powerball());
    const bought = outcome.end === 'bought' && (outcome.bought as WagerModel).get('boards')?.[0]?.primarySelections;
    expect(bought).toEqual([7, 8, 9, 10, 11]);
    expect(await balance()).toBe(20_232);
  });

  // Until the first draw closes, an equal wager is taken for a repetition of the unanswered one;
  // after that it can only be meant as a new one. Replies stay lost throughout, so what was bought
  // is counted on the platform and not read from the outcomes.
  it('buys the same as a new one only after its first draw, when nobody has answered', async () => {
    const keno = gameconfigmanager.gameNamed('keno');
    const buy = () => {
      const wager = new WagerModel({ gameName: 'keno', stake: 100, rows: [] });
      wager.addRow([1, 2, 3]);
      return buyAtOnce(wager, keno);
    };
    const { model: draws } = await externalservicemanager.getDrawInfo();
    const end = Number(draws.getOpenDrawByGameName('keno')?.getCloseTime());
    // Only `Date` is faked. Real timers must go on running, or the polling and the simulated
    // requests would never finish. The clock starts five seconds before the draw closes and is
    // later set to five seconds after.
    vi.useFakeTimers({ toFake: ['Date'], now: end - 5000 });
    // The balance would also count what has been won.
    const countBought = async () => (await externalservicemanager.getWagerModels('PLACED', 'keno')).model.length;
    const before = await countBought();
    switches.noResponseOnWagerSubmission = true;
    await buy();
    await buy();
    // Two tries before the close give one wager; the third one, after it, makes the second.
    expect(await countBought()).toBe(before + 1);
    vi.setSystemTime(end + 5000);
    await buy();
    expect(await countBought()).toBe(before + 2);
  });

  // The numbers 1, 2 and the number 12 become the same text when they are joined without a
  // separator. If wagers were compared like that, the second would pass for the lost first one,
  // and only 100 would be charged instead of twice 100.
  it('takes no wager for another one whose numbers read the same', async () => {
    const buy = (...numbers: number[]) => {
      const wager = new WagerModel({ gameName: 'keno', stake: 100, rows: [] });
      wager.addRow(numbers);
      return buyAtOnce(wager, gameconfigmanager.gameNamed('keno'));
    };
    switches.noResponseOnWagerSubmission = true;
    await buy(1, 2);
    await buy(12);
    expect(await balance()).toBe(20_632);
  });

  // Two draws at 200 each make 400, so one charge leaves 20_432. A second charge for the repeated
  // subscription would leave 20_032.
  it('buys a subscription whose reply was lost once', async () => {
    const subscription = new SubscriptionModel({ wager: play().set('duration', 2) });
    switches.noResponseOnWagerSubmission = true;
    expect((await buyAtOnce(subscription, powerball())).end).toBe('unknown');
    switches.noResponseOnWagerSubmission = false;
    expect([(await buyAtOnce(subscription, powerball())).end, await balance()]).toEqual(['bought', 20_432]);
  });

  // Calls that overlap share one sale. Once that has a clear end it is forgotten, so the same
  // model bought later is a new purchase: first 20_632, then 20_432.
  it('buys once for two calls at a time, and again for a later one', async () => {
    const wager = play();
    await Promise.all([buyAtOnce(wager, powerball()), buyAtOnce(wager, powerball())]);
    expect(await balance()).toBe(20_632);
    await buyAtOnce(wager, powerball());
    expect(await balance()).toBe(20_432);
  });

  // The attributes are compared with a deep copy taken before, since the purchase gets the
  // caller's own model and could leave a price or a status in it. Afterwards the same model must
  // be fit to be bought with money, which then costs 200.
  it('leaves a refused wager as it was, also where it was to be paid in points', async () => {
    const wager = play().set('paymentType', 'POINTS');
    const before = structuredClone(wager.attributes);
    switches['POST /draw-games/wagers'] = 'SPENDING_LIMIT_EXCEEDED';
    expect(await buyAtOnce(wager, powerball())).toMatchObject({ end: 'refused', code: 'SPENDING_LIMIT_EXCEEDED' });
    expect([wager.attributes, await balance()]).toEqual([before, 20_832]);
    switches['POST /draw-games/wagers'] = undefined;
    wager.unset('paymentType');
    await buyAtOnce(wager, powerball());
    expect(await balance()).toBe(20_632);
  });
});

// Here the cart itself is on sale. A sale whose answer was lost is looked for by the order that
// belongs to the cart, so many of these tests also let `GET /orders/cart` fail when the end is to
// stay unknown.
describe('the cart', () => {
  it('is bought once, however often and however badly it is asked for', async () => {
    await cart.add([play(), play(9, 8, 7, 6, 5)]);
    expect(await cart.count()).toBe(2);
    switches.noResponseOnWagerSubmission = true;
    const [first, second] = await Promise.all([buyCart(), buyCart()]);
    // `toBe` asks for the very same outcome object: the second call joins the first one and does
    // not start a sale of its own. The end is known although the reply was lost, because the order
    // can still be asked for.
    expect(first).toBe(second);
    expect(first.end).toBe('bought');
    expect([await balance(), await cart.count(), shoppingcartmanager.id]).toEqual([20_432, 0, undefined]);
    expect(await buyCart()).toMatchObject({ end: 'refused', code: 'CART_EMPTY' });
  });

  // With both the reply and the order out of reach, the only honest end is unknown. The next try
  // must then look for the order before it pays again, which the single charge of 200 proves.
  it('finds what was bought when neither its reply nor its order came through', async () => {
    await cart.add([play()]);
    switches.noResponseOnWagerSubmission = true;
    switches['GET /orders/cart'] = true;
    expect((await buyCart()).end).toBe('unknown');
    switches.noResponseOnWagerSubmission = false;
    switches['GET /orders/cart'] = false;
    expect([(await buyCart()).end, await balance()]).toEqual(['bought', 20_632]);
  });

  // A lost sale must not be forgotten when the next try breaks down before it could be cleared up.
  // The two tries afterwards end as the table says, and reading the cart finally finds it sold:
  // the count is 0 and the event has come exactly once, with the id of the sold cart.
  it.each([
    { failure: 'GET /orders/cart', end: 'unknown' },
    { failure: 'GET /v2/carts', end: 'unknown' },
    { failure: 'a permission', end: 'refused' },
  ])('is still told of when its reply was lost and the next try fails by "$failure"', async ({ failure, end }) => {
    const told = vi.fn();
    messagebus.subscribe(EVENTS.CART_SOLD_UNSEEN, null, told);
    await cart.add([play()]);
    const { id } = shoppingcartmanager;
    Object.assign(switches, { noResponseOnWagerSubmission: true, 'GET /orders/cart': true });
    await buyCart();
    switches[failure] = true;
    // This failure is no request of the platform, so it is made by a spy on the purchase protocol
    // and not by the switch.
    if (failure === 'a permission') vi.spyOn(HttpWagerPurchaseProtocol, 'hasPermission').mockRejectedValue(new Error());
    const ends = [(await buyCart()).end, (await buyCart()).end];
    switches[failure] = false;
    expect([ends, await cart.count(), told.mock.calls]).toEqual([[end, end], 0, [[id]]]);
  });

  // The cart changes while it is being validated, between the confirmation and the payment. Only
  // what was confirmed may be charged: 200 and not 400.
  it('is bought as it was confirmed, whatever is put into it and read in the last moment', async () => {
    await cart.add([play()]);
    const confirmed = await shoppingcartmanager.read();
    // Taken out before the spy replaces it, so that the mock can call the real one. A call through
    // the manager would enter the mock again without end.
    const { validateCart } = externalservicemanager;
    vi.spyOn(externalservicemanager, 'validateCart').mockImplementation(async () => {
      await shoppingcartmanager.put([play().set('price', 200)]);
      await shoppingcartmanager.count();
      return validateCart();
    });
    expect([(await buyCart(undefined, confirmed)).end, await balance()]).toEqual(['bought', 20_632]);
  });

  // The reply is made to carry only the order as it was sent, without items. The one item found in
  // the outcome must therefore come from asking the platform for the order afterwards.
  it('asks for the order when the answer says nothing', async () => {
    const { checkoutCart } = externalservicemanager;
    vi.spyOn(externalservicemanager, 'checkoutCart').mockImplementation(async (order) => {
      const reply = await checkoutCart(new OrderModel(order.attributes));
      return { ...reply, model: order };
    });
    await cart.add([play()]);
    const outcome = await buyCart();
    expect(outcome.end === 'bought' && outcome.bought.get('items')).toHaveLength(1);
  });

  // With no earlier sale in doubt, these failures are certain refusals: the platform has turned
  // the checkout down, or none was sent. That is why the end is refused and not unknown, and why
  // the cart keeps its item and can be bought as soon as the failure is gone.
  it.each([
    ['POST /carts/checkout', 'GEO_COMPLIANCE_DENIED'],
    ['POST /carts/validate', true],
    ['GET /v2/carts', true],
  ] as const)('stays as it was when "%s" fails', async (address, failure) => {
    await cart.add([play()]);
    switches[address] = failure;
    expect((await buyCart()).end).toBe('refused');
    switches[address] = undefined;
    expect([await cart.count(), (await buyCart()).end]).toEqual([1, 'bought']);
  });

  // The event is published on the way to the sale, which makes it a moment at which the player can
  // leave. The sale has to notice that and stop: after signing in again the balance is untouched.
  it('is not bought any more once its player has left', async () => {
    await cart.add([play()]);
    messagebus.subscribe(EVENTS.TEACH, null, () => void session.logout(true));
    expect((await buyCart()).end).toBe('refused');
    await session.login('Demo', 'sunshine');
    expect(await balance()).toBe(20_832);
  });

  const expire = () => sessiontimer.expireSession(common.sessionConflictMessage);

  /** Gives the cart's id, and what hears of a sale that nobody has seen. */
  const buyAndLeave = async (leave: () => void) => {
    // The spy is set before the purchase, so that what is told during it is counted as well.
    const told = vi.fn();
    messagebus.subscribe(EVENTS.CART_SOLD_UNSEEN, null, told);
    // An expiring session leads to another page, which the test environment must not follow.
    vi.spyOn(navutils, 'redirect').mockReturnValue();
    const { checkoutCart } = externalservicemanager;
    // Leaves after the platform has sold but before the caller has the reply, so the sale is
    // certain while nobody is there to be told. It replaces one call only: purchases that follow
    // in the same test go the usual way.
    vi.spyOn(externalservicemanager, 'checkoutCart').mockImplementationOnce(async (order) => {
      const reply = await checkoutCart(order);
      leave();
      return reply;
    });
    await cart.add([play()]);
    const { id } = shoppingcartmanager;
    expect((await buyCart()).end).toBe('bought');
    return { id, told };
  };

  // What is to be told belongs to the player who bought. Another player signs in, buys and leaves
  // in between and must neither hear of it nor wipe it out.
  it('is told of at the next sign-in when its player has left meanwhile, whoever buys until then', async () => {
    const { id, told } = await buyAndLeave(expire);
    await session.login('LowBalanceUser', 'sunshine');
    await shoppingcartmanager.put([play()]);
    await buyCart();
    await session.logout(true);
    expect(told).not.toHaveBeenCalled();
    await session.login('Demo', 'sunshine');
    expect([await shoppingcartmanager.count(), told.mock.calls]).toEqual([0, [[id]]]);
  });

  // The play added while signed out goes into a cart of its own. At the sign-in the sold cart is
  // reported and the new play stays, hence a count of 1 beside the one message.
  it('is told of beside what its player has added before that sign-in', async () => {
    const { id, told } = await buyAndLeave(expire);
    await cart.add([play()]);
    await session.login('Demo', 'sunshine');
    expect([await shoppingcartmanager.count(), told.mock.calls]).toEqual([1, [[id]]]);
  });

  // `logout()` without `true` differs from the sign-out that the other tests use, and must keep
  // the unseen sale for the next sign-in just as an expired session does.
  it('is told of when its player was signed out, as maintenance does, while it was bought', async () => {
    const { id, told } = await buyAndLeave(() => void session.logout());
    await session.login('Demo', 'sunshine');
    expect([await shoppingcartmanager.count(), told.mock.calls]).toEqual([0, [[id]]]);
  });

  // The second play is added while the purchase is under way, and neither call waits for the other
  // here. The sale must take only what was in the cart when it began: one charge of 200, and the
  // new play left as the only item.
  it('keeps what is added while it is bought', async () => {
    await cart.add([play()]);
    const purchase = buyCart();
    const adding = cart.add([play(9, 10, 11, 12, 13)]);
    expect([(await purchase).end, await adding, await cart.count(), await balance()]).toEqual([
      'bought',
      true,
      1,
      20_632,
    ]);
  });

  it('tells who listens what was bought', async () => {
    const [lessons, counts, commands] = [vi.fn(), vi.fn(), vi.fn()];
    messagebus.subscribe(EVENTS.TEACH, null, ({ wager }) => lessons(wager.get('gameName')));
    messagebus.subscribe(EVENTS.HEADER_UPDATE_CART_ITEM_COUNT, null, counts);
    vi.spyOn(SiteAnalyticsManager, 'execute').mockImplementation(commands);
    await cart.add([play()]);
    expect(counts).toHaveBeenLastCalledWith(1);
    // Subscribed before the purchase, since the event could otherwise come before anybody listens.
    // The balance is then read from the session without loading it, which shows that the purchase
    // itself has brought it up to date.
    const refreshed = new Promise<void>((resolve) => {
      messagebus.subscribe(EVENTS.DRAW_GAME_REFRESH_PAGE, null, () => resolve());
    });
    await buyCart();
    expect(counts).toHaveBeenLastCalledWith(0);
    expect(lessons.mock.calls).toEqual([['pwrb']]);
    // The price is reported in dollars, so the 200 cents of the play become 2.
    const item = { gameName: 'pwrb', item_price: 2, category: 'cart', NumberOfDraws: 1, NumberOfDrawSubscriptions: 0 };
    expect(commands).toHaveBeenCalledWith('ecommerce-addWagerItem', expect.objectContaining(item));
    await refreshed;
    expect(session.getPlayerData()?.balance).toBe(20_632);
  });

  it('gives the free plays that it has earned their numbers', async () => {
    await cart.add(Array.from({ length: 5 }, () => play()));
    // As after a reload, when no page has asked for the game's rules.
    Object.assign(gameconfigmanager.gameNamed('lotto'), {
      isGameMatrixLoaded: false,
      primarySelectionsHighNumber: undefined,
    });
    const outcome = await buyCart();
    const items = outcome.end === 'bought' ? (outcome.bought.get('items') ?? []) : [];
    // Five plays bought earn one free play, which the order lists as a sixth item. Sorting makes
    // the comparison independent of their order in the reply.
    expect(items.map((item) => item.get('type')).sort()).toEqual(['FREE_WAGER', ...Array(5).fill('WAGER')]);
  });
});

describe('an item that is changed', () => {
  // Gives the wager of the first item after the cart has been told that this item is being
  // changed. What is added next then replaces it instead of standing beside it.
  const edit = async () => {
    const [item] = (await shoppingcartmanager.read()).get('items');
    if (!item) throw new Error('The cart is empty.');
    cart.edit(item);
    return item.get('wager') as WagerModel;
  };
  const contents = async () =>
    (await shoppingcartmanager.read())
      .get('items')
      .map(({ attributes: { type, wager, subscription } }) => [
        type,
        (wager ?? subscription?.get('wager'))?.get('price'),
      ]);

  // A second draw doubles the price, from 200 to 400, and a single entry shows that nothing was
  // doubled in the cart. The subscription keeps the place and the price. When the cart is
  // forgotten between the edit and the adding, there is nothing to replace, and the wager must
  // still end up in a new cart.
  it('takes its own place, also as a subscription, and in a new cart when the old one is gone', async () => {
    await cart.add([play()]);
    await cart.add([(await edit()).set('duration', 2)]);
    expect(await contents()).toEqual([['WAGER', 400]]);
    await cart.add([new SubscriptionModel({ wager: await edit() })]);
    expect(await contents()).toEqual([['SUBSCRIPTION', 400]]);

    for (const { id } of (await shoppingcartmanager.read()).get('items')) await shoppingcartmanager.remove(String(id));
    await cart.add([play()]);
    const wager = await edit();
    shoppingcartmanager.forget();
    await cart.add([wager]);
    expect(await contents()).toEqual([['WAGER', 200]]);
  });

  // The item was set to points while it cost 200. The amount in points has to follow the new
  // price, or the player would pay 200 for a wager of 400.
  it('is paid in as many points as it then costs', async () => {
    await cart.add([play()]);
    const [item] = (await shoppingcartmanager.read()).get('items');
    await shoppingcartmanager.payInPoints(String(item?.id), true);
    await cart.add([(await edit()).set('duration', 2)]);
    expect((await edit()).attributes).toMatchObject({ paymentType: 'POINTS', paymentAmount: 400 });
  });
});

it('takes a wager without a question where the balance is not known', async () => {
  // Not a number stands for a balance that could not be read; the session then keeps null and not
  // 0, which would look like a lack of funds.
  session.updatePlayerBalance(Number.NaN);
  expect(session.getPlayerData()?.balance).toBeNull();
  const questions = vi.fn();
  // Any question is answered by cancelling it. Without that, an unexpected popup would leave
  // `cart.add` waiting, and the test would time out instead of showing the question.
  messagebus.subscribe(EVENTS.OPEN_POPUP, null, ({ cancelCallback }) => {
    questions();
    cancelCallback?.();
  });
  expect([await cart.add([play()]), questions.mock.calls]).toEqual([true, []]);
});

// At a limit of 2, adding two to one is refused as a whole, since that makes 3, and so is adding
// one to two. When the limit drops to 1, the cart with 2 is already above it, so it is no longer
// held to it and may grow to 3. Only a cart that the new items would carry across the limit is
// refused.
it('holds no more than its limit, but lets a cart be that was joined from two', async () => {
  mobileconfig.maximumShoppingCartItems = 2;
  await cart.add([play()]);
  await expect(cart.add([play(), play()])).rejects.toThrow();
  await cart.add([play()]);
  await expect(cart.add([play()])).rejects.toThrow();
  mobileconfig.maximumShoppingCartItems = 1;
  await cart.add([play()]);
  expect(await cart.count()).toBe(3);
});

// One of the two names must not count while the other does: the cart would then stand at 1 of 1,
// and the added play would be refused.
it('counts no keno towards its limit, whichever of its names the platform uses', async () => {
  mobileconfig.maximumShoppingCartItems = 1;
  const plays = ['keno', 'Zuzez Ivur'].map((gameName) => play().set({ gameName, price: 100 }));
  await shoppingcartmanager.put(plays);
  expect(await cart.add([play()])).toBe(true);
});

describe('in a venue', () => {
  beforeEach(() => {
    mobileconfig.venuo = true;
  });

  // In the first case the platform has sold and the answer is lost, in the second it has not sold
  // at all. The buyer cannot tell them apart and gets unknown both times. The next try has to find
  // the sale or make it, so that either way 200 is charged once.
  it.each([
    { failure: 'noResponseOnWagerSubmission', before: 'bought without an answer' },
    { failure: 'POST /carts/checkout', before: 'not bought' },
  ])('buys a wager that was $before once, and alone', async ({ failure }) => {
    mobileconfig.wagerPurchaseProtocol = 'HTTP';
    await cart.add([play(), play()]);
    const wager = play(9, 10, 11, 12, 13);
    switches[failure] = true;
    switches['GET /orders/cart'] = true;
    expect((await buyAtOnce(wager, powerball())).end).toBe('unknown');
    switches[failure] = false;
    // The two plays were taken out to let the wager be sold alone. The play added next must not
    // slip into the repeated sale, which is why the rows of the outcome are compared with those of
    // the wager.
    expect(await cart.count()).toBe(0);
    await cart.add([play()]);
    switches['GET /orders/cart'] = false;
    const outcome = await buyAtOnce(wager, powerball());
    const bought = outcome.end === 'bought' ? (outcome.bought as WagerModel).attributes : undefined;
    expect(bought).toMatchObject({ status: 'ACCEPTED', rows: wager.get('rows') });
    expect(await balance()).toBe(20_632);
  });

  // The second try finds the sale of the first, so its currency is already settled. The outcome
  // must name what was really paid with, even if the player has just confirmed the other.
  it.each([
    ['POINTS', undefined],
    [undefined, 'POINTS'],
  ])('tells that it was paid as "%s", whatever was confirmed after a lost answer', async (first, next) => {
    mobileconfig.wagerPurchaseProtocol = 'HTTP';
    Object.assign(switches, { noResponseOnWagerSubmission: true, 'GET /orders/cart': true });
    expect((await buyAtOnce(play().set('paymentType', first), powerball())).end).toBe('unknown');
    Object.assign(switches, { noResponseOnWagerSubmission: false, 'GET /orders/cart': false });
    const outcome = await buyAtOnce(play().set('paymentType', next), powerball());
    expect(outcome.end === 'bought' && (outcome.bought as WagerModel).attributes.paymentType).toBe(first);
  });

  // A terminal that got the cart may still sell it, together with whatever is put in later. So the
  // next play needs another cart, even after this one was forgotten.
  it('puts nothing into a cart that a terminal may still have', async () => {
    await cart.add([play()]);
    const { id = '' } = shoppingcartmanager;
    shoppingcartmanager.handOver(id);
    shoppingcartmanager.forget();
    await cart.add([play()]);
    expect([shoppingcartmanager.id === id, await cart.count()]).toEqual([false, 1]);
  });

  it('sells nothing by a terminal that the app cannot reach', async () => {
    mobileconfig.wagerPurchaseProtocol = 'BLE';
    await cart.add([play()]);
    expect((await buyCart()).end).toBe('refused');
    expect((await buyAtOnce(play(), powerball())).end).toBe('refused');
    expect([await cart.count(), await balance()]).toEqual([1, 20_832]);
  });

  it('has Bluetooth switched on only once its use is allowed', async () => {
    mobileconfig.wagerPurchaseProtocol = 'BLE';
    const terminal = startTerminal();
    native.bluetooth = terminal;
    let isAllowed = false;
    native.permissions = {
      requestPermissions(_names, done) {
        isAllowed = true;
        done({ hasPermission: true });
      },
    };
    // Refuses until the permission was given, so the sale ends as bought only if the permission is
    // asked for first.
    vi.spyOn(terminal.central, 'switchOn').mockImplementation(async () => {
      if (!isAllowed) throw new Error('Android refuses.');
    });
    await cart.add([play()]);
    expect((await buyCart()).end).toBe('bought');
  });

  // No terminal is set up here, unlike in the tests with Bluetooth. A simulated terminal that
  // cannot be reserved is told of under its own title.
  it('sells without a terminal where one is simulated', async () => {
    mobileconfig.wagerPurchaseProtocol = 'MOCK_BLE';
    expect((await buyAtOnce(play(), powerball())).end).toBe('bought');
    expect(await balance()).toBe(20_632);
    switches['PUT /dongle-lock'] = 'DONGLE_NOT_AVAILABLE';
    expect(await buyAtOnce(play(), powerball())).toMatchObject({ title: common.bleErrors.RESERVE_DONGLE_HEADER });
  });

  // A payment can be taken back for the whole order or for a single wager in it. Either one means
  // that the wager is not bought, so both are tried in the tests that use this table.
  const paidBack = [
    ['an order', (order: Order) => Object.assign(order, { status: 'VOIDED' })],
    ['a wager', ({ items }: Order) => Object.assign(items[0] ?? {}, { status: 'REFUNDED' })],
  ] as const;

  it.each(paidBack)('does not take %s that was paid back for one that was bought', async (_, payBack) => {
    mobileconfig.wagerPurchaseProtocol = 'HTTP';
    Object.assign(switches, { noResponseOnWagerSubmission: true, 'GET /orders/cart': true });
    await buyAtOnce(play(), powerball());
    payBack(ledger.of().orders[0] as Order);
    Object.assign(switches, { noResponseOnWagerSubmission: false, 'GET /orders/cart': false });
    const ends = [(await buyAtOnce(play(), powerball())).end, (await buyAtOnce(play(), powerball())).end];
    // The first try finds the order that was paid back and ends as refused; that settles the
    // doubt, so the second try buys anew. The helper changes only a status in the ledger and
    // returns no money, so two charges remain: 20_832 less 400.
    expect([ends, await balance()]).toEqual([['refused', 'bought'], 20_432]);
  });

  it.each(paidBack)('has again what made room for %s that was paid back', async (_, payBack) => {
    await cart.add([play()]);
    // Gives the id of the cart in which only the new wager is on sale, while the items passed
    // along are set aside. If the sale comes to nothing, they have to return: the count of 1 is
    // the play from before.
    const cartId = await shoppingcartmanager.putForSale(play(), (await shoppingcartmanager.read()).get('items'));
    await externalservicemanager.getShoppingCartItems(cartId);
    await externalservicemanager.checkoutCart(new OrderModel({ cartId }));
    payBack(ledger.of().orders[0] as Order);
    expect(await cart.count()).toBe(1);
  });

  // What the player confirmed is the upper limit. At 500 the sale is refused and nothing is
  // charged; at 150 it goes through, and the outcome carries 150 and not the 200 that were
  // confirmed, in step with the balance of 20_682.
  it.each([
    { price: 500, ends: ['refused', undefined, 20_832] },
    { price: 150, ends: ['bought', 150, 20_682] },
  ])('takes $price cents where 200 were confirmed only if that is not more, and says so', async ({ price, ends }) => {
    mobileconfig.wagerPurchaseProtocol = 'HTTP';
    const { keep } = carts;
    vi.spyOn(carts, 'keep').mockImplementation((kept) =>
      keep({ ...kept, items: kept.items.map((item) => ({ ...item, price })) }),
    );
    const outcome = await buyAtOnce(play(), powerball());
    const bought = outcome.end === 'bought' ? (outcome.bought as WagerModel) : undefined;
    expect([outcome.end, bought?.get('price'), await balance()]).toEqual(ends);
  });

  // A subscription and an instant game keep their price in places other than a plain wager does.
  // The mock raises it in each of them, to 500 against the confirmed 200, so the check must hold
  // wherever it looks.
  it.each([
    ['a subscription', () => buyAtOnce(new SubscriptionModel({ wager: play() }), powerball())],
    ['an instant game', () => buyCart(new EinstantsWagerModel({ ...instantGame, clientWagerId: 'wager-1' }))],
  ])(
    'sells %s for no more than was confirmed, also when the platform answers with a price of its own',
    async (_, buy) => {
      mobileconfig.wagerPurchaseProtocol = 'HTTP';
      const { keep } = carts;
      vi.spyOn(carts, 'keep').mockImplementation((kept) => {
        for (const item of kept.items) {
          item.price = 500;
          Object.assign(item.wager ?? {}, { price: 500 });
          Object.assign(item.data ?? {}, { amount: 500 });
        }
        return keep(kept);
      });
      expect([await buy(), await balance()]).toMatchObject([{ end: 'refused', text: common.costsMore }, 20_832]);
    },
  );

  it('tells at the next sign-in what a terminal has bought that came when the player had just left', async () => {
    Object.assign(mobileconfig, { wagerPurchaseProtocol: 'BLE', blePeripheralMode: true });
    const told = vi.fn();
    messagebus.subscribe(EVENTS.CART_SOLD_UNSEEN, null, told);
    vi.spyOn(navutils, 'redirect').mockReturnValue();
    const terminal = startTerminal();
    native.bluetooth = terminal;
    const { offer } = terminal.peripheral;
    // The session expires when the terminal reads the offered cart, and the event is still passed
    // on. So the terminal completes a sale whose player has already gone, and only the next
    // sign-in can tell of it.
    vi.spyOn(terminal.peripheral, 'offer').mockImplementation((offered, onEvent) =>
      offer(offered, (event) => {
        if (event.type === 'read') sessiontimer.expireSession(common.sessionConflictMessage);
        onEvent(event);
      }),
    );
    await cart.add([play()]);
    const { id } = shoppingcartmanager;
    await buyCart();
    await session.login('Demo', 'sunshine');
    expect([await cart.count(), told.mock.calls]).toEqual([0, [[id]]]);
  });

  it.each([
    ['an earlier try is looked for', '/orders/cart/:id', 'GET', {}],
    ['a cart is made for it', '/v2/carts', 'POST', { id: 'cart-1' }],
  ] as const)('has nobody else pay for the wager of a player who leaves while %s', async (_, path, verb, body) => {
    mobileconfig.wagerPurchaseProtocol = 'HTTP';
    const wager = play().set('paymentType', 'POINTS');
    Object.assign(switches, { 'POST /carts/checkout': true, 'GET /orders/cart': true });
    await buyAtOnce(wager, powerball());
    Object.assign(switches, { 'POST /carts/checkout': false, 'GET /orders/cart': false });
    leaveDuring(verb, path, body);
    expect((await buyAtOnce(wager, powerball())).end).toBe('refused');
    // Called for its reload, so that the points below are fresh. The balance in money would not
    // show a purchase paid in points.
    await balance();
    expect([session.getPlayerData()?.accountModel?.PointsBalance, shoppingcartmanager.id]).toEqual([250, undefined]);
  });

  // The mock sells the cart and yet reports a refusal. While taking the wager out again, the buyer
  // must see that the cart was sold and correct the end to bought, or the player would be told to
  // try again and pay twice.
  it('finds what was sold after all as it leaves the cart', async () => {
    mobileconfig.wagerPurchaseProtocol = 'HTTP';
    vi.spyOn(HttpWagerPurchaseProtocol, 'doWagerPurchase').mockImplementation(async (fillCart) => {
      await fillCart?.();
      const { model } = await externalservicemanager.getShoppingCartItems(shoppingcartmanager.id);
      await externalservicemanager.checkoutCart(new OrderModel({ cartId: String(model.id) }));
      return { end: 'refused', text: 'Please try again.', code: '' };
    });
    expect((await buyAtOnce(play(), powerball())).end).toBe('bought');
    expect([shoppingcartmanager.id, await balance()]).toEqual([undefined, 20_632]);
  });

  it('buys nothing again that a terminal has sold after the player was told to try again', async () => {
    mobileconfig.wagerPurchaseProtocol = 'HTTP';
    let cartId = '';
    const selling = vi.spyOn(HttpWagerPurchaseProtocol, 'doWagerPurchase').mockImplementation(async (fillCart) => {
      await fillCart?.();
      cartId = String(shoppingcartmanager.id);
      // The wager cannot be taken out of the cart any more, so that cart can still be sold after
      // the refusal. The refusal therefore names the cart, and the next try has to look there
      // first.
      switches['DELETE /items'] = true;
      return { end: 'refused', text: 'Please try again.', code: '', cartId };
    });
    const wager = play();
    expect((await buyAtOnce(wager, powerball())).end).toBe('refused');
    selling.mockRestore();
    await externalservicemanager.getShoppingCartItems(cartId);
    await externalservicemanager.checkoutCart(new OrderModel({ cartId }));
    expect([(await buyAtOnce(wager, powerball())).end, await balance()]).toEqual(['bought', 20_632]);
  });

  // The subscription and the instant game are set aside for a sale that never ends. Another player
  // sees none of it; their owner gets both back, but in another cart, since the offered one may
  // still be sold.
  it('brings back what a sale had set aside when the app was left, to its player only and into a new cart', async () => {
    const inCart = async () =>
      (await shoppingcartmanager.read()).get('items').map((item) => item.get('description') ?? item.get('type'));
    await cart.add([new SubscriptionModel({ wager: play().set('duration', 2) })]);
    await shoppingcartmanager.putPlay(instantGame);
    const before = await inCart();
    const offered = await shoppingcartmanager.putForSale(play(), (await shoppingcartmanager.read()).get('items'));

    await session.logout(true);
    await session.login('LowBalanceUser', 'sunshine');
    expect(await inCart()).toEqual([]);
    await session.logout(true);
    await session.login('Demo', 'sunshine');
    expect([before.length, await inCart(), shoppingcartmanager.id === offered]).toEqual([2, before, false]);
  });

  // Bringing back what was set aside can fail for good. That must not block the next sale, which
  // is for a different wager and has to end as bought.
  it.each([
    {
      what: 'an item that the platform does not take back',
      befall() {
        const refusal = new ServiceError('It is not on sale any more.', { request: { status: 400 } });
        vi.spyOn(externalservicemanager, 'addWagerToCart').mockRejectedValue(refusal);
      },
    },
    {
      what: 'a cart that the platform has dropped',
      befall(offered: string) {
        carts.drop(offered);
        vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 900_000 });
      },
    },
  ])('sells on after $what', async ({ befall }) => {
    mobileconfig.wagerPurchaseProtocol = 'HTTP';
    await cart.add([play()]);
    befall(await shoppingcartmanager.putForSale(play(), (await shoppingcartmanager.read()).get('items')));
    expect((await buyAtOnce(play(9, 10, 11, 12, 13), powerball())).end).toBe('bought');
  });

  // The first number tells the plays apart: 1 was added on the other phone, numbers below 10 were
  // added here, and 21 is the wager on sale.
  describe('what the player puts into the cart on another phone', () => {
    const numbersIn = (items: readonly CartItem[] = []) =>
      items.map(({ wager }) => wager?.boards[0]?.primarySelections?.[0]);
    const inCart = () => numbersIn(carts.ownedBy(signedIn().id)?.items);
    /** Into the cart that the platform names as the player's. */
    const putElsewhere = async () => {
      const own = carts.ownedBy(signedIn().id);
      await externalservicemanager.addWagerToCart(String(own?.id), play().set('price', 200));
    };
    const wager = () => play(21, 22, 23, 24, 25);

    beforeEach(() => {
      Object.assign(mobileconfig, { wagerPurchaseProtocol: 'BLE', blePeripheralMode: true });
      native.bluetooth = startTerminal();
    });

    it.each([
      { sale: 'was refused', code: '84', end: 'refused' },
      { sale: 'has had no clear end', code: '7', end: 'unknown' },
    ])('stays there after a sale that $sale, and is not taken for what was on sale', async ({ code, end }) => {
      switches.terminal = code;
      expect((await buyAtOnce(wager(), powerball())).end).toBe(end);
      switches.terminal = undefined;
      await putElsewhere();
      await cart.add([play(2, 3, 4, 5, 6)]);
      // The 21 is gone from the cart while the 1 from the other phone stayed. Buying the cart
      // costs 400 and the wager another 200, which gives 20_232.
      expect(inCart()).toEqual([1, 2]);

      const ends = [(await buyCart()).end, (await buyAtOnce(wager(), powerball())).end];
      expect([ends, await balance()]).toEqual([['bought', 'bought'], 20_232]);
    });

    it('is not taken for what was on sale here when it is bought there', async () => {
      switches.terminal = '7';
      await buyAtOnce(wager(), powerball());
      switches.terminal = undefined;
      await putElsewhere();
      const own = String(carts.ownedBy(signedIn().id)?.id);
      await externalservicemanager.getShoppingCartItems(own);
      await externalservicemanager.checkoutCart(new OrderModel({ cartId: own }));
      // The cart sold on the other phone costs 200 and the wager here another 200. If that order
      // passed for the missing answer, the balance would stop at 20_632 although the wager was
      // never sold.
      expect([(await buyAtOnce(wager(), powerball())).end, await balance()]).toEqual(['bought', 20_432]);
    });

    it('stays there when the app was left during a sale, beside what has made room for that', async () => {
      await cart.add([play(2, 3, 4, 5, 6)]);
      await cart.add([play(3, 4, 5, 6, 7)]);
      const { remove } = shoppingcartmanager;
      // The app is left before the second one is gone.
      const leaving = vi.spyOn(shoppingcartmanager, 'remove').mockImplementation(async (id) => {
        leaving.mockImplementation(() => Promise.reject(new Error('The app was left.')));
        await remove.call(shoppingcartmanager, id);
      });
      const others = (await shoppingcartmanager.read()).get('items');
      await expect(shoppingcartmanager.putForSale(wager(), others)).rejects.toThrow();
      shoppingcartmanager.handOver(String(shoppingcartmanager.id));
      await putElsewhere();
      await cart.add([play(4, 5, 6, 7, 8)]);
      // One of the plays 2 and 3 had been removed and the other had not. Both must be there
      // exactly once, beside the 1 from the other phone and the new 4: nothing lost and nothing
      // brought back twice.
      expect(inCart().sort()).toEqual([1, 2, 3, 4]);
    });
  });

  describe.each([
    { role: 'searches', blePeripheralMode: false },
    { role: 'offers', blePeripheralMode: true },
  ])('with a terminal and a phone that $role', ({ blePeripheralMode }) => {
    const numbersInCart = async () =>
      (await shoppingcartmanager.read())
        .get('items')
        .map((item) => item.get('wager')?.get('boards')?.[0]?.primarySelections);

    beforeEach(() => {
      Object.assign(mobileconfig, { wagerPurchaseProtocol: 'BLE', blePeripheralMode });
      native.bluetooth = startTerminal();
    });

    // Whatever goes wrong, the two plays that made room must be back in the cart and no money
    // gone. Once the failure is over, the wager is sold alone: 200 is charged and not 600, and the
    // cart is empty afterwards.
    it.each([
      { refusal: 'it refuses', failure: 'terminal', by: '84' },
      { refusal: 'nobody knows its answer', failure: 'terminal', by: '7', end: 'unknown' },
      { refusal: 'the wager does not come into the cart', failure: 'POST /wagers/batch', by: 'SOFT_LIMIT_REACHED' },
    ])(
      'leaves the cart as it was when $refusal, and then buys the wager alone',
      async ({ failure, by, end = 'refused' }) => {
        await cart.add([play(7, 8, 9, 10, 11)]);
        await cart.add([play(12, 13, 14, 15, 16)]);
        const before = await numbersInCart();
        const wager = play(21, 22, 23, 24, 25);
        switches[failure] = by;
        expect((await buyAtOnce(wager, powerball())).end).toBe(end);
        expect([await numbersInCart(), await balance()]).toEqual([before, 20_832]);
        switches[failure] = undefined;
        expect((await buyAtOnce(wager, powerball())).end).toBe('bought');
        expect([await cart.count(), await balance()]).toEqual([0, 20_632]);
      },
    );

    // The count is published repeatedly while the cart is cleared and filled for the sale, so
    // leaving at a given count tries a different gap between two requests each time. No cart may
    // be remembered afterwards, as the next player would otherwise find the wager in it.
    it.each([1, 2, 3, 4])('leaves the wager to nobody when its player leaves at step %i', async (step) => {
      await cart.add([play(7, 8, 9, 10, 11)]);
      let steps = 0;
      messagebus.subscribe(EVENTS.HEADER_UPDATE_CART_ITEM_COUNT, null, () => {
        steps += 1;
        if (steps === step) void session.logout(true);
      });
      await buyAtOnce(play(), powerball());
      expect(shoppingcartmanager.id).toBeUndefined();
    });

    it('buys a subscription', async () => {
      const subscription = new SubscriptionModel({ wager: play().set('duration', 2) });
      expect([(await buyAtOnce(subscription, powerball())).end, await balance()]).toEqual(['bought', 20_432]);
    });

    // The checksum has to stay the one under which the cart was offered. Each look at this header
    // gives a new value, first 1001 four times over, then 1002, while other headers pass
    // unchanged.
    it('buys also where each read of the cart changes the checksum by which the terminal knows it', async () => {
      let reads = 0;
      const change = (_event: unknown, request: JQuery.jqXHR) => {
        const read = request.getResponseHeader;
        request.getResponseHeader = (name) => {
          const isChanged = name === 'X-CARTID-CHECKSUM' && read(name);
          if (isChanged) reads += 1;
          return isChanged ? `${1000 + reads}`.repeat(4) : read(name);
        };
      };
      $(document).on('ajaxSend', change);
      // The handler hangs on the document and would otherwise outlast this test and change the
      // checksums of the following ones.
      onTestFinished(() => void $(document).off('ajaxSend', change));
      expect([(await buyAtOnce(play(), powerball())).end, await balance()]).toEqual(['bought', 20_632]);
    });

    // The first try has no clear end, then a different wager is sold. Its order says nothing about
    // the first one, which must still be sold at the third step: two charges leave 20_432, while a
    // mix-up would leave 20_632.
    it('does not take the order for one wager as the answer about another', async () => {
      const wager = play();
      const ends = [];
      for (const [bought, code] of [
        [wager, '7'],
        [play(7, 8, 9, 10, 11), undefined],
        [wager, undefined],
      ] as const) {
        switches.terminal = code;
        ends.push((await buyAtOnce(bought, powerball())).end);
      }
      expect([ends, await balance()]).toEqual([['unknown', 'bought', 'bought'], 20_432]);
    });
  });
});
