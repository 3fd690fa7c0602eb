interface KenoWager {
  id?: number;
  startDrawNumber: number;
  endDrawNumber: number;
  /** "05 10 7"; without it the wager has no play. */
  numbers?: string;
  transactionAmount?: number;
  multiplier?: 0 | 1;
}

let lastId = 0;

/** A keno wager as the platform keeps it. */
export const kenoWager = ({ numbers, multiplier = 0, transactionAmount = 100, ...wager }: KenoWager) => {
  const draws = wager.endDrawNumber - wager.startDrawNumber + 1;
  const board = numbers === undefined ? '' : `<board-data qp="true">${numbers}</board-data>`;
  return {
    id: ++lastId,
    lotteryTransactionType: 'WAGER',
    product: 22,
    transactionAmount,
    body: `<wager><multiplier>${multiplier}</multiplier><number-of-draws>${draws}</number-of-draws>${board}</wager>`,
    ...wager,
  };
};
