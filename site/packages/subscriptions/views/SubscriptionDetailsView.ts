/*
 * Shows one subscription on a page of its own, lets the player switch continuous play, and starts
 * a copy in the game's wizard. The page is drawn without a subscription at first and again once
 * the lookup has answered, and the field for the subscription tells the two states apart. A copy
 * is not saved here: it is handed to the wager manager, from where the wizard goes on.
 */
import type { SubscriptionModel } from 'site/externalServices/qb/js/models/SubscriptionModel';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { wizardRoute } from 'site/game/common/utils/wizardRoute';
import { StateManager } from 'site/game/flows/common/views/StateManager';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { BaseView } from 'site/js/views/BaseView';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { common } from 'site/nls/i18n';
import { SubscriptionPageTmpl } from '../templates/SubscriptionPageTmpl';
import { copySubscription } from '../utils/copySubscription';
import { saveContinuousPlay } from '../utils/saveContinuousPlay';
import { findSubscription } from '../utils/subscriptionList';

const list = '#player/mytransactions/subscriptions';

/** One of the history's subscriptions. A copy goes on in its game's wizard. */
export class SubscriptionDetailsView extends BaseView {
  #subscription?: SubscriptionModel;
  /** Where the page was opened. */
  #backUrl = list;

  override events() {
    return {
      'change [name="autoRenew"]': this.switchContinuousPlay,
      'click [data-qb-selector="copySubscription"]': this.copy,
    };
  }

  async handlePageChange(id: string) {
    // Cleared first, or a render during the lookup would show the subscription of the former
    // visit.
    this.#subscription = undefined;
    this.#backUrl = navmanager.backButtonUrl ?? list;
    // Not awaited, so the lookup starts at once and does not wait for the page change to end.
    void this.changePage();
    try {
      this.#subscription = await this.during(findSubscription(id));
      this.render();
    } catch (error) {
      this.showError(error, this.#backUrl);
    }
  }

  override render() {
    this.renderPanels({ title: common.myTransactions.subscriptionDetailsTitle, backUrl: this.#backUrl });
    return this.renderTemplate(SubscriptionPageTmpl(this.#subscription));
  }

  async switchContinuousPlay({ currentTarget }: ViewEvent) {
    if (!this.#subscription) return;
    const copy = this.$('[data-qb-selector="copySubscription"]');
    // text('') empties the line and gives the element back, so an earlier success message is gone
    // before the new answer.
    const status = this.$('[role="status"]').text('');
    this.disableButton(copy);
    try {
      await saveContinuousPlay(currentTarget as HTMLInputElement, this.#subscription);
      status.text(common.subscriptionUpdateSuccess);
    } catch (error) {
      // A player who has left the page has to know as well: it is about money.
      this.showError(error);
    }
    this.enableButton(copy);
  }

  copy() {
    const subscription = this.#subscription;
    const game = gameconfigmanager.getGameConfiguration(subscription?.getGameName());
    if (!subscription || !game) return;
    // Without options the copy keeps the number of draws, gets today's price and has continuous
    // play off.
    const copy = copySubscription(subscription);
    const wager = copy.get('wager');
    if (!wager) return;
    // Has to come before the two models are put, so that the reset cannot touch what they bring.
    StateManager.resetAll();
    wagermanager.putWagerModel(wager);
    wagermanager.putSubscriptionModel(copy);
    // The first board alone decides: a quick pick followed by chosen numbers counts as quickpick,
    // and a wager without boards as handpicked. Keno does not use the method, as its copy opens at
    // the plays and not at the draws.
    const method = wager.get('boards')?.[0]?.quickpick ? 'quickpick' : 'handpicked';
    this.redirect(game.isKeno ? wizardRoute(game, 'plays', 'build') : wizardRoute(game, 'draws', method, 'create'));
  }
}
