/*
 * Asks whether to play an instant game again and reports only a yes. The two declarations add the
 * popup class and its answer to the shared types under one name, `einstantPlayAgain`.
 */
import { BasePopupView, type PopupOptions } from 'site/js/views/BasePopupView';
import { EInstantBuyReceiptPopupTmpl } from '../templates/EInstantBuyReceiptPopupTmpl';

interface PlayAgainOptions extends PopupOptions {
  /** "For $1.00 play again" */
  playAgainMsg: string;
  onAnswer?: (answer: true) => void;
}

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    einstantPlayAgain: PlayAgainOptions;
  }
}
declare module 'site/js/utils/messages/ask' {
  interface PopupAnswers {
    einstantPlayAgain: true;
  }
}

/** Offers an instant game once more when it is over. */
export class EInstantBuyReceiptPopupView extends BasePopupView<PlayAgainOptions> {
  override popupType = 'centered';

  override events() {
    return { 'click #playAgain': this.playAgain, 'click #closePopup': this.closePopup };
  }

  override getTemplate() {
    return EInstantBuyReceiptPopupTmpl(this.options);
  }

  playAgain() {
    // Answers before closing, so the yes is given while the popup is still open.
    this.options.onAnswer?.(true);
    this.close();
  }
}
