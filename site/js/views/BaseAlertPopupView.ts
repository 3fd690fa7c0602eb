import { AlertDialogTmpl, type DialogData } from 'site/js/templates/DialogTmpl';
import type { Markup } from 'site/js/utils/common/html';
import { BasePopupView, type PopupOptions } from './BasePopupView';

export interface AlertOptions extends PopupOptions {
  data?: DialogData;
  template?: (data: DialogData) => Markup;
  /** Runs when the popup is gone. */
  closeCallback?: () => void;
}

/** A message that the player closes. */
export class BaseAlertPopupView<Options extends AlertOptions = AlertOptions> extends BasePopupView<Options> {
  override popupType = 'alert';

  override events() {
    return { 'click #closeButton': this.closePopup, 'click #closePopupButton': this.closePopup };
  }

  override getTemplate() {
    const { template = AlertDialogTmpl, data = {} } = this.options;
    return template(data);
  }

  override closePopup() {
    if (!this.isOpen || this.$('#closeButton').is(':disabled, .ui-disabled')) return;
    this.close();
    this.options.closeCallback?.();
  }

  disableGUI() {
    this.disableButton(this.$('#closeButton, #closePopupButton'));
  }

  enableGUI() {
    this.enableButton(this.$('#closeButton, #closePopupButton'));
  }
}
