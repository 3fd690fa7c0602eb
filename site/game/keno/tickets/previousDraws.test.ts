/*
 * Checks which past draws of a player's tickets are listed, in what order and with which prizes.
 * `read` turns short ticket descriptions into a history and a fake platform, then starts the real
 * reading; a ticket's index serves as its transaction id, which leads the server back to its
 * description. `shown` reduces the result to draw numbers, with "more" for the closing item.
 */
import { fakeServer } from 'tests/fakeServer';
import { startGames } from 'tests/games';
import { kenoWager } from 'tests/kenoWagers';
import { beforeEach, expect, it } from 'vitest';
import { getPreviousKenoDraws, type PreviousDraw } from './previousDraws';

beforeEach(startGames);

const newest = 1005;

interface Ticket {
  first: number;
  last: number;
  product?: number;
  prizes?: object[];
}

/** The tickets, by their place in the history, on a platform where draw 1005 is the newest with results. */
const read = (tickets: Ticket[], { gameName = 'Zuzez Ivur', unread = '' } = {}) => {
  // Draw 1006 is still open, 2000 belongs to another game and 999 stands before 1005, so status,
  // game and the highest number all matter in finding the newest draw.
  const server = fakeServer({
    'GET /draws': {
      body: {
        draws: [
          { gameName, id: String(newest + 1), status: 'OPEN' },
          { gameName, id: '999', status: 'PAYABLE' },
          { gameName, id: String(newest), status: 'PAYABLE' },
          { gameName: 'pwrb', id: '2000', status: 'PAYABLE' },
        ],
      },
    },
    'GET /self/transactions': ({ url }) => {
      const { globalTransId } = JSON.parse(new URLSearchParams(url.split('?')[1]).get('searchTerms') ?? '');
      if (globalTransId === unread) return { status: 500 };
      const { first, last, prizes = [] } = tickets[Number(globalTransId)] as Ticket;
      const wager = kenoWager({ startDrawNumber: first, endDrawNumber: last, numbers: '7 33 80' });
      return { body: { transactions: [...prizes, wager] } };
    },
  });
  const previousTicketArray = tickets.map(({ first, last, product = 22 }, index) => ({
    startDrawNumber: first,
    endDrawNumber: last,
    transactionTimeUTC: 0,
    globalTransId: String(index),
    productId: product,
  }));
  return { server, draws: getPreviousKenoDraws({ previousTicketArray }) };
};

const shown = (entries: PreviousDraw[]) => entries.map((entry) => ('type' in entry ? 'more' : entry.drawNumber));
const down = (from: number, to: number) => Array.from({ length: from - to + 1 }, (_, index) => from - index);

// Room is for ten draws, given out ticket by ticket before sorting. In the second case the first
// ticket takes six, leaving four for 997 to 1000 of the other; its 1001 and 1002 are cut, hence
// "more". In the third, one ticket fills the room exactly, so nothing of it is cut and the next
// ticket is dropped without a word.
it.each<[string, Ticket[], (number | string)[]]>([
  [
    'the first ten draws of a long ticket',
    [
      { first: 990, last: 1001 },
      { first: 980, last: 981 },
    ],
    [...down(999, 990), 'more'],
  ],
  [
    'what there is room for',
    [
      { first: 995, last: 1000 },
      { first: 997, last: 1002 },
    ],
    [1000, 1000, 999, 999, 998, 998, 997, 997, 996, 995, 'more'],
  ],
  [
    'ten draws without a word of more',
    [
      { first: 996, last: 1005 },
      { first: 990, last: 995 },
    ],
    down(1005, 996),
  ],
  [
    'only keno, and no draw to come',
    [
      { first: 1004, last: 1009 },
      { first: 1000, last: 1001, product: 12 },
      { first: 1006, last: 1007 },
    ],
    [1005, 1004],
  ],
])('shows %s', async (_name, tickets, expected) => {
  expect(shown(await read(tickets).draws)).toEqual(expected);
});

it('tells what each draw has won', async () => {
  const prize = (lotteryTransactionType: string, startDrawNumber: number, transactionAmount: number) => ({
    id: startDrawNumber,
    lotteryTransactionType,
    startDrawNumber,
    transactionAmount,
  });
  // The cancellation is no prize, so draw 1001 shows 0 and no type although an entry carries its
  // number.
  const prizes = [prize('CLAIM', 1002, 90_000), prize('CANCELLATION', 1001, 100), prize('VALIDATION', 1000, 2500)];
  expect(await read([{ first: 1000, last: 1002, prizes }]).draws).toMatchObject([
    { drawNumber: 1002, prize: 90_000, prizeType: 'CLAIM', numbers: ['7', '33', '80'], spots: 3, noOfDraws: '3' },
    { drawNumber: 1001, prize: 0, prizeType: null },
    { drawNumber: 1000, prize: 2500, prizeType: 'VALIDATION' },
  ]);
});

it('shows nothing while no draw of keno has results', async () => {
  const { server, draws } = read([{ first: 990, last: 991 }], { gameName: 'mega' });
  expect(await draws).toEqual([]);
  // Without a payable draw the newest counts as 0, every ticket starts after it, and no
  // transaction is asked for.
  expect(server.sent).toEqual(['GET draws']);
});

it('ends at a ticket that cannot be read, and fails when it is the first', async () => {
  const tickets = [
    { first: 1000, last: 1001 },
    { first: 998, last: 999 },
    { first: 996, last: 997 },
  ];
  // All three tickets are requested together, but the list is built in their order: the failed
  // second one ends it, and the third is left out although it was read.
  expect(shown(await read(tickets, { unread: '1' }).draws)).toEqual([1001, 1000]);
  await expect(read(tickets, { unread: '0' }).draws).rejects.toThrow();
});
