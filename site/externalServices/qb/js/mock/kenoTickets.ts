import { resultsOf } from './api/v1/draw-games/draws/results';
import { nextDraw, slotOf } from './api/v1/draw-games/draws/schedule';
import { rulesOf } from './api/v1/draw-games/rules/ruleSets';
import { numbersWith } from './letHit';
import { type LotteryTransaction, prizeOf, saleOf } from './lotteryTransactions';
import { prizesIn } from './prizes';
import { paid } from './purchases';

const minute = 60_000;
const game = 'keno';

/** One ticket is bought before each draw: two of them always run. */
const drawsOfTicket = 3;

interface Fate {
  spots: number;
  multiplier?: boolean;
  quickpick?: boolean;
  /** How many numbers are right in the first draw: all of them, or none. */
  hits: number;
}

/** One after the other: what wins is small enough to be paid, or has to be claimed. */
const fates: [Fate, Fate, Fate] = [
  { spots: 9, hits: 0, multiplier: true, quickpick: true },
  { spots: 4, hits: 4 },
  { spots: 8, hits: 8 },
];

/** The ticket that begins with the draw of that number. */
const ticketFrom = (number: number): LotteryTransaction[] => {
  const draws = Array.from({ length: drawsOfTicket }, (_, draw) => slotOf(game, number + draw));
  const { spots, hits, multiplier = false, quickpick = false } = fates[number % fates.length] as Fate;
  const rules = rulesOf(game);
  const drawn = draws.map((draw) => resultsOf(rules, draw.number)[0].primary);
  const primarySelections = numbersWith(hits, spots, rules.primarySelectionsHighNumber, drawn);
  const time = slotOf(game, number).time - 2 * minute;
  const id = 1_000_000 + (1 + drawsOfTicket) * number;
  const wager = {
    type: 'NORMAL',
    gameName: game,
    duration: drawsOfTicket,
    delay: 0,
    price: (multiplier ? 200 : 100) * drawsOfTicket,
    stake: 100,
    boards: [{ betType: 'Reg', multiplier, primarySelections, quickpick }],
    status: null,
    error: null,
  };
  const sale = saleOf(
    {
      wager,
      payment: paid(wager.price),
      draws,
      time,
      uuid: `I6-${Math.floor(time / (24 * 60 * minute))}-${id}-1-22`,
      serial: String(46_000_000 + number),
      globalTransId: `${String(number).padStart(8, '0')}-0000-4000-8000-000000000022`,
    },
    id,
  );
  const prizes = draws.flatMap((draw) =>
    prizesIn(wager, draw.number).map((prize) => ({ ...prize, draw: draw.number, time: draw.time })),
  );
  return [...prizes.map((prize, index) => prizeOf(sale, id + 1 + index, prize)), sale];
};

/**
 * Keno tickets that the player bought at a retailer's, as they stand now. The newest two run; of the others one has
 * lost, one was paid and one has a prize to be claimed.
 */
export const kenoTickets = () => {
  const lastDrawn = nextDraw(game).number - 1;
  return [0, 1, 2, 3, 4].flatMap((age) => ticketFrom(lastDrawn - age));
};
