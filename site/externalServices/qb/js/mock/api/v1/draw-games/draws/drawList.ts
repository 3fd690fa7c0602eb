import { gameRuleSets, type RuleSet } from 'site/externalServices/qb/js/mock/api/v1/draw-games/rules/ruleSets';
import type { DrawInfo } from 'site/externalServices/qb/js/models/DrawInfoModel';
import { prizeTiersOf } from './prizeTiers';
import { type Result, resultsOf } from './results';
import { type DrawSlot, nextDraw, slotOf } from './schedule';

const day = 86_400_000;

/** Whole dollars. A game without one pays fixed prizes. */
const jackpots: Record<string, number | undefined> = {
  pwrb: 284_000_000,
  mega: 157_000_000,
  loto: 6_350_000,
  csh5: 112_000,
  'Euro Jackpot': 41_000_000,
  'Euro Millions': 98_000_000,
};

/** Of the newest past draw of these games the numbers, or the prizes, are not out yet. */
const late = { numbers: 'life', prizes: 'csh5' };

/** When the prizes of a draw are out. */
export const payTimeOf = (gameId: string, number: number) =>
  slotOf(gameId, Object.values(late).includes(gameId) ? number + 1 : number).time;

export interface Draw extends Omit<DrawInfo, 'estimatedJackpot'> {
  id: string;
  status: 'OPEN' | 'PAYABLE' | 'CLOSED';
  closeTime: number;
  drawTime: number;
  estimatedJackpot?: number;
  results: Result[];
}

/** One draw, as it stands at that time. */
export const drawOf = (rules: RuleSet, { number, time, name }: DrawSlot, now = Date.now()): Draw => {
  const { gameId } = rules;
  const isOpen = time > now;
  const isPaid = payTimeOf(gameId, number) <= now;
  const estimatedJackpot = jackpots[gameId];
  const results = isOpen || (!isPaid && gameId === late.numbers) ? [] : resultsOf(rules, number);
  return {
    gameName: gameId,
    id: String(number),
    ...(name && { name }),
    status: isOpen ? 'OPEN' : 'PAYABLE',
    openTime: time - 3 * day,
    closeTime: time,
    drawTime: time,
    wagerCloseTime: time,
    wagerAvailable: isOpen,
    subscriptionAvailable: isOpen,
    estimatedJackpot,
    // Nobody plays by those of a past draw, and a reply has many of them.
    ...(isOpen && { gameRuleSet: rules }),
    results,
    prizeTiers: isPaid ? prizeTiersOf(rules, number, Number(results[0]?.multiplier), estimatedJackpot) : [],
  };
};

interface Wanted {
  games?: readonly RuleSet[];
  /** How many draws of each game, before and after this time. */
  previous?: number;
  next?: number;
  from?: number;
}

/** The draws of each game, the oldest first; each is made when it is asked for. */
export const drawList = ({ games = gameRuleSets, previous = 0, next = 1, from = Date.now() }: Wanted = {}) =>
  games.flatMap((rules) => {
    const first = nextDraw(rules.gameId, from).number - previous;
    return Array.from({ length: previous + next }, (_, index) => {
      const slot = slotOf(rules.gameId, first + index);
      return { time: slot.time, at: (now?: number) => drawOf(rules, slot, now) };
    });
  });
