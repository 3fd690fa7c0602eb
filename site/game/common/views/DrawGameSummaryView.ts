import type { SubscriptionModel } from 'site/externalServices/qb/js/models/SubscriptionModel';
import type { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { type AddOn, chooseAddOn, tick } from 'site/game/common/utils/addOns';
import { dollars } from 'site/game/common/utils/costLabels';
import { type DrawOption, subscriptionOptions, wagerOptions } from 'site/game/common/utils/drawOptions';
import { gameInformation } from 'site/game/common/utils/gameInformation';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { wagerutils } from 'site/game/common/utils/WagerUtils';
import { StateManager } from 'site/game/flows/common/views/StateManager';
import { MultiTicketManager } from 'site/game/flows/shoppingCart/utils/MultiTicketManager';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';
import { common } from 'site/nls/i18n';
import { PlaysView } from './PlaysView';

/** "Yes" and "no" of an add-on are two controls. */
const isYes = (event: JQuery.TriggeredEvent) => (event.currentTarget as HTMLInputElement).value === 'true';

/** What the steps of all wager wizards share. */
export abstract class DrawGameSummaryView extends PlaysView {
  /** What the player chose in the draws picker. */
  drawSelected?: DrawOption;
  draw?: number;
  isDrawSelected = false;
  isStakeSelected = false;
  isDrawNameSelected = false;
  subscriptionAutoRenew = false;
  hideSubscriptions = false;
  isVoucher = false;
  subscriptionSuffix: string = common.defaultSubscriptionDrawSelectionSuffix;

  /** Where the game's Vexa Match is explained, if not where all games have it. */
  reveRadazUrl?: string;
  /** The route after `savePlayslip`. */
  savePlayslipRedirect?: string;

  /** After a choice in the draws picker. */
  toggleDrawNames(_option: DrawOption) {}
  updateContinousPlay(_option: DrawOption) {}
  /** Where a finished wager goes; the steps that finish one have it. Rejects with the text for the player. */
  processWager?(wager: WagerModel, subscription: SubscriptionModel): Promise<void>;

  multiplierChange(event: JQuery.TriggeredEvent) {
    this.#chooseAddOn('multiplier', event);
    if (this.getWagerModel().get('multiplier')) this.track('games-power_play');
  }

  trevixChange(event: JQuery.TriggeredEvent) {
    this.#chooseAddOn('trevix', event);
  }

  doubleTrevixChange(event: JQuery.TriggeredEvent) {
    this.#chooseAddOn('doubleTrevix', event);
  }

  reveRadazChange(event: JQuery.TriggeredEvent) {
    const chosen = isYes(event);
    const wager = this.getWagerModel();
    tick(this.$el, 'multiplier', chosen);
    wager.set('multiplier', chosen);
    wager.unsetReveRadazAddOnWager();
    if (chosen) {
      wager.setSimpleReveRadazAddOnWager(this.gameConfig);
      this.$('#reveradazContainer').text(dollars(this.gameConfig.grids?.[0]?.stake ?? 0));
    } else {
      this.$('[data-qb-selector="multiplier"] .pill-toggle__label').text(common.addReveRadaz);
    }
    this.updateAmount();
  }

  showReveRadazPopup(event?: JQuery.TriggeredEvent) {
    event?.preventDefault();
    return gameInformation.showReveRadaz(this.reveRadazUrl);
  }

  oddsAndPrizes(event?: JQuery.TriggeredEvent) {
    event?.preventDefault();
    return gameInformation.showOddsAndPrizes(this.gameConfig);
  }

  recentWinners(event?: JQuery.TriggeredEvent) {
    event?.preventDefault();
    return gameInformation.showRecentWinners(this.gameConfig);
  }

  howToPlay(event?: JQuery.TriggeredEvent) {
    event?.preventDefault();
    return gameInformation.showHowToPlay(this.gameConfig);
  }

  winAgain(event?: JQuery.TriggeredEvent) {
    event?.preventDefault();
    this.#openTrigger('winAgain');
  }

  jackpotTriggers(event?: JQuery.TriggeredEvent) {
    event?.preventDefault();
    this.#openTrigger('jackpotTriggers');
  }

  showDrawsPicker() {
    const chosen = StateManager.getSelectDraw();
    const game = this.gameConfig;
    messagebus.publish(EVENTS.OPEN_POPUP, {
      popupClass: 'drawsPicker',
      createElTemplateParams: {
        extendedPlaySelections: wagerOptions(game),
        subscriptionsSelections: this.hideSubscriptions ? [] : subscriptionOptions(game, this.subscriptionSuffix),
        selectedValue: chosen?.['data-value'],
        isVoucher: this.isVoucher,
      },
      closeCallback: (option: DrawOption) => this.chooseDraws(option),
    });
  }

  chooseDraws(option: DrawOption) {
    const wager = this.getWagerModel();
    wager.set('duration', option.duration);
    this.isDrawSelected = true;
    this.drawSelected = option;
    StateManager.setDrawSelected(true);
    StateManager.setSelectDraw({ 'data-type': option.type, 'data-value': option.value });
    if (this.gameConfig.isPickGame) {
      if (this.isWager) wager.unsetReveRadazAddOnWager();
    } else {
      this.draw = option.duration;
      if (this.gameConfig.isAON) {
        this.toggleDrawNames(option);
        this.updateDurationForMultipleDrawPerDayGame(this.draw);
      }
      this.updateContinousPlay(option);
      this.updateAmount();
    }

    if (option.type === 'wager') {
      wagermanager.putWagerModel(this.gameName, wager);
      wagermanager.deleteSubscriptionModel(this.gameName);
    } else {
      const subscription = this.getSubscriptionModel();
      if (!subscription.get('wager')) subscription.set('wager', wager);
      subscription.get('wager')?.set('duration', wager.get('duration'));
      wagermanager.putSubscriptionModel(this.gameName, subscription);
    }
    this.render();
  }

  resetSelections() {
    this.isDrawSelected = false;
    this.isStakeSelected = false;
    this.isDrawNameSelected = false;
    this.subscriptionAutoRenew = false;
  }

  /** Adds as many copies of the wager as the player wants, after the sign-in. */
  processMultipleTickets(event?: JQuery.TriggeredEvent) {
    event?.preventDefault();
    this.whenSignedIn(() => void this.processMultipleTicketsLoggedIn());
  }

  async processMultipleTicketsLoggedIn() {
    const add = this.processWager?.bind(this);
    const button = this.$('#addToCart');
    if (!add || button.hasClass('btn--disabled')) return;
    // A second tap comes before the next page does.
    button.addClass('btn--disabled');
    const added = await MultiTicketManager.processMultipleTickets(
      this.getWagerModel(),
      this.getSubscriptionModel(),
      add,
      this.qty - 1,
    );
    if (!added) button.removeClass('btn--disabled');
  }

  /** Shows a copy of the wager on the digital playslip's page. */
  addToPlayslip(event?: JQuery.TriggeredEvent) {
    event?.preventDefault();
    const wager = this.getWagerModel().clone();
    wager.set({ gameName: this.gameName, originSource: this.isSub ? 'sub' : 'wager' });
    if (this.isSub) wager.set('duration', 1);
    wagermanager.putPlayslipWagers(wager);
    this.redirect(`#playslip/${this.classname}`);
  }

  savePlayslip(event?: JQuery.TriggeredEvent) {
    event?.preventDefault();
    const wager = this.getWagerModel();
    wager.set({ gameName: this.gameName, originSource: 'wager', price: this.calculateAmount() });
    wagermanager.updatePlayslipWager(wager);
    wagermanager.putCurrentPlayslipWager(wager);
    if (this.savePlayslipRedirect) this.redirect(this.savePlayslipRedirect);
  }

  generateQCode(event?: JQuery.TriggeredEvent) {
    event?.preventDefault();
    const wager = this.getWagerModel();
    wagermanager.putPlayslipWagers(wager);
    messagebus.publish(EVENTS.OPEN_POPUP, { popupClass: 'qCode', createElTemplateParams: { cids: [wager.cid] } });
  }

  updatePaymentMode(wager: WagerModel) {
    this.$('[data-qb-selector="total"]').text(`${wagerutils.calculateWagerPrice(wager)} ${common.points}`);
  }

  #chooseAddOn(addOn: AddOn, event: JQuery.TriggeredEvent) {
    chooseAddOn(this.$el, this.getWagerModel(), addOn, isYes(event), this.gameConfig.isKeno);
    this.updateAmount();
  }

  #openTrigger(page: string) {
    if (session.isAuthenticated()) this.redirect(`#game/${this.classname}/${page}`);
    else messagebus.publish(EVENTS.OPEN_LOGIN_POPUP);
  }
}
