/*
 * Builds the starting attributes of a new wager from a ticket already shown. The two exported
 * functions differ in what they read: one takes the multiplier from "Yes" and fixes the duration
 * at 1, the other takes it from "1" and the duration from the card. Both hand a common shape to
 * `choicesOf`.
 */
import type { WagerAttributes } from 'site/externalServices/qb/js/models/WagerModel';
import type { KenoTicketCard } from './KenoTicketDraw';
import type { PreviousDrawCard } from './previousDraws';

interface Play {
  numbers: readonly string[];
  isQuickPick: boolean;
  multiplier: boolean;
  amountPerDraw: number;
  duration: number;
}

/**
 * With no numbers there are no rows at all, rather than one row that is empty. Otherwise the
 * numbers share one row and one quick-pick flag.
 */
const choicesOf = ({ numbers, isQuickPick, multiplier, amountPerDraw, duration }: Play): Partial<WagerAttributes> => ({
  duration,
  multiplier,
  amountPerDraw,
  rows: numbers.length
    ? [{ primary: numbers.map((number) => ({ number: Number(number), quickPick: isQuickPick })), secondary: [] }]
    : [],
});

/** What a new wager begins with that plays a ticket's numbers in one more draw. */
export const playOnceMore = ({ numbers, qp, multi, amountPerDraw }: KenoTicketCard) =>
  choicesOf({
    numbers,
    isQuickPick: qp,
    multiplier: multi === 'Yes',
    amountPerDraw,
    duration: 1,
  });

/** As the whole ticket was. */
export const playAgain = ({ numbers, qp, multiplay, amountPerDraw, noOfDraws }: PreviousDrawCard) =>
  choicesOf({
    numbers,
    isQuickPick: qp,
    multiplier: multiplay === '1',
    amountPerDraw,
    duration: Number(noOfDraws),
  });
