import { wizardRoute } from 'site/game/common/utils/wizardRoute';
import { StateManager } from 'site/game/flows/common/views/StateManager';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { EVENTS } from 'site/js/utils/messages/MessageBus';
import { on, type ViewEvent } from 'site/js/views/CommonBaseView';
import { common } from 'site/nls/i18n';
import { WizardStepView } from '../../views/WizardStepView';
import { WagerWizardStepTwoTmpl } from '../templates/WagerWizardStepTwoTmpl';

/** Adds, edits and removes the plays of the wager. */
export class WagerWizardStepTwoView extends WizardStepView {
  override step = 2;
  override allowShake = true;
  /** How the next play comes about: the route's way, then that of the button tapped last. */
  pickMethod = '';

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
    if (isEditing) StateManager.resetAll();
    if (!this.rows.length) this.initWager();

    await this.changePage();
    if (isEditing) this.updateButtonStatus();
    else await this.pickMethodHandler();
  }

  override render() {
    this.renderWayBack(wizardRoute(this.gameConfig, 'home'), { backConfirmMessage: this.getBackConfirmMessage() });
    this.renderTemplate(this.getTemplate());
    this.renderStrip();
    if (this.rows.length) this.renderNumbers();
    else this.updateAmount();
    return this;
  }

  getTemplate() {
    return WagerWizardStepTwoTmpl();
  }

  /** Where the draws are chosen. */
  get nextRoute() {
    return wizardRoute(this.gameConfig, 'draws', this.pickMethod, 'create');
  }

  /** Adds a play by the button tapped, or else by the route's way. */
  async pickMethodHandler(event?: ViewEvent) {
    if (event) this.pickMethod = event.currentTarget.dataset.qbType ?? '';
    // A play by hand follows the one that is being drawn; a second quick pick meanwhile is refused.
    if (this.picking && (this.pickMethod !== 'handpicked' || !(await this.picking))) return;
    if (!this.checkMaxRows()) return;
    if (this.pickMethod === 'handpicked') this.addBlankTicket();
    else if (this.pickMethod === 'quickpick') await this.quickPick();
    else this.updateButtonStatus();
  }

  override updateAmount() {
    super.updateAmount();
    this.$('[data-qb-selector="numberOfPlays"]').text(`${common.numberOfPlays}: ${this.rows.length}`);
  }

  override updateButtonStatus() {
    const isEmpty = !this.rows.length;
    this.$('[data-qb-selector="goToStepThree"]').toggleClass('btn--disabled', isEmpty);
    if (isEmpty) this.showNoBoardMessage();
  }

  async goToStepThree() {
    // A play that has its place already comes along.
    if (this.picking && !(await this.picking)) return;
    if (this.rows.length) this.redirect(this.nextRoute);
    else this.showNoBoardMessage();
  }

  abortWizard() {
    this.endWizard();
    navutils.redirect(wizardRoute(this.gameConfig, 'start'), { replace: true });
  }
}
