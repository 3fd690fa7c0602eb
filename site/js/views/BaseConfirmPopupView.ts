import type { ConfirmData } from 'site/js/templates/DialogTmpl';
import type { Markup } from 'site/js/utils/common/html';
import { BasePopupView, type PopupOptions } from './BasePopupView';

export interface ConfirmOptions extends PopupOptions {
  data?: ConfirmData;
  /** In place of the dialog's own markup; its buttons keep their ids. */
  template?: (data: ConfirmData) => Markup;
  confirmCallback?: () => void;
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
    this.disableGUI();
    setTimeout(() => this.close(), closingDelay);
    this.options.confirmCallback?.();
  }

  /** Escape answers as the cancel button does, also where the frame has no close control. */
  override get canBeDismissed() {
    return this.hasCloseButton || !this.options.data?.hideCancelButton;
  }

  override closePopup() {
    if (!this.$('#confirmPopupCancelButton').hasClass('ui-disabled')) this.close();
  }

  disableGUI() {
    this.disableButton(this.$('#confirmButton, #confirmPopupCancelButton'));
  }

  enableGUI() {
    this.enableButton(this.$('#confirmButton, #confirmPopupCancelButton'));
  }
}
