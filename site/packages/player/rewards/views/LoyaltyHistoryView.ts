/*
 * Shows the history of points in a filtered list. Each visit resets the filters, draws the page
 * and then has the list load. A type chosen in the list goes to LoyaltyHistoryFilterManager, which
 * uses it to pick the transactions.
 */
import { loyaltyHistoryFilters } from 'site/config/catalogFilters';
import type { AccountTransaction } from 'site/externalServices/qb/js/models/PlayerTransactionsCollection';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { BaseView } from 'site/js/views/BaseView';
import { RewardsClubTab } from 'site/packages/player/myTransactions/tabs/RewardsClubTab';
import { everything, HistoryListWidget } from 'site/packages/player/myTransactions/widgets/HistoryListWidget';
import { LoyaltyHistoryFilterManager } from '../filters/utils/LoyaltyHistoryFilterManager';
import { LoyaltyHistoryTmpl } from '../templates/LoyaltyHistoryTmpl';

/** The points earned and spent, under filters of their own. */
class PointsTab extends RewardsClubTab {
  /**
   * Replaces the types of the parent tab with those set up for the history of points.
   */
  override readonly types = loyaltyHistoryFilters.transactionType;
}

export class LoyaltyHistoryView extends BaseView {
  #history?: HistoryListWidget<AccountTransaction>;

  async handlePageChange() {
    // The filters outlive the view, so without this a new visit would start with the last choice.
    LoyaltyHistoryFilterManager.resetFilters();
    // changePage() is not awaited, yet the next line needs the list that render() makes. Were the
    // drawing put off, the first visit would skip show() without an error.
    void this.changePage();
    await this.#history?.show();
  }

  override render() {
    navmanager.backButtonUrl = '#player/rewards';
    this.renderPanels({ backUrl: navmanager.backButtonUrl });
    this.renderTemplate(LoyaltyHistoryTmpl());
    this.#history?.remove();
    this.#history = new HistoryListWidget(this.$('[data-qb="history"]'), {
      tab: new PointsTab({ id: 'points', title: '' }),
      filters: LoyaltyHistoryFilterManager.period,
      hasOrders: false,
      choice: everything,
      onFilter: ({ type }) => {
        LoyaltyHistoryFilterManager.transactionType = type;
      },
    });
    return this;
  }

  override onViewRemove() {
    super.onViewRemove();
    this.#history?.remove();
    // Cleared so that a later show() is skipped and not run on a removed list.
    this.#history = undefined;
  }
}
