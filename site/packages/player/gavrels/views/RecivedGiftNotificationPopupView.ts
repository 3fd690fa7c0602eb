/*
 * Shows a gift to its receiver and reports one of three answers through `onAnswer`. Whether the
 * player is signed in is passed to the template along with the gift. The two module declarations
 * add the popup's options and its answer type to the shared maps under the name `receivedGift`,
 * which ties both to the same popup.
 */
import type { GavrelVoucherModel } from 'site/externalServices/qb/js/models/GavrelVoucherModel';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';
import { BasePopupView, type PopupOptions } from 'site/js/views/BasePopupView';
import { ReceivedGiftNotificationPopupTmpl } from '../templates/ReceivedGiftNotificationPopupTmpl';

type Answer = 'login' | 'accept' | 'reject';

interface ReceivedGiftOptions extends PopupOptions {
  gift: GavrelVoucherModel;
  onAnswer?: (answer: Answer) => void;
}

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    receivedGift: ReceivedGiftOptions;
  }
}
declare module 'site/js/utils/messages/ask' {
  interface PopupAnswers {
    receivedGift: Answer;
  }
}

/** Somebody gives the player money. Closed without an answer, the gift waits. */
export class RecivedGiftNotificationPopupView extends BasePopupView<ReceivedGiftOptions> {
  override popupType = 'centered';

  override events() {
    return {
      'click [data-qb-selector="login"]': () => this.#answer('login'),
      'click [data-qb-selector="accept"]': () => this.#answer('accept'),
      'click [data-qb-selector="reject"]': () => this.#answer('reject'),
    };
  }

  override getTemplate() {
    return ReceivedGiftNotificationPopupTmpl(this.options.gift, session.isAuthenticated());
  }

  /** Makes room for what follows. */
  #answer(answer: Answer) {
    // Self-exclusion bars accepting and refusing but not signing in. A barred answer does not
    // reach `onAnswer`, so for the caller it is as if none was given.
    const isRefused = session.isSelfExcluded && answer !== 'login';
    if (!isRefused) this.options.onAnswer?.(answer);
    this.close();
    // Comes after the close, so that whatever answers the event does not meet this popup still
    // open.
    if (isRefused) messagebus.publish(EVENTS.SELF_EXCLUDED_PLAYER);
  }
}
