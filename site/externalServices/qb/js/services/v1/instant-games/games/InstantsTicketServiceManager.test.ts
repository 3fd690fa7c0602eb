/*
 * Tests the catalog of scratchers on sale, its copy on the phone and its two error texts, and also
 * what a ticket inquiry sends. The first test puts a whole set of games through filtering, merging
 * and sorting, then reads again to show that the cached copy gives the same list without a second
 * request.
 */
import { InstantGamesTicketsServiceManager } from 'site/externalServices/qb/js/services/v1/instant-games/tickets/InstantGamesTicketsServiceManager';
import { store } from 'site/js/utils/common/store';
import { fakeServer } from 'tests/fakeServer';
import { expect, it } from 'vitest';
import { InstantsTicketServiceManager } from './InstantsTicketServiceManager';

const { getInstantTicket } = InstantsTicketServiceManager;
/**
 * Months count from zero, so this is 5 March 2026, local time.
 */
const launch = new Date(2026, 2, 5).getTime();
const tier = (tierNumber: number, prizeAmount: number, winningTickets = 10) => ({
  tierNumber,
  prizeAmount,
  winningTickets,
  paidTickets: 1,
});
const ticket = (gameId: string, changes: object = {}) => ({ gameId, ticketPrice: 100, launchDate: launch, ...changes });

it('lists what is on sale by the platform’s clock, the newest first, the same from the copy on the phone', async () => {
  // The stored platform time, one second after the launch, is the "now" against which launch dates
  // are judged.
  store.set('ktsSystemDate', launch + 1000);
  // The first 001 wins over its duplicate, so the price stays 100. 002 launches exactly now and is
  // listed; 003 is one millisecond too late. A closed game and one with price 0 drop out. Tiers 1
  // and 3 share the prize 500 and merge under number 1, with 10 + 5 = 15 winning and 1 + 1 = 2
  // paid tickets; tier 4 has no prize and goes.
  const games = [
    ticket('001', { prizeTiers: [tier(1, 500), tier(2, 1000), tier(3, 500, 5), tier(4, 0)] }),
    ticket('001', { ticketPrice: 900 }),
    ticket('002', { launchDate: launch + 1000, validationStatus: null }),
    ticket('003', { launchDate: launch + 1001 }),
    ticket('004', { validationStatus: 'CLOSED' }),
    ticket('005', { ticketPrice: 0 }),
  ];
  const { requests } = fakeServer({ 'GET /instant-games/games': { body: { games } } });
  const read = async () => (await getInstantTicket()).model.models.map(({ attributes }) => attributes);
  const listed = await read();
  expect(listed).toMatchObject([
    { gameId: '002', prizeTiers: [] },
    {
      gameId: '001',
      ticketPrice: 100,
      launchDate: new Date(2026, 2, 6).getTime(),
      prizeTiers: [{ tierNumber: 1, prizeAmount: 500, winningTickets: 15, paidTickets: 2 }, tier(2, 1000)],
    },
  ]);
  expect(await read()).toEqual(listed);
  expect(requests).toHaveLength(1);
});

// A catalog that is empty after filtering is an error as well, with a text of its own, so callers
// can tell it from a failed request.
it.each([
  [
    'nothing is on sale',
    { body: { games: [ticket('1', { validationStatus: 'DISABLED' })] } },
    'No scratch games available!',
  ],
  ['the platform fails', { status: 500 }, "Couldn't get scratch games!"],
])('says so when %s', async (_name, reply, text) => {
  fakeServer({ 'GET /instant-games/games': reply });
  await expect(getInstantTicket()).rejects.toThrow(text);
});

// Without a `pin` the body holds the barcode alone, and the quote in it must arrive unchanged.
it('sends a hidden number only with a ticket that was typed', async () => {
  const { requests } = fakeServer({ 'POST /instant-games/tickets/inquire': { body: [{}] } });
  await InstantGamesTicketsServiceManager.searchInstantTicket('12"3');
  await InstantGamesTicketsServiceManager.searchInstantTicket('123', '246');
  expect(requests.map(({ body }) => body)).toEqual([
    { barcode: '12"3' },
    { barcode: '123', virn: 'manual', pin: '246' },
  ]);
});
