/*
 * Drives the recent plays popup from the server's answer to the wager that the wizard then finds.
 * `open` fakes the list of wagers, has the popup shown and returns its text and its buttons; a
 * test clicks a button and reads the address hash and the wager manager. Those two are shared by
 * the whole page, so each test starts the games and the history anew and closes its popup at the
 * end.
 */
import Backbone from 'backbone';
import { mobileconfig } from 'site/config/MobileConfig';
import { SubscriptionModel } from 'site/externalServices/qb/js/models/SubscriptionModel';
import type { GameConfig } from 'site/game/common/GameConfig';
import { RecentPlayManager } from 'site/game/common/managers/RecentPlayManager';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { popupviewmanager } from 'site/js/utils/managers/PopupViewManager';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { fakeServer } from 'tests/fakeServer';
import { startGames } from 'tests/games';
import { beforeEach, expect, it, onTestFinished, vi } from 'vitest';
// The popup's code is there from the start, so that no test waits for it.
import './PlayRecentPlayPopupView';

const board = { primarySelections: [1, 2, 3, 4, 5], secondarySelections: [6], quickPickCount: 5, quickpick: true };
/**
 * What belongs to the finished purchase alone. It is kept apart from `placed` because the first
 * test uses its keys as the list of attributes that must not pass into the new wager.
 */
const ofThePurchase = {
  id: 'w1',
  requestId: 'r1',
  serialNumber: 's1',
  status: 'PLACED',
  drawIds: ['7'],
  subscriptionId: 'u1',
  promotion: { prizeType: 'DISCOUNT' },
  playslipId: 1,
  voucherCode: 'v1',
};
const placed = {
  ...ofThePurchase,
  gameName: 'pwrb',
  duration: 2,
  price: 600,
  boards: [{ ...board, multiplier: true }],
};
/**
 * Differs from `placed` in how it was paid and in having no multiplier, so the popup's text can
 * show both "$6.00" (from 600) and "400 Points".
 */
const byPoints = { ...placed, id: 'w2', paymentType: 'POINTS', paymentAmount: 400, boards: [board] };

const open = async (wagers: object[], game = 'powerball') => {
  fakeServer({ 'GET /draw-games/wagers': { body: { wagers } } });
  // The bus must know the popup manager before the plays are asked for, or an `OPEN_POPUP` message
  // would find nobody to act on it.
  messagebus.subscribe(EVENTS.OPEN_POPUP, popupviewmanager, popupviewmanager.openPopup);
  await RecentPlayManager.showRecentPlayGamesPopup(gameconfigmanager.getGameConfiguration(game) as GameConfig);
  await vi.waitFor(() => expect(document.querySelector('.popup')).not.toBeNull());
  // A popup left open would satisfy the next test's wait for `.popup` at once, with the wrong
  // content.
  onTestFinished(() => popupviewmanager.getCurrentPopup()?.close());
  // A function, so that the buttons are looked up at the moment of the click.
  const select = () => document.querySelectorAll<HTMLElement>('[data-qb-selector="recentPlayPopupQuickSelectBtn"]');
  return { text: document.querySelector('.popup')?.textContent ?? '', select };
};

beforeEach(() => {
  startGames();
  // With `silent` the start does not run a route for the address that is already there.
  Backbone.history.start({ silent: true });
});

it('plays an old wager again as a new one', async () => {
  const { text, select } = await open([placed, byPoints]);
  for (const shown of ['Powerball Recent Plays', '$6.00', 'Powerplay', '400 Points']) expect(text).toContain(shown);
  // A subscription is under way before the click, so that the check of `isSubscription` below
  // proves that selecting removes it.
  wagermanager.putSubscriptionModel(new SubscriptionModel({ wager: wagermanager.getWagerModel() }));
  select()[0]?.click();
  expect(location.hash).toBe('#game/powerball/wizard/2/recent');
  expect(wagermanager.isSubscription()).toBe(false);
  const wager = wagermanager.getWagerModel().attributes;
  // `placed` has no stake of its own; 200 is the game's base price, which `select` sets for a game
  // that is neither Keno nor a pick game.
  expect(wager).toMatchObject({ duration: 2, multiplier: true, stake: 200, rows: [{ secondary: [{ number: 6 }] }] });
  // A purchase attribute may remain as a key, but only with null; any other value, even undefined,
  // lands in `kept` and fails the test.
  const kept = Object.entries(wager).filter(([name, value]) => name in ofThePurchase && value !== null);
  expect(kept).toEqual([]);
});

it('plays a pick game for the amount that it was played for', async () => {
  const boards = [{ primarySelections: [1, 2, 3], betType: 'S/B6' }];
  // The stake of 100 has to survive, unlike in the Powerball test, and the short bet type `S/B6`
  // has to come out as `Straight/Box`.
  const { select } = await open([{ ...placed, gameName: 'pck3', stake: 100, boards }], 'pick3');
  select()[0]?.click();
  expect(location.hash).toBe('#game/pick3/wizard/3/recent');
  expect(wagermanager.getWagerModel().attributes).toMatchObject({ betType: 'Straight/Box', stake: 100 });
});

// Points carry over only while `convenience` is off: the same wager gives `POINTS` in the first
// row and undefined in the third. The second row has no payment type to copy.
it.each([
  ['in points', byPoints, false, 'POINTS'],
  ['in money', placed, false, undefined],
  ['in points, as a playslip', byPoints, true, undefined],
])('goes on with a wager that was paid %s', async (_, wager, convenience, paymentType) => {
  mobileconfig.convenience = convenience;
  const { select } = await open([wager]);
  select()[0]?.click();
  expect(wagermanager.getWagerModel().get('paymentType')).toBe(paymentType);
});

// An empty list still opens a popup, which is why `open` can wait for one here too.
it('says so when there is none', async () => {
  expect((await open([])).text).toContain('You have no recent plays in Powerball.');
});
