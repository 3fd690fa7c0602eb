/*
 * Asks whether the player wants to sign in with biometrics and hands the tapped answer to the
 * callback in the options. The same options name the type that the template words the offer for.
 */
import type { BiometricType } from 'site/js/utils/plugins/FingerprintScannerPlugin';
import { BasePopupView, type PopupOptions } from 'site/js/views/BasePopupView';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { EnableFingerprintLoginPopupTmpl } from '../templates/EnableFingerprintLoginPopupTmpl';

type Answer = 'yes' | 'no';

interface BiometricOffer extends PopupOptions {
  type: BiometricType;
  /**
   * Not called when the popup is closed in another way.
   */
  onAnswer?: (answer: Answer) => void;
}

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    biometricOffer: BiometricOffer;
  }
}
/**
 * Ties the answer's type to the popup's key, so that callers of ask get 'yes' or 'no'.
 */
declare module 'site/js/utils/messages/ask' {
  interface PopupAnswers {
    biometricOffer: Answer;
  }
}

/** Offers the sign-in with a finger or a face; closed without an answer, it changes nothing. */
export class EnableFingerpringLoginPopupView extends BasePopupView<BiometricOffer> {
  override popupType = 'centered';

  override events() {
    return { 'click [data-answer]': this.answer };
  }

  override getTemplate() {
    return EnableFingerprintLoginPopupTmpl(this.options.type);
  }

  answer({ currentTarget }: ViewEvent) {
    // The cast checks nothing: data-answer in the template must be "yes" or "no". The callback
    // runs before the popup closes, so the answer is there by then.
    this.options.onAnswer?.(currentTarget.dataset.answer as Answer);
    this.close();
  }
}
