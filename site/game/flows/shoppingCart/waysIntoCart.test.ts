/*
 * Checks that a wager costs the same in the cart, in the certifying popup, on the receipt and in
 * the player's balances. The first table brings wagers in by eight ways while an item paid in
 * points is being edited; the second edits a subscription and checks that it replaces itself.
 * Tests drive the pages through taps, and the helpers wait for a control or text before going on.
 * Prices are compared as pairs of cents and points throughout.
 */
import $ from 'jquery';
import { mobileconfig } from 'site/config/MobileConfig';
import { PlayerTicketModel, type StoredWager } from 'site/externalServices/qb/js/models/PlayerTicketModel';
import { SubscriptionModel } from 'site/externalServices/qb/js/models/SubscriptionModel';
import { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { initialize as wizards } from 'site/game/flows/wizard/main';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { session } from 'site/js/utils/session/Session';
import { WagerTemplateManager } from 'site/packages/layout/home/widgets/feelingLucky/WagerTemplateManager';
import { addToCart as playFavorites } from 'site/packages/player/myFavorites/utils/playslips';
import { buyAgain } from 'site/packages/player/myTransactions/details/utils/buyAgain';
import { addToCart as playTicket } from 'site/packages/player/scanStoreNotify/utils/ticketWager';
import { initialize as subscriptions } from 'site/packages/subscriptions/main';
import { readSubscriptions } from 'site/packages/subscriptions/utils/subscriptionList';
import { confirmPurchase, popup, shows, startSelling, wealth } from 'tests/purchase';
import { beforeEach, expect, it, vi } from 'vitest';
import { initialize as carts } from './main';
import { cart } from './utils/cart';
import { shoppingcartmanager } from './utils/ShoppingCartManager';

const patience = { timeout: 5000 };
/**
 * Searches only the last child of #pageContent, so controls of an earlier sibling do not match.
 */
const onPage = (selector: string) => $(`#pageContent > :last-child ${selector}`);

/** As soon as it is there. */
const tapOn = async (name: string) => {
  // A control with btn--disabled does not count, so tapOn also waits until it is enabled. Exactly
  // one has to match, or the wait runs out.
  const control = () => onPage(`[data-qb-selector="${name}"]:not(.btn--disabled)`);
  await vi.waitFor(() => expect(control()).toHaveLength(1), patience);
  control().trigger('click');
};

/**
 * Opens the picker, waits for the popup to show the text, then taps the button whose label
 * contains it. The match is case-sensitive, so '2 DRAWS' and '26 Draws' must be written as the
 * popup has them.
 */
const choose = async (draws: string) => {
  await tapOn('numberOfDrawsPicker');
  await shows(draws);
  $('button', popup() as Element)
    .filter((_, { textContent }) => textContent?.includes(draws) === true)
    .trigger('click');
};

/** The cents and the points in a text: "$2.00 200 points". */
const sumsIn = (text: string) => {
  const sum = (amounts: RegExp) => [...text.matchAll(amounts)].reduce((total, [, amount]) => total + Number(amount), 0);
  // Rounding removes the error that multiplying a decimal fraction by 100 can bring. The example
  // above gives [200, 200].
  return [Math.round(100 * sum(/\$([\d.]+)/g)), sum(/(\d+) (?:pts|points)/gi)];
};
/**
 * text() joins elements without a gap, so the added space keeps digits apart: "$2.00" and "100
 * points" would otherwise read "$2.00100 points".
 */
const costs = () => sumsIn(onPage('[data-qb-selector="wager-item-cost"]').append(' ').text());

const board = { primarySelections: [1, 2, 3, 4, 5], secondarySelections: [6] };
const paidInPoints = { paymentType: 'POINTS', paymentAmount: 100 };

/**
 * Looks for an order with a payment from points, reads it in full, and returns the item whose data
 * mentions POINTS. It throws if there is none, so the test cannot go on with a wrong item.
 */
const orderedInPoints = async () => {
  const { response } = await externalservicemanager.getOrderHistory();
  const ofPoints = response.orders.find(({ payments }) => payments?.some(({ source }) => source?.name === 'POINTS'));
  const { model: order } = await externalservicemanager.getOrder(String(ofPoints?.id));
  const item = order.get('items')?.find((one) => one.get('data')?.includes('POINTS'));
  if (!item) throw new Error('Nothing was paid in points.');
  return item;
};

beforeEach(async () => {
  // With wagering allowed, the last wizard page has the buying and saving buttons that the tests
  // tap.
  Object.assign(mobileconfig, { convenience: false, allowWagering: true });
  startSelling();
  for (const initialize of [carts, wizards, subscriptions]) initialize({ panels: [] });
  await session.login('Demo', 'sunshine');
});

/** An item for 100 points is being edited when the next one comes. */
it.each<[way: string, put: () => Promise<unknown>, cents: number, points: number]>([
  [
    'the wizard',
    async () => {
      navutils.redirect('#game/powerball/wizard/1');
      await tapOn('quickPick');
      await tapOn('goToStepThree');
      await tapOn('saveChanges');
    },
    200,
    100,
  ],
  [
    'the edit',
    async () => {
      await tapOn('goToStepThree');
      await choose('2 DRAWS');
      await tapOn('saveChanges');
    },
    0,
    200,
  ],
  [
    'the edit, as a subscription',
    async () => {
      await tapOn('goToStepThree');
      await choose('26 Draws');
      expect(onPage('[data-qb-selector="total"]').text()).toBe('$26.00');
      await tapOn('saveChanges');
    },
    2600,
    0,
  ],
  [
    'a favourite',
    () =>
      playFavorites([new WagerModel({ gameName: 'pwrb', boards: [board], ...paidInPoints }).populateRowsFromBoards()]),
    200,
    100,
  ],
  ['an order again', async () => buyAgain(await orderedInPoints()), 1400, 100],
  [
    'a ticket',
    () =>
      playTicket(new PlayerTicketModel({ wager: { gameName: 'pwrb', duration: 1, boards: [board] } as StoredWager })),
    200,
    100,
  ],
  [
    'feeling lucky',
    async () => {
      await WagerTemplateManager.addWagersToCart(1000);
      await shows('Good Luck!');
      $('button', popup() as Element).trigger('click');
    },
    1000,
    100,
  ],
  [
    'a copied subscription',
    async () => {
      const subscription = (await readSubscriptions()).find((one) => one.get('autoRenew'));
      navutils.redirect(`#player/mytransactions/subscription/detail/${subscription?.id}`);
      await tapOn('copySubscription');
      expect(wagermanager.getSubscriptionModel().get('autoRenew')).toBe(false);
      await tapOn('saveChanges');
    },
    5200,
    100,
  ],
])('what comes by %s costs what the pages say', async (_way, put, ...price) => {
  // The shared board carries a secondary number, which this game's rows are to be without, so the
  // rows are rewritten with an empty list.
  const edited = new WagerModel({ gameName: 'csh5', boards: [board], ...paidInPoints }).populateRowsFromBoards();
  edited.set(
    'rows',
    edited.get('rows')?.map(({ primary }) => ({ primary, secondary: [] })),
  );
  await cart.put([edited]);
  await tapOn('editTicket');
  // The total shows that the wizard has opened with the edited item, so the edit is under way
  // before the next wager comes.
  await vi.waitFor(() => expect(onPage('[data-qb-selector="total"]').text()).toBe('100 Points'), patience);

  // The wizard case expects [200, 100]: a new wager for $2.00 beside the untouched item for 100
  // points. The plain edit expects [0, 200], as two draws take the place of one. Saved as a
  // subscription, the item costs 2600 cents and no points.
  await put();
  await vi.waitFor(() => expect([navutils.getCurrentRoute(), costs()]).toEqual(['#cart', price]), patience);
  // Read after the cart has settled and before anything is paid, so the difference below is this
  // purchase alone.
  const before = await wealth();
  await tapOn('checkout');
  await shows('I certify');
  expect(sumsIn($('[data-qb-selector="totalWrapper"]', popup() as Element).text())).toEqual(price);
  await confirmPurchase();
  await vi.waitFor(() => expect([navutils.getCurrentRoute(), costs()]).toEqual(['#cartReceipt', price]), patience);
  const after = await wealth();
  const [cents, points] = price;
  // A purchase that costs any money earns 100 points here, whatever the sum. In the wizard case
  // the points therefore change by 100 - 100 = 0; the plain edit costs no money, earns nothing and
  // takes the full 200.
  const earned = cents ? 100 : 0;
  expect(before.map((amount, index) => Number(amount) - Number(after[index]))).toEqual([cents, points - earned]);
});

it.each([
  ['pwrb', board, ['1 DRAW', '52 Draws'], ['SUBSCRIPTION', 52, true]],
  ['pck3', { betType: 'Straight', primarySelections: [1, 2, 3] }, ['1 DRAW'], ['WAGER', 1, undefined]],
])('a subscription to %s that is edited takes its own place', async (gameName, play, ways, saved) => {
  // Both cases start from a renewing subscription of 26 draws. The first passes through a single
  // draw and ends at 52, still a renewing subscription; the second ends at one draw and becomes a
  // plain wager.
  const wager = new WagerModel({ gameName, duration: 26, boards: [play] }).populateRowsFromBoards();
  await cart.put([new SubscriptionModel({ autoRenew: true, wager })]);
  await tapOn('editTicket');
  // For pck3 another step has to be passed before goToStepThree can be tapped.
  if (gameName === 'pck3') await tapOn('next');
  await tapOn('goToStepThree');
  for (const draws of ways) await choose(draws);
  // An edit ends with saving alone, so buying at once must not be offered.
  expect(onPage('[data-qb-selector="buyNow"]')).toHaveLength(0);
  await tapOn('saveChanges');
  await vi.waitFor(() => expect(navutils.getCurrentRoute()).toBe('#cart'), patience);
  const items = (await shoppingcartmanager.read()).get('items').map(({ attributes }) => attributes);
  // A subscription holds its wager inside, while a plain item holds it directly, so the duration
  // is read from whichever is there.
  const kept = items.map(({ type, subscription, wager: plain }) => [
    type,
    (subscription?.get('wager') ?? plain)?.get('duration'),
    subscription?.get('autoRenew'),
  ]);
  // Comparing the whole list also proves that the edited item was replaced and no second one
  // added.
  expect(kept).toEqual([saved]);
});
