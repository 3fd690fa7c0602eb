import { SubscriptionModel } from 'site/externalServices/qb/js/models/SubscriptionModel';
import { WagerModel, type WagerRow } from 'site/externalServices/qb/js/models/WagerModel';
import type { GameConfig } from 'site/game/common/GameConfig';
import { amountText, costPerPlayText, dollars } from 'site/game/common/utils/costLabels';
import { durationOf } from 'site/game/common/utils/drawOptions';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { wagerutils } from 'site/game/common/utils/WagerUtils';
import { SiteAnalyticsManager } from 'site/js/analytics/SiteAnalyticsManager';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { CurrencyManager } from 'site/js/utils/managers/CurrencyManager';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';
import { BaseView } from 'site/js/views/BaseView';
import { common } from 'site/nls/i18n';

/**
 * A page on which a wager is built. The wager itself is the wager manager's, one for all pages; the view serves every
 * game of its wizard and holds only what belongs to one visit.
 */
export abstract class WagerView extends BaseView {
  /** Of the game on the page; set by the dispatcher before every visit. */
  classname = '';
  override bodyClass = 'header-userbar page-wager-wizard';
  /** How many copies of the wager the player wants. */
  qty = 1;

  /** The route's last two parts; prepares the visit and calls `changePage`. */
  abstract handlePageChange(pickMethod?: string | null, editMode?: string | null): unknown;

  get gameConfig(): GameConfig {
    const game = gameconfigmanager.getGameConfiguration(this.classname);
    if (!game) throw new Error(`There is no game "${this.classname}".`);
    return game;
  }

  get gameName() {
    return this.gameConfig.apiName;
  }

  get i18n() {
    return this.gameConfig.i18n;
  }

  get isLotto() {
    return this.gameConfig.isLotto === true;
  }

  /** A link or the way back may lead here from another game's wizard: its wager is not continued. */
  getWagerModel(): WagerModel {
    const wager = this.getSubscriptionModel().get('wager') ?? wagermanager.getWagerModel(this.gameName);
    const game = gameconfigmanager.getGameConfiguration(wager.get('gameName') ?? this.classname);
    if (game === this.gameConfig) return wager;
    this.initModels();
    return wagermanager.getWagerModel(this.gameName);
  }

  getSubscriptionModel(): SubscriptionModel {
    return wagermanager.getSubscriptionModel(this.gameName);
  }

  get rows(): readonly WagerRow[] {
    return this.getWagerModel().get('rows') ?? [];
  }

  get isSub() {
    return wagermanager.isSubscription();
  }

  get isWager() {
    return !this.isSub;
  }

  /** Starts an empty wager of the game. */
  initModels(setStake = false, setPrice = false) {
    const { apiName, basePrice } = this.gameConfig;
    const wager = new WagerModel({ multiplier: false, rows: [], gameName: apiName });
    if (setPrice) wager.set('price', wagerutils.calculateWagerPrice(wager));
    if (setStake) wager.set('stake', basePrice);
    wagermanager.putWagerModel(apiName, wager);
    wagermanager.putSubscriptionModel(apiName, new SubscriptionModel());
  }

  /** Completes the wager for the game. */
  initWager() {
    const wager = this.getWagerModel();
    const { apiName, isKeno, isPickGame, drawNames } = this.gameConfig;
    wager.set('gameName', apiName);
    wager.set('stake', wagerutils.calculateStake(wager));
    if (isKeno && !wager.get('amountPerDraw')) {
      wager.set('amountPerDraw', wagerutils.calculateAmountPerDraw(wager));
    }
    const [firstName] = drawNames ?? [];
    if (firstName && !isPickGame && !wager.get('drawNames')) {
      wager.set('drawNames', [firstName]);
      this.updateDurationForMultipleDrawPerDayGame(wager.get('duration'));
    }
  }

  updateDurationForMultipleDrawPerDayGame(days?: number) {
    const wager = this.getWagerModel();
    wager.set('duration', durationOf(days, wager.get('drawNames'), this.gameConfig));
  }

  /** Forgets the wager being built. */
  resetForm() {
    wagermanager.deleteWagerModel(this.gameName);
    wagermanager.deleteSubscriptionModel(this.gameName);
  }

  calculateAmount() {
    return wagerutils.calculateWagerPrice(this.getWagerModel());
  }

  updateAmount() {
    this.$('.play-total').text(dollars(this.calculateAmount()));
  }

  getCostPerDraw() {
    return costPerPlayText(this.gameConfig, this.getWagerModel().get('betType'));
  }

  getTotalCost() {
    return amountText(this.calculateAmount() * this.qty);
  }

  setDefaultCurrency() {
    CurrencyManager.setCurrency('USD');
  }

  override changePage() {
    this.viewName = this.classname;
    return super.changePage();
  }

  /** Asks first when there are plays to lose. */
  cancelWizard() {
    const leave = () => {
      this.resetForm();
      this.redirect(`#game/${this.classname}/wizard/0`);
    };
    if (!this.rows.length) return leave();
    this.openConfirmPopup({
      data: { header: common.leavePage, body: this.getBackConfirmMessage() },
      createElTemplateParams: { showPopupContainerCloseButton: false },
      confirmCallback: () => {
        messagebus.publish(EVENTS.FORCE_CURRENT_POPUP_TO_CLOSE);
        leave();
      },
    });
  }

  getBackConfirmMessage() {
    return this.getWagerModel().get('playslipId')
      ? 'IF YOU EXIT, NONE OF YOUR CHANGES WILL BE SAVED.'
      : 'ALL PLAYS ON THIS PLAYSLIP WILL BE DELETED.';
  }

  setGlobalBackConfirmMessage() {
    mobileapp.backConfirmMessage = this.getBackConfirmMessage();
  }

  resetGlobalBackConfirmMessage() {
    mobileapp.backConfirmMessage = undefined;
  }

  /** Does it now or after the sign-in; forgotten when the player gives that up or leaves the page. */
  whenSignedIn(action: () => void) {
    if (session.isAuthenticated()) return action();
    const signedIn = new Promise<void>((resolve) => {
      const createElTemplateParams = { displayPopupWhenLoginComplete: resolve };
      messagebus.publish(EVENTS.OPEN_LOGIN_POPUP, { createElTemplateParams });
    });
    void this.during(signedIn).then(action);
  }

  showTip(tip: { tipTitle: string; tipInfo: string }) {
    messagebus.publish(EVENTS.OPEN_TOOL_TIP_POPUP, tip);
  }

  protected track(command: string) {
    SiteAnalyticsManager.execute(command, { game: this.gameName });
  }
}
