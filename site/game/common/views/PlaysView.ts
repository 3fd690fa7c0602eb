import $ from 'jquery';
import type { WagerRow } from 'site/externalServices/qb/js/models/WagerModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { rulesOf } from 'site/game/common/utils/rulesOf';
import { wagerutils } from 'site/game/common/utils/WagerUtils';
import { WagerTicketsErrorTmpl } from 'site/game/flows/common/templates/WagerTicketsErrorTmpl';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { BallsSubTmpl } from 'site/js/templates/BallsSubTmpl';
import { appendHtml, updateHtml } from 'site/js/utils/common/dom';
import { t } from 'site/js/utils/common/html';
import { collapse, reveal } from 'site/js/utils/common/motion';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { quietly } from 'site/js/utils/loader/Loader';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { shakemanager } from 'site/js/utils/plugins/ShakeManager';
import { type BusHandler, on, type ViewEvent } from 'site/js/views/CommonBaseView';
import { common } from 'site/nls/i18n';
import { WagerView } from './WagerView';

const card = '[data-qb-selector="wager-ticket"]';

/** A page on which the wager gets its plays: picked by hand, drawn by the platform, or by a shake of the phone. */
export abstract class PlaysView extends WagerView {
  /** A shake adds a play, from when the page is in place until it leaves. Set it before `changePage`. */
  allowShake = false;
  /** The row that the number picker has open; null for a new play. */
  editingBoard: number | null = null;
  /** The quick pick under way; whether a play comes of it. */
  protected picking?: Promise<boolean>;

  /** After the plays have changed. */
  updateButtonStatus() {}

  override messageBusEventHandlers(): BusHandler[] {
    return [on(EVENTS.DRAW_GAME_RESET_BOARDS, this.resetForm), on(EVENTS.DRAW_GAME_UPDATE_TICKET, this.updateTicket)];
  }

  override async changePage() {
    await super.changePage();
    if (!this.allowShake) return;
    shakemanager.start(
      () => {
        if (!mobileapp.currentPopup) this.handleShake();
      },
      () => this.showAlert(common.cannotInitializeShakeFeature, common.failureCallbackGenericTitle),
    );
  }

  override endWaits() {
    super.endWaits();
    this.picking = undefined;
    shakemanager.stop();
  }

  /** The game's, for the wager as it is now. */
  get rules() {
    return rulesOf(this.gameConfig, this.getWagerModel());
  }

  /** The list of plays on the page. */
  get listWrapper() {
    return this.$('[data-qb-selector="wager-tickets"]');
  }

  /** Draws the plays of the wager, and what follows from them. */
  renderNumbers() {
    this.#draw(this.rows);
    this.checkMaxRows();
    this.updateAmount();
    this.updateButtonStatus();
  }

  addBlankTicket() {
    this.editingBoard = null;
    this.track('games-select_numbers');
    this.openNumberPickerPopup(() => this.#dropUnfinishedPlay());
  }

  editBoard({ currentTarget }: ViewEvent) {
    this.editingBoard = Number(currentTarget.dataset.rowIndex);
    this.track('games-edit_ticket');
    this.openNumberPickerPopup();
  }

  /** `cancelCallback` runs when the picker is closed without a new play. */
  openNumberPickerPopup(cancelCallback?: () => void) {
    messagebus.publish(EVENTS.OPEN_POPUP, {
      popupClass: 'lottoBetSlip',
      gameName: this.gameConfig.apiName,
      boardNumber: this.editingBoard,
      wagerModel: this.getWagerModel(),
      cancelCallback,
    });
  }

  /** The number picker has saved a play. */
  updateTicket() {
    if (this.editingBoard === null) this.addBoard();
    else this.renderNumbers();
  }

  /** Shows the play that the wager has just got. */
  addBoard() {
    this.track('games-add_ticket');
    this.setGlobalBackConfirmMessage();
    this.checkAndRemoveReveRadazAddon();
    this.renderNumbers();
    this.$(card).last().addClass('is-new');
    reveal(this.listWrapper.children().last());
    const numbers = this.rows.slice(-this.#rowsOfPlay).flatMap(wagerutils.flattenRow);
    this.$('[data-qb-selector="addedPlay"]').text(`${common.ariaLabel.wizzadRowAdded}${numbers.join(' ')}`);
  }

  /** The control's `data-index` names the row; of a Lotto play the second of its two. */
  async deleteTicket({ currentTarget }: ViewEvent) {
    const controls = () => this.$('[data-qb-selector="delete-row"]');
    const place = controls().index(currentTarget);
    const index = Number(currentTarget.dataset.index);
    this.track('games-delete_ticket');
    this.getWagerModel().removeRow(index);
    if (this.isLotto) this.getWagerModel().removeRow(index - 1);
    this.updateAmount();

    // Until the list is drawn anew, its controls name rows that have moved.
    this.listWrapper.prop('inert', true);
    await this.during(collapse($(currentTarget).closest(card)));
    this.listWrapper.prop('inert', false);
    this.renderNumbers();
    // Whoever works by keyboard goes on in the same place.
    (controls()[place] ?? controls().last()[0])?.focus({ preventScroll: true });
  }

  /** A Lotto play is two rows; they come and go together. */
  get #rowsOfPlay() {
    return this.isLotto ? 2 : 1;
  }

  get isFull() {
    const { maxBoards = Number.POSITIVE_INFINITY } = this.gameConfig;
    return this.rows.length + this.#rowsOfPlay > maxBoards;
  }

  /** Whether another play may be added; the page says so when not. */
  checkMaxRows() {
    this.$('[data-qb-selector="wager-ticket-info-full"]').remove();
    this.$('[data-qb-selector="choiceContainerButtons"]').toggle(!this.isFull);
    if (this.isFull) appendHtml(this.listWrapper, WagerTicketsErrorTmpl('full'));
    return !this.isFull;
  }

  showNoBoardMessage() {
    if (this.$('[data-qb-selector="wager-ticket-info-empty"]').length) return;
    appendHtml(this.listWrapper, WagerTicketsErrorTmpl('empty'));
    reveal(this.listWrapper.children().last());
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

  async quickPick() {
    this.track('games-quick_pick');
    if (this.checkMaxRows()) await this.doQuickPick(this.#rowsOfPlay);
  }

  /**
   * Adds rows with numbers that the platform draws, or fills the row at `replaceIndex` anew. Gives false when nothing
   * came of it; the player knows why.
   */
  async doQuickPick(count = 1, replaceIndex?: number): Promise<boolean> {
    if (this.picking) return false;
    if (replaceIndex === undefined) this.#holdPlace(count);
    this.picking = this.#pick(count, replaceIndex);
    const isPicked = await this.picking;
    this.picking = undefined;
    if (!isPicked) this.renderNumbers();
    return isPicked;
  }

  handleShake() {
    if (!this.gameConfig.maxBoards || this.isFull) return;
    this.track('games-quick_pick_shake');
    void this.quickPick();
  }

  /** The Vexa Match record goes with one row only; the wager's `multiplier` stays as it is. */
  checkAndRemoveReveRadazAddon() {
    const { isPickGame, isLotto } = this.gameConfig;
    const wager = this.getWagerModel();
    if ((isPickGame || isLotto) && this.rows.length > 1 && wager.get('addonPlayed')) wager.unsetReveRadazAddOnWager();
  }

  async #pick(count: number, replaceIndex?: number) {
    const { rules } = this;
    const wager = this.getWagerModel();
    try {
      const { model: picks } = await this.during(quietly(() => externalservicemanager.getQuickPicks(rules, count)));
      if (replaceIndex === undefined) {
        wager.addRowsFromQuickPicks(picks, Number(rules.minSecondarySelections) > 0);
        this.addBoard();
      } else {
        const [primary = [], secondary] = picks.models.map((pick) => pick.get('boards')?.[0] ?? []);
        wager.updateRow(replaceIndex, primary, secondary, true);
        this.renderNumbers();
      }
      return true;
    } catch (error) {
      this.showError(error);
      return false;
    }
  }

  /** The new play's place is there at once; its numbers come when they are drawn. */
  #holdPlace(count: number) {
    const { minPrimarySelections, minSecondarySelections = 0 } = this.rules;
    const blank = (length: number | string) =>
      Array.from({ length: Number(length) }, () => ({ number: '', quickPick: true }));
    const row = { primary: blank(minPrimarySelections), secondary: blank(minSecondarySelections) };
    this.#draw([...this.rows, ...Array.from({ length: count }, () => row)]);
    const place = this.$(card).last().addClass('is-pending').prop('inert', true);
    reveal(place);
  }

  #draw(rows: readonly WagerRow[]) {
    this.$(card).removeClass('is-new');
    updateHtml(this.listWrapper, BallsSubTmpl({ rows, game: this.gameConfig }));
  }

  /** A wizard without any play goes back to its start; half a Lotto play goes. */
  #dropUnfinishedPlay() {
    const count = this.rows.length;
    const isWizard = /wizard|player\/(group\/create|rewards)/.test(navutils.getCurrentRoute());
    if (count < this.#rowsOfPlay && isWizard) messagebus.publish(EVENTS.DRAW_GAME_ABORT_WIZARD);
    else if (count % this.#rowsOfPlay) this.getWagerModel().removeRow(count - 1);
  }
}
