/*
 * Reads the wager history page by page for `HistoryTab`. Unlike the other tabs it passes on both
 * the game and the type, so the service does the narrowing.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import type { LotteryTransaction } from 'site/externalServices/qb/js/models/PlayerWagerModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { GameItemTmpl } from '../templates/GameItemTmpl';
import { type HistoryQuery, HistoryTab } from './HistoryTab';

/** The player's wagers with their prizes and cancellations, without those of subscriptions. */
export class GameHistoryTab extends HistoryTab<LotteryTransaction> {
  override readonly types = mobileconfig.myTransactionsFilters.transactionType;
  override readonly hasGames = true;
  override readonly dateField = 'transactionTimeUTC';
  override readonly itemTemplate = GameItemTmpl;

  /**
   * The entry shows the local time although the list is sorted by the UTC field; both come from
   * the same transaction.
   */
  override timeOf({ transactionTimeLocal }: LotteryTransaction) {
    return transactionTimeLocal;
  }

  override async read({ from, to, product, type }: HistoryQuery, page: number) {
    const filter = { product, lotteryTransactionType: type };
    const { getPlayerWagerHistory } = externalservicemanager;
    const { model, response } = await getPlayerWagerHistory(from, to, false, filter, undefined, page);
    // `items` stands after the spread and so wins over a field of that name in the reply;
    // `records` carries the reply's own list beside it.
    return {
      ...response,
      items: model.models.map(({ attributes }) => attributes as LotteryTransaction),
      records: response.transactions,
    };
  }
}
