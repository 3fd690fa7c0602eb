/*
 * Shows the wager's draws, stake, draw name and add-ons, and writes each change back to the shared
 * wager model. StateManager remembers beside it which of these the player has chosen, and the
 * template gets both. Opening works out the mode and the way back before the page is rendered. The
 * stake and draw name pickers wait for an answer, change the model, render anew and put the focus
 * back, while the double play option just updates the amount.
 */
import { isYes } from 'site/game/common/utils/addOns';
import { dollars } from 'site/game/common/utils/costLabels';
import { type DrawOption, daysOf, daysText, drawsText } from 'site/game/common/utils/drawOptions';
import { wizardRoute } from 'site/game/common/utils/wizardRoute';
import { StateManager } from 'site/game/flows/common/views/StateManager';
import { ask } from 'site/js/utils/messages/ask';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { common } from 'site/nls/i18n';
import { WizardStepView } from '../../views/WizardStepView';
import { type WagerWizardStepThreeData, WagerWizardStepThreeTmpl } from '../templates/WagerWizardStepThreeTmpl';

/** Settles for how many draws the wager runs and what is played with it, and hands it on. */
export class WagerWizardStepThreeView extends WizardStepView {
  override step = 3;
  /** The wager had its draws before this visit. */
  editMode = false;
  /** The step before. */
  #backUrl = '';

  override events() {
    return {
      'click [data-qb-selector="numberOfDrawsPicker"]': this.showDrawsPicker,
      'click [data-qb-selector="stakePicker"]': this.showStakePicker,
      'click [data-qb-selector="drawNamesPicker"]': this.showDrawNamesPicker,
      'change [data-qb-selector="multiplier"]': this.multiplierChange,
      'change [data-qb-selector="doubleplay"]': this.doubleplayChange,
      'click [data-qb-selector="generateQCode"]': this.generateQCode,
      'click [data-qb-selector="addToCart"]': this.processMultipleTickets,
      'click [data-qb-selector="saveChanges"]': this.processMultipleTickets,
      'click [data-qb-selector="buyNow"]': this.buyNow,
      'click [data-qb-selector="cancelWizard"]': this.cancelWizard,
    };
  }

  /** Else the wager may also be bought at once. */
  get endsWithSave() {
    return this.editMode;
  }

  override async handlePageChange(pickMethod?: string | null, editMode?: string | null) {
    // Any value other than 'edit', a missing one included, counts as a new wager.
    this.editMode = editMode === 'edit';
    this.#backUrl = wizardRoute(this.gameConfig, 'plays', pickMethod ?? 'create', editMode ?? 'create');
    await this.changePage();
  }

  override render() {
    const wager = this.getWagerModel();
    const game = this.gameConfig;
    const drawNames = wager.get('drawNames');
    // The wager stores single draws, while the player of a game with several draws a day thinks in
    // days: a duration of 6 with both of two daily draws is shown as 3 days.
    const draws = daysOf(wager.get('duration'), drawNames, game);
    const currentDraws = game.isAON && drawNames?.length ? daysText(draws) : drawsText(draws);
    // A wager that is edited may come without remembered choices, so they are taken from the wager
    // itself. Existing ones are kept, since render also runs after each picker. A subscription
    // stores the text, a wager the number.
    if (this.editMode && !StateManager.isSelectDraw()) {
      StateManager.setSelectDraw(
        this.isSub
          ? { 'data-type': 'subscription', 'data-value': currentDraws }
          : { 'data-type': 'wager', 'data-value': draws },
      );
      StateManager.setSelectStake(wager.get('stake') ?? 0);
    }

    this.renderWayBack(this.#backUrl, { homeBackConfirmMessage: this.getBackConfirmMessage() });
    this.renderTemplate(
      this.getTemplate({
        gameConfig: game,
        wager: wager.attributes,
        currentDraws,
        isSubscription: this.isSub,
        isDrawSelected: this.editMode || StateManager.isDrawSelected(),
        isStakeSelected: this.editMode || StateManager.isStakeSelected(),
        isDrawNameSelected: this.editMode || StateManager.isDrawNameSelected(),
        endsWithSave: this.endsWithSave,
      }),
    );
    this.renderStrip();
    // The amount is written into elements of the template, so this has to follow renderTemplate.
    this.updateAmount();
    return this;
  }

  getTemplate(data: WagerWizardStepThreeData) {
    return WagerWizardStepThreeTmpl(data);
  }

  override chooseDraws(option: DrawOption) {
    super.chooseDraws(option);
    this.#returnTo('numberOfDrawsPicker');
  }

  async showStakePicker() {
    const { stakes = [], basePrice = 0 } = this.gameConfig;
    // Stakes are factors of the base price: with a base of 200 cents, factors 1 and 2 give the
    // values '200' and '400'.
    const choices = stakes.map((factor) => ({ value: `${factor * basePrice}`, label: dollars(factor * basePrice) }));
    const value = `${this.getWagerModel().get('stake')}`;
    const stake = await this.during(ask('choice', { title: common.selectAmountPlayDraw, choices, value }));
    // A picker closed without an answer leaves wager and page as they were.
    if (!stake) return;
    this.selectStake(Number(stake));
    this.render();
    this.#returnTo('stakePicker');
  }

  selectStake(stake: number) {
    // The wager gets the stake for its price; StateManager gets it too, so that the next render
    // shows it as chosen.
    this.getWagerModel().set('stake', stake);
    StateManager.setStakeSelected(true);
    StateManager.setSelectStake(stake);
  }

  async showDrawNamesPicker() {
    const game = this.gameConfig;
    const choices = (game.drawNames ?? []).map((name) => ({ value: name, label: name }));
    const wager = this.getWagerModel();
    const names = wager.get('drawNames');
    const name = await this.during(ask('choice', { title: common.selectDrawNamesPlay, choices, value: names?.[0] }));
    if (!name) return;
    // The days have to be read with the old names, before the new one is set. From MORNING to ALL,
    // 3 draws are 3 days and then become 6 draws; read afterwards, the same 3 draws would be
    // spread over two a day.
    const days = daysOf(wager.get('duration'), names, game);
    wager.set('drawNames', [name]);
    this.updateDurationForMultipleDrawPerDayGame(days);
    StateManager.setDrawNameSelected(true);
    StateManager.setDrawName({ 'data-value': name });
    this.render();
    this.#returnTo('drawNamesPicker');
  }

  doubleplayChange(event: ViewEvent) {
    this.getWagerModel().set('doubleplay', isYes(event));
    this.updateAmount();
  }

  override updateAmount() {
    // Buying is barred while a draw name is missing or the amount is zero. In the first case the
    // total is not written either, so no price appears for an incomplete wager.
    const buysNothing = this.#lacksDrawName || !this.calculateAmount();
    this.$('[data-qb-selector="buyNow"]').toggleClass('btn--disabled', buysNothing);
    if (!this.#lacksDrawName) super.updateAmount();
  }

  /** Which of the day's draws it is for; a subscription takes them all. */
  get #lacksDrawName() {
    return this.gameConfig.isAON && !this.isSub && !this.getWagerModel().get('drawNames')?.length;
  }

  /** The page was drawn anew; whoever works by keyboard goes on where the picker was opened. */
  #returnTo(picker: string) {
    // Looked up afresh by name, because the element that was clicked is gone after rendering.
    this.$(`[data-qb-selector="${picker}"]`).trigger('focus');
  }
}
