/*
 * Asks for a pin in a small form and hands it, trimmed, to the opener's onAnswer. FormWidget
 * validates with the shared rules and calls submit, which answers first and then closes. The
 * merged declarations tie the popup's name to its options and to a string as its answer.
 */
import $ from 'jquery';
import { BasePopupView, type PopupOptions } from 'site/js/views/BasePopupView';
import { FormWidget } from 'site/js/widgets/FormWidget';
import { InstantTicketPinPopupTmpl } from '../templates/InstantTicketPinPopupTmpl';
import { instantTicketPinValidator } from '../utils/instantTicketPinValidator';

interface PinOptions extends PopupOptions {
  onAnswer?: (pin: string) => void;
}

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    instantTicketPin: PinOptions;
  }
}
declare module 'site/js/utils/messages/ask' {
  interface PopupAnswers {
    instantTicketPin: string;
  }
}

/** Asks for the number under the latex of an older scratcher. */
export class InstantTicketPinPopupView extends BasePopupView<PinOptions> {
  override popupType = 'centered';

  override getTemplate() {
    return InstantTicketPinPopupTmpl();
  }

  override createEl() {
    super.createEl();
    // Has to follow the base class's createEl, since the form is looked up in the element built
    // there.
    new FormWidget(this.$('form'), {
      ...instantTicketPinValidator(),
      send: async () => this.submit(),
      onFailure: (error) => this.showError(error),
    });
  }

  override open() {
    super.open();
    // The phone leaves the page scrolled when its keyboard goes.
    $(document).on(`focusout.${this.cid}`, () => window.scrollTo(0, 0));
  }

  submit() {
    // Read before close, while the field is still part of the popup.
    this.options.onAnswer?.(String(this.$('#pin').val()).trim());
    this.close();
  }
}
