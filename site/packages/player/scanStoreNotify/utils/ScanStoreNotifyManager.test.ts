/*
 * Tests how the manager joins tickets with their draws, and what it does with a ticket afterwards:
 * marking hits, playing again, entering second chance. A fake server answers the requests and
 * records them, so many tests check not only the result but also which draws were read, how often
 * and in what order. Where days or deadlines matter the clock is faked; the other tests run on
 * real time.
 */
import Backbone from 'backbone';
import { type DrawInfo, DrawInfoModel } from 'site/externalServices/qb/js/models/DrawInfoModel';
import { PlayerTicketModel, type StoredWager } from 'site/externalServices/qb/js/models/PlayerTicketModel';
import { SubscriptionModel } from 'site/externalServices/qb/js/models/SubscriptionModel';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { fakeServer } from 'tests/fakeServer';
import { startGames } from 'tests/games';
import { beforeEach, expect, it, vi } from 'vitest';
import { ScanStoreNotifyManager as manager } from './ScanStoreNotifyManager';

const now = Date.parse('2026-12-23T18:00:00Z');

beforeEach(() => {
  startGames();
  // Moving to another hash through Backbone needs a started history. `silent` keeps the start
  // itself from running a route.
  Backbone.history.start({ silent: true });
});

/**
 * The cast lets a test name only the fields it is about; the defaults make an open-ended Powerball
 * draw without results.
 */
const drawOf = (draw: Partial<DrawInfo>) => new DrawInfoModel({ gameName: 'pwrb', results: [], ...draw } as DrawInfo);

/**
 * A paper ticket for one draw of Powerball, without boards, unless the test says otherwise.
 */
const ticketOf = (wager: Partial<StoredWager>, draws: DrawInfoModel[] = [], gameClassName?: string) =>
  new PlayerTicketModel({
    ticketType: 'PAPER',
    wager: { gameName: 'pwrb', duration: 1, boards: [], ...wager } as StoredWager,
    draws,
    gameClassName,
  });

it('lists each draw of a ticket under its day in the zone of the lottery', () => {
  vi.useFakeTimers({ now, toFake: ['Date'] });
  // The faked time is 18:00 UTC on 23 December. Draws at 03:59 UTC fall on the evening before in
  // the zone of the lottery, so grouping by UTC days would put draw 4 under tomorrow.
  const at = (id: string, time: string, status = 'PAYABLE') => drawOf({ id, status, drawTime: Date.parse(time) });
  const draws = [
    at('5', '2026-12-27T03:59:00Z', 'OPEN'),
    at('4', '2026-12-24T03:59:00Z', 'CLOSED'),
    at('3', '2026-12-23T17:00:00Z', 'CLOSED'),
    at('2', '2026-12-20T03:59:00Z'),
    at('1', '2026-12-19T18:00:00Z'),
  ];
  // Only ticket `a` may add rows. The cancelled one has the same draws, so letting it through
  // would show every id twice, and `c` has no draws at all.
  const tickets = [
    ticketOf({ id: 'a', status: 'ACTIVE' }, draws),
    ticketOf({ id: 'b', status: 'CANCELLED' }, draws),
    ticketOf({ id: 'c' }),
  ];
  const { upcomingWagers, pastWagers } = manager.getParsedUpcomingAndPastWagers(tickets);
  const shown = (days: typeof pastWagers) =>
    days.map(({ prettyDayName, list }) => [prettyDayName, ...list.map(({ draw }) => draw.get('id'))]);
  // Draw 4 is closed but its time has not come, so it is still upcoming, while draw 3, closed as
  // well, is past. The time decides here, not the status.
  expect(shown(upcomingWagers)).toEqual([
    ['Today', '4'],
    ['Saturday, 26 December', '5'],
  ]);
  // The days run from the latest back, but within a day the draws run forward: 18:00 UTC on the
  // 19th comes before 03:59 UTC on the 20th.
  expect(shown(pastWagers)).toEqual([
    ['Today', '3'],
    ['Saturday, 19 December', '1', '2'],
  ]);
});

it('tells draw times by the clock of the phone', async () => {
  // One hour in milliseconds. The server's date header is set back by as much.
  const phoneIsAhead = 3_600_000;
  const drawTime = Date.now() + 7_200_000;
  const draws = [{ gameName: 'pwrb', id: '7', status: 'OPEN', drawTime }];
  const wager = { id: 'w', gameName: 'Powerball', drawId: '7', boards: [] };
  fakeServer({
    'GET /ticket-store/draw-games/wagers/page': { body: { tickets: [{ ticketType: 'PAPER', wager }] } },
    'GET /draw-games/draws': {
      body: { draws },
      headers: { 'X-System-Date': new Date(Date.now() - phoneIsAhead).toISOString() },
    },
  });
  const [upcoming] = await manager.getUpcomingWagers();
  expect(upcoming?.wager).toMatchObject({ id: 'w', gameClassName: 'powerball' });
  // The server puts the draw 2 hours after the phone's present time, which is 3 hours after its
  // own. On the phone's clock the draw is therefore at `drawTime` plus 1 hour; the tolerance
  // covers the time the test itself takes.
  expect(Math.abs(Number(upcoming?.draw.drawTime) - drawTime - phoneIsAhead)).toBeLessThan(1000);
});

it('reads the draws that the platform does not list: the next one, and any with a prize, each once', async () => {
  const evening = Date.parse('2026-12-24T03:22:00Z');
  vi.useFakeTimers({ now, toFake: ['Date'] });
  // No name is sent, so the `EVENING` expected below has to be added on the way.
  const draw = (id: string, status: string, time: number) => ({
    body: { gameName: 'pck3', id, status, closeTime: time, drawTime: time },
  });
  const unlisted = '/draw-games/draws/pck3/';
  // Tickets `tonight` and `too` share draw 12, and the amounts of `won` come to 0 for draw 2 and 1
  // for draw 3. Draws 2 and 18 have no answer prepared, as neither should be asked for.
  const wagers: Partial<StoredWager>[] = [
    { id: 'tonight', drawId: '12' },
    { id: 'too', drawIds: ['12', '14'] },
    { id: 'unreadable', drawId: '16' },
    { id: 'won', drawIds: ['2', '3'], prizes: ['2', '3'].map((drawId) => ({ drawId, amount: Number(drawId) - 2 })) },
    { id: 'cancelled', drawId: '18', status: 'CANCELLED' },
  ];
  const server = fakeServer({
    'GET /ticket-store/draw-games/wagers/page': {
      body: { tickets: wagers.map((wager) => ({ wager: { gameName: 'Pick 3', boards: [], ...wager } })) },
    },
    'GET /draw-games/draws': {
      body: { draws: [draw('10', 'PAYABLE', now - 9e6).body, draw('11', 'OPEN', now + 9e5).body] },
    },
    [`GET ${unlisted}12`]: draw('12', 'OPEN', evening),
    [`GET ${unlisted}3`]: draw('3', 'PAYABLE', now - 9e8),
    [`GET ${unlisted}16`]: { status: 500 },
  });
  // Keeps the ids of draws that were read singly; other requests have no second part and drop out.
  const read = () => server.requests.flatMap(({ url }) => url.split(unlisted)[1] ?? []);

  const upcoming = await manager.getUpcomingWagers();
  expect(upcoming.map(({ wager, draw }) => [wager.id, draw.name])).toEqual([
    ['tonight', 'EVENING'],
    ['too', 'EVENING'],
  ]);
  // Draw 12 is read once for two tickets. Draw 14 is not read, because `too` has an earlier one
  // ahead, nor is 18, whose ticket is cancelled.
  expect(read()).toEqual(['12', '16']);

  const tickets = await manager.getTickets();
  // Two calls at once must share their requests.
  await Promise.all([manager.addWonDraws(tickets), manager.addWonDraws(tickets)]);
  const { upcomingWagers, pastWagers } = manager.getParsedUpcomingAndPastWagers(tickets);
  expect([upcomingWagers, pastWagers].map((days) => days.flatMap(({ list }) => list).length)).toEqual([2, 1]);
  // Draw 16 is tried again because it failed, 12 is remembered, and 3 is read once in spite of the
  // two calls. Draw 2 has a prize of 0 and is left alone.
  expect(read()).toEqual(['12', '16', '16', '3']);

  // Its result may be out.
  vi.setSystemTime(evening + 1);
  await manager.getUpcomingWagers();
  // Now that its time has passed, the remembered draw 12 no longer serves and is read anew.
  expect(read()).toEqual(['12', '16', '16', '3', '12', '16']);
});

it('leaves a connection free while it reads the draws of many prizes', async () => {
  const ids = Array.from({ length: 40 }, (_, id) => String(id));
  let underWay = 0;
  let most = 0;
  // The pause between the two counts keeps a request open for a moment, so that those sent
  // together overlap and `most` records their peak.
  const answer = (id: string) => async () => {
    most = Math.max(most, ++underWay);
    await Promise.resolve();
    underWay--;
    return { body: { gameName: 'pwrb', id, status: 'PAYABLE', drawTime: 1 } };
  };
  fakeServer(Object.fromEntries(ids.map((id) => [`GET /draws/pwrb/${id}`, answer(id)])));
  const tickets = ids.map((drawId) => ticketOf({ drawId, prizes: [{ drawId, amount: 1 }] }));
  await manager.addWonDraws(tickets);
  expect(tickets.filter((ticket) => ticket.get('draws')?.length === 1)).toHaveLength(40);
  // Browsers commonly allow six connections to a host over HTTP/1.1, so at most five may be taken.
  expect(most).toBeLessThan(6);
});

it('finds the free tickets of the last year with one request, which is sent again only after it has failed', async () => {
  // With this result, `won` has the three hits 1, 2 and 3 that the tier asks for, and `lost` only
  // 1 and 2. The prize amounts are 0 throughout, so a free ticket shows only by comparing numbers.
  const results = [{ primary: ['1', '2', '3', '4', '5', '6'] }];
  const prizeTiers = [{ name: '3/6 Free Tkt', shareAmount: 0 }];
  const drawn = (id: string) => ({ gameName: 'Lotto', id, status: 'PAYABLE', drawTime: 1, results, prizeTiers });
  const wagerIn = (drawId: string, ...primarySelections: string[]) => ({
    wager: { gameName: 'loto', drawId, prizes: [{ drawId, amount: 0 }], boards: [{ primarySelections }] },
  });
  const won = ['1', '2', '3', '14', '15', '16'];
  const lost = ['1', '2', '13', '14', '15', '16'];
  const tickets = [wagerIn('450', ...won), wagerIn('480', ...lost), wagerIn('470', ...won), wagerIn('300', ...won)];
  let isDown = true;
  const server = fakeServer({
    'GET /ticket-store/draw-games/wagers/page': { body: { tickets } },
    'GET /draw-games/draws': ({ url }) => {
      // The general list knows only draw 500, which tells how far the numbering has come.
      if (!url.includes('game-names=loto')) return { body: { draws: [drawn('500')] } };
      return isDown ? { status: 500 } : { body: { draws: ['470', '480', '500'].map(drawn) } };
    },
    // The list went back less far than it was asked to.
    'GET /draw-games/draws/loto/450': { body: drawn('450') },
  });
  // Picks out the list for this game and single reads of its draws, and ignores the rest.
  const asked = () =>
    server.requests.flatMap(({ url }) => /previous-draws=\d+&game-names.*|loto\/\d+/.exec(url)?.[0] ?? []);
  const found = async () => {
    const kept = await manager.getTickets();
    await Promise.all([manager.addFreeTicketDraws(kept), manager.addFreeTicketDraws(kept)]);
    return kept.flatMap((ticket) => ticket.get('draws')?.map((draw) => draw.get('id')) ?? []);
  };
  // From 450 to 500, both included, there are 500 - 450 + 1 = 51 draws. The ticket for draw 300
  // does not widen the request and never appears among the results.
  const list = 'previous-draws=51&game-names=loto';
  // The list fails: nothing is found, and the two calls together have sent one request.
  expect([await found(), asked()]).toEqual([[], [list]]);
  isDown = false;
  // The failed list is asked for again. It lacks draw 450, which is then read singly; 480 arrives
  // but is not attached, having only two hits.
  expect([await found(), asked()]).toEqual([
    ['450', '470'],
    [list, list, 'loto/450'],
  ]);
  // The same draws are found on newly fetched tickets without a further request.
  expect([await found(), asked()]).toEqual([
    ['450', '470'],
    [list, list, 'loto/450'],
  ]);
});

it('has all other tickets where one draw does not come', async () => {
  // Here the timers are faked along with the date, so that waiting can be skipped.
  vi.useFakeTimers({ now });
  // Nine tickets name the draw whose answer never comes; together they must not hold up draw 14,
  // which also has to be read singly.
  const missing = Array.from({ length: 9 }, () => '12');
  const wagerIn = (drawId: string) => ({ wager: { id: drawId, gameName: 'pck3', drawId, boards: [] } });
  fakeServer({
    'GET /ticket-store/draw-games/wagers/page': { body: { tickets: [...missing, '11', '14'].map(wagerIn) } },
    'GET /draw-games/draws': { body: { draws: [{ gameName: 'pck3', id: '11', status: 'OPEN', drawTime: now + 9e5 }] } },
    'GET /draw-games/draws/pck3/12': () => new Promise(() => undefined),
    'GET /draw-games/draws/pck3/14': { body: { gameName: 'pck3', id: '14', status: 'OPEN', drawTime: now + 9e6 } },
  });
  const shown = vi.fn();
  // Not awaited, since the clock has to move on before the promise can settle.
  void manager.getUpcomingWagers().then((upcoming) => shown(upcoming.map(({ wager }) => wager.id)));
  await vi.advanceTimersByTimeAsync(6000);
  // After 6 seconds at the latest the wait for draw 12 is given up, and the listed draw and the
  // readable one are shown.
  expect(shown).toHaveBeenCalledWith(['11', '14']);
});

it.each([
  [
    'a number of the other kind is no hit',
    'pwrb',
    { primary: ['8', '9'], secondary: ['5'] },
    ['08', '5'],
    ['9'],
    '10|0',
  ],
  ['a draw may lack secondary numbers', 'loto', { primary: ['1', '2'] }, ['2', '3'], [], '10|'],
  ['digits come as one text', 'pck4', { primary: ['1234'] }, ['1294'], [], '1101|'],
  ['or one by one', 'pck3', { primary: ['123'] }, ['1', '0', '3'], [], '101|'],
])('marks the hits: %s', (_, gameName, result, primarySelections, secondarySelections, hits) => {
  // The expected text has a 1 for a hit and a 0 for a miss, primary before the bar and secondary
  // after it. `08` equals 8, but 5 was drawn only as a secondary number, which gives `10` and then
  // `0`. Played 1294 against 1234 gives `1101`.
  const draw = drawOf({ gameName, results: [{ prizeTierId: 'Regular', ...result }] });
  const wager = { gameName, boards: [{ primarySelections, secondarySelections }] } as unknown as StoredWager;
  const [board] = manager.getPlayerNumbers(draw, wager);
  const marks = [board?.primarySelections, board?.secondarySelections].map((numbers) =>
    numbers?.map(({ isWinNumber }) => Number(isWinNumber)).join(''),
  );
  // Joining turns a missing list into an empty text, so no secondary numbers and an empty list of
  // them look alike.
  expect(marks.join('|')).toBe(hits);
});

const pick = { primarySelections: ['123'], betType: 'Str', primarySelectionsQuickpicked: true };
/**
 * One ticket in a midday and an evening draw, which should come back as `BOTH`.
 */
const middayAndEvening = ['MIDDAY', 'EVENING'].map((name, id) => drawOf({ gameName: 'pck3', name, id: String(id) }));

// The prices can be followed by hand. Pick 3: 100 for 2 draws, doubled by the multiplier, is 400.
// Lotto: 100 for 2 boards and 3 draws is 600. Keno: the stake of 200 splits into 100 per draw and
// its doubling, so the price stays 200.
it.each([
  {
    ticket: ticketOf({ gameName: 'pck3', stake: 100, addonPlayed: true, boards: [pick] }, middayAndEvening),
    buysAt: '#game/pick3/wizard/3/build',
    copiesAt: '#game/pick3/wizard/4/build',
    wager: { gameName: 'pck3', betType: 'Straight', drawNames: ['BOTH'], multiplier: true, stake: 100, price: 400 },
  },
  {
    // The central system counts half a play of Lotto.
    ticket: ticketOf({
      gameName: 'Lotto',
      duration: 3,
      stake: 100,
      boards: [{ primarySelections: ['01', '2', '3', '4', '5', '6'] }, { primarySelections: [7, 8, 9, 10, 11, 12] }],
    }),
    buysAt: '#game/lotto/wizard/3/quickpick/create',
    copiesAt: '#game/lotto/wizard/2/quickpick/create',
    wager: { gameName: 'loto', duration: 3, price: 600 },
  },
  {
    // The stake of a keno ticket counts its multiplier.
    ticket: ticketOf({ gameName: 'keno', stake: 200, boards: [{ primarySelections: [5, 6], multiplier: true }] }),
    buysAt: '#game/keno/wizard/2/build',
    copiesAt: '#game/keno/wizard/2/build',
    wager: { gameName: 'keno', amountPerDraw: 100, price: 200 },
  },
])('plays a ticket again at $buysAt', async ({ ticket, buysAt, copiesAt, wager }) => {
  // A subscription is left over on purpose: buying again must clear it, or the check below would
  // find it.
  wagermanager.putSubscriptionModel(new SubscriptionModel({ wager: wagermanager.getWagerModel() }));
  await manager.reBuyNow(ticket);
  expect(location.hash).toBe(buysAt);
  expect(wagermanager.isSubscription()).toBe(false);
  // Compares only the listed fields, so further attributes of the wager do not matter.
  expect(wagermanager.getWagerModel().attributes).toMatchObject(wager);
  await manager.copySubscription(ticket);
  expect(location.hash).toBe(copiesAt);
});

/**
 * A code can be valid and still be turned down by second chance; only this nested state tells.
 */
const refused = { SecondChance: { state: 'FAILED' } };

// The columns are the answer for the code, whether the ticket is then marked as entered, and a
// part of the expected error. A plain duplicate is both marked and reported as an error, while one
// that was refused is not marked.
it.each([
  ['a code that is taken', { valid: true, forwardingResults: { SecondChance: {} } }, true, undefined],
  ['one that was there before', { valid: true, duplicate: true }, true, 'MT1 is a duplicate'],
  ['one that second chance refuses', { valid: true, forwardingResults: refused }, false, 'MT1 does not qualify'],
  ['one that it has refused before', { valid: true, duplicate: true, forwardingResults: refused }, false, 'duplicate'],
  ['one that does not qualify', { valid: false }, false, 'MT1 is invalid'],
])('enters second chance with %s', async (_, dto, isMarked, refusal) => {
  const server = fakeServer({
    'POST /players/self/submissions': { body: { MT1: { dto } } },
    'PUT /ticket-store/draw-games/wagers/w': { body: {} },
  });
  const entered = manager.playForSecondChance(ticketOf({ id: 'w', webCode: 'MT1' }));
  if (refusal) await expect(entered).rejects.toThrow(refusal);
  else await entered;
  // The only PUT the server knows is the one that updates the wager, so its presence shows whether
  // the ticket was marked.
  expect(server.requests.some(({ method }) => method === 'PUT')).toBe(isMarked);
});
