import $ from 'jquery';
import { mobileconfig } from 'site/config/MobileConfig';
import type { QuickPickCollection } from 'site/externalServices/qb/js/models/QuickPickCollection';
import type { WagerRow } from 'site/externalServices/qb/js/models/WagerModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { wagerutils } from 'site/game/common/utils/WagerUtils';
import { WagerTicketsErrorTmpl } from 'site/game/flows/common/templates/WagerTicketsErrorTmpl';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { appendHtml } from 'site/js/utils/common/dom';
import { t } from 'site/js/utils/common/html';
import { collapse, reveal } from 'site/js/utils/common/motion';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { shakemanager } from 'site/js/utils/plugins/ShakeManager';
import { type BusHandler, on } from 'site/js/views/CommonBaseView';
import { common } from 'site/nls/i18n';
import { WagerView } from './WagerView';

const notices = {
  full: '[data-qb-selector="wager-ticket-info-full"]',
  empty: '[data-qb-selector="wager-ticket-info-empty"]',
};

/** Wizard steps on which a shake adds a play. */
const shakeSteps = { kenoGames: [1], pickGames: [1, 3], drawBasedGames: [1, 2] };

/** A page on which the wager gets its plays: picked by hand, drawn by the platform, or by a shake of the phone. */
export abstract class PlaysView extends WagerView {
  /** A shake adds a play, from when the page is in place until it leaves. Set it before `changePage`. */
  allowShake = false;
  /** The row that the number picker has open; null for a new play. */
  editingBoard: number | null = null;

  /** Draws the plays into the list: all of the wager's, whatever rows are given. */
  renderNumbers(_list: JQuery, _rows: readonly WagerRow[], _animation?: string) {}
  /** After a play was deleted. */
  updateButtonStatus() {}

  override messageBusEventHandlers(): BusHandler[] {
    return [on(EVENTS.DRAW_GAME_RESET_BOARDS, this.resetForm), on(EVENTS.DRAW_GAME_UPDATE_TICKET, this.updateTicket)];
  }

  override async changePage() {
    await super.changePage();
    if (this.allowShake) this.initPickShake();
  }

  override onViewRemove() {
    super.onViewRemove();
    shakemanager.stop();
  }

  override resetForm() {
    super.resetForm();
    this.editingBoard = null;
  }

  /** The list of plays on the page. */
  get listWrapper() {
    return this.$('[data-qb-selector="wager-tickets"]');
  }

  addBlankTicket(event?: JQuery.TriggeredEvent) {
    event?.preventDefault();
    this.editingBoard = null;
    this.track('games-select_numbers');
    this.openNumberPickerPopup(() => this.#dropUnfinishedPlay());
  }

  editBoard(event: JQuery.TriggeredEvent) {
    event.preventDefault();
    this.editingBoard = Number($(event.currentTarget).attr('data-row-index'));
    this.track('games-edit_ticket');
    this.openNumberPickerPopup();
  }

  /** `cancelCallback` runs when the picker is closed without a new play. */
  openNumberPickerPopup(cancelCallback?: () => void) {
    messagebus.publish(EVENTS.OPEN_POPUP, {
      popupClass: 'lottoBetSlip',
      gameName: this.gameName,
      boardNumber: this.editingBoard,
      wagerModel: this.getWagerModel(),
      cancelCallback,
    });
  }

  /** The number picker has saved a play. */
  updateTicket() {
    if (this.editingBoard === null) {
      this.addBoard(this.listWrapper, this.rows.slice(-1));
      this.track('games-add_ticket');
    } else {
      this.renderNumbers(this.listWrapper, this.rows, mobileconfig.betslipQPAnimationType);
    }
    this.checkAndRemoveReveRadazAddon();
    this.toggleButtons();
    this.updateAmount();
  }

  addBoard(list: JQuery, rows: readonly WagerRow[], animation?: string) {
    this.setGlobalBackConfirmMessage();
    this.renderNumbers(list, rows, animation);
  }

  /** The control's `data-index` names the row; of a Lotto play the second of its two. */
  async deleteTicket(event: JQuery.TriggeredEvent) {
    event.preventDefault();
    const control = $(event.currentTarget);
    const index = Number(control.attr('data-index'));
    const deleteControls = () => this.listWrapper.find('[data-qb-selector="delete-row"]');
    const place = deleteControls().index(control);
    this.track('games-delete_ticket');
    const wager = this.getWagerModel().removeRow(index);
    if (this.isLotto) wager.removeRow(index - 1);
    wagermanager.putWagerModel(this.gameName, wager);
    this.updateAmount();

    // Until the list is drawn anew, its controls name rows that have moved.
    this.listWrapper.prop('inert', true);
    await this.during(collapse(control.closest('[data-qb-selector="wager-ticket"]')));
    this.listWrapper.prop('inert', false);
    this.renderNumbers(this.listWrapper, this.rows);
    // Whoever works by keyboard goes on in the same place.
    (deleteControls()[place] ?? deleteControls().last()[0])?.focus({ preventScroll: true });
    this.checkMaxRows();
    this.updateButtonStatus();
  }

  /** There is no room for another play, of which Lotto has two at once. */
  get isFull() {
    const { maxBoards = Number.POSITIVE_INFINITY } = this.gameConfig;
    return this.rows.length + (this.isLotto ? 2 : 1) > maxBoards;
  }

  /** Whether another play may be added; the page says so when not. */
  checkMaxRows() {
    this.$(notices.full).remove();
    if (this.isFull) {
      this.#notice('full');
      return false;
    }
    this.$('[data-qb-selector="addAnotherRow"], [data-qb-selector="choiceContainerButtons"]')
      .removeClass('fade-out')
      .show();
    return true;
  }

  showNoBoardMessage() {
    if (!this.$(notices.empty).length) reveal(this.#notice('empty'));
  }

  toggleButtons() {
    const buttons = this.$('#addBoard, #quickPick');
    if (this.isFull) this.disableButton(buttons);
    else this.enableButton(buttons);
  }

  /** Tells the player when a number is not one of the game's. */
  boardsInvalid() {
    const game = this.gameConfig;
    if (wagerutils.validateBoards(this.getWagerModel(), game)) return false;
    const text = game.minSecondarySelections ? common.numbersRange : common.numbersRangeWithoutSec;
    const primary = `${game.primarySelectionsLowNumber}-${game.primarySelectionsHighNumber}`;
    const secondary = `${game.secondarySelectionsLowNumber}-${game.secondarySelectionsHighNumber}`;
    this.showAlert(t(text, primary, secondary), common.failureCallbackGenericTitle);
    return true;
  }

  async quickPick(event?: JQuery.TriggeredEvent) {
    event?.preventDefault();
    this.track('games-quick_pick');
    // A Lotto play is two rows; one request draws both, so that there is never half a play.
    if (!this.checkMaxRows() || !(await this.doQuickPick(this.isLotto ? 2 : 1))) return;
    this.toggleButtons();
    this.updateAmount();
  }

  /**
   * Adds rows with numbers that the platform draws, or fills the row at `replaceIndex` anew. Gives false when nothing
   * came of it; the player knows why.
   */
  async doQuickPick(count = 1, drawNow = true, replaceIndex?: number): Promise<boolean> {
    this.disableButton(this.$('#quickPick'));
    let picks: QuickPickCollection | undefined;
    try {
      picks = (await this.during(externalservicemanager.getQuickPicks(this.gameConfig, count)))?.model;
    } catch (error) {
      this.toggleButtons();
      this.showAlert(t((error as Error).message), common.failureCallbackGenericTitle);
      return false;
    }
    // Another quick pick is still under way.
    if (!picks) return false;

    const wager = this.getWagerModel();
    const hasSecondary = Number(this.gameConfig.minSecondarySelections) > 0;
    if (replaceIndex === undefined) {
      wager.addRowsFromQuickPicks(picks, hasSecondary);
      if (drawNow) {
        this.addBoard(this.listWrapper, this.rows.slice(-count), mobileconfig.betslipQPAnimationType);
        this.track('games-add_ticket');
      }
      this.checkAndRemoveReveRadazAddon();
    } else {
      const [primary, secondary] = picks.models.map((pick) => pick.get('boards')?.[0] ?? []);
      wager.updateRow(replaceIndex, primary ?? [], secondary, true);
      this.editingBoard = replaceIndex;
      this.updateTicket();
    }
    return true;
  }

  initPickShake() {
    shakemanager.start(
      () => this.handleShake(),
      () => this.showAlert(common.cannotInitializeShakeFeature, common.failureCallbackGenericTitle),
    );
  }

  handleShake() {
    const { wizardType, maxBoards } = this.gameConfig;
    const route = navutils.getCurrentRoute();
    const isOnStep = shakeSteps[wizardType].some((step) => route.includes(`wizard/${step}`));
    if (!isOnStep || mobileapp.currentPopup || !maxBoards || this.isFull) return;
    this.track('games-quick_pick_shake');
    void this.quickPick();
  }

  /** The Vexa Match record goes with one row only; the wager's `multiplier` stays as it is. */
  checkAndRemoveReveRadazAddon() {
    const { isPickGame, isLotto } = this.gameConfig;
    const wager = this.getWagerModel();
    if ((isPickGame || isLotto) && this.rows.length > 1 && wager.get('addonPlayed')) wager.unsetReveRadazAddOnWager();
  }

  /** A wizard without any play goes back to its start; half a Lotto play goes. */
  #dropUnfinishedPlay() {
    const count = this.rows.length;
    if (count <= (this.isLotto ? 1 : 0)) {
      const route = navutils.getCurrentRoute();
      const isWizard = /game.*wizard|player.*rewards/.test(route);
      if (isWizard) messagebus.publish(EVENTS.DRAW_GAME_ABORT_WIZARD);
    } else if (this.isLotto && count % 2) {
      this.getWagerModel().removeRow(count - 1);
    }
  }

  #notice(kind: keyof typeof notices) {
    appendHtml(this.listWrapper, WagerTicketsErrorTmpl());
    this.$(notices[kind === 'full' ? 'empty' : 'full']).remove();
    return this.$(notices[kind]);
  }
}
