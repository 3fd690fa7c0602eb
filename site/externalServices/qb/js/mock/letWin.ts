/*
 * Rewrites the first board of the given wager in place, so that it matches a chosen count of the
 * next draw's primary numbers, and returns that draw with its division and share.
 */
import { prizeTiersOf } from './api/v1/draw-games/draws/prizeTiers';
import { resultsOf } from './api/v1/draw-games/draws/results';
import { drawsOfWager } from './api/v1/draw-games/draws/schedule';
import { rulesOf } from './api/v1/draw-games/rules/ruleSets';
import type { SentWager, Win } from './lotteryTransactions';

const numbersWithout = (high: number, drawn: readonly string[]) =>
  Array.from({ length: high }, (_, index) => String(index + 1)).filter((number) => !drawn.includes(number));

/** Puts so many of the numbers drawn next into the first play of a wager, and tells what that wins. */
export const letWin = (wager: SentWager, hits: number, time: number): Win => {
  const rules = rulesOf(wager.gameName ?? '');
  const { minPrimarySelections: count, primarySelectionsHighNumber: high, secondarySelectionsHighNumber = 0 } = rules;
  const [draw] = drawsOfWager(rules.gameId, 1, time, wager.drawNames);
  const board = wager.boards[0];
  if (!draw || !board) throw new Error('there is no play that could win');
  const [{ primary, secondary = [] }] = resultsOf(rules, draw.number);
  // With 3 hits of 5, the first three drawn numbers are joined by the two lowest that were not
  // drawn.
  const numbers = [...primary.slice(0, hits), ...numbersWithout(high, primary).slice(0, count - hits)];
  board.primarySelections = numbers.toSorted((one, other) => Number(one) - Number(other));
  // None of these match; without secondary numbers the list is empty.
  board.secondarySelections = numbersWithout(secondarySelectionsHighNumber, secondary).slice(0, secondary.length);
  const division = `${hits}/${count}`;
  const tier = prizeTiersOf(rules, draw.number).find(({ name }) => name?.trim() === division);
  // A division without a tier of that name wins 0.
  return { draw, division, amount: tier?.shareAmount ?? 0 };
};
