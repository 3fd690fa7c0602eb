/*
 * Runs the transaction services against a fake server and checks both ends: the search terms and
 * dates that are sent, and the models made from the replies. The tests cover the game history, the
 * cached account history, the summary of one ticket and the keno wagers of a draw. `termsIn`
 * unpacks the JSON in the query, so that terms are compared as objects and not as text.
 */
import type { GameConfig } from 'site/game/common/GameConfig';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { parseXml } from 'site/js/utils/common/dom';
import { fakeServer } from 'tests/fakeServer';
import { expect, it, vi } from 'vitest';
import { TransactionsServiceManager as services } from './TransactionsServiceManager';

const day = 86_400_000;
/**
 * The 700 milliseconds make the rounding visible: `date-to` is expected without them.
 */
const now = new Date('2024-05-08T12:00:00.700Z');
const daysAgo = (days: number) => new Date(now.getTime() - days * day);

const termsIn = (url = '') => JSON.parse(new URL(url).searchParams.get('searchTerms') ?? '');

it('lists what was bought outside subscriptions, and the draws of every ticket', async () => {
  // The second transaction belongs to subscription 11: `models` must leave it out, while
  // `previousTicketArray` keeps all three.
  const transactions = [1, 2, 3].map((id) => ({ id, subscriptionId: id === 2 ? 11 : 0, product: 22 }));
  const { requests } = fakeServer({ 'GET /players/self/transactions': { body: { transactions } } });
  const { model } = await services.getPlayerWagerHistory(daysAgo(7), now, false, {}, 'kenopreviousdraw', 0);
  expect(model.models.map(({ id }) => id)).toEqual([1, 3]);
  expect(model.previousTicketArray.map(({ productId }) => productId)).toEqual([22, 22, 22]);
  const url = requests[0]?.url ?? '';
  expect(url).toContain(`&date-to=${now.getTime() - 700}&searchTerms=%7B%22`);
  expect(url).toMatch(/&page=0&size=20$/);

  // Without a page the whole history is read, which takes one request each here. With neither mode
  // nor filter the type is empty; with a filter, its own type is sent in capitals.
  await services.getPlayerWagerHistory(daysAgo(7), now);
  await services.getPlayerWagerHistory(daysAgo(7), now, false, { product: '8', lotteryTransactionType: 'Wager' });
  expect(requests.map((request) => termsIn(request.url))).toEqual([
    { lotteryTransactionType: 'WAGER' },
    { lotteryTransactionType: '' },
    { product: '8', lotteryTransactionType: 'WAGER' },
  ]);
});

it('keeps an account history for a minute, by its number of days', async () => {
  // Only the clock is faked, so timers in the request path run as usual.
  vi.useFakeTimers({ toFake: ['Date'], now });
  const transactions = [
    { id: 1, transactionDate: 5 },
    { id: 2, transactionDate: 9 },
  ];
  const { requests } = fakeServer({ 'GET /players/self/account/transactions': { body: { transactions } } });
  const read = async (from: Date) => (await services.getPlayerTransactionHistory(from, now, true)).model;
  // The later date, 9, comes before 5, although the server sent them the other way round.
  expect((await read(daysAgo(7))).models.map(({ id }) => id)).toEqual([2, 1]);
  await read(daysAgo(7));
  expect(requests).toHaveLength(1);
  // 6.9 days do not count as 7, so this period has no copy yet and is asked for again.
  await read(daysAgo(6.9));
  expect(requests).toHaveLength(2);
  // One second past the minute the copy for 7 days no longer serves.
  vi.setSystemTime(now.getTime() + 61_000);
  await read(daysAgo(7));
  expect(requests).toHaveLength(3);
});

/**
 * The default namespace covers all the elements inside, so reading the body has to cope with it.
 * `boards` is put in as markup, not as text.
 */
const body = (boards: string, multiplier = 1) =>
  `<b xmlns="urn:b"><external-id>I6</external-id><d>${boards}<number-of-draws>3</number-of-draws><multiplier>${multiplier}</multiplier></d></b>`;

it('sums a ticket up: what was played, and what it won', async () => {
  const wager = { lotteryTransactionType: 'WAGER', body: body('<board-data qp="true">05 12 7</board-data>') };
  const prize = (transactionAmount: number) => ({ lotteryTransactionType: 'VALIDATION', transactionAmount });
  // The wager stands between the two prizes, so it has to be found by its type and not by its
  // place.
  const server = fakeServer({
    'GET /players/self/transactions': { body: { transactions: [prize(200), wager, prize(300)] } },
  });
  const { model } = await services.getPlayerTransactionItem('a"b');
  // The quote in the id must survive both the JSON and the escaping of the address.
  expect(termsIn(server.requests[0]?.url)).toEqual({ globalTransId: 'a"b', getBody: 'true' });
  expect(model).toMatchObject({ drawNumbers: ['05', '12', '7'], multiplay: '1', noOfDraws: '3', qp: true });
  // 200 and 300 make 500, and each of the three entries carries that sum, the wager's too.
  expect(model.ticketDetails.map((entry) => entry.prize)).toEqual([500, 500, 500]);

  // A body that is not well-formed must not make the call fail: the numbers are empty, and without
  // a validation the prize is 0.
  server.replies = { 'GET /players/self/transactions': { body: { transactions: [{ ...wager, body: '<broken' }] } } };
  const { model: unread } = await services.getPlayerTransactionItem('1');
  expect(unread).toMatchObject({ drawNumbers: [], qp: false, ticketDetails: [{ prize: 0 }] });
});

it('finds the keno wagers of a draw as far back as one may reach', async () => {
  // The longest duration sets the reach of the search: 100 and 10 give an `endDrawNumber` of 110.
  gameconfigmanager.configs = { keno: { apiName: 'keno', durations: [1, 5, 10] } as GameConfig };
  // The wager that starts at 101 lies within the range asked for but cannot play draw 100, so it
  // is missing from the result.
  const transactions = [99, 100, 101].map((startDrawNumber) => ({
    id: startDrawNumber,
    startDrawNumber,
    transactionAmount: 600,
    body: body('<board-data qp="3">05 12 7</board-data>'),
  }));
  const { requests } = fakeServer({ 'GET /players/self/transactions': { body: { transactions } } });
  const { model } = await services.getKenoWagersByDrawId('100');
  expect(termsIn(requests[0]?.url)).toMatchObject({ startDrawNumber: '100', endDrawNumber: '110', product: '22' });
  expect(model.models.map(({ id }) => id)).toEqual([99, 100]);

  const ticket = model.at(0);
  // The ticket drops the leading zero of 05, which the summary of a ticket keeps.
  expect(ticket?.getBoards()).toEqual(['5 12 7']);
  // Only `qp="true"` marks a quick pick in these tests; the 3 in this body does not.
  expect([ticket?.getStake(), ticket?.getAmountPerDraw(), ticket?.isQuickPick()]).toEqual([200, 100, false]);
  // With Trevix, or paid for in points, the price does not tell.
  const named = parseXml('<wager><amount-per-simplebet>300</amount-per-simplebet></wager>');
  expect(ticket?.getAmountPerDraw(named)).toBe(300);
});
