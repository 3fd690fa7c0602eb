import type { LotteryTransaction } from 'site/externalServices/qb/js/models/PlayerWagerModel';
import { html } from 'site/js/utils/common/html';
import { HistoryUtils } from '../../utils/HistoryUtils';

type Paid = Partial<
  Pick<LotteryTransaction, 'lotteryTransactionType' | 'transactionAmount' | 'transactionPointAmount'>
>;

export const AmountTmpl = ({
  lotteryTransactionType,
  transactionAmount,
  transactionPointAmount: points = 0,
}: Paid) => html`
  <span class="${HistoryUtils.getTransactionTypeClass(lotteryTransactionType)}">${points > 0 ? HistoryUtils.pointsText(points) : HistoryUtils.moneyText(transactionAmount)}</span>`;
