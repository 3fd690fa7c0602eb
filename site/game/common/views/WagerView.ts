import { SubscriptionModel } from 'site/externalServices/qb/js/models/SubscriptionModel';
import { WagerModel, type WagerRow } from 'site/externalServices/qb/js/models/WagerModel';
import type { GameConfig } from 'site/game/common/GameConfig';
import { amountText, costPerPlayText } from 'site/game/common/utils/costLabels';
import { durationOf } from 'site/game/common/utils/drawOptions';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { wagerutils } from 'site/game/common/utils/WagerUtils';
import { wizardRoute } from 'site/game/common/utils/wizardRoute';
import { SiteAnalyticsManager } from 'site/js/analytics/SiteAnalyticsManager';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { ask } from 'site/js/utils/messages/ask';
import { whenSignedIn } from 'site/js/utils/session/whenSignedIn';
import { BaseView } from 'site/js/views/BaseView';
import { common } from 'site/nls/i18n';

/**
 * A page on which a wager is built. The wager itself is the wager manager's, one for all pages; the view serves every
 * game of its wizard and holds only what belongs to one visit.
 */
export abstract class WagerView extends BaseView {
  /** Of the game on the page; set before every visit. */
  classname = '';
  /** Place of the page in its wizard. */
  step = 0;

  /** The route's last two parts; prepares the visit and calls `changePage`. */
  abstract handlePageChange(pickMethod?: string | null, editMode?: string | null): unknown;

  get gameConfig(): GameConfig {
    return gameconfigmanager.gameNamed(this.classname);
  }

  get isLotto() {
    return this.gameConfig.isLotto === true;
  }

  /** A subscription being built holds its wager itself. */
  getWagerModel(): WagerModel {
    return this.getSubscriptionModel().get('wager') ?? wagermanager.getWagerModel();
  }

  getSubscriptionModel(): SubscriptionModel {
    return wagermanager.getSubscriptionModel();
  }

  get rows(): readonly WagerRow[] {
    return this.getWagerModel().get('rows') ?? [];
  }

  get isSub() {
    return wagermanager.isSubscription();
  }

  /** Subscriptions are always paid in money. */
  get isPaidInPoints(): boolean {
    return !this.isSub && this.getWagerModel().get('paymentType') === 'POINTS';
  }

  /** It was taken out of the cart, the playslips or a running subscription, and stays there until it is saved. */
  get isEdited() {
    const { id, playslipId } = this.getWagerModel().attributes;
    const subscription = this.getSubscriptionModel().attributes;
    return Boolean(id || playslipId || (subscription.id && !subscription.renewalStatus));
  }

  /** Starts an empty wager of the game. */
  initModels() {
    wagermanager.putWagerModel(new WagerModel({ multiplier: false, rows: [], gameName: this.gameConfig.apiName }));
    wagermanager.putSubscriptionModel(new SubscriptionModel());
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
    wagermanager.deleteWagerModel();
    wagermanager.deleteSubscriptionModel();
  }

  /** The wager is done with. The page stays until the next one's code is there, and takes no more taps meanwhile. */
  endWizard() {
    this.endWaits();
    this.resetForm();
    this.$el.children().prop('inert', true);
  }

  calculateAmount() {
    return wagerutils.calculateWagerPrice(this.getWagerModel());
  }

  getCostPerDraw() {
    return costPerPlayText(this.gameConfig, this.isPaidInPoints, this.getWagerModel().get('betType'));
  }

  getTotalCost() {
    return amountText(this.calculateAmount(), this.isPaidInPoints);
  }

  updateAmount() {
    this.$('[data-qb-selector="costPerDraw"]').text(this.getCostPerDraw());
    this.$('[data-qb-selector="total"]').text(this.getTotalCost());
  }

  override updateTitle() {
    document.title = `${this.gameConfig.displayName} ${common.betslipWizardTitle} ${this.step}`;
  }

  /** Where a wizard that is given up leads. */
  get exitRoute() {
    return wizardRoute(this.gameConfig, 'home');
  }

  /** Asks first when there are plays to lose. */
  async cancelWizard() {
    const question = {
      data: { header: common.leavePage, body: this.getBackConfirmMessage(), confirmButtonType: 'danger' },
      createElTemplateParams: { showPopupContainerCloseButton: false },
    } as const;
    if (this.rows.length && !(await this.during(ask('confirm', question)))) return;
    this.endWizard();
    this.redirect(this.exitRoute);
  }

  getBackConfirmMessage(): string {
    return this.isEdited
      ? 'IF YOU EXIT, NONE OF YOUR CHANGES WILL BE SAVED.'
      : 'ALL PLAYS ON THIS PLAYSLIP WILL BE DELETED.';
  }

  setGlobalBackConfirmMessage() {
    mobileapp.backConfirmMessage = this.getBackConfirmMessage();
  }

  /** Does it now or after the sign-in; forgotten when the player gives that up or leaves the page. */
  whenSignedIn(action: () => void) {
    const signedIn = new Promise<void>(whenSignedIn);
    void this.during(signedIn).then(action);
  }

  protected track(command: string) {
    SiteAnalyticsManager.execute(command, { game: this.gameConfig.apiName });
  }
}
