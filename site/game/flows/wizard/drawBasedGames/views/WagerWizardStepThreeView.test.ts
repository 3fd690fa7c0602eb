/*
 * Drives the third wizard step through its real models and managers: each test puts a wager in the
 * shared WagerManager, opens the view on it and reads the texts after tapping. Popups are answered
 * by helpers, since the view waits for a choice before it changes the wager. Expected totals are
 * plays times price times draws, add-ons included, and they cover single wagers, subscriptions and
 * the game with several draws a day.
 */
import Backbone from 'backbone';
import { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { initialize as allOrNothing } from 'site/game/allornothing/main';
import type { DrawOption } from 'site/game/common/utils/drawOptions';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { StateManager } from 'site/game/flows/common/views/StateManager';
import { PlayslipHolderManager } from 'site/game/flows/playslipHolder/utils/PlayslipHolderManager';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import type { PopupRequest } from 'site/js/views/BasePopupView';
import { startGames } from 'tests/games';
import { signIn } from 'tests/player';
import { answerChoice } from 'tests/popups';
import { beforeEach, expect, it, vi } from 'vitest';
import { WagerWizardStepThreeView } from './WagerWizardStepThreeView';

const open = async (classname: string, plays: number, attributes: Partial<WagerModel['attributes']> = {}) => {
  const { apiName = '', basePrice } = gameconfigmanager.getGameConfiguration(classname) ?? {};
  // The attributes come last, so a test can override the stake or add a duration, draw names or a
  // multiplier.
  const wager = new WagerModel({ gameName: apiName, rows: [], stake: basePrice, ...attributes });
  // The first number differs from play to play, so that no two rows are alike.
  for (let play = 1; play <= plays; play++) wager.addRow([play, 31, 32, 33, 34], [9]);
  wagermanager.putWagerModel(wager);
  Backbone.history.navigate(`game/${classname}/wizard/3/quickpick/edit`);
  const view = new WagerWizardStepThreeView();
  view.classname = classname;
  // Backbone's navigate without trigger changes the hash but runs no route, so the view is opened
  // by hand. With 'edit' the draws, stake and draw name count as chosen already.
  await view.handlePageChange('quickpick', 'edit');
  return {
    view,
    wager,
    tap: (target: string) => view.$(target)[0]?.click(),
    text: (name: string) => view.$(`[data-qb-selector="${name}"]`).text().trim(),
  };
};

/** Answers the draws picker as soon as it is asked for. */
const chooseInPicker = (option: DrawOption) => {
  const choose = (request: PopupRequest) => {
    // Other popups may be asked for on the same event and are left alone.
    if (request.popupClass !== 'drawsPicker') return;
    // This does the picker's part: the duration goes on the wager first, then the option goes back
    // to whoever opened the popup.
    wagermanager.getWagerModel().set('duration', option.duration);
    request.closeCallback?.(option);
  };
  messagebus.subscribe(EVENTS.OPEN_POPUP, option, choose);
};

beforeEach(() => {
  startGames();
  Backbone.history.start({ silent: true });
});

// Two Powerball plays cost $4.00, and each add-on adds $1.00 per play, so one makes $6.00 and both
// make $8.00. Tapping the multiplier and then its opposite ends at $4.00 again. Lotto charges by
// pairs: 4 plays are 2 pairs at $2.00, plus $1.00 per pair.
it.each([
  ['powerball', 2, ['#multiplier'], '$6.00'],
  ['powerball', 2, ['#doubleplay'], '$6.00'],
  ['powerball', 2, ['#multiplier', '#doubleplay'], '$8.00'],
  ['powerball', 2, ['#multiplier', '#nomultiplier'], '$4.00'],
  ['lotto', 4, ['#multiplier'], '$6.00'],
])('the price of %s with %i plays follows %j', async (classname, plays, taps, total) => {
  const { tap, text } = await open(classname, plays);
  for (const target of taps) tap(target);
  expect(text('total')).toBe(total);
});

it.each([
  ['powerball', ['Add Power Play? (Extra $1.00 per Play)', 'Add Double Play? (Extra $1.00 per Play)']],
  ['megamillions', ['Add Megaplier? (Extra $1.00 per Play)']],
  ['lotto', ['Vexa Match? (Extra $1.00 per 2 Plays)']],
  ['cashforlife', ['Vexa Match? (Extra $1.00 per Play)']],
  ['luckyforlife', []],
])('%s offers its own add-ons', async (classname, addOns) => {
  const { view } = await open(classname, 2);
  expect(
    view
      .$('legend')
      .toArray()
      .map((legend) => legend.textContent?.trim()),
  ).toEqual(addOns);
});

it('offers no multiplier that the rules have no price for', async () => {
  // Prices are in cents. The rules must be set before the view opens, because the add-ons are laid
  // out when it renders.
  const gameRuleSet = { basePrice: 200, multiplierPrice: 0, minSecondarySelections: 1 };
  gameconfigmanager.setGameParams({ gameName: 'mega', gameRuleSet });
  const { view } = await open('megamillions', 2);
  expect(view.$('legend')).toHaveLength(0);
});

it('runs for as many draws as are chosen, as a wager or a subscription', async () => {
  const { tap, text, wager } = await open('powerball', 1);
  expect(text('numberOfDrawsPicker')).toBe('1 DRAW');

  const subscription: DrawOption = { duration: 26, value: '26 Draws', type: 'subscription' };
  // 26 draws of one $2.00 play make $52.00; the two draws chosen further down make $4.00.
  chooseInPicker(subscription);
  tap('[data-qb-selector="numberOfDrawsPicker"]');
  expect([text('numberOfDrawsPicker'), text('total')]).toEqual(['26 DRAWS', '$52.00']);
  // toBe compares identity: the subscription holds the very wager that was opened, not a copy.
  expect(wagermanager.getSubscriptionModel().get('wager')).toBe(wager);
  expect(StateManager.getSelectDraw()).toEqual({ 'data-type': 'subscription', 'data-value': '26 Draws' });

  chooseInPicker({ duration: 2, value: 2, type: 'wager' });
  tap('[data-qb-selector="numberOfDrawsPicker"]');
  expect([text('numberOfDrawsPicker'), text('total')]).toEqual(['2 DRAWS', '$4.00']);
  expect(wagermanager.isSubscription()).toBe(false);
});

it('plays All or Nothing in one draw of each day or in all of them, for the amount that is chosen', async () => {
  allOrNothing();
  // ALL stands for the other two names together, so one day of it counts as two draws.
  const gameRuleSet = { basePrice: 200, stakes: [1, 2], drawNames: ['MORNING', 'NIGHT', 'ALL'] };
  gameconfigmanager.setGameParams({ gameName: 'ALL OR NOTHING', gameRuleSet });
  // Without a draw name the total is left empty, as it is not yet known how many draws a day are
  // meant.
  expect((await open('aon', 1)).text('total')).toBe('');
  const { tap, text, wager } = await open('aon', 1, { drawNames: ['MORNING'], duration: 3 });
  const state = () => ['numberOfDrawsPicker', 'stakePicker', 'drawNamesPicker', 'total'].map(text);
  expect(state()).toEqual(['3 DAYS', '$2.00', 'MORNING', '$6.00']);

  // Going from MORNING to ALL keeps the 3 days but doubles the draws from 3 to 6, hence $12.00.
  answerChoice('ALL');
  tap('[data-qb-selector="drawNamesPicker"]');
  await vi.waitFor(() => expect(state()).toEqual(['3 DAYS', '$2.00', 'ALL', '$12.00']));
  // Choices are named by their amount in cents: factor 2 times the base price of 200 is '400'. Six
  // draws at $4.00 make $24.00.
  answerChoice('400');
  tap('[data-qb-selector="stakePicker"]');
  await vi.waitFor(() => expect(state()).toEqual(['3 DAYS', '$4.00', 'ALL', '$24.00']));
  expect(wager.get('duration')).toBe(6);

  // A subscription is counted in draws, not days, and shows no draw name: 10 draws at $4.00 make
  // $40.00.
  chooseInPicker({ duration: 10, value: '10 Draws', type: 'subscription' });
  tap('[data-qb-selector="numberOfDrawsPicker"]');
  expect(state()).toEqual(['10 DRAWS', '$4.00', '', '$40.00']);
});

it('saves the wager as a playslip and starts afresh', async () => {
  signIn();
  const { tap } = await open('powerball', 2, { duration: 2, multiplier: true });
  tap('#addToCart');
  await vi.waitFor(() => expect(location.hash).toBe('#playslipHolder'));
  // 1200 cents are 2 plays at $2.00 plus $1.00 multiplier, over 2 draws.
  expect(PlayslipHolderManager.getCartItems()).toMatchObject([
    { gameName: 'pwrb', price: 1200, originSource: 'wager' },
  ]);
  expect(wagermanager.getWagerModel().get('rows')).toEqual([]);
});
