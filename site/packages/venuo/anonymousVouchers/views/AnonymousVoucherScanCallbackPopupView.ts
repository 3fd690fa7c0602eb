/*
 * Fills the popup that follows a scan with the balance and games of its base class, and narrows
 * the games further by their product.
 */
import { AnonymousVoucherScanCallbackPopupTmpl } from '../templates/AnonymousVoucherScanCallbackPopupTmpl';
import { AnonymousBasePopupView } from './AnonymousBasePopupView';

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    voucherScanned: PopupOptions;
  }
}

/** Greets a guest whose voucher was just scanned. */
export class AnonymousVoucherScanCallbackPopupView extends AnonymousBasePopupView {
  override getTemplate() {
    // The base list holds games with a home page; this filter comes on top of that one.
    const games = this.games.filter(({ productId }) => productId !== '');
    return AnonymousVoucherScanCallbackPopupTmpl({ balance: this.balance, games });
  }
}
