/*
 * Checks which tickets `KenoTicketDraw` finds for a draw, how it groups pending ones, and which
 * range of draws it asks the server for. Wagers come from a fake server, so the filtering by draw
 * is put to the test here too.
 */
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { fakeServer } from 'tests/fakeServer';
import { startGames } from 'tests/games';
import { kenoWager } from 'tests/kenoWagers';
import { askedPopups } from 'tests/popups';
import { beforeEach, expect, it } from 'vitest';
import { KenoTicketDraw } from './KenoTicketDraw';

beforeEach(startGames);

const serve = (...transactions: object[]) => fakeServer({ 'GET /self/transactions': { body: { transactions } } });

/**
 * Reads the range from the first request's `searchTerms`. Without a request, `JSON.parse` gets an
 * empty string and throws, which fails the test.
 */
const rangeAsked = ({ requests }: ReturnType<typeof fakeServer>) => {
  const terms = new URLSearchParams(requests[0]?.url.split('?')[1]).get('searchTerms') ?? '';
  const { startDrawNumber, endDrawNumber } = JSON.parse(terms);
  return [startDrawNumber, endDrawNumber];
};

it('finds the tickets that play a draw', async () => {
  // Four draws, 998 to 1001, so a price is a quarter of the amount: 400 cents become $1.00. The
  // other two wagers start after draw 999 or end before it.
  const played = { startDrawNumber: 998, endDrawNumber: 1001 };
  const server = serve(
    kenoWager({ startDrawNumber: 1000, endDrawNumber: 1002, numbers: '1' }),
    kenoWager({ ...played, numbers: '05 10 7', transactionAmount: 1_234_56 * 4, multiplier: 1 }),
    kenoWager({ startDrawNumber: 997, endDrawNumber: 998, numbers: '2' }),
    kenoWager({ ...played, transactionAmount: 400 }),
  );
  // `index` counts only the tickets that are left, so the fourth wager has index 1.
  expect(await KenoTicketDraw.getMyTickets('999')).toMatchObject([
    { numbers: ['5', '10', '7'], spots: 3, multi: 'Yes', price: '$1,234.56', qp: true, drawId: 999, index: 0 },
    { numbers: [], spots: 0, multi: 'No', price: '$1.00', qp: false, drawId: 999, index: 1 },
  ]);
  expect(rangeAsked(server)).toEqual(['999', '1019']);
});

it('lists tickets under each draw that they still play, the next one first', async () => {
  serve(
    kenoWager({ startDrawNumber: 1000, endDrawNumber: 1001, numbers: '1' }),
    kenoWager({ startDrawNumber: 990, endDrawNumber: 1000, numbers: '2' }),
  );
  // The second wager began at 990 but is listed from 999 on, the first draw asked for. Both play
  // 1000, where they keep the server's order.
  const { pendingTicketArray } = await KenoTicketDraw.getPendingTickets(999);
  expect(
    pendingTicketArray.map(({ drawId, drawTable }) => [drawId, ...drawTable.map((card) => card.numbers[0])]),
  ).toEqual([
    ['999', '2'],
    ['1000', '1', '2'],
    ['1001', '1'],
  ]);
});

it.each([
  ['the rules are not known', undefined],
  ['they name no run of draws', []],
])('asks for twenty draws more while %s', async (_name, durations) => {
  // Both cases need the fallback of 20, as `Math.max` of no numbers is -Infinity.
  gameconfigmanager.gameNamed('keno').durations = durations;
  const server = serve();
  expect(await KenoTicketDraw.getMyTickets(5)).toEqual([]);
  expect(rangeAsked(server)).toEqual(['5', '25']);
});

it('tells why pending tickets cannot be read', async () => {
  const popups = askedPopups();
  fakeServer({ 'GET /self/transactions': { status: 500 } });
  // The alert does not replace the rejection: the caller still has to learn of the failure.
  await expect(KenoTicketDraw.getPendingTickets(5)).rejects.toThrow();
  expect(popups).toMatchObject([{ popupClass: 'alert' }]);
});
