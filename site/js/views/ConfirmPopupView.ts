/*
 * Draws a confirmation from the template and data in its options, and leaves the rest to its base
 * class.
 */
import { ConfirmDialogTmpl } from 'site/js/templates/DialogTmpl';
import { BaseConfirmPopupView, type ConfirmOptions } from './BaseConfirmPopupView';

declare module './BasePopupView' {
  interface PopupClasses {
    confirm: ConfirmOptions;
  }
}
declare module 'site/js/utils/messages/ask' {
  interface PopupAnswers {
    confirm: true;
  }
}

export class ConfirmPopupView extends BaseConfirmPopupView {
  override popupType = 'centered';

  override getTemplate() {
    // These defaults step in only for undefined.
    const { template = ConfirmDialogTmpl, data = {} } = this.options;
    return template(data);
  }
}
