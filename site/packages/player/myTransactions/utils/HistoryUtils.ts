import { commonutils } from 'site/js/utils/common/CommonUtils';
import { common } from 'site/nls/i18n';

const classes: Record<string, string | undefined> = {
  VALIDATION: 'amount-credit',
  // A prize, too, but one that has to be fetched.
  CLAIM: 'amount-credit',
  CANCELLATION: 'amount-cancel',
};

const { currencyHistoryFormatted, withSign } = commonutils;

const dateText = (time: number, pattern: string) => commonutils.formatDate(time, pattern) || common.dateNotAvailable;

export const HistoryUtils = {
  /** The style class of an amount, by the type of its lottery transaction. */
  getTransactionTypeClass: (type?: string | null) => classes[type?.toUpperCase() ?? ''] ?? 'amount-debit',

  /** "VALIDATION" reads "Validation". */
  getTransactionTypeName: (type?: string | null) =>
    type ? type.charAt(0).toUpperCase() + type.slice(1).toLowerCase() : '',

  /** Why something was not sold, or how it is paid back: "REFUNDED" reads "Refunded". */
  unsoldText: (status?: string) =>
    status === 'TO_VOID' ? common.myTransactions.beingVoided : HistoryUtils.getTransactionTypeName(status),

  /** How much it was, whichever way it went: "$1,234.50". */
  moneyText: (cents?: number) => withSign(currencyHistoryFormatted(cents, true)),

  pointsText: (points: number) => (Number.isNaN(points) ? '' : `${points} ${common.pointSymbol}`),

  dayText: (time: number) => dateText(time, common.dateFormats.myTransactionsGroupHeaderDateFormat),

  /** "03/05/2026" */
  shortDateText: (time?: number) =>
    commonutils.formatDate(time, common.dateFormats.myTransactionsTransactionDetailDateFormat),

  /** "05 Mar 2026 at 18:04:11" */
  dayAndTimeText: (time: number) =>
    dateText(time, `${common.dateFormats.myTransactionsGroupHeaderDateFormat} [at] HH:mm:ss`),
};
