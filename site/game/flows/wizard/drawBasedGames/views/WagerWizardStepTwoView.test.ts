/*
 * Drives the second wizard step, where plays are added, edited and deleted, against a fake server
 * for quick picks. Several tests hold the server's answer back to look at the moment in which a
 * play already has its card but no numbers yet. The hash is checked to see whether the step lets
 * the player go on. The shared helper decides by the number of plays whether the step opens in
 * edit mode or adds its first play at once.
 */
import Backbone from 'backbone';
import { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { fakeServer } from 'tests/fakeServer';
import { startGames } from 'tests/games';
import { askedPopups } from 'tests/popups';
import { quickPicks } from 'tests/quickPicks';
import { beforeEach, expect, it, vi } from 'vitest';
import { WagerWizardStepTwoView } from './WagerWizardStepTwoView';

/** Opens the step as the route does, on a new wager or on one with `plays` rows. */
const open = async (classname: string, pickMethod: string, plays = 0) => {
  const gameName = gameconfigmanager.getGameConfiguration(classname)?.apiName ?? '';
  const wager = new WagerModel({ gameName, rows: [] });
  // The first number differs from row to row, so that the plays can be told apart.
  for (let play = 1; play <= plays; play++) wager.addRow([play, 31, 32, 33, 34], [9]);
  wagermanager.putWagerModel(wager);
  Backbone.history.navigate(`game/${classname}/wizard/2/${pickMethod}`);
  const view = new WagerWizardStepTwoView();
  view.classname = classname;
  // With plays there already the step opens in edit mode and adds none; without them it acts on
  // the pick method at once.
  await view.handlePageChange(pickMethod, plays ? 'edit' : undefined);
  const find = (name: string) => view.$(`[data-qb-selector="${name}"]`);
  return {
    view,
    wager,
    find,
    tap: (target: string) => view.$(target)[0]?.click(),
    shown: () => ({
      cards: find('wager-ticket').length,
      plays: find('numberOfPlays').text(),
      cost: find('costPerDraw').text(),
      total: find('total').text(),
    }),
  };
};

/**
 * The buttons that add a play share one handler and differ by this type, which also becomes the
 * pick method for the next step.
 */
const add = (type: string) => `[data-qb-type="${type}"]`;

beforeEach(() => {
  startGames();
  Backbone.history.start({ silent: true });
});

// One quick pick is one card in both games, but Lotto counts it as two plays for $2.00, so the
// number of plays and the cost label differ.
it.each([
  ['powerball', { cards: 1, plays: 'Number of Plays: 1', cost: 'Cost per Play: $2.00', total: '$2.00' }],
  ['lotto', { cards: 1, plays: 'Number of Plays: 2', cost: 'Cost per 2 Plays: $2.00', total: '$2.00' }],
])('a new wager of %s starts with the quick pick that was asked for', async (classname, expected) => {
  fakeServer(quickPicks);
  const { shown } = await open(classname, 'quickpick');
  expect(shown()).toEqual(expected);
});

it('a new play has its place before its numbers are there, and loses it when there are none', async () => {
  let answer: (reply: object) => void = () => undefined;
  // The promise stays open until the test calls answer, which keeps the quick pick under way for
  // as long as needed.
  fakeServer({ 'POST /random/quickpicks': () => new Promise((resolve) => (answer = resolve)) });
  const { tap, shown, wager } = await open('powerball', 'recent', 1);
  tap(add('quickpick'));
  // The second card is a placeholder: it shows at once but is not charged, so the total stays at
  // the $2.00 of the first play.
  expect(shown()).toMatchObject({ cards: 2, total: '$2.00' });
  // A second quick pick is refused while one is being drawn, so no third card appears.
  tap(add('quickpick'));
  expect(shown().cards).toBe(2);

  // When the server fails, the placeholder goes away and the wager keeps its one row.
  answer({ status: 500 });
  await vi.waitFor(() => expect(shown()).toMatchObject({ cards: 1, total: '$2.00' }));
  expect(wager.get('rows')).toHaveLength(1);
});

it('a play that is being drawn comes along to the draw options', async () => {
  let answer: (reply: object) => void = () => undefined;
  fakeServer({ 'POST /random/quickpicks': () => new Promise((resolve) => (answer = resolve)) });
  const { tap, wager } = await open('powerball', 'recent', 1);
  tap(add('quickpick'));
  tap('[data-qb-selector="goToStepThree"]');
  // The tap is remembered rather than lost: the step waits for the running quick pick and moves on
  // once its numbers are in.
  expect(location.hash).toBe('#game/powerball/wizard/2/recent');
  answer({ body: { boardSpecs: [{ boards: [[1, 2, 3, 4, 5]] }, { boards: [[6]] }] } });
  // The route says quickpick although the step was opened with 'recent', because the button tapped
  // last sets the method.
  await vi.waitFor(() => expect(location.hash).toBe('#game/powerball/wizard/3/quickpick/create'));
  expect(wager.get('rows')).toHaveLength(2);
});

it('the plays that are there are shown, and the button tapped says how the next one comes about', async () => {
  const asked = askedPopups();
  fakeServer(quickPicks);
  const { tap, shown } = await open('powerball', 'handpicked', 2);
  expect(shown()).toMatchObject({ cards: 2, total: '$4.00' });
  // Opening with 'handpicked' would ask for numbers on a new wager; with plays there it must not.
  expect(asked).toEqual([]);

  tap(add('quickpick'));
  await vi.waitFor(() => expect(shown()).toMatchObject({ cards: 3, total: '$6.00' }));
  expect(asked).toEqual([]);
  tap('[data-qb-selector="edit-row"][data-row-index="1"]');
  tap(add('handpicked'));
  // Editing passes the index of the row, here 1, while a new play by hand has no row yet and
  // passes null.
  expect(asked).toMatchObject([1, null].map((boardNumber) => ({ popupClass: 'lottoBetSlip', boardNumber })));
});

it('a full wager takes no more plays until one is deleted', async () => {
  // The limit is read from the game's configuration, so the test holds for whatever it is set to.
  const { maxBoards = 0 } = gameconfigmanager.getGameConfiguration('powerball') ?? {};
  const { find, tap } = await open('powerball', 'quickpick', maxBoards);
  const state = () => [find('choiceContainerButtons').is(':visible'), find('wager-ticket-info-full').length];
  expect(state()).toEqual([false, 1]);
  tap('[data-qb-selector="delete-row"]');
  await vi.waitFor(() => expect(state()).toEqual([true, 0]));
});

it('goes on with at least one play only', async () => {
  const { find, tap } = await open('powerball', 'quickpick', 1);
  tap('[data-qb-selector="delete-row"]');
  await vi.waitFor(() => expect(find('wager-ticket-info-empty')).toHaveLength(1));
  expect(find('goToStepThree').hasClass('btn--disabled')).toBe(true);
  // The disabled look is just a class and does not stop the click; the handler itself has to see
  // that there are no rows and stay.
  tap('[data-qb-selector="goToStepThree"]');
  expect(location.hash).toBe('#game/powerball/wizard/2/quickpick');

  fakeServer(quickPicks);
  tap(add('quickpick'));
  await vi.waitFor(() => expect(find('goToStepThree').hasClass('btn--disabled')).toBe(false));
  expect(find('wager-ticket-info-empty')).toHaveLength(0);
  tap('[data-qb-selector="goToStepThree"]');
  expect(location.hash).toBe('#game/powerball/wizard/3/quickpick/create');
});

it('takes no more plays once it is given up, while the next page is on its way', async () => {
  const asked = askedPopups();
  const answers: ((reply: object) => void)[] = [];
  // Answers are collected in a list, so the test can wait until the request has really gone out
  // before giving up the wizard.
  fakeServer({ 'POST /random/quickpicks': () => new Promise((resolve) => answers.push(resolve)) });
  const { view, find, tap } = await open('powerball', 'recent');
  tap(add('quickpick'));
  await vi.waitFor(() => expect(answers).toHaveLength(1));
  tap('[data-qb-selector="cancelWizard"]');
  await vi.waitFor(() => expect(location.hash).toBe('#game/powerball/wizard/0'));
  // The numbers arrive after the wizard was left and must have no effect.
  answers[0]?.({ body: { boardSpecs: [{ boards: [[1, 2, 3, 4, 5]] }, { boards: [[6]] }] } });
  // That nothing happens cannot be waited for, so the test gives a late reaction 50 ms to show up.
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(asked).toEqual([]);
  expect(find('addAnotherRow').closest('[inert]')).not.toHaveLength(0);

  // Opening the same view again must lift the inert state, or its buttons would stay dead.
  await view.handlePageChange('recent');
  expect(find('addAnotherRow').closest('[inert]')).toHaveLength(0);
});

it('a wizard that is given up starts over', async () => {
  await open('powerball', 'handpicked');
  // Giving up leads to the start of the wizard, step 1, whereas the cancel button in the test
  // before leads to step 0.
  messagebus.publish(EVENTS.DRAW_GAME_ABORT_WIZARD);
  expect(location.hash).toBe('#game/powerball/wizard/1');
});
