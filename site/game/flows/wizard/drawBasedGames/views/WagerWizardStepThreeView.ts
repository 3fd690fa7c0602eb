import { mobileconfig } from 'site/config/MobileConfig';
import { DrawGamesSummaryFactory } from 'site/game/common/utils/DrawGamesSummaryFactory';
import { type DrawOption, daysOf } from 'site/game/common/utils/drawOptions';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { StateManager } from 'site/game/flows/common/views/StateManager';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { EVENTS } from 'site/js/utils/messages/MessageBus';
import { on } from 'site/js/views/CommonBaseView';
import { common } from 'site/nls/i18n';
import { WagerWizardStepThreeTmpl } from '../templates/WagerWizardStepThreeTmpl';
import { wizardTitle } from '../wizardTitle';
import { WizardHeaderView } from './WizardHeaderView';

const runsOn = ({ type }: Pick<DrawOption, 'type'>) => type === 'subscription' || type === 'continous';

/**
 * Settles for how many draws the wager runs and what is played with it, and hands it on. Pages that extend it may also
 * draw the controls "continuousPlay", "reveRadaz" and "qty".
 */
export class WagerWizardStepThreeView extends DrawGamesSummaryFactory {
  override bodyClass = 'page-wizard page-wager-wizard';
  override reveRadazUrl = mobileconfig.cms.endPoints.lotoReveRadazContent.url;
  /** How the plays came about. */
  mode = 'create';
  /** The wager had its draws before this visit. */
  editMode = false;

  override events() {
    return {
      'click [data-qb-selector="numberOfDrawsPicker"]': this.showDrawsPicker,
      'change [data-qb-selector="multiplier"]': this.multiplierChange,
      'change [data-qb-selector="doubleplay"]': this.doubleplayChange,
      'change [data-qb-selector="reveRadaz"]': this.reveRadazChange,
      'change [data-qb-selector="continuousPlay"]': this.continuousPlayChange,
      'change [data-qb-selector="qty"]': this.updateAmount,
      'click [data-qb-selector="showReveRadazPopup"]': this.showReveRadazPopup,
      'click [data-qb-selector="generateQCode"]': this.generateQCode,
      'click [data-qb-selector="addToCart"]': this.processMultipleTickets,
      'click [data-qb-selector="cancelWizard"]': this.cancelWizard,
    };
  }

  override messageBusEventHandlers() {
    return [on(EVENTS.DRAW_GAME_REFRESH_PAGE, this.resetSelections)];
  }

  override async handlePageChange(params?: string | null, editMode?: string | null) {
    this.mode = params ?? 'create';
    this.editMode = editMode === 'edit';
    // A recent wager and an edited one keep the currency that was chosen for them.
    if (params !== 'recent' && !this.editMode) this.setDefaultCurrency();
    this.drawSelected = undefined;
    navmanager.backButtonUrl = `#game/${this.classname}/wizard/2/${this.mode}/${editMode ?? 'create'}`;
    await this.changePage();
  }

  override render() {
    const wager = this.getWagerModel();
    const game = this.gameConfig;
    this.draw = daysOf(wager.get('duration'), wager.get('drawNames'), game);
    const currentDraws = `${this.draw} ${this.#suffix}`;
    if (this.editMode && !StateManager.isSelectDraw()) {
      StateManager.setSelectDraw(
        this.isSub
          ? { 'data-type': 'subscription', 'data-value': currentDraws }
          : { 'data-type': 'wager', 'data-value': this.draw },
      );
      StateManager.setSelectStake(wager.get('stake') ?? 0);
    }

    this.renderPanels({ backUrl: navmanager.backButtonUrl, homeBackConfirmMessage: this.getBackConfirmMessage() });
    this.renderTemplate(
      WagerWizardStepThreeTmpl({
        gameConfig: game,
        currentDraws,
        isDrawSelected: this.editMode || StateManager.isDrawSelected(),
        multiplier: wager.get('multiplier'),
        doubleplay: wager.get('doubleplay'),
      }),
    );
    new WizardHeaderView(this.$('[data-qb-selector="fixed-transition-part"]'), game, this.mode, 3).render();
    this.$('[data-qb-selector="continuousPlay"]').prop('checked', this.getSubscriptionModel().get('autoRenew'));
    this.updateContinousPlay({ type: this.isSub ? 'subscription' : 'wager' });
    this.updateAmount();
    return this;
  }

  override updateTitle() {
    document.title = wizardTitle(this.gameConfig, 3);
  }

  /** The page is drawn anew; whoever works by keyboard goes on where the picker was opened. */
  override chooseDraws(option: DrawOption) {
    super.chooseDraws(option);
    this.$('[data-qb-selector="numberOfDrawsPicker"]').trigger('focus');
  }

  /** A subscription takes every draw of the day; a plain wager has one name, or "ALL". */
  override toggleDrawNames(option: DrawOption) {
    const wager = this.getWagerModel();
    const name = wager.get('drawNames')?.[0] ?? this.gameConfig.drawNames?.[0];
    if (runsOn(option) || !name) wager.unset('drawNames');
    else wager.set('drawNames', [name]);
  }

  /** Only a subscription can renew itself. */
  override updateContinousPlay(option: Pick<DrawOption, 'type'>) {
    this.$('[data-qb-selector="continuousPlay"]').prop('disabled', !runsOn(option));
    this.$('[data-qb-selector="continousPlayLabel"]').toggleClass('pill-toggle--disabled', !runsOn(option));
  }

  continuousPlayChange(event: JQuery.TriggeredEvent) {
    const subscription = this.getSubscriptionModel();
    subscription.set('autoRenew', (event.currentTarget as HTMLInputElement).checked);
    wagermanager.putSubscriptionModel(this.gameName, subscription);
  }

  doubleplayChange(event: JQuery.TriggeredEvent) {
    this.getWagerModel().set('doubleplay', (event.currentTarget as HTMLInputElement).value === 'true');
    this.updateAmount();
  }

  override updateAmount() {
    this.qty = Number.parseInt(String(this.$('[data-qb-selector="qty"]').val()), 10) || 1;
    StateManager.setQuantity(this.qty);
    this.$('[data-qb-selector="costPerDraw"]').text(this.getCostPerDraw());
    this.$('[data-qb-selector="total"]').text(this.getTotalCost());
  }

  get #suffix() {
    const isOne = this.draw === 1;
    if (this.gameConfig.isAON && this.getWagerModel().get('drawNames')?.length) {
      return isOne ? common.defaultAonExtendedDrawSelectionSuffix : common.defaultAonSubscriptionDrawSelectionSuffix;
    }
    return isOne ? common.defaultExtendedDrawSelectionSuffix : common.defaultSubscriptionDrawSelectionSuffix;
  }
}
