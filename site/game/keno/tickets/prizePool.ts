import { common } from 'site/nls/i18n';
import { type KenoOddsRow, prizeFor } from '../utils/readKenoOdds';

const numbersDrawn = 20;

export interface StakedPlay {
  spots: number;
  numbers: readonly string[];
  /** Cents, without add-ons. */
  amountPerDraw: number;
}

/** The first prize of the pay table that a play can still win, once these numbers are drawn. */
export const getTicketPrizePool = (
  odds: readonly KenoOddsRow[],
  { spots, numbers, amountPerDraw }: StakedPlay,
  drawn: readonly number[] = [],
): string => {
  const { matches = [], winningValues = [] } = odds.find((row) => row.spots === String(spots)) ?? {};
  const matched = numbers.filter((number) => drawn.includes(Number(number))).length;
  const best = matched + numbersDrawn - drawn.length;
  const level = matches.findIndex((match) => matched <= Number(match) && Number(match) <= best);
  return `${common.currencySymbol}${prizeFor(winningValues[level] ?? '0', amountPerDraw)}`;
};
