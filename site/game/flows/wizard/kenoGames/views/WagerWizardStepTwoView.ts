/*
 * Shows the last choices for a keno wager and keeps page and wager in step. The wager model is the
 * one store: a handler writes the choice into it and then calls updateAmount, which reads the
 * model again for prices, buttons and the limit. On arrival the amount per draw is settled first,
 * then the page is drawn, and numbers are fetched or asked for if there are none yet. Amounts are
 * in cents throughout.
 */
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { dollars } from 'site/game/common/utils/costLabels';
import { wagerutils } from 'site/game/common/utils/WagerUtils';
import { wizardRoute } from 'site/game/common/utils/wizardRoute';
import { setHtml } from 'site/js/utils/common/dom';
import { quietly } from 'site/js/utils/loader/Loader';
import { ask } from 'site/js/utils/messages/ask';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { common } from 'site/nls/i18n';
import { AmountsTmpl, WagerWizardStepTwoTmpl } from '../templates/WagerWizardStepTwoTmpl';
import { askForAmount } from '../utils/amounts';
import { KenoStepView } from './KenoStepView';

/** The most that a ticket may cost, in cents. */
const limit = 10_000;
/**
 * The same for a ticket with an add-on; one is enough to raise the limit.
 */
const limitWithAddOn = 20_000;

/**
 * Inputs give text, while the wager is compared and multiplied as numbers.
 */
const chosen = ({ currentTarget }: ViewEvent) => Number((currentTarget as HTMLInputElement).value);

/**
 * Gets the play its numbers, settles for how many draws and how much it is played, and hands the wager on. Pages that
 * extend it may also draw the control "amountPerDrawPicker".
 */
export class WagerWizardStepTwoView extends KenoStepView {
  override step = 3;
  /** The wager comes from the cart or the playslips. */
  editMode = false;

  /**
   * Takes the place of the base class's events() instead of adding to it. Handlers that are not
   * defined below, such as editRow and trevixChange, are inherited.
   */
  override events() {
    return {
      'click [data-qb-selector="editSelection"]': this.editRow,
      'change [name="kenoConsecutive"]': this.drawSelected,
      'change [name="amount"]': this.amountPerDrawSelected,
      'click [data-qb-selector="amountPerDrawPicker"]': this.showAmountPerDrawPicker,
      'change [data-qb-selector="multiplier"]': this.multiplierChange,
      'change [data-qb-selector="trevix"]': this.trevixChange,
      'change [data-qb-selector="doubleTrevix"]': this.doubleTrevixChange,
      'click [data-qb-selector="buyWager"]': this.buyNow,
      'click [data-qb-selector="addToCart"]': this.processMultipleTickets,
      'click [data-qb-selector="cancelWizard"]': this.cancelWizard,
    };
  }

  override async handlePageChange(pickMethod?: string | null, editMode?: string | null) {
    // Set before the page is drawn, because getTemplate reads it.
    this.editMode = editMode === 'edit';
    const wager = this.getWagerModel();
    // A wager that comes with a stake but no amount per draw, or with 0, gets the amount worked
    // out. This has to precede changePage, so that the right amount is checked when the page
    // appears.
    this.#play(wager.get('amountPerDraw') || wagerutils.calculateAmountPerDraw(wager));
    await this.changePage();
    // Numbers that are there already are kept, whatever the pick method says.
    if (this.rows.length) return;
    if (pickMethod === 'handpicked') this.addBlankTicket();
    else await this.selection();
  }

  override render() {
    const homeBackConfirmMessage = this.getBackConfirmMessage();
    this.renderWayBack(wizardRoute(this.gameConfig, 'start'), { homeBackConfirmMessage });
    // The template comes first: the calls after it fill elements that it puts on the page.
    this.renderTemplate(this.getTemplate());
    this.renderStrip();
    this.updateTicket();
    this.updateAmount();
    return this;
  }

  getTemplate() {
    const wager = this.getWagerModel().attributes;
    return WagerWizardStepTwoTmpl({ gameConfig: this.gameConfig, wager, isEdit: this.editMode });
  }

  /** Has the platform draw the play. Where it fails, a tap on the empty numbers opens the picker. */
  async selection() {
    const wager = this.getWagerModel();
    // While the numbers are on their way the play takes no taps, so the picker cannot be opened on
    // a row that is about to be filled.
    const play = this.$('.play').addClass('is-pending').prop('inert', true);
    try {
      const picks = quietly(() => externalservicemanager.getQuickPicks(this.rules, 1, true));
      const { model } = await this.during(picks);
      wager.addRowsFromQuickPicks(model);
    } catch {
      this.showAlert(common.generalError);
    }
    // Reached after a failure too, as the catch does not rethrow. Otherwise the play would stay
    // locked and the player could not pick numbers by hand.
    play.removeClass('is-pending').prop('inert', false);
    this.updateTicket();
  }

  drawSelected(event: ViewEvent) {
    this.getWagerModel().set('duration', chosen(event));
    this.updateAmount();
  }

  amountPerDrawSelected(event: ViewEvent) {
    this.#play(chosen(event));
    this.updateAmount();
  }

  async showAmountPerDrawPicker() {
    const amount = await this.during(askForAmount(this.gameConfig, this.getWagerModel().get('amountPerDraw') ?? 0));
    // No amount, or 0, leaves the play as it was.
    if (amount) this.selectAmountPerDraw(amount);
  }

  /** An amount that may have no pill of its own. */
  selectAmountPerDraw(amount: number) {
    this.#play(amount);
    const wager = this.getWagerModel().attributes;
    // The pills are drawn again from the wager, so that the new amount can appear among them as
    // chosen. The handlers in events() are bound by selector on the view's element and go on
    // working for the new inputs.
    setHtml(this.$('[data-qb-selector="amounts"]'), AmountsTmpl({ gameConfig: this.gameConfig, wager }));
    this.updateAmount();
  }

  /** After each choice: the price, what add-ons cost, and whether a ticket may cost so much. */
  override updateAmount() {
    super.updateAmount();
    const { amountPerDraw = 0 } = this.getWagerModel().attributes;
    for (const price of this.$('[data-qb-price-per-dollar]')) {
      // Price per dollar times cents gives cents: 2 times 2500 is 5000, shown as $50.00.
      price.textContent = dollars(Number(price.dataset.qbPricePerDollar) * amountPerDraw);
    }
    // Comes before the early return below, so that the buttons are also enabled again once the
    // price is back within the limit.
    this.updateButtonStatus();
    if (!this.#isTooMuch) return;
    this.showAlert(this.#hasAddOn ? common.keno.maxWager200 : common.keno.maxWager100, '');
  }

  override updateButtonStatus() {
    const isReady = this.rows.length > 0 && !this.#isTooMuch;
    // The class alone does not hold back a click, which is why buyNow looks for it again.
    this.$('[data-qb-selector="addToCart"], [data-qb-selector="buyWager"]').toggleClass('btn--disabled', !isReady);
  }

  /** In edit mode it saves what was changed. */
  override async buyNow() {
    if (this.$('[data-qb-selector="buyWager"]').hasClass('btn--disabled')) return;
    const wager = this.getWagerModel();
    if (!this.editMode) {
      wager.unset('drawNumbers');
      super.buyNow();
      return;
    }
    const amount = this.calculateAmount();
    // After a yes, the edited wager takes the same way as with the cart button.
    if (await this.during(ask('purchaseConfirmation', { amount, wager, isEdit: true }))) this.processMultipleTickets();
  }

  /**
   * Amount and stake are written together, so that they cannot drift apart when the amount
   * changes. Add-ons and draws are not in this stake.
   */
  #play(amount: number) {
    this.getWagerModel().set({ amountPerDraw: amount, stake: amount });
  }

  get #hasAddOn() {
    const { multiplier, trevix, doubleTrevix } = this.getWagerModel().attributes;
    return Boolean(multiplier || trevix || doubleTrevix);
  }

  /**
   * Exactly the limit still passes. 5 draws at 2000 cents are 10000 and allowed; with Trevix they
   * are 20000, measured against the higher limit and allowed as well.
   */
  get #isTooMuch() {
    return this.calculateAmount() > (this.#hasAddOn ? limitWithAddOn : limit);
  }
}
