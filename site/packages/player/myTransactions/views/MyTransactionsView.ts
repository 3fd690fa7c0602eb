/*
 * Shows the player's history in tabs, one part at a time: a HistoryListWidget for the history
 * tabs, or the list of subscriptions. Each change of tab ends the old part before the new one is
 * made, and late replies check whether their part is still the current one. The chosen type and
 * game live in the view, not in the widget, so that they outlast it when the player opens an entry
 * and comes back.
 */
import type { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import type { GameConfig } from 'site/game/common/GameConfig';
import { retryWager, tellUnconfirmed } from 'site/game/common/utils/buying/buyNow';
import { showReceipt } from 'site/game/common/utils/buying/showReceipt';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { inBackground } from 'site/js/utils/common/inBackground';
import { quietly } from 'site/js/utils/loader/Loader';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { Tab } from 'site/js/utils/tabs/Tab';
import { on } from 'site/js/views/CommonBaseView';
import { TabsView } from 'site/js/views/TabsView';
import { common } from 'site/nls/i18n';
import { refreshBalance } from 'site/packages/player/mobilePayment/utils/refreshBalance';
import { SubscriptionsListWidget } from 'site/packages/subscriptions/widgets/SubscriptionsListWidget';
import { MyTransactionsFilterManager } from '../filters/MyTransactionsFilterManager';
import { GameHistoryTab } from '../tabs/GameHistoryTab';
import { HistoryTab } from '../tabs/HistoryTab';
import { OrderHistoryTab } from '../tabs/OrderHistoryTab';
import { RewardsClubTab } from '../tabs/RewardsClubTab';
import { TransactionHistoryTab } from '../tabs/TransactionHistoryTab';
import { MyTransactionsTmpl } from '../templates/MyTransactionsTmpl';
import { everything, HistoryListWidget } from '../widgets/HistoryListWidget';

/** After the list, so that the player sees what this is about. */
const retryDelay = 500;

const everyLevel = 'anonymous light full';
/**
 * Matches #player/mytransactions/orders/detail/12, but not the list itself at
 * #player/mytransactions/orders.
 */
const entryPage = /^#player\/mytransactions\/\w+\/detail\//;

/** All that the player has bought, won, paid and been paid. */
export class MyTransactionsView extends TabsView {
  /**
   * Handed to each new list and updated by its filter.
   */
  #choice = everything;
  #history?: HistoryListWidget;
  #subscriptions?: SubscriptionsListWidget;

  override get InitConfig() {
    const Tabs = [
      new TransactionHistoryTab({ id: 'transactions', title: 'Transactions <br /> History', level: everyLevel }),
      new OrderHistoryTab({ id: 'orders', title: 'Orders <br /> History', level: everyLevel }),
      new GameHistoryTab({ id: 'games', title: 'Games <br /> History', level: everyLevel }),
      new RewardsClubTab({ id: 'rewards', title: 'Rewards <br /> Club', level: everyLevel }),
      new Tab({ id: 'subscriptions', title: 'Extended <br /> plays', level: 'full' }),
    ];
    return { TabsPane: { Tabs }, Template: MyTransactionsTmpl };
  }

  override messageBusEventHandlers() {
    return [on(EVENTS.DRAW_GAME_RETRY_WAGER_FROM_HISTORY, this.retryWager)];
  }

  /** Opens on the first tab; only the way back from an entry keeps the tab, with its type and game. */
  override handlePageChange(tabId?: string | null) {
    // Without a previous page, as on a first visit, the empty string matches nothing and the visit
    // counts as fresh.
    const isBack = entryPage.test(mobileapp.callbacks.prev?.route ?? '');
    if (!isBack) {
      this.resetTabs();
      this.#choice = everything;
    }
    navmanager.backButtonUrl = undefined;
    // Not awaited, so the page does not wait for the balance.
    inBackground('MyTransactionsView', quietly(refreshBalance));
    return super.handlePageChange(isBack ? tabId : undefined);
  }

  override render() {
    // Parts of an earlier drawing are tied to its elements, so they end before new panels are
    // drawn.
    this.#endParts();
    this.renderPanels({ title: common.myTransactions.title, backUrl: '#myAccount', showNav: true });
    return super.render();
  }

  override onViewRemove() {
    super.onViewRemove();
    this.#endParts();
  }

  override onTabClick(tab: { clickedTabId: string }) {
    // Cleared before super reacts to the tap, so that the new tab cannot be drawn with the old
    // one's type: each tab has its own types.
    this.#choice = everything;
    super.onTabClick(tab);
  }

  override async renderItems() {
    this.#endParts();
    document.querySelector('.page-item [aria-selected="true"]')?.scrollIntoView({ block: 'nearest', inline: 'center' });
    // The kind of tab decides what is drawn: subscriptions is a plain Tab and gets its own widget.
    const tab = this.getActiveTab();
    if (tab instanceof HistoryTab) await this.#showHistory(tab);
    else await this.#showSubscriptions();
  }

  /**
   * The name in the body is the imported function, not this method, so nothing calls itself. The
   * method does not use this and works however the handler is called.
   */
  retryWager({ wager, gameConfig }: { wager: WagerModel; gameConfig: GameConfig }) {
    void retryWager(wager, gameConfig, showReceipt, tellUnconfirmed);
  }

  get #content() {
    return this.$('[data-qb="history"]');
  }

  /**
   * The callback onRead refers to the widget that is still being made here. That works because
   * reading starts only in show(), after the widget has been assigned and stored in #history,
   * where #offerRetry expects it.
   */
  async #showHistory(tab: HistoryTab) {
    const history = new HistoryListWidget(this.#content, {
      tab,
      filters: MyTransactionsFilterManager,
      hasOrders: true,
      choice: this.#choice,
      onFilter: (choice) => {
        this.#choice = choice;
      },
      onRead: () => {
        if (tab instanceof GameHistoryTab) inBackground('MyTransactionsView', this.#offerRetry(history));
      },
    });
    this.#history = history;
    await history.show();
  }

  /** Of some wagers the platform does not know what became of them: the player can send them again. */
  async #offerRetry(history: HistoryListWidget) {
    const { model } = await this.during(quietly(() => externalservicemanager.getWagerModels('UNKNOWN')));
    // Nothing is unknown, so the player is not disturbed.
    if (!model.length) return;
    await this.during(new Promise((resolve) => setTimeout(resolve, retryDelay)));
    // The player may have moved on in the meantime: going from Games to Rewards within the half
    // second puts another widget here, and the popup stays away.
    if (history !== this.#history) return;
    messagebus.publish(EVENTS.OPEN_POPUP, {
      popupClass: 'unknownWagerRetry',
      createElTemplateParams: { wagersCollection: model },
    });
  }

  async #showSubscriptions() {
    // A place of its own inside the content, so that the widget does not work on the element that
    // all tabs share.
    const place = document.createElement('div');
    this.#content.empty().append(place);
    const subscriptions = new SubscriptionsListWidget({ el: place, hasPages: true });
    // Stored before loading, so that a change of tab can end the widget while it still waits.
    this.#subscriptions = subscriptions;
    try {
      await this.during(subscriptions.load());
    } catch (error) {
      // A failure that arrives after the tab was left must not cover what is shown now.
      if (this.#subscriptions === subscriptions) this.showError(error, '#player/managepersonalinfo');
    }
  }

  /**
   * Can be called again at no cost, as the fields are emptied. Emptying them also tells waiting
   * work that its part is over, since it compares its own widget with these fields.
   */
  #endParts() {
    this.#history?.remove();
    this.#subscriptions?.remove();
    this.#history = undefined;
    this.#subscriptions = undefined;
  }
}
