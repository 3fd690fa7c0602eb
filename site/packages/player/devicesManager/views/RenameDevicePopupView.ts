/*
 * Asks for a new device name and hands the typed text to onAnswer before closing. The two module
 * declarations tie the name renameDevice to its options and to a string answer. Cancel closes the
 * popup without calling onAnswer.
 */
import { BasePopupView, type PopupOptions } from 'site/js/views/BasePopupView';
import { RenameDevicePopupTmpl } from '../templates/RenameDevicePopupTmpl';

interface RenameDeviceOptions extends PopupOptions {
  name: string;
  onAnswer?: (name: string) => void;
}

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    renameDevice: RenameDeviceOptions;
  }
}
declare module 'site/js/utils/messages/ask' {
  interface PopupAnswers {
    renameDevice: string;
  }
}

export class RenameDevicePopupView extends BasePopupView<RenameDeviceOptions> {
  override popupType = 'centered';

  override events() {
    return { 'click #btnCancel': this.closePopup };
  }

  override getTemplate() {
    return RenameDevicePopupTmpl(this.options.name);
  }

  /**
   * The base class has to build the element first, since the form to bind is inside it.
   */
  override createEl() {
    super.createEl();
    this.formSubmit('form', this.confirm);
  }

  confirm() {
    this.options.onAnswer?.(String(this.$('#deviceName').val()));
    this.close();
  }
}
