/*
 * Tells that the gift has been sent and offers links onward. Making the popup already clears the
 * gift data, so the next gift starts empty whichever way this one is closed.
 */
import { GavrelVoucherServiceManager } from 'site/externalServices/qb/js/services/v2/vouchers/gift/GavrelVoucherServiceManager';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { BasePopupView, type PopupOptions } from 'site/js/views/BasePopupView';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { SentGiftConfirmationTmpl } from '../templates/SentGiftConfirmationTmpl';

/**
 * There is no entry in `PopupAnswers`, since nothing is asked.
 */
declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    giftSent: PopupOptions;
  }
}

/** The gift is paid for, and on its way. */
export class SentGiftConfirmationPopupView extends BasePopupView {
  override popupType = 'centered';

  constructor(options?: PopupOptions) {
    super(options);
    GavrelVoucherServiceManager.clearGiftData();
  }

  override events() {
    return { 'click [data-route]': this.leadOn };
  }

  override getTemplate() {
    return SentGiftConfirmationTmpl();
  }

  leadOn({ currentTarget }: ViewEvent) {
    // Closed before moving on, so that the popup does not stay open over the next page. The
    // template names the route in `data-route`.
    this.close(false);
    navutils.redirect(currentTarget.dataset.route, { replace: true });
  }
}
