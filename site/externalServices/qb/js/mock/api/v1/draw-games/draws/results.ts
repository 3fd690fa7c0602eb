/*
 * Computes a draw's numbers from a seed made of game, draw number and kind of result, with nothing
 * stored. The same draw therefore comes out alike in whatever order draws are asked for. Within
 * one result the order of the dice calls matters: one more call, or one moved, changes the values
 * after it.
 */
import type { RuleSet } from 'site/externalServices/qb/js/mock/api/v1/draw-games/rules/ruleSets';
import type { DrawResult } from 'site/externalServices/qb/js/models/DrawInfoModel';

export interface Result extends DrawResult {
  primary: string[];
  prizeTierId: 'Regular' | 'Double Play';
}

/** Random numbers below a given one, which come the same for the same seed. */
export const diceOf = (seed: string) => {
  let state = [...seed].reduce((hash, letter) => Math.imul(hash ^ letter.charCodeAt(0), 16777619), 2166136261);
  return (below: number) => {
    // The shift makes the state unsigned, so the quotient below stays from 0 to under 1 and the
    // result under `below`. A state of 2 ** 31 with `below` 10 gives 5.
    state = (Math.imul(state, 1664525) + 1013904223) >>> 0;
    return Math.floor((state / 2 ** 32) * below);
  };
};

type Dice = ReturnType<typeof diceOf>;

const take = (count: number, low: number, high: number, dice: Dice) => {
  const balls = Array.from({ length: high - low + 1 }, (_, index) => String(low + index));
  // Each ball is removed as it is drawn, so none comes twice. `count` must not exceed the size of
  // the range, or the cast would hide undefined entries.
  return Array.from({ length: count }, () => balls.splice(dice(balls.length), 1)[0] as string);
};

/**
 * Compares as numbers, since text would put "10" before "9", and sorts a copy, so the order of
 * drawing survives for `primaryRevealOrder`.
 */
const ascending = (numbers: readonly string[]) => [...numbers].sort((one, other) => Number(one) - Number(other));

const resultOf = (rules: RuleSet, number: number, prizeTierId: Result['prizeTierId']): Result => {
  const dice = diceOf(`${rules.gameId} ${number} ${prizeTierId}`);
  if (rules.drawNames) {
    // Digits may repeat, and as text they keep leading zeros: 0, 4 and 7 make "047".
    const digits = Array.from({ length: rules.minPrimarySelections }, () => dice(10)).join('');
    return { primary: [digits], primaryRevealOrder: [digits], prizeTierId, drawType: 'normal' };
  }
  const isKeno = rules.gameId === 'keno';
  const count = isKeno ? 20 : rules.maxPrimarySelections;
  const drawn = take(count, rules.primarySelectionsLowNumber, rules.primarySelectionsHighNumber, dice);
  // Keno's secondary numbers are the last two drawn, taken before sorting; they remain among the
  // twenty.
  const secondary = isKeno
    ? drawn.slice(-2)
    : ascending(take(rules.minSecondarySelections ?? 0, 1, rules.secondarySelectionsHighNumber ?? 1, dice));
  // Rolled after the balls, so whether a game has a multiplier doesn't change its numbers.
  const multipliers = isKeno ? ['1', '2', '3', '5', '10'] : ['2', '3', '4', '5'];
  return {
    primary: ascending(drawn),
    primaryRevealOrder: drawn,
    ...(secondary.length && { secondary }),
    ...(rules.multiplierPrice && { multiplier: multipliers[dice(multipliers.length)] }),
    prizeTierId,
    drawType: 'normal',
  };
};

/** What is drawn under a number, also before its time has come. */
export const resultsOf = (rules: RuleSet, number: number): [Result, ...Result[]] => {
  // The regular result stays first: `drawOf` reads the multiplier for the prizes from it.
  const regular = resultOf(rules, number, 'Regular');
  return rules.gameId === 'pwrb' ? [regular, resultOf(rules, number, 'Double Play')] : [regular];
};
