import type { AccountTransaction } from 'site/externalServices/qb/js/models/PlayerTransactionsCollection';
import { PagedRecords } from 'site/js/utils/common/pages';

/** All other transactions are about money. */
const ofPoints = ['EARNED', 'REDEEMED'];

interface LoyaltyHistoryFilters {
  /** "All", or one of the types. */
  transactionType: string;
}

/** What the history of points shows. Kept for the run of the app: the player's history shows the same. */
export const LoyaltyHistoryFilterManager = {
  filters: { transactionType: 'All' } as LoyaltyHistoryFilters,

  /** Newest first. */
  getFilteredCollection(transactions: readonly AccountTransaction[], perPage = transactions.length) {
    const { transactionType } = LoyaltyHistoryFilterManager.filters;
    const types = transactionType === 'All' ? ofPoints : [transactionType];
    return new PagedRecords(transactions, {
      perPage,
      order: '-transactionDate',
      where: ({ type }) => types.includes(type),
    });
  },
};
