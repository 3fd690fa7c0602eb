/*
 * Reads the wallet's history for `HistoryTab`, by period and page alone; it offers neither types
 * nor games to choose from.
 */
import type { AccountTransaction } from 'site/externalServices/qb/js/models/PlayerTransactionsCollection';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { TransactionItemTmpl } from '../templates/TransactionItemTmpl';
import { type HistoryQuery, HistoryTab } from './HistoryTab';

/** What came into the player's wallet, and what went out. */
export class TransactionHistoryTab extends HistoryTab<AccountTransaction> {
  /**
   * With the oldest first, `HistoryTab` therefore reads all the pages before it shows an entry;
   * otherwise it reads them as they are asked for.
   */
  override readonly isSortedWhole = true;
  override readonly dateField = 'transactionDate';
  override readonly itemTemplate = TransactionItemTmpl;

  override async read({ from, to }: HistoryQuery, page: number) {
    const { model, response } = await externalservicemanager.getPlayerTransactionHistory(from, to, false, page);
    return { ...response, items: model.models.map(({ attributes }) => attributes as AccountTransaction) };
  }
}
