/*
 * Lets a player pick the numbers of a play in a popup and writes them to the wager when they are
 * confirmed. The slip, worked out once in the constructor, says which numbers are needed and
 * whether there is a second step; the picker holds what is chosen, and the balls and labels are
 * redrawn from it after each change. Confirming moves from the first step to the second where
 * there is one, then saves and closes. A save stores the play first and then announces it on the
 * message bus.
 */
import type { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { type BetSlip, betSlipFor, canTakePlays, storePlay } from 'site/game/common/utils/betSlip';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { needsOtherDigits } from 'site/game/common/utils/isPlayable';
import { setHtml } from 'site/js/utils/common/dom';
import { t } from 'site/js/utils/common/html';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { BallsSubView } from 'site/js/views/BallsSubView';
import { BasePopupView, type PopupOptions } from 'site/js/views/BasePopupView';
import { LottoBallsSubView } from 'site/js/views/LottoBallsSubView';
import { NumberPickerWidget, type PickAction } from 'site/js/widgets/NumberPickerWidget';
import { common } from 'site/nls/i18n';
import { confirmLabel, HotAndColdTmpl, LottoBetSlipPopupTmpl, pickHeading } from '../templates/LottoBetSlipPopupTmpl';

interface BetSlipOptions extends PopupOptions {
  /** The game's `apiName`. */
  gameName: string;
  /** Gets the play in its `rows`; "updateTicket" says so. */
  wagerModel: WagerModel;
  /** Index of the row to edit; a new play without it. */
  boardNumber?: number | null;
}

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    /** `cancelCallback` runs when it is closed without a play; in keno, whose wizard draws the play itself, always. */
    lottoBetSlip: BetSlipOptions;
  }
}

/** The numbers of a play are picked by hand. */
export class LottoBetSlipPopupView extends BasePopupView<BetSlipOptions> {
  override popupType = 'number-picker';
  readonly #slip: BetSlip;
  /**
   * Set in `createEl`, as is `#balls`; no method that reads the picks may run before it.
   */
  #picker!: NumberPickerWidget;
  #balls!: BallsSubView;

  override events() {
    return {
      'click [data-qb-selector="confirmNumbers"]': this.confirm,
      'click [data-qb-selector="addPlay"]': this.addPlay,
      'click [data-qb-selector="backToPrimary"]': this.showPrimary,
      'click [data-qb-selector="deleteNumber"]': this.deleteNumber,
    };
  }

  constructor(options: BetSlipOptions) {
    super(options);
    const game = gameconfigmanager.getGameConfiguration(options.gameName);
    if (!game) throw new Error(`There is no game "${options.gameName}".`);
    this.#slip = betSlipFor(game, options.wagerModel, options.boardNumber);
  }

  override getTemplate() {
    return LottoBetSlipPopupTmpl({ slip: this.#slip, canAddPlay: this.#offersAnotherPlay });
  }

  /**
   * The order matters: the template's elements must exist before the picker is put into the grid,
   * and the balls before `#show` fills them.
   */
  override createEl() {
    super.createEl();
    const { primary, secondary, edited, game } = this.#slip;
    this.#picker = new NumberPickerWidget(
      this.#find('numberGrid'),
      { primary, secondary, isPickGame: game.isPickGame, numbers: edited },
      (action) => this.#show(action),
    );
    this.#drawBalls();
    this.#show();
    // Not waited for, so numbers can be picked while the statistics load; a failure is caught
    // inside and leaves the rest of the popup usable.
    if (game.isKeno) void this.renderHotAndCold();
  }

  /** Hot are the numbers that were drawn least. */
  async renderHotAndCold() {
    try {
      const { model } = await externalservicemanager.getDrawStatistics(this.#slip.game.apiName);
      const latest = model.getLatestStats();
      if (!latest) return;
      const lists = { hot: latest.get('leastDrawnResults'), cold: latest.get('mostDrawnResults') };
      setHtml(this.#find('hotAndCold'), HotAndColdTmpl(lists));
    } catch {
      console.log('[LottoBetSlipPopupView] there are no hot and cold numbers');
    }
  }

  deleteNumber() {
    this.#picker.deleteLast();
    // Passing an action makes the keno count follow the picks; without one it would be read from
    // the wager.
    this.#show('deselect');
  }

  confirm() {
    if (!this.#isStepFilled) return this.#askForMissing();
    // Reached only with the first step filled, so the second is never shown for an incomplete set.
    if (this.#slip.hasSecondStep && this.#isFirstStep) return this.showSecondary();
    // False keeps `cancelCallback` from running after a saved play. When the save was refused the
    // popup is already closed, and nothing more is done.
    if (this.#save()) this.close(this.#slip.game.isKeno === true);
  }

  /** Saves the play and stays for the next one. */
  addPlay() {
    // `#save` stands last because it stores the play; the two checks before it have no effect on
    // the wager.
    if (!this.#isStepFilled || !this.#hasRoomForAnother || !this.#save()) return;
    this.#picker.clear();
    // Drawn anew because the play's number comes from the count of rows, which has just grown:
    // with nine stored it now reads 10.
    this.#drawBalls();
    this.#show();
  }

  showPrimary() {
    this.#picker.displayPrimary();
    this.#changeStep();
  }

  showSecondary() {
    this.#picker.displaySecondary();
    this.#changeStep();
  }

  get #isFirstStep() {
    return this.#picker.getMode() === 'primary';
  }

  get #isStepFilled() {
    return this.#isFirstStep ? this.#picker.isPrimaryFilled() : this.#picker.isSecondaryFilled();
  }

  /**
   * Decides both whether the template offers the button and whether `#show` looks for it, so the
   * two must agree while the popup is open.
   */
  get #offersAnotherPlay() {
    const { hasSecondStep, edited, game } = this.#slip;
    return !hasSecondStep && !edited && !game.isKeno && !navutils.getCurrentRoute().includes('favorite');
  }

  /**
   * Two plays, because the one in hand is not stored yet: with a limit of ten, eight stored rows
   * leave room and nine do not.
   */
  get #hasRoomForAnother() {
    return canTakePlays(2, this.#slip, this.options.wagerModel);
  }

  /** Gives false when the play is not one that can be bought; the player is told. */
  #save() {
    const wager = this.options.wagerModel;
    const numbers = this.#picker.getNumbers();
    if (needsOtherDigits(this.#slip.game, wager, numbers.primary)) return this.#refuse(common.invalidNumberSelection);
    if (!canTakePlays(1, this.#slip, wager)) return this.#refuse(common.PurchaseLimitMsg);
    storePlay(this.#slip, wager, numbers);
    // Sent after the wager has the play, so that subscribers read the new rows.
    messagebus.publish(EVENTS.DRAW_GAME_UPDATE_TICKET);
    return true;
  }

  #refuse(reason: string) {
    // Closes without a saved play, so `cancelCallback` runs, and only then shows the reason. The
    // false it returns is what stops `confirm` and `addPlay`.
    this.close();
    this.showAlert(t(reason), '');
    return false;
  }

  #askForMissing() {
    if (this.#isFirstStep) this.#balls.highlightErrorFields();
    else this.#balls.highlightSecondaryErrorFields();
    this.#find('missingNumbers').textContent = common.formValidateRequired;
  }

  #changeStep() {
    this.#show();
    // Comes after `#show`, so that the focus lands on a heading that already names the new step.
    this.#find('pickHeading').focus();
  }

  #drawBalls() {
    const { game, primary, secondary, hasSecondStep, isPair } = this.#slip;
    // One group of balls for each step: a game with five numbers and one secondary gets groups of
    // 5 and 1. The second set of a pair gets no class of its own, being the same kind of number as
    // the first.
    const config = {
      numbers: [
        { numBalls: primary.count },
        ...(hasSecondStep ? [{ numBalls: secondary.count, class: isPair ? '' : game.classname }] : []),
      ],
    };
    const rowClass = game.ballSubViewClass;
    // The number a new play would get, counted from 1; a wager without rows gives 1.
    const next = (this.options.wagerModel.get('rows')?.length ?? 0) + 1;
    const labels = isPair ? [next, next + 1].map((play) => `${common.play} ${play}`) : [];
    this.#balls = game.isLotto ? new LottoBallsSubView(config, rowClass, labels) : new BallsSubView(config, rowClass);
    this.#find('balls').replaceChildren(this.#balls.el);
    // Compared with null and not by truth, since index 0 is a row too and is shown as play 1.
    const number = this.options.boardNumber != null ? this.options.boardNumber + 1 : next;
    if (!game.isKeno) this.#find('playNumber').textContent = isPair ? `${next} & ${next + 1}` : String(number);
  }

  /** Brings everything in line with what is picked. */
  #show(action?: PickAction) {
    // Everything below is derived from the picker anew, so a caller needs only to change the
    // picker and call this.
    const picked = this.#picker.getNumbers();
    const primary = picked.primary.map(({ number }) => number);
    const secondary = picked.secondary.map(({ number }) => number);
    this.#balls.renderBalls(primary, secondary, action);
    if (this.#balls instanceof LottoBallsSubView) this.#balls.showActiveSet(!this.#isFirstStep);

    const isFirstStep = this.#isFirstStep;
    this.#find('pickHeading').textContent = pickHeading(this.#slip, isFirstStep);
    this.#find('backToPrimary').hidden = isFirstStep;
    const confirm = this.#find('confirmNumbers');
    confirm.textContent = confirmLabel(this.#slip, isFirstStep);
    setLook(confirm, this.#isStepFilled);
    // The button is looked up only when it is offered, since `#find` would otherwise have no
    // element to give.
    if (this.#offersAnotherPlay) setLook(this.#find('addPlay'), this.#isStepFilled && this.#hasRoomForAnother);
    // Any new pick or change of step takes back the message about missing numbers.
    this.#find('missingNumbers').textContent = '';
    this.#find('pickedNumbers').textContent = `${common.myNumbers}: ${[...primary, ...secondary].join(', ')}`;
    // After a pick the count is that of the picks. On the first drawing it comes from the wager's
    // `drawNumbers`, and without those the text is left alone.
    const selected = action ? primary.length : this.options.wagerModel.get('drawNumbers')?.length;
    if (this.#slip.game.isKeno && selected !== undefined) {
      this.#find('selection').textContent = `SELECTED: ${selected}`;
    }
  }

  /**
   * The cast hides a null, so a mark that only some games have must be asked for under the same
   * condition that draws it.
   */
  #find(mark: string) {
    return this.el.querySelector(`[data-qb-selector="${mark}"]`) as HTMLElement;
  }
}

/** It can still be pressed, and then says what is missing. */
const setLook = (button: HTMLElement, isEnabled: boolean) => {
  button.classList.toggle('btn--disabled', !isEnabled);
  // Tells assistive technology what the class shows by its look, as the button is not really
  // disabled.
  button.setAttribute('aria-disabled', String(!isEnabled));
};
