import { common } from 'site/nls/i18n';
import type { KenoOddsRow } from '../utils/readKenoOdds';

const numbersDrawn = 20;

interface Play {
  spots: number;
  numbers: readonly string[];
}

/** The first prize of the pay table that a play can still win, once these numbers are drawn. */
export const getTicketPrizePool = (
  odds: readonly KenoOddsRow[],
  { spots, numbers }: Play,
  drawn: readonly number[] = [],
): string => {
  const { matches = [], winningValues = [] } = odds.find((row) => row.spots === String(spots)) ?? {};
  const matched = numbers.filter((number) => drawn.includes(Number(number))).length;
  const best = matched + numbersDrawn - drawn.length;
  const level = matches.findIndex((match) => matched <= Number(match) && Number(match) <= best);
  return winningValues[level] ?? `${common.currencySymbol}0`;
};
