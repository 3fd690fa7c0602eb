/*
 * Renders a transaction's amount in points if it has any and otherwise as money, in a span whose
 * class depends on the transaction's type.
 */
import type { LotteryTransaction } from 'site/externalServices/qb/js/models/PlayerWagerModel';
import { html } from 'site/js/utils/common/html';
import { HistoryUtils } from '../../utils/HistoryUtils';

type Paid = Partial<
  Pick<LotteryTransaction, 'lotteryTransactionType' | 'transactionAmount' | 'transactionPointAmount'>
>;

/** With a sign for the way it went; what was free went none. */
export const AmountTmpl = ({ lotteryTransactionType, transactionAmount, transactionPointAmount: points = 0 }: Paid) => {
  // May come out as false, 0 or undefined when nothing was moved, which the fallback below keeps
  // out of the class attribute.
  const way = (points > 0 || transactionAmount) && HistoryUtils.getTransactionTypeClass(lotteryTransactionType);
  return html`
    <span class="${way || ''}">${points > 0 ? HistoryUtils.pointsText(points) : HistoryUtils.moneyText(transactionAmount)}</span>`;
};
