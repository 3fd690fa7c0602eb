import { resultsOf } from './api/v1/draw-games/draws/results';
import { type DrawSlot, nextDraw, slotOf } from './api/v1/draw-games/draws/schedule';
import { rulesOf } from './api/v1/draw-games/rules/ruleSets';
import { type LotteryTransaction, prizeOf, saleOf } from './lotteryTransactions';
import { paid } from './purchases';

const minute = 60_000;
const game = 'keno';

/** One ticket is bought before each draw: two of them always run. */
const drawsOfTicket = 3;

interface Fate {
  spots: number;
  multiplier?: boolean;
  quickpick?: boolean;
  /** Cents for all numbers right in the first draw; paid at once, or to be claimed. */
  prize?: number;
  isToBeClaimed?: boolean;
}

/** One after the other. */
const fates: [Fate, Fate, Fate] = [
  { spots: 9, multiplier: true, quickpick: true },
  { spots: 4, prize: 7200 },
  { spots: 8, prize: 1_200_000, isToBeClaimed: true },
];

/** Numbers that win in the first of the draws, or in none. */
const numbersFor = (draws: readonly DrawSlot[], { spots, prize }: Fate) => {
  const rules = rulesOf(game);
  const drawn = draws.map(({ number }) => resultsOf(rules, number)[0].primary);
  const timesDrawn = (ball: string) => drawn.filter((balls) => balls.includes(ball)).length;
  const all = Array.from({ length: rules.primarySelectionsHighNumber }, (_, index) => String(index + 1));
  return ((prize && drawn[0]) || all)
    .toSorted((one, other) => timesDrawn(one) - timesDrawn(other))
    .slice(0, spots)
    .toSorted((one, other) => Number(one) - Number(other));
};

/** The ticket that begins with the draw of that number. */
const ticketFrom = (number: number): LotteryTransaction[] => {
  const draws = Array.from({ length: drawsOfTicket }, (_, draw) => slotOf(game, number + draw));
  const [first, last] = [draws[0] as DrawSlot, draws.at(-1) as DrawSlot];
  const fate = fates[number % fates.length] as Fate;
  const { spots, multiplier = false, quickpick = false, prize, isToBeClaimed } = fate;
  const time = first.time - 2 * minute;
  const id = 1_000_000 + 2 * number;
  const wager = {
    type: 'NORMAL',
    gameName: game,
    duration: drawsOfTicket,
    delay: 0,
    price: (multiplier ? 200 : 100) * drawsOfTicket,
    stake: 100,
    boards: [{ betType: 'Reg', multiplier, primarySelections: numbersFor(draws, fate), quickpick }],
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
  if (!prize || last.time > Date.now()) return [sale];
  return [prizeOf(sale, id + 1, { draw: first, division: `${spots}/${spots}`, amount: prize, isToBeClaimed }), sale];
};

/**
 * Keno tickets that the player bought at a retailer's, as they stand now. The newest two run; of the others one has
 * lost, one was paid and one has a prize to be claimed.
 */
export const kenoTickets = () => {
  const lastDrawn = nextDraw(game).number - 1;
  return [0, 1, 2, 3, 4].flatMap((age) => ticketFrom(lastDrawn - age));
};
