/*
 * Drives the list of past draws and the details of one draw through their real markup, against a
 * fake server and recorded popups. `open` shows a game's list, waits for rows or a popup and opens
 * the search panel, after which a test types, submits and reads the balls back with `rows`. The
 * list and the details view get the same `opened` object, which is how the draw picked in one
 * reaches the other.
 */
import Backbone from 'backbone';
import $ from 'jquery';
import type { OpenedDraw } from 'site/game/common/utils/drawHistory';
import { ValidatorInit } from 'site/js/bootstrap/ValidatorInit';
import type { PopupRequest } from 'site/js/views/BasePopupView';
import { type FakeReplies, fakeServer } from 'tests/fakeServer';
import { startGames } from 'tests/games';
import { askedPopups } from 'tests/popups';
import { beforeEach, expect, it, vi } from 'vitest';
import { WinningNumbersDetailsView } from './WinningNumbersDetailsView';
import { WinningNumbersView } from './WinningNumbersView';

const day = 86_400_000;
const now = Date.UTC(2026, 11, 20, 3);
/**
 * The id also sets the closing time, one day for each step, so a higher id is a later draw and
 * negative ids lie before `now`.
 */
const drawn = (gameName: string, id: number, primary: string[], secondary: string[] = []) => ({
  gameName,
  id: String(id),
  status: 'PAYABLE',
  closeTime: now + id * day,
  results: [{ prizeTierId: 'Regular', primary, secondary }],
});

let popups: PopupRequest[] = [];
const opened: OpenedDraw = { draws: [], index: 0 };
/** The balls of each row. */
const rows = () =>
  $('#winning-numbers-list li:has([data-ball])')
    .toArray()
    .map((row) =>
      $(row)
        .find('[data-ball]')
        .toArray()
        .map((ball) => ball.textContent)
        .join(' '),
    );
/**
 * `flatMap` instead of `filter` lets the compiler narrow the popups to alerts, whose `data` is
 * read next.
 */
const alertsAmong = (all: PopupRequest[]) => all.flatMap((popup) => (popup.popupClass === 'alert' ? [popup] : []));
const alerts = () => alertsAmong(popups).map(({ data }) => data?.body);
const tap = (text: string) => $(`button:contains("${text}")`).last().trigger('click');
const type = (field: string, text: string) => $(`[name="${field}"]`).val(text).trigger('input');
const search = () => $('form').trigger('submit');

const open = async (game: string, replies: FakeReplies) => {
  const server = fakeServer(replies);
  const view = new WinningNumbersView({ panels: [] }, opened);
  await view.handlePageChange(game);
  // An empty or failed list has no rows but does raise a popup, so the sum ends the wait in both
  // cases.
  await vi.waitFor(() => expect(rows().length + popups.length).toBeGreaterThan(0));
  // The search form is built when the panel first opens, so this has to come before anything is
  // typed.
  tap('Search Draw Results');
  return server;
};

beforeEach(() => {
  ValidatorInit.initialize();
  startGames();
  popups = askedPopups();
  Backbone.history.start({ silent: true });
});

const plain = drawn('pwrb', 1, ['1', '2', '3', '4', '5'], ['6']);

it('finds a number of the red ball in red only, however many pages have it in white', async () => {
  const server = await open('powerball', { 'GET /draw-games/draws': { body: { draws: [plain] } } });
  // The first page has 7 only among the white balls and must be dropped. The match is on the
  // second page, so the view has to read on to find it.
  server.replies = {
    'GET /next': { body: { draws: [drawn('pwrb', 2, ['11', '12', '13', '14', '15'], ['7'])], nextItems: 0 } },
    'GET /draw-games/draws': {
      body: { draws: [drawn('pwrb', 3, ['7', '8', '9', '10', '11'], ['26'])], nextPageUrl: '/next', nextItems: 1 },
    },
  };
  type('secondary0', '07');
  search();
  await vi.waitFor(() => expect(rows()).toEqual(['11 12 13 14 15 7']));
  // The last request is the one for the second page, so the search itself is the one before it.
  // The number goes out as typed, with its leading zero, yet finds '7'.
  expect(server.requests.at(-2)?.url).toMatch(/&status=PAYABLE&selections=07$/);
  expect(alerts()).toEqual([]);
});

it('asks for nothing that cannot be, and says why', async () => {
  const server = await open('powerball', { 'GET /draw-games/draws': { body: { draws: [plain] } } });
  // Counted before the faulty searches, to prove further down that none of them reached the
  // server.
  const sent = server.requests.length;
  const errors = () => $('.input-error:visible').text();
  type('secondary0', '30');
  search();
  expect(errors()).toBe('You must insert powerball number between 1-26');
  type('secondary0', '26');
  type('primary4', '70');
  search();
  expect(errors()).toBe('You must insert numbers between 1-69');
  type('primary4', '69');
  tap('Specific time');
  search();
  expect(errors()).toBe('Please enter the month');
  $('[name="month"]').val('1').trigger('input');
  search();
  expect(errors()).toBe('Please enter the year');
  expect(server.requests).toHaveLength(sent);
  $('[name="year"]').val('2024').trigger('input');
  search();
  await vi.waitFor(() => expect(server.requests).toHaveLength(sent + 1));
  // Month '1' is February, as months count from zero. The period runs from its first midnight to
  // one second before March begins, in local time.
  const [to, from] = [new Date(2024, 2, 1).getTime() - 1000, new Date(2024, 1, 1).getTime()];
  expect(server.requests.at(-1)?.url).toMatch(new RegExp(`&selections=69,26&date-to=${to}&date-from=${from}$`));
});

it.each([
  ['no hit', { body: { draws: [] } }, 'No results were found.', '#winningnumbers'],
  ['a failure', { status: 500 }, expect.stringContaining('Error getting draw'), ''],
])('tells of %s once, and leads away', async (_what, reply, text, route) => {
  await open('powerball', { 'GET /draw-games/draws': reply });
  expect(alerts()).toEqual([text]);
  alertsAmong(popups)[0]?.closeCallback?.();
  expect(location.hash).toBe(route);
});

it('reads all draws of a pick game at once and draws them bit by bit', async () => {
  // Newest first: even positions hold 123 and odd ones 404, so a search for a first digit 4 must
  // leave out every other draw.
  const draws = Array.from({ length: 40 }, (_, index) => drawn('pck3', -index, [index % 2 ? '404' : '123']));
  const server = await open('pick3', {
    'GET /next&betType=Straight': { body: { draws: [drawn('pck3', -50, ['555'])] } },
    'GET /draw-games/draws': { body: { draws, nextPageUrl: '/next', nextItems: 1 } },
  });
  expect(server.requests[0]?.url).toContain('&size=360');
  expect(rows()).toHaveLength(15);
  type('primary0', '4');
  search();
  await vi.waitFor(() => expect(rows()[1]).toBe('4 0 4'));
  // A set folds equal rows into one, so this holds only if each row shown is a match.
  expect(new Set(rows())).toEqual(new Set(['4 0 4']));
  tap('Search Draw Results');
  tap('Reset');
  await vi.waitFor(() => expect(rows()[0]).toBe('1 2 3'));
  expect($('[name="primary0"]').is(':visible')).toBe(true);
  // Scrolling to the end adds 15 rows to the first 15, then the 10 left of the 40, and then the
  // single draw of the next page.
  for (const length of [30, 40, 41]) {
    document.querySelector('#winning-numbers-list li:last-child')?.scrollIntoView({ block: 'end' });
    await vi.waitFor(() => expect(rows()).toHaveLength(length));
  }
});

it('shows one draw of keno by its number, whatever else was typed', async () => {
  const twenty = Array.from({ length: 20 }, (_, index) => String(index + 1));
  const server = await open('keno', {
    'GET /keno/77': { body: drawn('keno', 77, twenty, ['0', '9']) },
    'GET /keno/78': { body: { ...drawn('keno', 78, []), results: [] } },
    'GET /draw-games/draws': { body: { draws: [drawn('keno', 1, twenty), drawn('keno', 2, twenty)] } },
  });
  type('primary0', '81');
  tap('Specific time');
  search();
  // One error is for 81, which is out of range, and one for the missing month. The draw number
  // typed next lifts both rules.
  expect($('.input-error:visible')).toHaveLength(2);
  type('drawNumber', '77');
  search();
  // The secondary numbers are '0' and '9': the zero is shown as None.
  await vi.waitFor(() => expect($('#winning-numbers-list').text()).toMatch(/Trevix: None\s+Double Trevix:\s+9/));
  expect(rows()).toHaveLength(1);
  expect(server.sent.at(-1)).toBe('GET 77');
  // The first is refused before any request is made. The second is a draw that exists but has no
  // results.
  for (const [number, text] of [
    ['7a', 'Please enter numbers only'],
    ['78', 'Not Winning numbers found for Ticket 78'],
  ] as const) {
    tap('Search Draw Results');
    type('drawNumber', number);
    search();
    await vi.waitFor(() => expect(alerts().at(-1)).toBe(text));
    // The message that takes the place of the list has no balls, so it does not count as a row.
    expect(rows()).toEqual([]);
  }
});

it('steps from draw to draw, as far as their numbers are known', async () => {
  const draws = [
    { ...drawn('pwrb', 4, []), results: [] },
    drawn('pwrb', 3, ['1'], ['3']),
    drawn('pwrb', 2, ['1'], ['2']),
  ];
  await open('powerball', { 'GET /draw-games/draws': { body: { draws } } });
  // The second entry is draw 3, between draw 4 without results and draw 2.
  $('[data-qb-selector="getMore"]').eq(1).trigger('click');
  expect(location.hash).toBe('#game/powerball/winningNumbers/details');
  const details = new WinningNumbersDetailsView({ panels: [] }, opened);
  await details.handlePageChange('powerball');
  const ways = () =>
    details
      .$('[data-qb-selector="prev"], [data-qb-selector="next"]')
      .toArray()
      .map((way) => way.ariaLabel);
  // The text joins the balls 1 and 3. Only the way to draw 2 is offered, since draw 4 has no
  // numbers yet.
  expect([details.$('[data-ball]').text(), ways()]).toEqual(['13', ['Next draw:']]);
  details.$('[data-qb-selector="next"]').trigger('click');
  expect([details.$('[data-ball]').text(), ways()]).toEqual(['12', ['Previous draw']]);

  // The opened draws belong to another game, so the view leads to the list of the game asked for.
  await details.handlePageChange('lotto');
  expect(location.hash).toBe('#game/lotto/winningNumbers');
});
