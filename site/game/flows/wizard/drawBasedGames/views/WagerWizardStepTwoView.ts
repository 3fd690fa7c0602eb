import $ from 'jquery';
import type { WagerRow } from 'site/externalServices/qb/js/models/WagerModel';
import { DrawGameSummaryView } from 'site/game/common/views/DrawGameSummaryView';
import { StateManager } from 'site/game/flows/common/views/StateManager';
import { BallsSubTmpl } from 'site/js/templates/BallsSubTmpl';
import { updateHtml } from 'site/js/utils/common/dom';
import { reveal } from 'site/js/utils/common/motion';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { quietly } from 'site/js/utils/loader/Loader';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { EVENTS } from 'site/js/utils/messages/MessageBus';
import { on } from 'site/js/views/CommonBaseView';
import { common } from 'site/nls/i18n';
import { WagerWizardStepTwoTmpl } from '../templates/WagerWizardStepTwoTmpl';
import { wizardTitle } from '../wizardTitle';
import { WizardHeaderView } from './WizardHeaderView';

const card = '[data-qb-selector="wager-ticket"]';
const methodsWithShake = ['quickpick', 'handpicked', 'recent'];

/** Adds, edits and removes the plays of the wager. */
export class WagerWizardStepTwoView extends DrawGameSummaryView {
  override bodyClass = 'page-wizard page-wager-wizard';
  /** How the next play comes about: the route's way, then that of the button tapped last. */
  pickMethod = '';
  /** The quick pick under way; whether a play comes of it. */
  #picking?: Promise<boolean>;

  override events() {
    return {
      'click [data-qb-selector="goToStepThree"]': this.goToStepThree,
      'click [data-qb-selector="addAnotherRow"]': this.pickMethodHandler,
      'click [data-qb-selector="delete-row"]': this.deleteTicket,
      'click [data-qb-selector="edit-row"]': this.editBoard,
      'click [data-qb-selector="cancelWizard"]': this.cancelWizard,
    };
  }

  override messageBusEventHandlers() {
    return [...super.messageBusEventHandlers(), on(EVENTS.DRAW_GAME_ABORT_WIZARD, this.abortWizard)];
  }

  /** In edit mode the plays that are there are shown and none is added. */
  override async handlePageChange(pickMethod?: string | null, editMode?: string | null) {
    const isEditing = editMode === 'edit';
    this.pickMethod = pickMethod ?? 'quickpick';
    this.#picking = undefined;
    this.allowShake = this.rows.length > 0 || methodsWithShake.includes(this.pickMethod);
    if (isEditing) StateManager.resetAll();
    // A recent wager and an edited one keep the currency that was chosen for them.
    else if (pickMethod !== 'recent') this.setDefaultCurrency();
    if (!this.rows.length) this.initWager();

    // A shake on this very page only adds a play.
    if (pickMethod !== 'shaked' || !this.el.isConnected) await this.changePage();
    if (isEditing) this.updateButtonStatus();
    else await this.pickMethodHandler();
  }

  override render() {
    navmanager.backButtonUrl = `#game/${this.classname}/wizard/0`;
    this.renderPanels({ backUrl: navmanager.backButtonUrl, backConfirmMessage: this.getBackConfirmMessage() });
    this.renderTemplate(WagerWizardStepTwoTmpl());
    const top = this.$('[data-qb-selector="fixed-transition-part"]');
    new WizardHeaderView(top, this.gameConfig, this.pickMethod, 2).render();
    if (this.rows.length) this.renderNumbers();
    else this.updateAmount();
    return this;
  }

  override updateTitle() {
    document.title = wizardTitle(this.gameConfig, 2);
  }

  /** Adds a play by the button tapped, or else by the route's way. */
  async pickMethodHandler(event?: JQuery.TriggeredEvent) {
    if (event) this.pickMethod = $(event.currentTarget).attr('data-qb-type') ?? '';
    // A play by hand follows the one that is being drawn; a second quick pick meanwhile is refused.
    if (this.pickMethod === 'handpicked') await this.#picking;
    if (this.#picking || !this.checkMaxRows()) return;
    if (this.pickMethod === 'handpicked') this.addBlankTicket();
    else if (this.pickMethod === 'quickpick' || this.pickMethod === 'shaked') await this.quickPick();
    else this.updateButtonStatus();
  }

  /** The new play's place is there at once; its numbers come when they are drawn. */
  override async doQuickPick(count?: number, drawNow?: boolean, replaceIndex?: number) {
    if (this.#picking) return false;
    if (replaceIndex === undefined) this.#holdPlace(count);
    this.#picking = quietly(() => super.doQuickPick(count, drawNow, replaceIndex));
    const isAdded = await this.#picking;
    this.#picking = undefined;
    if (!isAdded) this.renderNumbers();
    return isAdded;
  }

  override addBoard(list: JQuery, rows: readonly WagerRow[], animation?: string) {
    super.addBoard(list, rows, animation);
    this.#showLast().addClass('is-new');
  }

  override renderNumbers() {
    // The second half of a Lotto play is still to come.
    if (this.isLotto && this.rows.length % 2) return;
    this.#draw(this.rows);
    if (!this.checkMaxRows()) this.$('[data-qb-selector="choiceContainerButtons"]').hide();
    this.updateAmount();
    this.updateButtonStatus();
  }

  override updateAmount() {
    this.$('[data-qb-selector="numberOfPlays"]').text(`${common.numberOfPlays}: ${this.rows.length}`);
    this.$('[data-qb-selector="costPerDraw"]').text(this.getCostPerDraw());
    this.$('[data-qb-selector="total"]').text(this.getTotalCost());
  }

  override updateButtonStatus() {
    const isEmpty = !this.rows.length;
    this.$('[data-qb-selector="goToStepThree"]').toggleClass('btn--disabled', isEmpty);
    if (isEmpty) this.showNoBoardMessage();
  }

  async goToStepThree() {
    // A play that has its place already comes along.
    if (this.#picking && !(await this.#picking)) return;
    if (this.rows.length) this.redirect(`#game/${this.classname}/wizard/3/${this.pickMethod}/create`);
    else this.showNoBoardMessage();
  }

  abortWizard() {
    this.resetForm();
    navutils.redirect(`#game/${this.classname}/wizard/1`, { replace: true });
  }

  #holdPlace(count = 1) {
    const { minPrimarySelections, minSecondarySelections = 0 } = this.gameConfig;
    const blank = (length: number | string) =>
      Array.from({ length: Number(length) }, () => ({ number: '', quickPick: true }));
    const row = { primary: blank(minPrimarySelections), secondary: blank(minSecondarySelections) };
    this.#draw([...this.rows, ...Array.from({ length: count }, () => row)]);
    this.#showLast().addClass('is-pending').prop('inert', true);
  }

  #draw(rows: readonly WagerRow[]) {
    this.$(card).removeClass('is-new');
    updateHtml(this.listWrapper, BallsSubTmpl({ rows, game: this.gameConfig }));
  }

  #showLast() {
    const last = this.$(card).last();
    reveal(last);
    return last;
  }
}
