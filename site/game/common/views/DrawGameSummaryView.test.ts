/*
 * Drives the summary step of a draw game through a small page of its own: quick picks, editing and
 * deleting plays, add-ons, the choice of draws, saving with and without a sign-in, and sending
 * unsettled wagers again. `open` puts a wager into `wagermanager` and then opens the page on it,
 * so the tests can watch the same model that the view changes. Servers, popups and the shaking of
 * the phone are faked, and the tests give the popups' answers themselves through callbacks and
 * `messagebus`.
 */
import Backbone from 'backbone';
import $ from 'jquery';
import { mobileconfig } from 'site/config/MobileConfig';
import { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import type { GamePackageConfig } from 'site/game/common/GameConfig';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { native } from 'site/js/native/native';
import { html } from 'site/js/utils/common/html';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { fakeServer } from 'tests/fakeServer';
import { signIn } from 'tests/player';
import { askedPopups } from 'tests/popups';
import { quickPicks } from 'tests/quickPicks';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { DrawGameSummaryView } from './DrawGameSummaryView';
// There from the start, so that no test waits for its code.
import 'site/game/flows/shoppingCart/views/DrawGameReceiptView';

/** A step with a plays list and everything that can be tapped. */
class Step extends DrawGameSummaryView {
  override events() {
    return {
      'click #quickPick': this.quickPick,
      'click #addBoard': this.addBlankTicket,
      'click [data-qb-selector="edit-row"]': this.editBoard,
      'click [data-qb-selector="delete-row"]': this.deleteTicket,
      'click #cancel': this.cancelWizard,
      'click #addToCart': this.processMultipleTickets,
      'change .multiplier': this.multiplierChange,
      'change .trevix': this.trevixChange,
    };
  }

  override async handlePageChange() {
    await this.changePage();
  }

  override render() {
    this.renderTemplate(html`
      <ul data-qb-selector="wager-tickets"></ul>
      <button id="quickPick"></button><button id="addBoard"></button><button id="cancel"></button>
      <button id="addToCart"></button>
      <input type="radio" name="m" class="multiplier" id="multiplier" value="true">
      <input type="radio" name="m" class="multiplier" id="nomultiplier" value="false" checked>
      <input type="radio" name="t" class="trevix" id="trevix" value="true">
      <input type="radio" name="t" class="trevix" id="notrevix" value="false" checked>
      <span data-qb-selector="total"></span>`);
    // The plays go into the list of the template, so this has to come after it.
    this.renderNumbers();
    return this;
  }
}

/**
 * Only what sets each game apart; `beforeEach` adds the common rules. Three boards make a
 * powerball wager full with the plays 7, 8 and 9, and the bet type of pick3 asks for two numbers
 * instead of the usual five.
 */
const games = {
  powerball: {
    apiName: 'pwrb',
    isPowerball: true,
    minSecondarySelections: 1,
    secondarySelectionsLowNumber: 1,
    secondarySelectionsHighNumber: 26,
    maxBoards: 3,
  },
  lotto: { apiName: 'loto', isLotto: true, isReveRadaz: true, maxBoards: 10 },
  keno: { apiName: 'keno', isKeno: true },
  pick3: {
    apiName: 'pck3',
    isPickGame: true,
    isPick3: true,
    betTypes: [{ id: 'Back Pair', groupId: 'BACK', primarySelectionsRules: { numberOfSelections: 2 } }],
  },
} satisfies Record<string, Partial<GamePackageConfig>>;
type Game = keyof typeof games;

/** Opens the step with plays whose first numbers are given, so that each can be told by it. */
const open = async (classname: Game, firstNumbers: number[] = [], step = 2) => {
  // Backbone ignores `navigate` until its history has started; starting it silently runs no route.
  Backbone.history.start({ silent: true });
  Backbone.history.navigate(`game/${classname}/wizard/${step}`);
  const wager = new WagerModel({ gameName: games[classname].apiName, stake: 200, rows: [] });
  // The 42 only fills the play up; the tests look at the first number.
  for (const first of firstNumbers) wager.addRow([first, 42]);
  // The wager has to be in place before the page opens, or the view would work on another one.
  wagermanager.putWagerModel(wager);
  const view = new Step();
  view.classname = classname;
  // Set before the page opens, so that it applies when the page begins to watch for shakes.
  view.allowShake = true;
  await view.handlePageChange();
  // A tap on an element that is missing does nothing, so a test notices it only by what fails to
  // happen.
  return { view, wager, tap: (selector: string) => view.$(selector)[0]?.click() };
};

const firstNumbersOf = (wager: WagerModel) => wager.get('rows')?.map(({ primary }) => primary[0]?.number);

beforeEach(() => {
  for (const [classname, game] of Object.entries(games)) {
    const ranges = { primarySelectionsLowNumber: 1, primarySelectionsHighNumber: 60 };
    // A game's own values are spread after these and win over them. Prices are in cents: 200 is
    // shown as $2.00.
    const rules = { basePrice: 200, multiplierPrice: 100, minPrimarySelections: 5, ...ranges };
    gameconfigmanager.registerLocalGameConfig(
      { classname, displayName: classname, wizardType: 'drawBasedGames', ...rules, ...game } as GamePackageConfig,
      { title: classname },
    );
  }
  // Drops the wager that the test before has left.
  wagermanager.clear();
});

describe('a quick pick', () => {
  it('adds a play with its secondary number and its price', async () => {
    fakeServer(quickPicks);
    const { view, wager, tap } = await open('powerball');
    tap('#quickPick');
    await vi.waitFor(() => expect(view.$('[data-qb-selector="total"]').text()).toBe('$2.00'));
    const [row] = wager.get('rows') ?? [];
    expect(row?.primary).toHaveLength(5);
    expect(row?.secondary).toEqual([{ number: 1, quickPick: true }]);
  });

  it('adds the two rows of a Lotto play, or none of them', async () => {
    // A Lotto play is two rows, and one empty board is too little for it: the player must get a
    // message, and no half play may stay behind.
    const server = fakeServer({ 'POST /random/quickpicks': { body: { boardSpecs: [{}] } } });
    const { wager, tap } = await open('lotto');
    const asked = askedPopups();
    tap('#quickPick');
    const body = expect.stringContaining('Unable to get quick picks, please try again.');
    await vi.waitFor(() => expect(asked).toMatchObject([{ popupClass: 'alert', data: { body } }]));
    expect(wager.get('rows')).toEqual([]);

    // The same page is tried again with a server that answers properly, which shows that the
    // failure has not blocked the button.
    server.replies = quickPicks;
    tap('#quickPick');
    await vi.waitFor(() => expect(wager.get('rows')).toHaveLength(2));
  });

  // The common rules ask for five numbers; the bet type brings that down to two and the four spots
  // to four.
  it.each([
    ['pick3', { betType: 'Back Pair' }, 2],
    ['keno', { spot: 4 }, 4],
  ] as const)('in %s draws as many numbers as %j asks for', async (game, choice, count) => {
    fakeServer(quickPicks);
    const { wager, tap } = await open(game);
    wager.set(choice);
    tap('#quickPick');
    await vi.waitFor(() => expect(wager.get('rows')?.[0]?.primary).toHaveLength(count));
  });

  it('fills one play anew', async () => {
    fakeServer(quickPicks);
    const { view, wager } = await open('powerball', [7, 8, 9]);
    // Of 7, 8 and 9 only the middle play is drawn again, and the faked picks begin with 1; its
    // neighbours keep their numbers and places.
    await view.doQuickPick(1, 1);
    expect(firstNumbersOf(wager)).toEqual([7, 1, 9]);
  });

  it('adds nothing to a full wager', async () => {
    const server = fakeServer(quickPicks);
    let shake = () => {};
    // Keeps the callback that the page hands over, so that the test can shake the phone. It has to
    // be there before `open`, during which the page starts to watch.
    native.shake = { startWatch: (onShake) => (shake = onShake), stopWatch: vi.fn() };
    const { view, wager, tap } = await open('powerball', [7, 8, 9]);
    shake();
    tap('#quickPick');
    expect(view.$('[data-qb-selector="wager-ticket-info-full"]')).toHaveLength(1);
    // Neither the shake nor the tap may ask the server when there is no room for its answer.
    expect(server.requests).toEqual([]);

    // With two of three plays left there is room again, and the next shake fills it.
    wager.removeRow(0);
    shake();
    await vi.waitFor(() => expect(wager.get('rows')).toHaveLength(3));
  });
});

describe('the plays', () => {
  it('are edited in their place, and new ones come after them', async () => {
    const { view, wager, tap } = await open('powerball', [7, 8]);
    const shown = () =>
      view
        .$('[data-qb-selector="edit-row"]')
        .toArray()
        .map((play) => Number($(play).find('[data-ball]').first().text()));
    const asked = askedPopups();
    view.$('[data-qb-selector="edit-row"]')[1]?.click();
    expect(asked).toMatchObject([{ popupClass: 'lottoBetSlip', boardNumber: 1 }]);
    // The number picker is only recorded here and not shown, so the test changes the wager in its
    // stead and sends the event that makes the page draw its plays again.
    wager.updateRow(1, [9, 42]);
    messagebus.publish(EVENTS.DRAW_GAME_UPDATE_TICKET);
    expect(shown()).toEqual([7, 9]);

    tap('#addBoard');
    // No board number means a new play, while an edit names the place of the play, counted from 0.
    expect(asked[1]).toMatchObject({ popupClass: 'lottoBetSlip', boardNumber: null });
    wager.addRow([10, 42]);
    messagebus.publish(EVENTS.DRAW_GAME_UPDATE_TICKET);
    expect(shown()).toEqual([7, 9, 10]);
    // Of the three plays only the one just added is marked as new.
    expect(view.$('.is-new')).toHaveLength(1);
  });

  // In powerball the play at place 1 goes alone. In Lotto two rows are bought together, so
  // deleting at place 0 takes both 1 and 2 and leaves 3 and 4.
  it.each([
    ['powerball', [7, 8, 9], 1, [7, 9]],
    ['lotto', [1, 2, 3, 4], 0, [3, 4]],
  ] as const)('of %s are deleted as they are bought', async (game, rows, place, left) => {
    const { view, wager } = await open(game, [...rows]);
    view.$('[data-qb-selector="delete-row"]')[place]?.click();
    expect(firstNumbersOf(wager)).toEqual(left);
    await vi.waitFor(() => expect(view.$('[data-qb-selector="edit-row"]')).toHaveLength(left.length));
  });

  // Closing the picker without any whole play gives up the wizard: that holds for no rows, and for
  // a single Lotto row. With 1, 2 and 3 there is one whole Lotto play, so the wizard stays and
  // only the unpaired 3 is dropped.
  it.each([
    ['powerball', [], 2, { aborts: true, left: [] }],
    ['powerball', [7], 2, { aborts: false, left: [7] }],
    ['lotto', [1], 2, { aborts: true, left: [1] }],
    ['lotto', [1, 2, 3], 2, { aborts: false, left: [1, 2] }],
  ] as const)('of %s %j are whole after the number picker was closed', async (game, rows, step, { aborts, left }) => {
    const { wager, tap } = await open(game, [...rows], step);
    const abort = vi.fn();
    messagebus.subscribe(EVENTS.DRAW_GAME_ABORT_WIZARD, abort, abort);
    const asked = askedPopups();
    tap('#addBoard');
    // What the picker calls when the player closes it without choosing.
    asked[0]?.cancelCallback?.();
    expect(abort).toHaveBeenCalledTimes(aborts ? 1 : 0);
    expect(firstNumbersOf(wager)).toEqual(left);
  });

  it('are given up only after a question', async () => {
    const { tap } = await open('powerball', [7]);
    const asked = askedPopups();
    tap('#cancel');
    // The tap alone has only asked; the play is still there until the player agrees.
    expect(wagermanager.getWagerModel().get('rows')).toHaveLength(1);
    const [question] = asked;
    // The check of the class also tells TypeScript which kind of popup this is, and so that it has
    // `onAnswer`.
    if (question?.popupClass === 'confirm') question.onAnswer?.(true);
    await vi.waitFor(() => expect(location.hash).toBe('#game/powerball/wizard/0'));
    expect(wagermanager.getWagerModel().get('rows')).toEqual([]);
  });
});

// Choosing the second add-on takes back the first. Taking back the second does not bring the first
// one back, so that both end as false.
it('has one keno add-on at most', async () => {
  const { wager, tap } = await open('keno', [7]);
  tap('#multiplier');
  expect(wager.attributes).toMatchObject({ multiplier: true });
  tap('#trevix');
  expect(wager.attributes).toMatchObject({ multiplier: false, trevix: true });
  tap('#notrevix');
  expect(wager.attributes).toMatchObject({ multiplier: false, trevix: false });
});

it('builds a subscription or a wager as the player chooses', async () => {
  const { view, wager } = await open('powerball', [7]);
  wager.set('duration', 8);
  // A duration of 8 is offered both ways, so the type decides here and not the number.
  view.chooseDraws({ type: 'subscription', duration: 8, value: '8 Draws' });
  expect([view.isSub, view.getWagerModel().get('duration')]).toEqual([true, 8]);
  view.chooseDraws({ type: 'wager', duration: 2, value: 2 });
  expect([view.isSub, view.getWagerModel()]).toEqual([false, wager]);
});

it('saves once, however often the player taps', async () => {
  signIn();
  const { view, tap } = await open('powerball', [7]);
  const save = vi.fn(async () => true);
  view.processWager = save;
  tap('#addToCart');
  // The second tap comes while the first save is still under way, and must not start another.
  tap('#addToCart');
  await vi.waitFor(() => expect(location.hash).toBe('#playslipHolder'));
  expect(save).toHaveBeenCalledOnce();
});

describe('saving without a sign-in', () => {
  // Taps save as a visitor and hands back the callback given to the login popup, so that each test
  // decides what happens before the sign-in is complete.
  const openAndSave = async () => {
    const { view, tap } = await open('powerball', [7]);
    const save = vi.fn(async () => true);
    view.processWager = save;
    let signedIn = () => {};
    messagebus.subscribe(EVENTS.OPEN_LOGIN_POPUP, null, (login) => {
      // A login popup opened without a callback leaves the one known so far.
      signedIn = login?.createElTemplateParams?.displayPopupWhenLoginComplete ?? signedIn;
    });
    tap('#addToCart');
    expect(save).not.toHaveBeenCalled();
    return { view, save, signedIn };
  };

  it('goes on after it, even if the player has left the page to read the new terms', async () => {
    const { view, save, signedIn } = await openAndSave();
    // The view is removed while the login is still open; the callback has to work without its
    // page.
    view.onViewRemove();
    signIn();
    signedIn();
    await vi.waitFor(() => expect(save).toHaveBeenCalledOnce());
    await vi.waitFor(() => expect(location.hash).toBe('#playslipHolder'));
  });

  it('is forgotten when the player has begun another wager', async () => {
    const { view, save, signedIn } = await openAndSave();
    // New models take the place of the wager that was to be saved, so the late callback must not
    // save what the player has not asked for.
    view.initModels();
    signIn();
    signedIn();
    expect(save).not.toHaveBeenCalled();
  });
});

it('offers to send unsettled wagers again after a sign-in, by the id that each was sent with', async () => {
  mobileconfig.enableWagerIdempotencyWizardCheck = true;
  // Its status is unknown: the phone cannot tell whether this wager was accepted. The faked server
  // gives it out and accepts it when it is sent again.
  const unsettled = { gameName: 'pwrb', requestId: 'r7', status: 'UNKNOWN', boards: [{ primarySelections: ['7'] }] };
  const server = fakeServer({
    'GET /draw-games/wagers': { body: { wagers: [unsettled] } },
    'POST /draw-games/wagers': { body: [{ ...unsettled, status: 'ACCEPTED' }] },
  });
  // Opened before the sign-in, so that the sign-in itself has to set off the search for unsettled
  // wagers.
  await open('powerball');
  let wager: WagerModel | undefined;
  messagebus.subscribe(EVENTS.OPEN_POPUP, null, (popup) => {
    if (popup.popupClass === 'unknownWagerRetry') wager = popup.createElTemplateParams.wagersCollection.at(0);
  });
  signIn();
  await vi.waitFor(() => expect(wager).toBeDefined());
  const gameConfig = gameconfigmanager.gameNamed('powerball');
  // Stands for the player's tap on the retry popup, with the wager that the popup was given.
  messagebus.publish(EVENTS.DRAW_GAME_RETRY_WAGER_FROM_HISTORY, { wager: wager as WagerModel, gameConfig });
  await vi.waitFor(() => expect(location.hash).toBe('#game/games/receipt'));
  // A new id would make this a second wager; with the old one the server can recognise what it may
  // already have taken.
  expect(server.requests.find(({ method }) => method === 'POST')?.body).toMatchObject([{ requestId: 'r7' }]);
});
