/*
 * Puts one list of tickets through `filteredTickets` under various choices and compares the names
 * left, in order.
 */
import { expect, it } from 'vitest';
import { filteredTickets, type TicketChoice } from './filteredTickets';

/** Prizes in cents. */
const ticket = (gameName: string, ticketPrice?: number, prizes?: number[]) => ({
  attributes: {
    gameId: gameName,
    gameName,
    ticketPrice,
    prizeTiers: prizes?.map((prizeAmount) => ({ tierNumber: 1, prizeAmount, winningTickets: 1, paidTickets: 0 })),
  },
});

/**
 * Top prizes sit on the edges of the ranges: $10,000 is the last in "Up to", $500,000.50 falls
 * between two ranges, $500,001 is the first in "Above". An empty list of prizes counts as $0, a
 * missing one fits no range.
 */
const tickets = [
  ticket('$$$ Wild', 500, [200, 1_000_000]),
  ticket('Cash 9', 100, [50_000_050]),
  ticket('Cash 1', 100, [50_000_100]),
  ticket('Free Ticket', 200, []),
  ticket('Drawing'),
];

const upTo = 'Up to $10,000';
const above = 'Above $500,000';

it.each<[chosen: Partial<TicketChoice>, names: string[]]>([
  [{}, ['$$$ Wild', 'Cash 9', 'Cash 1', 'Free Ticket', 'Drawing']],
  [{ prizeRanges: [upTo] }, ['$$$ Wild', 'Free Ticket']],
  [{ prizeRanges: ['$10,001 - $50,000', '$200,001 - $500,000'] }, []],
  [{ prizeRanges: [upTo, above] }, ['$$$ Wild', 'Cash 1', 'Free Ticket']],
  [{ prizeRanges: [upTo, above], prices: ['100', '500'] }, ['$$$ Wild', 'Cash 1']],
  [{ prices: ['100'] }, ['Cash 9', 'Cash 1']],
  [{ order: 'gameName' }, ['$$$ Wild', 'Cash 1', 'Cash 9', 'Drawing', 'Free Ticket']],
])('%o leaves %o', (chosen, names) => {
  // Each row names only what differs from a choice that leaves all in.
  const choice = { prices: [], prizeRanges: [], order: '', ...chosen };
  expect(filteredTickets(tickets, 9, choice).all.map(({ attributes }) => attributes.gameName)).toEqual(names);
});
