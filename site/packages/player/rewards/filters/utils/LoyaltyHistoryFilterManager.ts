import type { AccountTransaction } from 'site/externalServices/qb/js/models/PlayerTransactionsCollection';
import { PagedRecords } from 'site/js/utils/common/pages';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { HistoryFilters } from 'site/packages/player/myTransactions/filters/MyTransactionsFilterManager';

/** All other transactions are about money. */
const ofPoints = ['EARNED', 'REDEEMED'];
const all = 'All';

/** What the history of points shows. Kept until the player signs out: the player's history shows the same types. */
export const LoyaltyHistoryFilterManager = {
  period: new HistoryFilters('last30Days'),
  /** "All", or one of the types. */
  transactionType: all,

  resetFilters() {
    LoyaltyHistoryFilterManager.period.resetFilters();
    LoyaltyHistoryFilterManager.transactionType = all;
  },

  /** Newest first. */
  getFilteredCollection(transactions: readonly AccountTransaction[], perPage = transactions.length) {
    const { transactionType } = LoyaltyHistoryFilterManager;
    const types = transactionType === all ? ofPoints : [transactionType];
    return new PagedRecords(transactions, {
      perPage,
      order: '-transactionDate',
      where: ({ type }) => types.includes(type),
    });
  },
};

messagebus.subscribe(
  EVENTS.SESSION_LOGOUT_COMPLETE,
  LoyaltyHistoryFilterManager,
  LoyaltyHistoryFilterManager.resetFilters,
);
