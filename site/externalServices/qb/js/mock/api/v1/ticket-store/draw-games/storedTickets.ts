import { drawsOfWager } from 'site/externalServices/qb/js/mock/api/v1/draw-games/draws/schedule';
import { PlayerPart } from 'site/externalServices/qb/js/mock/DemoPlayers';
import { wagerFor } from 'site/externalServices/qb/js/mock/demoPurchases';
import { gameOf } from 'site/externalServices/qb/js/mock/games';
import { letWin } from 'site/externalServices/qb/js/mock/letWin';
import type { PlayerTicket, StoredWager } from 'site/externalServices/qb/js/models/PlayerTicketModel';

const day = 86_400_000;

interface Bought {
  id: string;
  gameName: string;
  serialNumber: string;
  duration: number;
  daysAgo?: number;
  /** So many numbers of the first draw are on the ticket, which won $2.00. */
  hits?: number;
}

/** A ticket's wager, with its prizes in the draws that are over. */
export const storedWager = ({ id, gameName, serialNumber, duration, daysAgo = 0, hits }: Bought): StoredWager => {
  const time = Date.now() - daysAgo * day;
  const wager = wagerFor(gameName, { duration });
  if (hits) letWin(wager, hits, time);
  const draws = drawsOfWager(gameName, duration, time);
  const drawIds = draws.map(({ number }) => String(number));
  return {
    ...wager,
    id,
    status: 'ACTIVE',
    serialNumber,
    ...(duration > 1 ? { drawIds } : { drawId: drawIds[0] }),
    addonPlayed: false,
    freeTicketRequest: false,
    prizes: draws
      .filter((draw) => draw.time < Date.now())
      .map(({ number }, index) => ({ drawId: String(number), amount: hits && index === 0 ? 200 : 0 })),
    webCode: `MT&7-${id.slice(-5).padStart(5, '0')}-Q8X&`,
    correlationId: `I6-${Math.floor(time / day)}-${id}-1-${gameOf(gameName).product}`,
  };
};

const demoTickets = (): PlayerTicket[] =>
  [
    { id: '2899', gameName: 'pwrb', serialNumber: '747-10002899-12', duration: 4, daysAgo: 8, hits: 3 },
    { id: '2900', gameName: 'pwrb', serialNumber: '747-10002900-12', duration: 4, daysAgo: 8 },
    { id: '1958', gameName: 'mega', serialNumber: '747-10001958-20', duration: 1 },
  ].map((bought) => ({ ticketType: 'DIGITAL', wager: storedWager(bought), sentToSecondChance: false }));

/** The tickets that a player keeps. */
export const storedTickets = new PlayerPart('storedTickets', ({ profile }) =>
  profile.userName === 'Demo' ? demoTickets() : [],
);

/** What was found of paper tickets, by their serial numbers. */
export const foundTickets = new PlayerPart<Record<string, StoredWager | undefined>>('foundTickets', () => ({}));
