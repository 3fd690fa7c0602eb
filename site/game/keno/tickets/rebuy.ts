import type { WagerAttributes } from 'site/externalServices/qb/js/models/WagerModel';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import type { KenoTicketCard } from './KenoTicketDraw';
import type { PreviousDrawCard } from './previousDraws';

interface Play {
  numbers: readonly string[];
  isQuickPick: boolean;
  multiplier: boolean;
  /** Cents for one draw, with the Multiplier. */
  stake: number;
  duration: number;
}

const choicesOf = ({ numbers, isQuickPick, multiplier, stake, duration }: Play): Partial<WagerAttributes> => ({
  duration,
  multiplier,
  amountPerDraw: multiplier ? stake / 2 : stake,
  rows: numbers.length
    ? [{ primary: numbers.map((number) => ({ number: Number(number), quickPick: isQuickPick })), secondary: [] }]
    : [],
});

/** What a new wager begins with that plays a ticket's numbers in one more draw. */
export const playOnceMore = ({ numbers, qp, multi, price }: KenoTicketCard) =>
  choicesOf({
    numbers,
    isQuickPick: qp,
    multiplier: multi === 'Yes',
    stake: commonutils.currencyDollarToCentDeformatted(price.slice(1)),
    duration: 1,
  });

/** As the whole ticket was. */
export const playAgain = ({ numbers, qp, multiplay, transactionAmount, noOfDraws }: PreviousDrawCard) =>
  choicesOf({
    numbers,
    isQuickPick: qp,
    multiplier: multiplay === '1',
    stake: transactionAmount / Number(noOfDraws),
    duration: Number(noOfDraws),
  });
