/*
 * Takes carts from filling to receipt in a browser, with a platform imitated in memory, and checks
 * what the page shows and what the player has left. `switches` makes single requests fail,
 * `changeItems` alters the kept cart without telling the app, and `sellUnseen` sells one whose
 * result the app does not hear. `wealth` gives cents and points: Demo starts with 20,832 and 300,
 * and the purchases checked for both here end at 400 points. The page changes some time after a
 * tap, so the tests wait for what they expect.
 */
import $ from 'jquery';
import { mobileconfig } from 'site/config/MobileConfig';
import { type CartItem, carts } from 'site/externalServices/qb/js/mock/api/v2/carts/carts';
import { changeMoney } from 'site/externalServices/qb/js/mock/buying';
import { signedIn } from 'site/externalServices/qb/js/mock/DemoPlayers';
import { ledger } from 'site/externalServices/qb/js/mock/ledger';
import { OrderModel } from 'site/externalServices/qb/js/models/OrderModel';
import { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { attempts } from 'site/game/common/utils/buying/attempts';
import { buyCart } from 'site/game/common/utils/buying/buyCart';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';
import { common } from 'site/nls/i18n';
import { confirmPurchase, leaveDuring, popup, shows, signInAgain, startSelling, tap, wealth } from 'tests/purchase';
import { beforeEach, expect, it, vi } from 'vitest';
import { initialize } from '../main';
import { cart } from '../utils/cart';
import { shoppingcartmanager } from '../utils/ShoppingCartManager';
import { DrawGameReceiptView } from './DrawGameReceiptView';
import { ShoppingCartReceiptView } from './ShoppingCartReceiptView';
import { ShoppingCartView } from './ShoppingCartView';

/**
 * One play costs $2.00 per draw in these tests, so `duration: 2` makes $4.00. `changes` is spread
 * last and can replace the defaults, `gameName` among them.
 */
const play = (changes: Partial<WagerModel['attributes']> = {}) => {
  const wager = new WagerModel({ gameName: 'pwrb', multiplier: false, rows: [], ...changes });
  wager.addRow([1, 2, 3, 4, 5], [6]);
  return wager;
};

const wordsOf = (selector: string) =>
  $(selector)
    .toArray()
    .map((element) => (element.textContent ?? '').replace(/\s+/g, ' ').trim());
const costs = () => wordsOf('[data-qb-selector="wager-item-cost"]');
const totals = () => wordsOf('[data-qb-selector="totalWrapper"]')[0];

const show = async (view = new ShoppingCartView()) => {
  await view.handlePageChange();
  return view;
};

/** What the platform keeps is changed, by another phone or by itself. */
const changeItems = (change: (items: CartItem[]) => CartItem[]) => {
  // Works on the platform's copy alone, so the app goes on with what it read before until it asks
  // again.
  const kept = carts.named(shoppingcartmanager.id);
  carts.keep({ ...kept, items: change(kept.items) });
};
const reprice = () => changeItems((items) => items.map((item) => ({ ...item, price: 500 })));

/** The app is left while its cart is sold. */
const sellUnseen = async () => {
  await cart.add([play()]);
  const id = String(shoppingcartmanager.id);
  await shoppingcartmanager.read();
  // The hand-over is noted first and the service then called directly, with its answer dropped:
  // the platform has sold the cart, but nothing has led to a receipt.
  shoppingcartmanager.handOver(id);
  await externalservicemanager.checkoutCart(new OrderModel({ cartId: id }));
};

let switches: ReturnType<typeof startSelling>;

beforeEach(() => {
  mobileconfig.convenience = false;
  switches = startSelling();
});

it('says that it cannot be read, and is there when the platform answers', async () => {
  await session.login('Demo', 'sunshine');
  await cart.add([play()]);
  switches['GET /v1/carts'] = true;
  const view = new ShoppingCartView();
  // Not awaited: the test waits for the error heading instead, then shows the same view again once
  // the request may succeed.
  void view.handlePageChange();
  await vi.waitFor(() => expect(wordsOf('#pageContent h1')).toEqual([common.failureCallbackGenericTitle]));
  switches['GET /v1/carts'] = false;
  await show(view);
  expect([costs(), totals()]).toEqual([['$2.00'], '$2.00']);
});

it('is paid in money and in points, and goes by what the platform has taken', async () => {
  await session.login('Demo', 'sunshine');
  await cart.add([play(), play()]);
  await show();
  const toggle = (index: number) => $('[data-qb-selector="useLoyaltyPoints"]').eq(index);
  const turn = async (index: number, isOn: boolean) => {
    toggle(index).prop('checked', isOn).trigger('change');
    await vi.waitFor(() => expect($('#pageContent .page').prop('inert')).toBe(false));
  };
  // Demo has 300 points: the first play takes 200, and the 100 left do not cover the second, which
  // goes back to $2.00 with its box cleared.
  await turn(0, true);
  expect([costs(), totals()]).toEqual([['200 pts', '$2.00'], '$2.00 200 points']);
  // 300 points are not enough for both.
  await turn(1, true);
  await shows(common.rewards.youDontHaveEnoughPoints);
  expect([costs()[1], toggle(1).prop('checked')]).toEqual(['$2.00', false]);
  await turn(0, false);
  expect([costs(), totals()]).toEqual([['$2.00', '$2.00'], '$4.00']);

  // What was made too dear for them can still be paid in money.
  await cart.add([play({ duration: 2, paymentType: 'POINTS' })]);
  await show();
  // Two draws at 200 points each are more than the 300 Demo has; paid in money, the three plays
  // make 2 + 2 + 4 = $8.00.
  expect(costs()[2]).toBe('400 pts');
  await turn(2, false);
  expect([costs()[2], totals()]).toEqual(['$4.00', '$8.00']);
});

// Both steps are tapped twice. The plays cost $4.00 and $2.00, so one sale leaves 20,832 - 600 =
// 20,232 cents, while a second would leave 19,632.
it('buys once for two taps, thanks once, and leaves a new cart alone', async () => {
  await session.login('Demo', 'sunshine');
  await cart.add([play({ duration: 2 }), play()]);
  await show();
  tap('checkout');
  tap('checkout');
  await confirmPurchase();
  tap('purchaseConfirm');
  await vi.waitFor(() => expect(navutils.getCurrentRoute()).toBe('#cartReceipt'));
  expect(await wealth()).toEqual([20_232, 400]);

  const receipt = new ShoppingCartReceiptView();
  await receipt.handlePageChange();
  expect([costs(), wordsOf('#pageContent .purchase-done b')]).toEqual([
    ['$4.00', '$2.00'],
    [common.successfullyPurchased],
  ]);
  await cart.add([play()]);
  // The first visit took the order out of the cart manager, so the same view now has no list to
  // show, and the play added since stays in the cart.
  await receipt.handlePageChange();
  expect([costs(), $('.purchase-done').length, await cart.count()]).toEqual([[], 0, 1]);
});

it('names from the cart to the receipt the draw that a ticket is for, also when one closes meanwhile', async () => {
  // Only `Date` is faked, so timers keep running and `vi.waitFor` can still wait while the clock
  // is moved from 21:58 to 22:00.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.parse('2026-12-23T21:58:00-06:00') });
  await session.login('Demo', 'sunshine');
  const evenings = [3, 4].map((digit) => {
    const evening = new WagerModel({ gameName: 'pck3', betType: 'Str', drawNames: ['EVENING'], stake: 100 });
    evening.addRow([1, 2, digit]);
    return evening;
  });
  await cart.add([play({ duration: 2 }), ...evenings]);
  await show();
  const draws = () => wordsOf('#pageContent [data-first-draw]');
  const known = evenings.map(() => 'Draw: Thu, Dec 24, EVENING');
  await vi.waitFor(() => expect(draws()).toEqual(['First Draw: Wed, Dec 23', ...known]));
  // At 22:00 the Wednesday draw has closed, so the Powerball play moves on to Saturday; the two
  // evening plays were for Thursday already and stay.
  vi.setSystemTime(Date.parse('2026-12-23T22:00:00-06:00'));
  await vi.waitFor(() => expect(draws()).toEqual(['First Draw: Sat, Dec 26', ...known]));

  tap('checkout');
  await shows('First Draw: Sat, Dec 26');
  await confirmPurchase();
  await vi.waitFor(() => expect(navutils.getCurrentRoute()).toBe('#cartReceipt'));
  // Spied on only now, to count the readings of the receipt alone: its three tickets must do with
  // one.
  const reading = vi.spyOn(externalservicemanager, 'getDrawByGameNameAndId');
  await new ShoppingCartReceiptView().handlePageChange();
  await vi.waitFor(() => expect(draws()).toEqual(['First Draw: Sat, Dec 26', ...known]));
  expect(reading).toHaveBeenCalledOnce();
});

// `failure` is either the code the platform refuses with, or `true` for trouble without one. In
// both cases the cart keeps its one play and Demo the 20,832 cents and 300 points; the next try
// takes 200 cents.
it.each([
  ['refuses', 'SPENDING_LIMIT_EXCEEDED', 'You have reached your daily, weekly or monthly purchase limit.'],
  ['has trouble of its own', true, common.orderSentButConfirmationNotReceived],
])('stays as it was when the platform %s, and is bought the next time', async (_name, failure, text) => {
  await session.login('Demo', 'sunshine');
  await cart.add([play()]);
  await show();
  switches['POST /carts/checkout'] = failure;
  tap('checkout');
  await confirmPurchase();
  await shows(text);
  expect([await cart.count(), await wealth()]).toEqual([1, [20_832, 300]]);

  switches['POST /carts/checkout'] = false;
  await vi.waitFor(() => expect($('#pageContent .page').prop('inert')).toBe(false));
  tap('checkout');
  await confirmPurchase();
  await vi.waitFor(() => expect(navutils.getCurrentRoute()).toBe('#cartReceipt'));
  expect(await wealth()).toEqual([20_632, 400]);
});

// Sixty draws cost 12,000 cents, which leaves 20,832 - 12,000 = 8,832 although no answer arrives.
// That is too little to pay again, so the second checkout must find the first sale instead of
// asking for money, and the balance stays at 8,832.
it('asks for no more money where a checkout without an answer may have taken it', async () => {
  await session.login('Demo', 'sunshine');
  await cart.add([play({ duration: 60 })]);
  await show();
  Object.assign(switches, { noResponseOnWagerSubmission: true, 'GET /orders/cart': true });
  tap('checkout');
  await confirmPurchase();
  await shows(common.orderSentButConfirmationNotReceived);
  expect((await wealth())[0]).toBe(8832);
  Object.assign(switches, { noResponseOnWagerSubmission: false, 'GET /orders/cart': false });
  tap('checkout');
  await confirmPurchase();
  await vi.waitFor(() => expect(navutils.getCurrentRoute()).toBe('#cartReceipt'));
  expect((await wealth())[0]).toBe(8832);
});

it('leaves the next player nothing to pay with the card of one who leaves while the cards are read', async () => {
  await session.login('Demo', 'sunshine');
  await cart.add([play()]);
  // With 100 cents for a play of 200 the checkout has to read the payment sources, and that is the
  // moment in which the player changes.
  signedIn().account.balances.default.balance = 100;
  await wealth();
  await show();
  const hasLeft = leaveDuring('GET', '/players/self/payment-sources', {
    paymentSources: [{ id: 7, type: 'CREDIT_DEBIT_ACCOUNT', preferred: true }],
  });
  tap('checkout');
  await confirmPurchase();
  await vi.waitFor(() => expect([hasLeft(), $('#pageContent .page').prop('inert')]).toEqual([true, false]));
  // The preferred card with id 7 belongs to the one who left, so it must not be chosen for the
  // player now signed in.
  expect([session.getPlayerData()?.userName, shoppingcartmanager.paymentSourceId]).toEqual([
    'LowBalanceUser',
    undefined,
  ]);
});

it('leads to the receipt when it was sold while the app was left', async () => {
  initialize({ panels: [] });
  await session.login('Demo', 'sunshine');
  await sellUnseen();
  await show();
  await vi.waitFor(() => expect($('#pageContent').text()).toMatch(/Powerball/));
});

it('leads there at the next sign-in where something else opened in that moment, and once', async () => {
  initialize({ panels: [] });
  await session.login('Demo', 'sunshine');
  await sellUnseen();
  // Swallows the first redirect, as if another page had won at that moment, so the receipt stays
  // undrawn and is due again at the next sign-in.
  const leading = vi.spyOn(navutils, 'redirect').mockReturnValueOnce();
  await show();
  await vi.waitFor(() => expect(leading).toHaveBeenCalledWith('#cartReceipt'));
  await signInAgain();
  await vi.waitFor(() => expect($('#pageContent .purchase-done')).toHaveLength(1));
  // Who leaves before it was drawn hears of it once more.
  await vi.waitFor(() => expect(attempts.ofPlayer()).toEqual([]));
  // With the attempt forgotten, a further sign-in leads nowhere and the route stays '#'.
  await signInAgain();
  expect(navutils.getCurrentRoute()).toBe('#');
});

it('thanks nobody for an order that was paid back while the app was left', async () => {
  initialize({ panels: [] });
  await session.login('Demo', 'sunshine');
  await sellUnseen();
  // The platform's own order is voided after the sale and before the app asks about it, so the
  // cart was sold but no thanks are due.
  Object.assign(ledger.of().orders[0] ?? {}, { status: 'VOIDED' });
  await show();
  await shows(common.earlierOrderCancelled);
  expect($('.purchase-done')).toHaveLength(0);
});

it('lists what was paid back as not purchased', async () => {
  await session.login('Demo', 'sunshine');
  await cart.add([play(), play({ duration: 2 })]);
  const outcome = await buyCart();
  shoppingcartmanager.order = outcome.end === 'bought' ? outcome.bought : undefined;
  // Changes one item and not the whole order, so the receipt has to judge them singly: the $2.00
  // play is not purchased, the $4.00 one is.
  shoppingcartmanager.order?.get('items')?.[0]?.set('status', 'VOIDED');
  await new ShoppingCartReceiptView().handlePageChange();
  expect(costs()).toEqual(['Not purchased', '$4.00']);
});

it.each([
  { status: 'SUCCESS', venuo: false, text: common.earlierOrderPlaced },
  { status: 'VOIDED', venuo: false, text: common.earlierOrderCancelled },
  { status: 'VOIDED', venuo: true, text: common.earlierOrderCancelled },
])(
  'tells once of an order that was in doubt, and is $status (venue: $venuo), before it takes anything else',
  async ({ status, venuo, text }) => {
    initialize({ panels: [] });
    mobileconfig.venuo = venuo;
    await session.login('Demo', 'sunshine');
    await sellUnseen();
    Object.assign(ledger.of().orders[0] ?? {}, { status });
    // Not awaited yet: `put` waits for the message about the earlier order to be confirmed, and
    // that button is clicked only further down.
    const put = cart.put([play({ duration: 2 })]);
    await shows(text);
    $('#confirmButton').trigger('click');
    await put;
    // The cart holds just the new two-draw play at $4.00; the $2.00 one of the doubtful order is
    // not in it, whether that was sold or voided.
    await vi.waitFor(() => expect([navutils.getCurrentRoute(), costs()]).toEqual(['#cart', ['$4.00']]));
    expect(popup()).toBeNull();
  },
);

it.each([
  [
    'an order',
    () => {
      // The order has no items, so its list comes out empty although an order was handed to
      // `show`.
      shoppingcartmanager.order = new OrderModel({ cartId: '1', status: 'SUCCESS' });
      return new ShoppingCartReceiptView();
    },
  ],
  [
    'a wager',
    () => {
      wagermanager.putBought(new WagerModel({ gameName: 'pwrb', rows: [{}] as never }));
      return new DrawGameReceiptView();
    },
  ],
])('says of %s that cannot be shown that it was bought, and where it stands', async (_what, receipt) => {
  await receipt().handlePageChange();
  expect(wordsOf('#pageContent .purchase-done b')).toEqual([common.successfullyPurchased]);
  expect($('#pageContent a').attr('href')).toBe('#player/mytransactions');
});

// The change comes after the cart was shown, so the first confirmation is for something else and
// takes no money. Once the page shows the new state, the second one buys at its price: 20,832 less
// 400, 500 or 200.
it.each([
  { change: 'more is in it', befall: () => cart.add([play()]), name: 'Powerball', total: '$4.00', left: 20_432 },
  { change: 'it costs more', befall: reprice, name: 'Powerball', total: '$5.00', left: 20_332 },
  {
    change: 'another play has taken the place of one',
    // The name changes while the total stays $2.00, so comparing totals would not notice it.
    befall: () =>
      changeItems((items) => items.map((item) => ({ ...item, wager: { ...item.wager, gameName: 'mega' } as never }))),
    name: 'Mega Millions',
    total: '$2.00',
    left: 20_632,
  },
])('is bought only as it was confirmed, and shows it when $change', async ({ befall, name, total, left }) => {
  await session.login('Demo', 'sunshine');
  await cart.add([play()]);
  await show();
  await befall();
  tap('checkout');
  await confirmPurchase();
  await shows(common.cartHasChanged);
  await vi.waitFor(() => expect([totals(), wordsOf('.wager-item__title')[0]]).toEqual([total, name]));
  expect(await wealth()).toEqual([20_832, 300]);

  tap('checkout');
  await confirmPurchase();
  await vi.waitFor(() => expect(navutils.getCurrentRoute()).toBe('#cartReceipt'));
  expect(await wealth()).toEqual([left, 400]);
});

// Taking something out needs no second confirmation, unlike the changes above. The first play is
// gone, so only the $4.00 one is paid: 20,832 - 400 = 20,432.
it('is sold without what another phone has taken out of it', async () => {
  await session.login('Demo', 'sunshine');
  await cart.add([play(), play({ duration: 2 })]);
  await show();
  changeItems((items) => items.slice(1));
  tap('checkout');
  await confirmPurchase();
  await vi.waitFor(() => expect(navutils.getCurrentRoute()).toBe('#cartReceipt'));
  expect(await wealth()).toEqual([20_432, 400]);
});

it('costs what the platform asks for it, wherever its price stands', async () => {
  await session.login('Demo', 'sunshine');
  await cart.add([play(), play({ duration: 2 })]);
  // Both prices become 500 on the platform, also for the two-draw play that would be $4.00, so the
  // sale takes 1,000 cents: 20,832 - 1,000 = 19,832.
  reprice();
  await show();
  expect([costs(), totals()]).toEqual([['$5.00', '$5.00'], '$10.00']);
  tap('checkout');
  await shows('$10.00');
  await confirmPurchase();
  await vi.waitFor(() => expect(navutils.getCurrentRoute()).toBe('#cartReceipt'));
  expect((await wealth())[0]).toBe(19_832);
  await new ShoppingCartReceiptView().handlePageChange();
  expect(costs()).toEqual(['$5.00', '$5.00']);
});

it('stands on the receipt with its own price where the order names no payment', async () => {
  // The wager comes as a JSON string within the item, and its `price` of 200 is the only amount in
  // the order from which $2.00 can be shown.
  const data = JSON.stringify({ gameName: 'pwrb', price: 200, boards: [{ primarySelections: [1, 2, 3, 4, 5] }] });
  const items = [{ id: '1', type: 'WAGER', data }];
  shoppingcartmanager.order = new OrderModel({ cartId: '1', status: 'SUCCESS', items } as object, { parse: true });
  await new ShoppingCartReceiptView().handlePageChange();
  expect(costs()).toEqual(['$2.00']);
});

it('goes on with what its player has put into it on another phone', async () => {
  await session.login('Demo', 'sunshine');
  await cart.add([play()]);
  shoppingcartmanager.id = undefined;
  switches['GET /v1/carts'] = true;
  // While the cart cannot be read, adding must fail; a new cart started here would hide the play
  // that is already kept.
  await expect(cart.add([play()])).rejects.toThrow();
  switches['GET /v1/carts'] = false;
  await cart.add([play({ duration: 2 })]);
  shoppingcartmanager.id = undefined;
  await show();
  expect(costs()).toEqual(['$2.00', '$4.00']);
});

it.each([
  { answer: 'No', button: '#cancelConfirmButton', route: '#', kept: ['Zuzez Ivur', 'Lucky 7', 'pwrb'] },
  { answer: 'Yes', button: '#confirmButton', route: '#cart', kept: ['pwrb'] },
])('asks in a shop before what it does not sell leaves the cart, and goes by $answer', async (given) => {
  initialize({ panels: [] });
  await session.login('Demo', 'sunshine');
  // The platform may call a game by its own name.
  const keno = new WagerModel({ gameName: 'Zuzez Ivur', stake: 100, price: 100 });
  keno.addRow([1, 2, 3]);
  await shoppingcartmanager.put([keno]);
  const { id } = shoppingcartmanager;
  const lucky = { id: 'lucky', type: 'EINSTANT_WAGER', price: 200, description: 'Lucky 7' };
  changeItems((items) => [...items, lucky]);
  await cart.add([play()]);
  mobileconfig.venuo = true;

  navutils.redirect('#cart');
  await shows('in a shop: Keno, Lucky 7.');
  const left = () => carts.named(id).items.map(({ wager, description }) => wager?.gameName ?? description);
  // Nothing may leave the cart while the question is open.
  expect(left()).toHaveLength(3);
  $(given.button).trigger('click');
  await vi.waitFor(() => expect([navutils.getCurrentRoute(), left()]).toEqual([given.route, given.kept]));
  if (given.answer === 'Yes') await vi.waitFor(() => expect([costs(), popup()]).toEqual([['$2.00'], null]));
});

it('is empty when another phone has bought it', async () => {
  await session.login('Demo', 'sunshine');
  await cart.add([play()]);
  await show();
  // The platform no longer has the cart, while the page still shows its play; deleting that must
  // end in an empty cart with no popup left open.
  carts.drop(String(shoppingcartmanager.id));
  $('[data-trigger="deleteWager"]').trigger('click');
  await shows(common.deleteCartConfirm);
  $('#confirmButton').trigger('click');
  await vi.waitFor(() => expect($('#pageContent').text()).toContain(common.yourShoppingCartEmpty));
  expect(popup()).toBeNull();
});

it('is paid with money that came in elsewhere', async () => {
  await session.login('LowBalanceUser', 'sunshine');
  // Raised on the platform after the sign-in, so the checkout has to go by the balance there and
  // not by one known earlier.
  changeMoney(signedIn(), 200);
  await cart.add([play()]);
  await show();
  tap('checkout');
  await confirmPurchase();
  await vi.waitFor(() => expect(navutils.getCurrentRoute()).toBe('#cartReceipt'));
});

it.each([
  { what: 'money', paymentType: undefined, pocket: 'default', text: common.goToPaymentSourceText },
  { what: 'points', paymentType: 'POINTS', pocket: 'points', text: common.notEnoughFunds },
])('says so when the $what for it was spent elsewhere', async ({ paymentType, pocket, text }) => {
  await session.login('Demo', 'sunshine');
  await cart.add([play({ paymentType })]);
  await show();
  // The pocket falls to 100 after the cart was shown, below the 200 that the play costs in cents
  // or in points. The checkout must notice that, and the cart keeps its play.
  Object.assign(signedIn().account.balances[pocket] ?? {}, { balance: 100 });
  tap('checkout');
  await confirmPurchase();
  await shows(text);
  expect(await cart.count()).toBe(1);
});

it.each([
  ['LowBalanceUser', '#player/depositAmount/200'],
  ['LightUser', EVENTS.OPEN_UPGRADE_ACCOUNT_POPUP],
  ['ExcludedUser', EVENTS.SELF_EXCLUDED_PLAYER],
] as const)('sells nothing to %s', async (player, way) => {
  const ways: string[] = [];
  for (const topic of [EVENTS.OPEN_UPGRADE_ACCOUNT_POPUP, EVENTS.SELF_EXCLUDED_PLAYER]) {
    messagebus.subscribe(topic, ways, () => ways.push(topic));
  }
  await session.login(player, 'sunshine');
  await shoppingcartmanager.put([play().set({ price: 200 })]);
  await show();
  tap('checkout');
  await confirmPurchase();
  // This player is led by a popup and a change of address, not by a message on the bus, so the
  // address is added by hand.
  if (player === 'LowBalanceUser') {
    await shows(common.goToPaymentSourceText);
    $('#goToPayment').trigger('click');
    ways.push(location.hash);
  }
  await vi.waitFor(() => expect(ways).toEqual([way]));
  expect(await cart.count()).toBe(1);
});
