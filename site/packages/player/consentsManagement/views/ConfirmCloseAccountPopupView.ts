/*
 * A popup that turns a click on either button into an answer for whoever asked. The two module
 * declarations make 'closeAccount' a known popup with typed options and a typed answer, so
 * ask('closeAccount', {}) resolves to an Answer in the compiler's eyes.
 */
import { BasePopupView, type PopupOptions } from 'site/js/views/BasePopupView';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { ConfirmCloseAccountPopupTmpl } from '../templates/ConfirmCloseAccountPopupTmpl';

type Answer = 'requestData' | 'close';

interface ConfirmCloseAccountOptions extends PopupOptions {
  onAnswer?: (answer: Answer) => void;
}

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    closeAccount: ConfirmCloseAccountOptions;
  }
}
declare module 'site/js/utils/messages/ask' {
  interface PopupAnswers {
    closeAccount: Answer;
  }
}

/** The last chance to get a copy of the data that goes with the account. */
export class ConfirmCloseAccountPopupView extends BasePopupView<ConfirmCloseAccountOptions> {
  override popupType = 'centered';

  override events() {
    return { 'click [data-answer]': this.answer };
  }

  override getTemplate() {
    return ConfirmCloseAccountPopupTmpl();
  }

  answer({ currentTarget }: ViewEvent) {
    // The cast checks nothing: the value comes straight from the data-answer attribute in the
    // template. It is reported before the popup closes.
    this.options.onAnswer?.(currentTarget.dataset.answer as Answer);
    this.close();
  }
}
