/*
 * Turns one transaction into the title, lines, amount and comment that the common history row,
 * HistoryItemTmpl, lays out.
 */
import type { AccountTransaction } from 'site/externalServices/qb/js/models/PlayerTransactionsCollection';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { HiddenLabelTmpl, HistoryItemTmpl } from 'site/packages/player/myTransactions/templates/HistoryItemTmpl';
import { HistoryUtils } from 'site/packages/player/myTransactions/utils/HistoryUtils';

/** Points that were earned or spent. */
export const LoyaltyHistoryItemTmpl = ({ amount, comment, transactionDate, type }: AccountTransaction) => {
  const { comments, transactionAmountParameter } = common.rewards;
  // An amount below zero is called a debit, and zero or more a credit. The number keeps its sign,
  // so -50 reads as the debit label followed by -50.
  return HistoryItemTmpl({
    title: html`${HiddenLabelTmpl(`${common.date}:`)}${HistoryUtils.dayAndTimeText(transactionDate)}`,
    lines: [html`${HiddenLabelTmpl(common.transactionType)}${type}`],
    amount: html`${amount < 0 ? common.DEBIT : common.CREDIT}: ${amount}`,
    comment: html`${comments}: ${comment}, ${transactionAmountParameter}: ${amount}`,
  });
};
