import type { ConfirmData } from 'site/js/templates/DialogTmpl';
import type { Markup } from 'site/js/utils/common/html';
import { BasePopupView, type PopupOptions } from './BasePopupView';

export interface ConfirmOptions extends PopupOptions {
  data?: ConfirmData;
  /** In place of the dialog's own markup; its buttons keep their ids. */
  template?: (data: ConfirmData) => Markup;
  confirmCallback?: () => void;
  /** In its place where the question is put by `ask`; the popup makes room at once. */
  onAnswer?: (answer: true) => void;
}

/** How long a confirmed popup stays, so that the player sees what was chosen. */
const closingDelay = 1000;

/** A question: "#confirmButton" answers it once, the cancel buttons close it. */
export abstract class BaseConfirmPopupView<
  Options extends ConfirmOptions = ConfirmOptions,
> extends BasePopupView<Options> {
  #confirmed = false;

  override events() {
    return {
      'click #confirmButton': this.confirm,
      'click #confirmPopupCancelButton': this.closePopup,
      'click #cancelConfirmButton': this.closePopup,
    };
  }

  confirm() {
    if (this.#confirmed) return;
    this.#confirmed = true;
    if (this.options.onAnswer) {
      this.options.onAnswer(true);
      this.close();
      return;
    }
    this.disableGUI();
    setTimeout(() => this.close(), closingDelay);
    this.options.confirmCallback?.();
  }

  override closePopup() {
    if (!this.$('#confirmPopupCancelButton').is(':disabled, .ui-disabled')) this.close();
  }

  disableGUI() {
    this.disableButton(this.$('#confirmButton, #confirmPopupCancelButton'));
  }

  enableGUI() {
    this.enableButton(this.$('#confirmButton, #confirmPopupCancelButton'));
  }
}
