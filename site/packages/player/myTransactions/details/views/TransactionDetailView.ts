import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { withoutNulls } from 'site/js/utils/common/records';
import { UserError } from 'site/js/utils/messages/UserError';
import { common } from 'site/nls/i18n';
import { type TransactionDetails, TransactionDetailTmpl } from '../templates/TransactionDetailTmpl';
import { isFailed, orderEntries } from '../utils/orderEntries';
import { EntryView } from './EntryView';

/** What happened to the tickets behind a payment, or what else was paid for. */
export class TransactionDetailView extends EntryView<TransactionDetails> {
  override readonly title = common.myTransactions.transactionDetailsTitle;
  override readonly backUrl = '#player/mytransactions';
  override readonly getTemplate = TransactionDetailTmpl;

  override async read(id: string) {
    const { response } = await externalservicemanager.getPlayerTransactionDetailsItem(id);
    const transactions = withoutNulls(response.transactions ?? []).filter(({ globalTransId }) => globalTransId);
    if (transactions.length) return { transactions, others: [] };
    const { model: order } = await externalservicemanager.getOrder(id);
    const others = orderEntries(order);
    // A wager may have its ticket soon; a gift never will, nor what was not sold.
    const isLate = !others.length || others.some((entry) => !('description' in entry || isFailed(entry)));
    if (isLate) throw new UserError(common.historyDataNotFound);
    return { transactions: [], others };
  }

  /** Whatever the reason: the central system may just be late. */
  override textOf() {
    return common.historyDataNotFound;
  }
}
