/*
 * Reads the history of points for `HistoryTab`. The request carries only the period and the page;
 * the type is applied to the reply afterwards, by the filter manager of the points page, so the
 * query's own `type` and `product` have no effect.
 */
import type { AccountTransaction } from 'site/externalServices/qb/js/models/PlayerTransactionsCollection';
import { LoyaltyServiceManager } from 'site/externalServices/qb/js/services/v2/players/self/loyalty/LoyaltyServiceManager';
import { LoyaltyHistoryFilterManager } from 'site/packages/player/rewards/filters/utils/LoyaltyHistoryFilterManager';
import { LoyaltyHistoryItemTmpl } from 'site/packages/player/rewards/templates/LoyaltyHistoryItemTmpl';
import { type HistoryQuery, HistoryTab } from './HistoryTab';

/** Points earned and spent, of the type that was chosen on the page of the points. */
export class RewardsClubTab extends HistoryTab<AccountTransaction> {
  override readonly isSortedWhole = true;
  override readonly dateField = 'transactionDate';
  override readonly itemTemplate = LoyaltyHistoryItemTmpl;

  override async read({ from, to }: HistoryQuery, page: number) {
    const { model, response } = await LoyaltyServiceManager.getPlayerLoyaltyHistory(from, to, false, page);
    const transactions = model.models.map(({ attributes }) => attributes as AccountTransaction);
    const { all: items } = LoyaltyHistoryFilterManager.getFilteredCollection(transactions);
    // `records` keeps the transactions from before the filter, since `items` can be empty although
    // the reply had entries.
    return { ...response, items, records: transactions };
  }
}
