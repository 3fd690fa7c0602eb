import { mobileconfig } from 'site/config/MobileConfig';
import type { SubscriptionModel } from 'site/externalServices/qb/js/models/SubscriptionModel';
import type { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import type { GameConfig } from 'site/game/common/GameConfig';
import { type AddOn, chooseAddOn, isYes, tick } from 'site/game/common/utils/addOns';
import { buyNow, retryWager } from 'site/game/common/utils/buying/buyNow';
import { showReceipt } from 'site/game/common/utils/buying/showReceipt';
import { type DrawOption, subscriptionOptions, wagerOptions } from 'site/game/common/utils/drawOptions';
import { gameInformation } from 'site/game/common/utils/gameInformation';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { StateManager } from 'site/game/flows/common/views/StateManager';
import { cart } from 'site/game/flows/shoppingCart/utils/cart';
import { MultiTicketManager } from 'site/game/flows/shoppingCart/utils/MultiTicketManager';
import { quietly } from 'site/js/utils/loader/Loader';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';
import { redirectSignedIn, whenSignedIn } from 'site/js/utils/session/whenSignedIn';
import { type BusHandler, on, type ViewEvent } from 'site/js/views/CommonBaseView';
import { PlaysView } from './PlaysView';

/** The base of all steps of the wager wizards: add-ons, draws, the game's information, and where the wager goes. */
export abstract class DrawGameSummaryView extends PlaysView {
  /** The draws picker offers no subscriptions. */
  hideSubscriptions = false;
  isVoucher = false;

  override messageBusEventHandlers(): BusHandler[] {
    return [
      ...super.messageBusEventHandlers(),
      on(EVENTS.SESSION_LOGIN_ALL_PROCESSES_COMPLETE, this.checkForUnknownWagers),
      on(EVENTS.DRAW_GAME_RETRY_WAGER_FROM_HISTORY, this.retryWagerFromWagerHistory),
    ];
  }

  multiplierChange(event: ViewEvent) {
    this.#chooseAddOn('multiplier', event);
    if (this.getWagerModel().get('multiplier')) this.track('games-power_play');
  }

  trevixChange(event: ViewEvent) {
    this.#chooseAddOn('trevix', event);
  }

  doubleTrevixChange(event: ViewEvent) {
    this.#chooseAddOn('doubleTrevix', event);
  }

  reveRadazChange(event: ViewEvent) {
    const chosen = isYes(event);
    const wager = this.getWagerModel();
    tick(this.$el, 'multiplier', chosen);
    wager.set('multiplier', chosen);
    wager.unsetReveRadazAddOnWager();
    if (chosen) wager.setSimpleReveRadazAddOnWager(this.gameConfig);
    this.updateAmount();
  }

  oddsAndPrizes() {
    return gameInformation.showOddsAndPrizes(this.gameConfig);
  }

  recentWinners() {
    return gameInformation.showRecentWinners(this.gameConfig);
  }

  howToPlay() {
    return gameInformation.showHowToPlay(this.gameConfig);
  }

  winAgain() {
    redirectSignedIn(`#game/${this.classname}/winAgain`);
  }

  jackpotTriggers() {
    redirectSignedIn(`#game/${this.classname}/jackpotTriggers`);
  }

  showDrawsPicker() {
    const game = this.gameConfig;
    messagebus.publish(EVENTS.OPEN_POPUP, {
      popupClass: 'drawsPicker',
      createElTemplateParams: {
        extendedPlaySelections: wagerOptions(game),
        subscriptionsSelections: this.hideSubscriptions ? [] : subscriptionOptions(game),
        selectedValue: StateManager.getSelectDraw()?.['data-value'],
        isVoucher: this.isVoucher,
      },
      closeCallback: (option: DrawOption) => this.chooseDraws(option),
    });
  }

  chooseDraws(option: DrawOption) {
    const wager = this.getWagerModel();
    const isSubscription = option.type === 'subscription';
    StateManager.setDrawSelected(true);
    StateManager.setSelectDraw({ 'data-type': option.type, 'data-value': option.value });
    if (this.gameConfig.isPickGame && !this.isSub) wager.unsetReveRadazAddOnWager();
    if (this.gameConfig.isAON) this.#nameDraws(wager, isSubscription);
    this.updateDurationForMultipleDrawPerDayGame(option.duration);
    if (isSubscription) {
      this.getSubscriptionModel().set('wager', wager);
    } else {
      wagermanager.putWagerModel(wager);
      // It may be one from the cart, and is itself again with the next subscription that is chosen.
      this.getSubscriptionModel().set('wager', null);
    }
    this.render();
  }

  /** Hands one finished copy on and ends the building. Rejects with the text for the player. */
  async processWager(wager: WagerModel, subscription: SubscriptionModel) {
    const isAdded = await cart.add([subscription.get('wager') ? subscription : wager]);
    if (isAdded) {
      this.endWizard();
      messagebus.publish(EVENTS.DRAW_GAME_REFRESH_PAGE);
    }
    return isAdded;
  }

  /**
   * Adds as many copies of the wager as the player wants, after the sign-in. That may lead over the page with the new
   * terms; it is forgotten when the player begins another wager.
   */
  processMultipleTickets() {
    const wager = this.getWagerModel();
    whenSignedIn(() => {
      if (this.getWagerModel() === wager) void this.processMultipleTicketsLoggedIn();
    });
  }

  async processMultipleTicketsLoggedIn() {
    const button = this.$('#addToCart');
    if (button.hasClass('btn--disabled')) return;
    // A second tap comes before the next page does.
    button.addClass('btn--disabled');
    const added = await MultiTicketManager.processMultipleTickets(
      this.getWagerModel(),
      this.getSubscriptionModel(),
      (...copies) => this.processWager(...copies),
    );
    if (!added) button.removeClass('btn--disabled');
  }

  /** Buys the wager at once, without the cart. */
  buyNow() {
    if (this.$('[data-qb-selector="buyNow"]').hasClass('btn--disabled')) return;
    const wager = this.getWagerModel();
    const content = this.isSub ? this.getSubscriptionModel() : wager;
    const isWanted = () => this.getWagerModel() === wager;
    void buyNow(content, this.gameConfig, showReceipt, isWanted);
  }

  /** Offers to send those wagers of the game again of which the platform does not know what became of them. */
  async checkForUnknownWagers() {
    if (!mobileconfig.enableWagerIdempotencyWizardCheck || !session.isAuthenticated()) return;
    const { apiName } = this.gameConfig;
    try {
      const { model } = await this.during(quietly(() => externalservicemanager.getWagerModels('UNKNOWN', apiName)));
      if (!model.length) return;
      // The sign-in's popup goes first.
      await this.during(new Promise((resolve) => setTimeout(resolve, 500)));
      messagebus.publish(EVENTS.OPEN_POPUP, {
        popupClass: 'unknownWagerRetry',
        createElTemplateParams: { wagersCollection: model },
      });
    } catch {
      console.log('[DrawGameSummaryView] whether wagers are unsettled cannot be read');
    }
  }

  retryWagerFromWagerHistory({ wager, gameConfig }: { wager: WagerModel; gameConfig: GameConfig }) {
    void retryWager(wager, gameConfig, showReceipt);
  }

  /** Shows a copy of the wager on the digital playslip's page. */
  addToPlayslip() {
    const wager = this.getWagerModel().clone();
    wager.set({ gameName: this.gameConfig.apiName, originSource: this.isSub ? 'sub' : 'wager' });
    if (this.isSub) wager.set('duration', 1);
    wagermanager.putPlayslipWagers(wager);
    this.redirect(`#playslip/${this.classname}`);
  }

  generateQCode() {
    const wager = this.getWagerModel();
    wagermanager.putPlayslipWagers(wager);
    messagebus.publish(EVENTS.OPEN_POPUP, { popupClass: 'qCode', createElTemplateParams: { cids: [wager.cid] } });
  }

  #chooseAddOn(addOn: AddOn, event: ViewEvent) {
    chooseAddOn(this.$el, this.getWagerModel(), addOn, isYes(event), this.gameConfig.isKeno);
    this.updateAmount();
  }

  /** A subscription takes every draw of the day; a single wager has one name, or "ALL". */
  #nameDraws(wager: WagerModel, isSubscription: boolean) {
    const [firstName] = this.gameConfig.drawNames ?? [];
    if (isSubscription) wager.unset('drawNames');
    else if (firstName && !wager.get('drawNames')?.length) wager.set('drawNames', [firstName]);
  }
}
