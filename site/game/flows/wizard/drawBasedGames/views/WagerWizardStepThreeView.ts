import { mobileconfig } from 'site/config/MobileConfig';
import { isYes } from 'site/game/common/utils/addOns';
import { type DrawOption, daysOf, daysText, drawsText } from 'site/game/common/utils/drawOptions';
import { wizardRoute } from 'site/game/common/utils/wizardRoute';
import { DrawGameSummaryView } from 'site/game/common/views/DrawGameSummaryView';
import { StateManager } from 'site/game/flows/common/views/StateManager';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { WagerWizardStepThreeTmpl } from '../templates/WagerWizardStepThreeTmpl';
import { WizardHeaderView } from './WizardHeaderView';

/**
 * Settles for how many draws the wager runs and what is played with it, and hands it on. Pages that extend it may also
 * draw the controls "continuousPlay", "reveRadaz" and "qty".
 */
export class WagerWizardStepThreeView extends DrawGameSummaryView {
  override step = 3;
  override reveRadazUrl = mobileconfig.cms.endPoints.lotoReveRadazContent.url;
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

  override async handlePageChange(pickMethod?: string | null, editMode?: string | null) {
    this.editMode = editMode === 'edit';
    this.setDefaultCurrency(pickMethod, editMode);
    navmanager.backButtonUrl = wizardRoute(this.gameConfig, 'plays', pickMethod ?? 'create', editMode ?? 'create');
    await this.changePage();
  }

  override render() {
    const wager = this.getWagerModel();
    const game = this.gameConfig;
    const drawNames = wager.get('drawNames');
    const draws = daysOf(wager.get('duration'), drawNames, game);
    const currentDraws = game.isAON && drawNames?.length ? daysText(draws) : drawsText(draws);
    if (this.editMode && !StateManager.isSelectDraw()) {
      StateManager.setSelectDraw(
        this.isSub
          ? { 'data-type': 'subscription', 'data-value': currentDraws }
          : { 'data-type': 'wager', 'data-value': draws },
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
    new WizardHeaderView(this.$('[data-qb-selector="fixed-transition-part"]'), game, this.step).render();
    this.#showContinuousPlay();
    this.updateAmount();
    return this;
  }

  /** The page is drawn anew; whoever works by keyboard goes on where the picker was opened. */
  override chooseDraws(option: DrawOption) {
    super.chooseDraws(option);
    this.$('[data-qb-selector="numberOfDrawsPicker"]').trigger('focus');
  }

  continuousPlayChange({ currentTarget }: ViewEvent) {
    this.getSubscriptionModel().set('autoRenew', (currentTarget as HTMLInputElement).checked);
  }

  doubleplayChange(event: ViewEvent) {
    this.getWagerModel().set('doubleplay', isYes(event));
    this.updateAmount();
  }

  override updateAmount() {
    this.qty = Number.parseInt(String(this.$('[data-qb-selector="qty"]').val()), 10) || 1;
    StateManager.setQuantity(this.qty);
    super.updateAmount();
  }

  /** Only a subscription can renew itself. */
  #showContinuousPlay() {
    const checked = this.getSubscriptionModel().get('autoRenew');
    this.$('[data-qb-selector="continuousPlay"]').prop({ checked, disabled: !this.isSub });
    this.$('[data-qb-selector="continousPlayLabel"]').toggleClass('pill-toggle--disabled', !this.isSub);
  }
}
