/*
 * Drives the keno home view through whole sequences of draws under a fake clock, with canned
 * answers in place of the platform. A test sets the answer, lets time pass, and then looks at
 * three things: the data handed to the stage, the buttons that can be tapped, and the popups asked
 * for. Answers are swapped before the clock moves on, because the page's next look for draws picks
 * up whichever one is set then. The platform's time travels in the headers of each answer, so a
 * test can move that clock without moving the timers.
 */
import Backbone from 'backbone';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { common } from 'site/nls/i18n';
import { fakeServer } from 'tests/fakeServer';
import { startGames } from 'tests/games';
import { kenoWager } from 'tests/kenoWagers';
import { signIn } from 'tests/player';
import { askedPopups } from 'tests/popups';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import type { PlinzoAnimationData } from '../PlinzoAnimationData';
import { KenoBoardAnimationWidget } from '../widgets/KenoBoardAnimationWidget';
import { KenoHomeView } from './KenoHomeView';
// Its code is there from the start: the clock goes on while a test waits.
import '../tickets/KenoTicketsSection';

const second = 1000;
const minute = 60 * second;
const draws = 'GET /draw-games/draws.json';

/**
 * Filled by the spy on updateDraw, in the order of the calls. Replays and the resting stage end up
 * here as well as live draws.
 */
let shown: PlinzoAnimationData[];

// Timers are faked before a page is made, so that its waits run on the clock that the tests
// advance. The list is replaced rather than shared, so no test sees the draws of the one before.
beforeEach(() => {
  startGames();
  Backbone.history.start({ silent: true });
  vi.useFakeTimers();
  shown = [];
  vi.spyOn(KenoBoardAnimationWidget.prototype, 'updateDraw').mockImplementation(async (data) => {
    shown.push(data);
  });
});

/** The platform's zone is five hours behind UTC. */
const at = (time: string) => Date.parse(`2024-05-01T${time}-05:00`);

/**
 * Without numbers of its own a draw gets one made from its id, which makes it recognisable: draw
 * 1000 gives 1000 % 80 = 40.
 */
const drawn = (id: number, primary = [String(id % 80)]) => ({
  id: String(id),
  status: 'PAYABLE',
  results: [{ primary, secondary: [], multiplier: 2 }],
});

/**
 * Times are in milliseconds since the epoch. What is left out describes the plain case: the answer
 * is given now, and the draw before the one on sale has just closed with its results.
 */
interface Around {
  now?: number;
  /** The last draw with results, and when it closed. */
  previous?: ReturnType<typeof drawn>;
  /**
   * Decides whether the previous draw still counts as news: the view plays it unasked only up to
   * 60 seconds after this time.
   */
  closed?: number;
}

/** The draw on sale closes at that time, by the platform's clock. */
const reply = (id: number, closes: string, { now = Date.now(), previous = drawn(id - 1), closed }: Around = {}) => ({
  headers: { 'X-System-Date': new Date(now).toISOString(), 'X-System-GMT-Offset': '-18000000' },
  body: {
    draws: [
      { ...previous, closeTime: closed ?? now },
      { id: String(id), status: 'OPEN', closeTime: at(closes) },
    ],
  },
});

/**
 * Opening takes one second of the fake clock, so a test that starts at 12:00:00 goes on from
 * 12:00:01. The page change is not awaited, since it waits for timers that move only when the
 * clock is advanced.
 */
const open = async () => {
  const popups = askedPopups();
  const page = new KenoHomeView();
  void page.handlePageChange();
  await vi.advanceTimersByTimeAsync(second);
  return {
    page,
    popups,
    alerts: () => popups.map((popup) => 'data' in popup && popup.data && 'body' in popup.data && popup.data.body),
    // The ids come in the order of the page, not in that of the calls that enabled them. The
    // tickets toggler is enabled too, but lies outside this section.
    enabled: () =>
      page
        .$('#KenoLinksSectionTogglable button:not(:disabled)')
        .toArray()
        .map(({ id }) => id),
    tap: async (id: string) => {
      page.$(`#${id}`).trigger('click');
      await vi.advanceTimersByTimeAsync(100);
    },
    // The view listens for the submit of the search form, not for a tap on the button, so the
    // click has to pass through the form.
    search: async (text: string) => {
      page.$('#drawId').val(text);
      page.$('#goButton').trigger('click');
      await vi.advanceTimersByTimeAsync(100);
    },
  };
};

it('plays each draw as the platform sent it, one after another, until the player leaves', async () => {
  vi.setSystemTime(at('12:00:00'));
  const server = fakeServer({ [draws]: () => reply(1000, '12:00:20') });
  // A choice left from an earlier wager, which opening the page has to clear.
  wagermanager.getWagerModel().set('spot', 3);
  const { page, popups, enabled } = await open();
  expect(wagermanager.getWagerModel().get('spot')).toBeUndefined();
  expect(enabled()).toEqual(['prevDraw', 'goButton', 'latestDraw']);

  server.replies = { [draws]: () => reply(1001, '12:01:00') };
  // It is now 12:00:28. The countdown runs eight seconds past the closing time of 12:00:20, so it
  // has just ended: the buttons are off, and the results have not been looked for yet.
  await vi.advanceTimersByTimeAsync(27 * second);
  expect([shown, enabled()]).toEqual([[], []]);
  await vi.advanceTimersByTimeAsync(8 * second);
  expect(shown).toMatchObject([{ curPlinkDrawNumber: '1000', curPlinkDrawNumbers: ['40'], nextDrawNumber: '1001' }]);
  expect(enabled()).toEqual(['prevDraw', 'goButton', 'latestDraw']);

  server.replies = { [draws]: () => reply(1002, '12:01:40') };
  await vi.advanceTimersByTimeAsync(40 * second);
  expect(shown.map((data) => data.curPlinkDrawNumber)).toEqual(['1000', '1001']);

  // Leaving must end the chain of waits. Ten minutes would be enough for several more draws, so an
  // equal count of requests and no timer left show that nothing goes on.
  const { length } = server.requests;
  page.onViewRemove();
  await vi.advanceTimersByTimeAsync(10 * minute);
  expect([server.requests.length, vi.getTimerCount(), popups]).toEqual([length, 0, []]);
});

it('waits through the night, also when it was first opened then', async () => {
  // The answer is a fixed object with its own platform time, so the device's date plays no part
  // here.
  const night = (time: string, id = 1000, closes = '05:04:00') => ({ [draws]: reply(id, closes, { now: at(time) }) });
  const server = fakeServer(night('01:59:40'));
  const { popups } = await open();
  // When sales end, and when they begin.
  for (const time of ['04:59:40', '05:03:40']) {
    // The next look gets this answer and with it the new platform time. Hours of the night pass
    // that way while only 25 seconds of timers run.
    server.replies = night(time);
    await vi.advanceTimersByTimeAsync(25 * second);
  }
  // Draw 1000 is still the awaited one and has no results, so only the countdown is renewed. From
  // 04:59:40 to 05:04:00 are 260 seconds, and eight more make 268; from 05:03:40 it is 20 + 8 =
  // 28.
  expect(shown).toEqual([
    { nextDrawNumber: '1000', nextDrawCountdown: 268_000 },
    { nextDrawNumber: '1000', nextDrawCountdown: 28_000 },
  ]);
  server.replies = night('05:04:15', 1001, '05:08:00');
  await vi.advanceTimersByTimeAsync(35 * second);
  expect(shown[2]).toMatchObject({ curPlinkDrawNumber: '1000' });
  expect(popups).toEqual([]);
});

// In each case the page waits for draw 1000, and the answer changes before it looks. In the
// second, 999 stays the last draw with results, so the tries run out. In the third, draw 1000 has
// results, but the next one closed at 12:00:10 and is over by then, so nothing is played.
it.each([
  ['plays the latest draw when it is not the one that was awaited', () => reply(1005, '12:22:00'), ['1004'], []],
  [
    'says so when the draw has no results',
    () => reply(1001, '12:06:00', { previous: drawn(999) }),
    [],
    [common.keno.outofSync],
  ],
  ['says so when there is no next draw', () => reply(1001, '12:00:10'), [], [common.keno.noShow]],
  ['says so when the platform fails', () => ({ status: 500 }), [], [common.keno.noShow]],
])('%s', async (_, next, played, told) => {
  vi.setSystemTime(at('12:00:00'));
  const server = fakeServer({ [draws]: () => reply(1000, '12:00:20') });
  const { alerts } = await open();
  server.replies = { [draws]: next };
  await vi.advanceTimersByTimeAsync(minute);
  expect([shown.map((data) => data.curPlinkDrawNumber), alerts()]).toEqual([played, told]);
});

describe('a draw whose results come late', () => {
  // Draw 1001 is on sale already while 999 is still the last with results, so the awaited draw
  // 1000 lies between the two.
  const late = () => reply(1001, '12:04:20', { previous: drawn(999) });
  const openLate = async () => {
    vi.setSystemTime(at('12:00:00'));
    const server = fakeServer({ [draws]: () => reply(1000, '12:00:20') });
    const opened = await open();
    server.replies = { [draws]: late };
    // At 12:00:41 the first look has found no results, and some tries are still left. The tests
    // below depend on starting between those two points.
    await vi.advanceTimersByTimeAsync(40 * second);
    return { ...opened, server };
  };
  const played = () => shown.map((data) => data.curPlinkDrawNumber);

  it('is played when they are there, and the next one follows', async () => {
    const { server, alerts } = await openLate();
    expect([played(), alerts()]).toEqual([[], []]);
    // The draw closed about 26 seconds ago, which is under the limit of 60, so it is still played
    // as news.
    server.replies = { [draws]: () => reply(1001, '12:04:20', { closed: at('12:00:20') }) };
    await vi.advanceTimersByTimeAsync(5 * second);
    expect(played()).toEqual(['1000']);
    server.replies = { [draws]: () => reply(1002, '12:08:20') };
    await vi.advanceTimersByTimeAsync(4 * minute);
    expect([played(), alerts()]).toEqual([['1000', '1001'], []]);
  });

  it('is given up after some tries, until the phone is taken up again', async () => {
    const { server, alerts } = await openLate();
    await vi.advanceTimersByTimeAsync(minute);
    const { length } = server.requests;
    await vi.advanceTimersByTimeAsync(10 * minute);
    expect([server.requests.length, alerts()]).toEqual([length, [common.keno.outofSync]]);
    server.replies = { [draws]: () => reply(1004, '12:16:20') };
    // Giving up leaves one listener for this event. It looks again and finds 1003, which is later
    // than the awaited 1000 and is played in its place.
    document.dispatchEvent(new Event('resume'));
    await vi.advanceTimersByTimeAsync(second);
    expect(played()).toEqual(['1003']);
  });

  it('is no longer waited for when the player has left', async () => {
    const { server, page, popups } = await openLate();
    const { length } = server.requests;
    page.onViewRemove();
    await vi.advanceTimersByTimeAsync(10 * minute);
    expect([server.requests.length, vi.getTimerCount(), popups]).toEqual([length, 0, []]);
  });

  it('gives way to the coming one when the phone sleeps meanwhile', async () => {
    const { server, alerts } = await openLate();
    vi.setSystemTime(at('12:07:00'));
    // Draw 1001 has its results, but closed more than two and a half minutes ago. It is too old to
    // be played unasked, so only the countdown to 1002 appears.
    server.replies = { [draws]: () => reply(1002, '12:08:20', { closed: at('12:04:20') }) };
    await vi.advanceTimersByTimeAsync(5 * second);
    expect([shown, alerts()]).toMatchObject([[{ nextDrawNumber: '1002' }], []]);
  });
});

it('goes on with the coming draw when the phone has slept through two, and plays no old one', async () => {
  vi.setSystemTime(at('12:00:00'));
  const server = fakeServer({ [draws]: () => reply(1000, '12:00:20') });
  const { page, alerts } = await open();
  // Timers stand still meanwhile.
  vi.setSystemTime(at('12:07:00'));
  // One second of timers is enough to notice the jump of the clock. At 12:07:01 there are 79
  // seconds left until 12:08:20, and with the eight added the countdown is 87, shown as 01:27.
  server.replies = { [draws]: () => reply(1002, '12:08:20', { closed: at('12:04:20') }) };
  await vi.advanceTimersByTimeAsync(second);
  expect(shown).toEqual([{ nextDrawNumber: '1002', nextDrawCountdown: 87_000 }]);
  expect(page.$('.live-draw__time').text().replace(/\s+/g, ' ')).toContain('Next draw: #1002 in: 01:27');

  // 92 seconds later it is 12:08:33. Draw 1002 closed 13 seconds before and counts as news again.
  server.replies = { [draws]: () => reply(1003, '12:12:20', { closed: at('12:08:20') }) };
  await vi.advanceTimersByTimeAsync(92 * second);
  expect([shown[1]?.curPlinkDrawNumber, alerts()]).toEqual(['1002', []]);
});

it('looks for the draws again when the phone is taken up after a failure', async () => {
  vi.setSystemTime(at('12:00:00'));
  const server = fakeServer({ [draws]: () => reply(1000, '12:00:20') });
  const { page, alerts, enabled } = await open();
  server.replies = { [draws]: { status: 500 } };
  await vi.advanceTimersByTimeAsync(minute);
  expect([alerts(), enabled()]).toEqual([[common.keno.noShow], ['prevDraw', 'goButton', 'latestDraw']]);
  expect(page.$('.live-draw__counter:not([hidden])').text()).toBe('');
  server.replies = { [draws]: () => reply(1001, '12:04:20') };
  document.dispatchEvent(new Event('resume'));
  await vi.advanceTimersByTimeAsync(second);
  expect(shown.map((data) => data.curPlinkDrawNumber)).toEqual(['1000']);
});

it('marks the numbers of the live draw on its own tickets, and says once what was drawn', async () => {
  vi.setSystemTime(at('12:00:00'));
  signIn();
  const server = fakeServer({
    'GET /keno/999': { body: [drawn(999)] },
    [draws]: () => reply(1000, '12:00:20'),
    'GET /keno.json': {
      body: [{ active: true, content: [{ spots: '4', matches: ['4', '3', '2'], winningValues: ['$72', '$5', '$1'] }] }],
    },
    'GET /self/transactions': {
      body: {
        transactions: [
          kenoWager({ startDrawNumber: 1000, endDrawNumber: 1001, numbers: '1 2 3 4', transactionAmount: 200 }),
        ],
      },
    },
  });
  const { page, tap } = await open();
  page.kenoActionWidget?.displayActionContent();
  const tickets = page.$('#KenoTicketsSectionTogglable');
  // The draw that the ticket is shown for, its marked numbers run together, and the prize.
  const ticket = () => [
    tickets.find('h2').text().split('#')[1],
    tickets.find('.marked').text(),
    tickets.find('[data-qb-selector="livePrizeAmount"]').text(),
  ];
  await vi.waitFor(() => expect(ticket()).toEqual(['1000', '', '$72']));
  // Calls what the stage itself calls when a number lands, since the animation does not run here.
  const showOnStage = (...numbers: number[]) => {
    for (const number of numbers) window.lumora?.PlinzoAPI?.tileHit?.(number);
  };
  // Numbers 1 and 2 are both on the ticket, but they belong to a replay of 999 and must not be
  // marked.
  await tap('prevDraw');
  showOnStage(1, 2);
  expect(ticket()).toEqual(['1000', '', '$72']);

  // Twenty numbers, of which only 3 and 4 are on the ticket. Two matches are worth $1 in the table
  // above.
  const numbers = [50, 3, 51, 4, ...Array.from({ length: 16 }, (_, index) => 60 + index)];
  const previous = drawn(1000, numbers.map(String));
  server.replies = { ...server.replies, [draws]: () => reply(1001, '12:04:20', { previous }) };
  await vi.advanceTimersByTimeAsync(35 * second);
  // One match with eighteen numbers still to come: the prize stays at $72, and the winning numbers
  // are not told yet.
  showOnStage(50, 3);
  const winningNumbers = () => page.$('[data-qb-selector="AccessibilityKenoWinNum"]').text();
  expect([ticket(), winningNumbers()]).toEqual([['1000', '3', '$72'], '']);
  // Who does not wait for the end of the draw learns of it at once.
  await tap('latestDraw');
  expect([ticket(), winningNumbers()]).toEqual([['1000', '34', '$1'], `Winning numbers: ${numbers.join(', ')}`]);

  // The ticket also covers draw 1001. After a delay it moves on to that one, with no marks and the
  // full prize.
  await vi.advanceTimersByTimeAsync(26 * second);
  expect(ticket()).toEqual(['1001', '', '$72']);
});

it('plays the latest draw when it takes place while the draws are loading', async () => {
  vi.setSystemTime(at('12:00:00'));
  const server = fakeServer({ [draws]: () => reply(1000, '12:00:20') });
  const { page, enabled, tap } = await open();
  server.replies = {
    // The answer is made after the 20 seconds, so it carries the time at which it arrives, about
    // 12:00:36.
    [draws]: async () => {
      await new Promise((resolve) => setTimeout(resolve, 20 * second));
      return reply(1001, '12:04:20');
    },
  };
  await vi.advanceTimersByTimeAsync(15 * second);
  // The tap ends the running wait and loads anew at 12:00:16. Draw 1000 takes place during that
  // load, so it has to be played from here, and only once.
  await tap('latestDraw');
  await vi.advanceTimersByTimeAsync(20 * second);
  expect(shown.map((data) => data.curPlinkDrawNumber)).toEqual(['1000']);
  expect(enabled()).toEqual(['prevDraw', 'goButton', 'latestDraw']);
  expect(page.$('.live-draw__counter:not([hidden])').text()).toMatch(/^03:/);
});

it('stands there without draws, and says why after five tries, but not to who has left', async () => {
  const server = fakeServer({ [draws]: { status: 500 } });
  const { page, popups, enabled } = await open();
  expect(page.$('#kenoAnimation [role="img"]')).toHaveLength(1);
  expect(enabled()).toEqual([]);
  await vi.advanceTimersByTimeAsync(20 * second);
  // The five failed tries fit into these 21 seconds and lead to a single popup.
  expect([server.requests.length, popups.length]).toEqual([5, 1]);

  void page.handlePageChange();
  await vi.advanceTimersByTimeAsync(6 * second);
  // Two tries of the second load are out by now, hence seven requests in the end, and no second
  // popup.
  page.endWaits();
  await vi.advanceTimersByTimeAsync(minute);
  expect([server.requests.length, popups.length]).toEqual([7, 1]);
});

it('plays earlier draws again, by steps and by number', async () => {
  vi.setSystemTime(at('12:00:00'));
  const server = fakeServer({
    // On sale until 12:02:00, so that no live draw comes between the taps.
    [draws]: () => reply(1000, '12:02:00'),
    'GET /keno/999': { body: [drawn(999)] },
    'GET /keno/998': { body: drawn(998) },
    'GET /keno/12': { body: drawn(998) },
    'GET /keno/13': { body: [] },
  });
  const { enabled, alerts, tap, search } = await open();
  const all = ['prevDraw', 'showResults', 'nextDraw', 'goButton', 'latestDraw'];
  const played = () => shown.map(({ curPlinkDrawNumber, latestDraw }) => [curPlinkDrawNumber, latestDraw]);
  await tap('prevDraw');
  await tap('prevDraw');
  await tap('nextDraw');
  expect([played(), enabled()]).toEqual([
    [
      ['999', false],
      ['998', false],
      ['999', false],
    ],
    all,
  ]);
  // The next one is on sale: the stage rests until it comes.
  await tap('nextDraw');
  expect([played().at(-1), enabled()]).toEqual([
    ['999', true],
    ['prevDraw', 'goButton', 'latestDraw'],
  ]);

  // Only the leading number of the text counts, so this asks for 998.
  await search(' 998 x');
  expect([played().at(-1), enabled()]).toEqual([['998', false], all]);
  // This is the draw on sale. It cannot be replayed, so the search acts like a tap on the latest
  // draw.
  await search('1000');
  expect([played().at(-1), enabled()]).toEqual([
    ['999', true],
    ['prevDraw', 'goButton', 'latestDraw'],
  ]);
  expect(alerts()).toEqual([]);

  const before = [played(), enabled()];
  // None of these gives a number other than zero, so no draw is asked for.
  for (const text of ['', '0', 'x']) await search(text);
  expect(alerts()).toEqual(Array(3).fill('Please enter a draw number to search.'));
  const { length } = server.requests;
  // A draw that lies ahead is refused without a request.
  await search('1001');
  expect(server.requests).toHaveLength(length);
  // One is another draw, one is empty, one fails.
  for (const text of ['12', '13', '14']) await search(text);
  expect(alerts().slice(3)).toEqual(Array(4).fill(common.keno.drawNotFound));
  expect([played(), enabled()]).toEqual(before);
});
