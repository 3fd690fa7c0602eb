/*
 * Checks the game's start page, which shows jackpot, next draw and latest winning numbers and
 * leads into the wizard. A helper fakes the replies for draws and wagers, opens the view and waits
 * until nothing is marked busy, because the results arrive after the page itself. Further tests
 * cover a failing server with a retry, a game that is not on sale, unsettled wagers and the
 * sign-in before playing.
 */
import Backbone from 'backbone';
import { mobileconfig } from 'site/config/MobileConfig';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { common } from 'site/nls/i18n';
import { fakeServer } from 'tests/fakeServer';
import { startGames } from 'tests/games';
import { signIn } from 'tests/player';
import { askedPopups } from 'tests/popups';
import { beforeEach, expect, it, vi } from 'vitest';
import { WagerWizardStepZeroView } from './WagerWizardStepZeroView';

/**
 * 18:00 UTC is still Thursday, March 5 in time zones less than six hours ahead of UTC, so the
 * expected 'Thu, Mar 05' depends little on where the tests run.
 */
const noon = Date.parse('2026-03-05T18:00:00Z');
const openDraw = { status: 'OPEN', closeTime: noon, drawTime: noon };
const regular = { prizeTierId: 'Regular', primary: ['1', '2', '3', '4', '5'], secondary: ['6'] };
const doublePlay = { prizeTierId: 'Double Play', primary: ['11', '12', '13', '14', '15'], secondary: ['16'] };
/**
 * Takes any number of results, since one draw can carry the regular numbers and those of Double
 * Play.
 */
const drawn = (gameName: string, drawTime: number, ...results: object[]) => ({
  gameName,
  status: 'PAYABLE',
  closeTime: drawTime,
  drawTime,
  results,
});

const open = async (classname: string, draws: object[] = [], wagers: object[] = []) => {
  // The replies have to be in place before the view opens, as it asks for them while opening.
  fakeServer({ 'GET /draw-games/draws': { body: { draws } }, 'GET /draw-games/wagers': { body: { wagers } } });
  const view = new WagerWizardStepZeroView();
  view.classname = classname;
  await view.handlePageChange();
  // handlePageChange may finish before the draws are in; until then the page holds busy
  // placeholders whose texts would be read by mistake.
  await vi.waitFor(() => expect(view.$('[aria-busy]')).toHaveLength(0));
  // Runs of white space from the markup are reduced to one blank, so that texts can be compared
  // whole.
  const text = (name: string) => view.$(`[data-qb-selector="${name}"]`).text().replace(/\s+/g, ' ').trim();
  return { view, text, tap: (name: string) => view.$(`[data-qb-selector="${name}"]`)[0]?.click() };
};

beforeEach(() => {
  startGames();
  Backbone.history.start({ silent: true });
});

// A jackpot of 0 means that none is known yet and reads as pending, except for Cash for Life,
// which shows its fixed $1,000. A closed draw counts as no next draw, so neither amount nor date
// is given.
it.each([
  ['powerball', { ...openDraw, estimatedJackpot: 284_000_000 }, '$284 Million', 'Next Draw: Thu, Mar 05'],
  ['powerball', { ...openDraw, estimatedJackpot: 0 }, 'Jackpot Pending', 'Next Draw: Thu, Mar 05'],
  ['cashforlife', { ...openDraw, estimatedJackpot: 0 }, '$1,000', 'Next Draw: Thu, Mar 05'],
  ['powerball', { ...openDraw, status: 'CLOSED' }, 'Jackpot Pending', 'Next Draw: Not Available'],
])('%s shows what can be won and when: %j', async (classname, draw, jackpot, date) => {
  // Routes use the class name, while the server's draws carry another name for the same game.
  const gameName = { powerball: 'pwrb', cashforlife: 'c4l' }[classname];
  const { text } = await open(classname, [{ ...draw, gameName }]);
  expect([text('estimatedJackpot'), text('jackpotDate')]).toEqual([jackpot, date]);
});

it('shows the numbers of the latest draw and its Double Play', async () => {
  // The older draw, one day (86,400,000 ms) earlier, comes first in the list, so simply taking the
  // first entry would show 21 to 25 and fail.
  const older = drawn('pwrb', noon - 86_400_000, { ...regular, primary: ['21', '22', '23', '24', '25'] });
  const { view, text } = await open('powerball', [older, drawn('pwrb', noon, regular, doublePlay)]);
  expect(text('balls')).toContain('Winning Numbers: Thu, Mar 05');
  const balls = view.$('[data-ball]').toArray();
  expect(balls.map((ball) => ball.textContent)).toEqual([
    ...['1', '2', '3', '4', '5', '6'],
    ...['11', '12', '13', '14', '15', '16'],
  ]);
  // The first marked ball is at index 5, the sixth, right after the five primary numbers.
  expect(balls.map((ball) => ball.matches('.ball--secondary')).indexOf(true)).toBe(5);
});

it('marks no ball of a game that draws from one set of numbers', async () => {
  const { view } = await open('corvixcash', [drawn('csh5', noon, { ...regular, secondary: undefined })]);
  expect(view.$('[data-ball]')).toHaveLength(5);
  expect(view.$('.ball--secondary')).toHaveLength(0);
});

it('says so when there are no results yet', async () => {
  const { view, text } = await open('lotto', []);
  expect(text('balls')).toBe('Winning Numbers: Results not in');
  expect(view.$('[data-ball]')).toHaveLength(0);
});

it.each(['powerball', 'pick3'])('says of %s that the draws cannot be read, and reads them again', async (classname) => {
  const server = fakeServer({ 'GET /draw-games/draws': { status: 500 } });
  const view = new WagerWizardStepZeroView();
  view.classname = classname;
  await view.handlePageChange();
  const text = () => view.$el.text();
  await vi.waitFor(() => expect(text()).toContain('Error getting draw'));
  // After a failure the page must not claim that results or a jackpot are pending, for that would
  // pass off an error as a fact about the draw.
  for (const claim of [common.resultsPending, common.notAvailable, common.jackpotPending]) {
    expect(text()).not.toContain(claim);
  }
  // The retry gets an empty but valid list, so the error gives way to 'results pending'; this
  // shows that the draws were really read again.
  server.replies = { 'GET /draw-games/draws': { body: { draws: [] } } };
  view.$('[data-qb-selector="tryAgain"]').trigger('click');
  await vi.waitFor(() => expect(text()).toContain(common.resultsPending));
});

it('only informs about a game that is not on sale', async () => {
  const { view } = await open('luckyforlife', [{ ...openDraw, gameName: 'life' }]);
  const names = view
    .$('[data-qb-selector]')
    .toArray()
    .map((element) => element.dataset.qbSelector);
  // Comparing the complete list also proves what is absent: there is no play button, even though
  // the draw is open.
  expect(names).toEqual(['estimatedJackpot', 'balls', 'oddsAndPrizes', 'winningNumbers', 'ticketScanner']);
});

it('offers at each visit to send unsettled wagers again', async () => {
  mobileconfig.enableWagerIdempotencyWizardCheck = true;
  signIn();
  const asked = askedPopups();
  for (const visits of [1, 2]) {
    await open('powerball', [], [{ gameName: 'pwrb', status: 'UNKNOWN' }]);
    // The list of popups grows over both visits, so one entry is expected after the first and two
    // after the second; a check made just once would stop at one.
    await vi.waitFor(() =>
      expect(asked.map(({ popupClass }) => popupClass)).toEqual(Array(visits).fill('unknownWagerRetry')),
    );
  }
});

it('leads into the wizard, by way of the sign-in', async () => {
  const login = vi.fn();
  messagebus.subscribe(EVENTS.OPEN_LOGIN_POPUP, login, login);
  const { tap } = await open('powerball');
  tap('playNow');
  // Signed out, the button asks for the sign-in exactly once and hands over the address to go on
  // to afterwards.
  expect(login.mock.calls).toEqual([[{ loginSuccessfulUrl: '#game/powerball/wizard/1' }]]);

  signIn();
  // The same button on the same view now goes straight to step 1, so the sign-in is checked at
  // each tap and not when the page opens.
  tap('playNow');
  expect(location.hash).toBe('#game/powerball/wizard/1');
});
