/*
 * Builds the scratchers on sale from a compact table of ids, names, prices and prize tiers. The
 * dates are reckoned from the time of the call, so that the games never grow old, and a row's
 * place in the table decides its launch date, its sold tickets and the numbers of its tiers.
 */
import type { InstantTicket } from 'site/externalServices/qb/js/models/InstantTicketRevealSummary';

const day = 86_400_000;

/** Each prize in cents, with how many tickets win it and how many of these were paid. */
type Tier = readonly [prize: number, winning: number, paid: number];

/**
 * The low tiers that games share. They are spread behind a game's own, which keeps the prizes
 * falling from tier 1 downwards.
 */
const usual: readonly Tier[] = [
  [100, 100, 38],
  [50, 200, 130],
];
const small: readonly Tier[] = [[300, 50, 21], ...usual];

/**
 * A new game belongs at the top, because the index makes the age. Second Wind has no tiers, which
 * leaves its prizeTiers undefined, and in Called Back all five top prizes are paid.
 */
const list: readonly (readonly [id: string, name: string, price: number, tiers?: readonly Tier[]])[] = [
  ['01241', 'Triple Dollar', 300, [[100_000, 10, 5], [60_000, 20, 12], ...small]],
  ['01934', 'Lucky Clover', 500, [[50_000, 10, 9], [2000, 20, 4], [500, 50, 21], ...usual]],
  ['07777', 'Sevens Wild', 500, [[60_000, 10, 3], [1000, 20, 8], [500, 50, 21], ...usual]],
  ['00101', 'Cash 1', 100, [[500_000, 4, 1], [10_000, 40, 11], ...usual]],
  ['00109', 'Cash 9', 200, [[2_500_000, 3, 0], [20_000, 60, 22], ...small]],
  ['00212', 'Golden Harvest', 1000, [[7_500_000, 2, 1], [100_000, 12, 3], ...small]],
  ['00305', 'Winter Magic', 2000, [[30_000_000, 3, 1], [500_000, 8, 2], ...small]],
  ['00417', 'Millionaire Mile', 3000, [[100_000_000, 2, 0], [1_000_000, 10, 4], ...small]],
  ['00523', 'Prairie Bingo', 300, [[5_000_000, 2, 2], [5000, 90, 41], ...small]],
  ['00608', 'Pot of Gold', 1000, [[20_000_000, 2, 1], [50_000, 30, 9], ...small]],
  ['00715', 'Second Wind', 200],
  ['00999', 'Called Back', 100, [[10_000, 5, 5], ...usual]],
];

/** The scratchers that retailers sell, the newest first. */
export const scratchers = (now = Date.now()): InstantTicket[] =>
  list.map(([gameId, gameName, ticketPrice, tiers], index) => {
    // The first row was launched 18 days ago and each further one nine days earlier: index 3 gives
    // (3 + 2) * 9 = 45 days.
    const launchDate = now - (index + 2) * 9 * day;
    return {
      id: gameId,
      gameId,
      gameName,
      validationStatus: null as unknown as undefined,
      ticketPrice,
      launchDate,
      startDistributionDate: launchDate,
      endDistributionDate: now + 120 * day,
      disableDate: now + 300 * day,
      odds: '4.31',
      soldTickets: 100_000 + index * 12_500,
      prizeTiers: tiers?.map(([prizeAmount, winningTickets, paidTickets], tier) => ({
        tierNumber: tier + 1,
        prizeAmount,
        winningTickets,
        paidTickets,
      })),
    };
  });
