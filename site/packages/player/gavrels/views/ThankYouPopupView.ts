/*
 * Asks whether to thank the giver and passes the choice to the caller, which does the accepting.
 * The declarations enter options and answer under the name `giftThankYou`.
 */
import type { GavrelVoucherModel } from 'site/externalServices/qb/js/models/GavrelVoucherModel';
import { BasePopupView, type PopupOptions } from 'site/js/views/BasePopupView';
import { ThankYouPopupTmpl } from '../templates/ThankYouPopupTmpl';

interface ThankYouOptions extends PopupOptions {
  gift: GavrelVoucherModel;
  /**
   * False declines the thanks, not the gift. Callers must tell it apart from no answer at all, so
   * a plain truthiness test is not enough.
   */
  onAnswer?: (isThankful: boolean) => void;
}

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    giftThankYou: ThankYouOptions;
  }
}
declare module 'site/js/utils/messages/ask' {
  interface PopupAnswers {
    /** Either accepts the gift. */
    giftThankYou: boolean;
  }
}

/** Whether the giver gets a thank-you for the gift that is being accepted. */
export class ThankYouPopupView extends BasePopupView<ThankYouOptions> {
  override popupType = 'centered';

  override events() {
    return {
      'click [data-qb-selector="sendThankYou"]': () => this.#answer(true),
      'click [data-qb-selector="skip"]': () => this.#answer(false),
    };
  }

  override getTemplate() {
    return ThankYouPopupTmpl(this.options.gift);
  }

  #answer(isThankful: boolean) {
    this.options.onAnswer?.(isThankful);
    this.close();
  }
}
