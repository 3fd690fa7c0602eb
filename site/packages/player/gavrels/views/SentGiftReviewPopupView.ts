/*
 * Shows the finished gift and waits for the player to confirm it. Nothing is sent from here: the
 * caller learns of the confirmation through `onAnswer` and acts on it.
 */
import type { GavrelVoucherModel } from 'site/externalServices/qb/js/models/GavrelVoucherModel';
import { BasePopupView, type PopupOptions } from 'site/js/views/BasePopupView';
import { SentGiftReviewPopupTmpl } from '../templates/SentGiftReviewPopupTmpl';

interface ReviewOptions extends PopupOptions {
  gift: GavrelVoucherModel;
  /**
   * There is no answer for "no"; a popup closed in another way does not call this.
   */
  onAnswer?: (answer: true) => void;
}

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    giftReview: ReviewOptions;
  }
}
declare module 'site/js/utils/messages/ask' {
  interface PopupAnswers {
    giftReview: true;
  }
}

/** All of a gift, before it is paid for. */
export class SentGiftReviewPopupView extends BasePopupView<ReviewOptions> {
  override popupType = 'centered';

  override events() {
    return { 'click [data-qb-selector="sendGavrelNow"]': this.confirm };
  }

  override getTemplate() {
    return SentGiftReviewPopupTmpl(this.options.gift);
  }

  confirm() {
    this.options.onAnswer?.(true);
    this.close();
  }
}
