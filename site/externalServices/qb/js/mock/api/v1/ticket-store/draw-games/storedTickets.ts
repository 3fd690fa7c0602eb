import { resultsOf } from 'site/externalServices/qb/js/mock/api/v1/draw-games/draws/results';
import { nextDraw, slotOf } from 'site/externalServices/qb/js/mock/api/v1/draw-games/draws/schedule';
import { rulesOf } from 'site/externalServices/qb/js/mock/api/v1/draw-games/rules/ruleSets';
import { type DemoPlayer, PlayerPart, players } from 'site/externalServices/qb/js/mock/DemoPlayers';
import { wagerFor } from 'site/externalServices/qb/js/mock/demoPurchases';
import { gameOf } from 'site/externalServices/qb/js/mock/games';
import { ledger, type Subscription } from 'site/externalServices/qb/js/mock/ledger';
import { letHit } from 'site/externalServices/qb/js/mock/letHit';
import { prizesSoFar } from 'site/externalServices/qb/js/mock/prizes';
import type { PlayerTicket, StoredWager } from 'site/externalServices/qb/js/models/PlayerTicketModel';

const day = 86_400_000;

interface Bought {
  id: string;
  gameName: string;
  serialNumber: string;
  duration: number;
  /** How many of the ticket's draws are over. */
  drawn?: number;
  /** The number of its first draw, where that does not follow from `drawn`. */
  first?: number;
  /** So many numbers of the first draw are on the ticket; left to chance when absent. */
  hits?: number;
  multiplier?: boolean;
  changes?: Partial<StoredWager>;
}

/** As it stands today. */
export const withPrizes = (wager: StoredWager): StoredWager => ({ ...wager, prizes: prizesSoFar(wager) });

/** Enters a ticket into second chance. */
const webCodeOf = (id: string) => `MT&7-${id.slice(-5).padStart(5, '0')}-Q8X&`;

export const storedWager = ({
  id,
  gameName,
  serialNumber,
  duration,
  drawn = 0,
  first = nextDraw(gameName).number - drawn,
  hits,
  multiplier,
  changes,
}: Bought): StoredWager => {
  const { time } = slotOf(gameName, first);
  const wager = wagerFor(gameName, { duration, multiplier });
  if (hits !== undefined) letHit(wager, hits, time - 1);
  const drawIds = Array.from({ length: duration }, (_, index) => String(first + index));
  return {
    ...wager,
    id,
    status: 'ACTIVE',
    serialNumber,
    ...(duration > 1 ? { drawIds } : { drawId: drawIds[0] }),
    // The draws tell for which of the day they are.
    drawNames: [],
    addonPlayed: false,
    freeTicketRequest: false,
    webCode: webCodeOf(id),
    correlationId: `I6-${Math.floor(time / day)}-${id}-1-${gameOf(gameName).product}`,
    ...changes,
  };
};

/** A pick game's ticket has its digits as one text. */
const pickedAsDrawn = (gameName: string, drawn: number): Partial<StoredWager> => {
  const [{ primary }] = resultsOf(rulesOf(gameName), nextDraw(gameName).number - drawn);
  return {
    boards: [{ betType: 'Str', multiplier: false, primarySelections: primary, primarySelectionsQuickpicked: false }],
  };
};

/** The ticket of the game's subscription that runs. */
const subscribed = (player: DemoPlayer, gameName: string): Pick<Bought, 'duration' | 'drawn' | 'changes'> => {
  const isWanted = ({ status, wager }: Subscription) => status === 'ACTIVE' && wager.gameName === gameName;
  const subscription = ledger.of(player).subscriptions.find(isWanted);
  if (!subscription) throw new Error(`There is no subscription of ${gameName}.`);
  const { id, wager, drawTimes } = subscription;
  return {
    duration: wager.duration,
    drawn: drawTimes.filter((time) => time < Date.now()).length,
    changes: { type: 'SUBSCRIPTION', subscriptionId: id, boards: wager.boards },
  };
};

const digital = (bought: Bought, sentToSecondChance = false): PlayerTicket => ({
  ticketType: 'DIGITAL',
  wager: storedWager(bought),
  sentToSecondChance,
});

const paper = (...ticket: Parameters<typeof digital>): PlayerTicket => ({ ...digital(...ticket), ticketType: 'PAPER' });

/** What is digital was bought here, and stands in the histories, too. */
const demoTickets = (player: DemoPlayer): PlayerTicket[] => [
  paper({
    id: '2899',
    gameName: 'pwrb',
    serialNumber: '747-10002899-12',
    duration: 4,
    drawn: 2,
    hits: 3,
  }),
  paper({
    id: '2900',
    gameName: 'pwrb',
    serialNumber: '747-10002900-12',
    duration: 2,
    drawn: 2,
    hits: 0,
    multiplier: true,
  }),
  paper({ id: '1958', gameName: 'mega', serialNumber: '747-10001958-20', duration: 1 }),
  digital({
    id: '2310',
    gameName: 'pwrb',
    serialNumber: '747-10002310-12',
    ...subscribed(player, 'pwrb'),
  }),
  paper({
    id: '2412',
    gameName: 'loto',
    serialNumber: '747-10002412-8',
    duration: 2,
    drawn: 1,
    hits: 0,
    changes: { addonPlayed: true, price: 500 },
  }),
  paper({
    id: '2433',
    gameName: 'pck4',
    serialNumber: '747-10002433-14',
    duration: 1,
    drawn: 1,
    changes: pickedAsDrawn('pck4', 1),
  }),
  paper({ id: '2451', gameName: 'life', serialNumber: '747-10002451-21', duration: 1, drawn: 1, hits: 0 }),
  paper({ id: '2207', gameName: 'mega', serialNumber: '747-10002207-20', duration: 1, drawn: 2, hits: 0 }, true),
  // Its draw, always the same one, has left the list of the latest ones.
  paper({ id: '1204', gameName: 'c4l', serialNumber: '747-10001204-18', duration: 1, first: 5800, hits: 0 }),
];

/** The tickets that a player keeps. */
export const storedTickets = new PlayerPart('storedTickets', (player) =>
  player.profile.userName === 'Demo' ? demoTickets(player) : [],
);

/** With those that were bought since it was last asked for. */
export const keptTickets = () => {
  const tickets = storedTickets.of();
  const { sold } = ledger.of();
  if (!sold.length) return tickets;
  for (const { id = '', drawId, drawIds, ...wager } of sold.splice(0)) {
    const draws = drawIds ? { drawIds } : { drawId };
    const ticket = { ...wager, ...draws, id, status: 'ACTIVE', drawNames: [], webCode: webCodeOf(id) };
    tickets.push({ ticketType: 'DIGITAL', wager: ticket, sentToSecondChance: false });
  }
  players.save();
  return tickets;
};

/** What was found of paper tickets, by their serial numbers. */
export const foundTickets = new PlayerPart<Record<string, StoredWager | undefined>>('foundTickets', () => ({}));
