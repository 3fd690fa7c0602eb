/*
 * Shows a popup with a small form and hands the typed name to whoever asked. Its key and the type
 * of its answer are merged into the shared popup interfaces, which lets `ask('einstantParameter',
 * …)` type-check.
 */
import { BasePopupView, type PopupOptions } from 'site/js/views/BasePopupView';
import { AddParameterTmpl } from '../templates/AddParameterTmpl';

interface AddParameterOptions extends PopupOptions {
  onAnswer?: (name: string) => void;
}

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    einstantParameter: AddParameterOptions;
  }
}
declare module 'site/js/utils/messages/ask' {
  interface PopupAnswers {
    einstantParameter: string;
  }
}

/** Asks for the name of a further parameter of the game kit. */
export class AddParameterPopupView extends BasePopupView<AddParameterOptions> {
  override popupType = 'centered';

  override getTemplate() {
    return AddParameterTmpl();
  }

  override open() {
    super.open();
    this.formSubmit('form', () => {
      // Trimmed, so blanks alone become an empty string, which the test page takes as no name.
      this.options.onAnswer?.(String(this.$('[name="parameterName"]').val()).trim());
      this.close();
    });
  }
}
