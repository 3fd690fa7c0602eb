import { resultsOf } from './api/v1/draw-games/draws/results';
import { type DrawSlot, nextDraw, slotOf } from './api/v1/draw-games/draws/schedule';
import { rulesOf } from './api/v1/draw-games/rules/ruleSets';
import { type LotteryTransaction, prizeOf, saleOf } from './lotteryTransactions';
import { paid } from './purchases';

const minute = 60_000;
const game = 'keno';

const drawsOfTicket = 5;
/** The last draw of a ticket is the first of the next one: one of them always runs. */
const pace = drawsOfTicket - 1;
const spots = 4;
/** Cents for four right ones of four. */
const prize = 7200;

/** Numbers that win in the last of the draws, or in none. */
const numbersFor = (draws: readonly DrawSlot[], wins: boolean) => {
  const rules = rulesOf(game);
  const drawn = draws.map(({ number }) => resultsOf(rules, number)[0].primary);
  const timesDrawn = (ball: string) => drawn.filter((balls) => balls.includes(ball)).length;
  const all = Array.from({ length: rules.primarySelectionsHighNumber }, (_, index) => String(index + 1));
  return ((wins && drawn.at(-1)) || all).toSorted((one, other) => timesDrawn(one) - timesDrawn(other)).slice(0, spots);
};

/** A ticket by its place among all that the player ever bought: every other one wins. */
const ticketAt = (index: number): LotteryTransaction[] => {
  const draws = Array.from({ length: drawsOfTicket }, (_, draw) => slotOf(game, pace * index + draw));
  const [first, last] = [draws[0] as DrawSlot, draws.at(-1) as DrawSlot];
  const wins = index % 2 === 0;
  const time = first.time - 2 * minute;
  const id = 1_000_000 + 2 * index;
  const wager = {
    type: 'NORMAL',
    gameName: game,
    duration: drawsOfTicket,
    delay: 0,
    price: 100 * drawsOfTicket,
    stake: 100,
    boards: [{ betType: 'Reg', multiplier: false, primarySelections: numbersFor(draws, wins), quickpick: !wins }],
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
      serial: String(46_000_000 + index),
      globalTransId: `${String(index).padStart(8, '0')}-0000-4000-8000-000000000022`,
    },
    id,
  );
  if (!wins || last.time > Date.now()) return [sale];
  return [prizeOf(sale, id + 1, { draw: last, division: `${spots}/${spots}`, amount: prize }), sale];
};

/** Keno tickets that the player bought at a retailer's, as they stand now: one runs, one has lost, one was paid. */
export const kenoTickets = () => {
  const lastDrawn = nextDraw(game).number - 1;
  const newest = Math.floor(lastDrawn / pace);
  return [newest, newest - 1, newest - 2].flatMap(ticketAt);
};
