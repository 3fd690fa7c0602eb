import { resultsOf } from './api/v1/draw-games/draws/results';
import { drawsOfWager } from './api/v1/draw-games/draws/schedule';
import { rulesOf } from './api/v1/draw-games/rules/ruleSets';
import type { SentWager } from './lotteryTransactions';

/** Numbers of which so many are drawn in the first of the draws, and as few as can be in the others. */
export const numbersWith = (hits: number, count: number, high: number, draws: readonly (readonly string[])[]) => {
  const [first = []] = draws;
  const timesDrawn = (number: string) => draws.filter((drawn) => drawn.includes(number)).length;
  const all = Array.from({ length: high }, (_, index) => String(index + 1)).sort(
    (one, other) => timesDrawn(one) - timesDrawn(other),
  );
  const drawn = all.filter((number) => first.includes(number)).slice(0, hits);
  const others = all.filter((number) => !first.includes(number)).slice(0, count - hits);
  return [...drawn, ...others].sort((one, other) => Number(one) - Number(other));
};

/** Lets the first play of a wager that is bought at that time hit so many numbers of its first draw, and hardly any else. */
export const letHit = (wager: SentWager, hits: number, time: number) => {
  const rules = rulesOf(wager.gameName ?? '');
  const { minPrimarySelections, primarySelectionsHighNumber } = rules;
  const { minSecondarySelections = 0, secondarySelectionsHighNumber = 0 } = rules;
  const results = drawsOfWager(rules.gameId, wager.duration, time).map(({ number }) => resultsOf(rules, number)[0]);
  const primary = results.map((result) => result.primary);
  const secondary = results.map((result) => result.secondary ?? []);
  Object.assign(wager.boards[0] ?? {}, {
    primarySelections: numbersWith(hits, minPrimarySelections, primarySelectionsHighNumber, primary),
    secondarySelections: numbersWith(0, minSecondarySelections, secondarySelectionsHighNumber, secondary),
  });
};
