import type { LotteryTransaction } from 'site/externalServices/qb/js/models/PlayerWagerModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { UserError } from 'site/js/utils/messages/UserError';
import { common } from 'site/nls/i18n';
import { TransactionDetailTmpl } from '../templates/TransactionDetailTmpl';
import { EntryView } from './EntryView';

/** What happened to the tickets behind a payment. */
export class TransactionDetailView extends EntryView<readonly LotteryTransaction[]> {
  override readonly title = common.myTransactions.transactionDetailsTitle;
  override readonly backUrl = '#player/mytransactions';
  override readonly getTemplate = TransactionDetailTmpl;

  override async read(id: string) {
    const { response } = await externalservicemanager.getPlayerTransactionDetailsItem(id);
    const { transactions = [] } = response;
    if (!transactions[0]?.globalTransId) throw new UserError(common.historyDataNotFound);
    return transactions;
  }

  /** Whatever the reason: the central system may just be late. */
  override textOf() {
    return common.historyDataNotFound;
  }
}
