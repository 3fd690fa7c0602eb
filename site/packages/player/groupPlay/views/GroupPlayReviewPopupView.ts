/*
 * Shows a new group's choices and asks the captain to buy or to cancel. The purchase button
 * follows the confirmation checkbox through certify, and both buttons end in #answer, which tells
 * the opener through onAnswer and closes the popup.
 */
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';
import { BasePopupView, type PopupOptions } from 'site/js/views/BasePopupView';
import { GroupPlayReviewPopupTmpl, type GroupReview } from '../templates/GroupPlayReviewPopupTmpl';

type Answer = 'buy' | 'cancel';

interface ReviewOptions extends PopupOptions, GroupReview {
  onAnswer?: (answer: Answer) => void;
}

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    groupReview: ReviewOptions;
  }
}
declare module 'site/js/utils/messages/ask' {
  interface PopupAnswers {
    /** "cancel" gives the whole wager up; closing the popup does not. */
    groupReview: Answer;
  }
}

/** All that was chosen for a new group, before its captain pays. */
export class GroupPlayReviewPopupView extends BasePopupView<ReviewOptions> {
  override popupType = 'plain-white';

  override events() {
    return {
      'change [data-qb-selector="confirmCheckbox"]': this.certify,
      'click [data-qb-selector="purchaseConfirm"]': () => this.#answer('buy'),
      'click [data-qb-selector="cancelButton"]': () => this.#answer('cancel'),
    };
  }

  override getTemplate() {
    return GroupPlayReviewPopupTmpl(this.options);
  }

  certify() {
    const isCertified = this.$('[data-qb-selector="confirmCheckbox"]').is(':checked');
    // Button and error text change together: ticking enables the one and hides the other, and
    // clearing the tick does the reverse.
    this.$('[data-qb-selector="purchaseConfirm"]').prop('disabled', !isCertified);
    this.$('[data-qb-selector="confirmCheckboxErrorContainer"]').prop('hidden', isCertified);
  }

  /** Once, and makes room for what follows. */
  #answer(answer: Answer) {
    // A second tap that comes after the popup has closed is dropped, so one review does not give
    // two answers.
    if (!this.isOpen) return;
    // A self-excluded player may still cancel. Their "buy" does not reach onAnswer; the popup
    // closes first and then the event is published.
    const isRefused = answer === 'buy' && session.isSelfExcluded;
    if (!isRefused) this.options.onAnswer?.(answer);
    this.close();
    if (isRefused) messagebus.publish(EVENTS.SELF_EXCLUDED_PLAYER);
  }
}
