import dayjs from 'dayjs';
import timezone from 'dayjs/plugin/timezone';
import utc from 'dayjs/plugin/utc';
import { deployment } from 'deployment';
import { gameRuleSets, type RuleSet } from 'site/externalServices/qb/js/mock/api/v1/draw-games/rules/ruleSets';

dayjs.extend(utc);
dayjs.extend(timezone);

const minute = 60_000;
const hour = 60 * minute;
const day = 24 * hour;
const pastDraws = 5;

/** Whole dollars. A game without one pays fixed prizes. */
const jackpots: Record<string, number | undefined> = {
  pwrb: 284_000_000,
  mega: 157_000_000,
  loto: 6_350_000,
  csh5: 112_000,
  'Euro Jackpot': 41_000_000,
  'Euro Millions': 98_000_000,
};
const drawnTwiceAWeek = ['pwrb', 'mega', 'loto'];
/** Parts of the app know keno by other names than the platform's. */
const names = (gameId: string) => (gameId === 'keno' ? ['keno', 'Keno', 'Zuzez Ivur'] : [gameId]);

interface Result {
  primary: string[];
  primaryRevealOrder: string[];
  secondary?: string[];
  multiplier?: string;
  prizeTierId: 'Regular' | 'Double Play';
  drawType: 'normal';
}

export interface Draw {
  gameName: string;
  id: string;
  name?: string;
  status: 'OPEN' | 'PAYABLE' | 'CLOSED';
  openTime: number;
  closeTime: number;
  drawTime: number;
  wagerCloseTime: number;
  wagerAvailable: boolean;
  subscriptionAvailable: boolean;
  estimatedJackpot?: number;
  gameRuleSet: RuleSet;
  results: Result[];
  prizeTiers: object[];
}

/** The same numbers for the same draw, whenever it is asked for. */
const numbersOf = (seed: string) => {
  let state = [...seed].reduce((hash, letter) => Math.imul(hash ^ letter.charCodeAt(0), 16777619), 2166136261);
  return (below: number) => {
    state = (Math.imul(state, 1664525) + 1013904223) >>> 0;
    return Math.floor((state / 2 ** 32) * below);
  };
};

const take = (count: number, low: number, high: number, random: (below: number) => number) => {
  const balls = Array.from({ length: high - low + 1 }, (_, index) => String(low + index));
  return Array.from({ length: count }, () => balls.splice(random(balls.length), 1)[0] as string);
};

const ascending = (numbers: readonly string[]) => [...numbers].sort((one, other) => Number(one) - Number(other));

const resultOf = (rules: RuleSet, id: string, prizeTierId: Result['prizeTierId']): Result => {
  const random = numbersOf(`${rules.gameId} ${id} ${prizeTierId}`);
  if (rules.drawNames) {
    const digits = Array.from({ length: rules.minPrimarySelections }, () => random(10)).join('');
    return { primary: [digits], primaryRevealOrder: [digits], prizeTierId, drawType: 'normal' };
  }
  const drawn = take(
    rules.gameId === 'keno' ? 20 : rules.maxPrimarySelections,
    rules.primarySelectionsLowNumber,
    rules.primarySelectionsHighNumber,
    random,
  );
  return {
    primary: ascending(drawn),
    primaryRevealOrder: drawn,
    ...(rules.minSecondarySelections && {
      secondary: ascending(take(rules.minSecondarySelections, 1, rules.secondarySelectionsHighNumber ?? 1, random)),
    }),
    ...(rules.multiplierPrice && { multiplier: String(2 + random(4)) }),
    prizeTierId,
    drawType: 'normal',
  };
};

const resultsOf = (rules: RuleSet, id: string) => {
  const regular = resultOf(rules, id, 'Regular');
  return rules.gameId === 'pwrb' ? [regular, resultOf(rules, id, 'Double Play')] : [regular];
};

const knownTimes = new Map<string, number>();

/** When a clock in the lottery's zone shows this date and time. The same few are asked for with every reply. */
const timeOf = (local: string) => {
  const time = knownTimes.get(local) ?? dayjs.tz(local, deployment.timeZone).valueOf();
  knownTimes.set(local, time);
  return time;
};

const daysBefore = (date: string, days: number) => new Date(Date.parse(date) - days * day).toISOString().slice(0, 10);

/** The last draws, newest first. */
const pastTimes = (rules: RuleSet, now: number, today: string) => {
  if (rules.gameId === 'keno') {
    const last = Math.floor(now / (4 * minute)) * 4 * minute;
    return Array.from({ length: pastDraws }, (_, index) => last - index * 4 * minute);
  }
  const clocks = rules.drawNames ? ['21:22', '12:40'] : ['21:59'];
  const gap = drawnTwiceAWeek.includes(rules.gameId) ? 3 : 1;
  const days = Array.from({ length: pastDraws }, (_, index) => daysBefore(today, 1 + index * gap));
  return days.flatMap((date) => clocks.map((clock) => timeOf(`${date} ${clock}`)));
};

const numberOf = (rules: RuleSet, time: number) => Math.floor(time / (rules.gameId === 'keno' ? 4 * minute : hour));

const drawsOf = (rules: RuleSet, now: number, today: string): Draw[] => {
  const isWeekly = drawnTwiceAWeek.includes(rules.gameId);
  const closeTime = now + (isWeekly ? 2 * day : hour);
  const open: Draw = {
    gameName: rules.gameId,
    id: String(numberOf(rules, closeTime)),
    status: 'OPEN',
    openTime: now - (isWeekly ? day : hour),
    closeTime,
    drawTime: closeTime,
    wagerCloseTime: closeTime,
    wagerAvailable: true,
    subscriptionAvailable: true,
    estimatedJackpot: jackpots[rules.gameId],
    gameRuleSet: rules,
    results: [],
    prizeTiers: [],
  };
  const past = pastTimes(rules, now, today).map((time, index): Draw => {
    const id = String(numberOf(rules, time));
    return {
      ...open,
      id,
      ...(rules.drawNames && { name: rules.drawNames[index % 2] }),
      status: 'PAYABLE',
      openTime: time - (isWeekly ? 3 * day : day),
      closeTime: time,
      drawTime: time,
      wagerCloseTime: time,
      wagerAvailable: false,
      subscriptionAvailable: false,
      results: resultsOf(rules, id),
    };
  });
  return [open, ...past].flatMap((draw) => names(rules.gameId).map((gameName) => ({ ...draw, gameName })));
};

/** One open draw for each game and its last ones, as of now. */
export const drawList = (now = Date.now()) => {
  const today = dayjs(now).tz(deployment.timeZone).format('YYYY-MM-DD');
  return gameRuleSets.flatMap((rules) => drawsOf(rules, now, today));
};
