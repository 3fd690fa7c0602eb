import { AnonymousSmallBalancePopupTmpl } from '../templates/AnonymousSmallBalancePopupTmpl';
import { AnonymousBasePopupView } from './AnonymousBasePopupView';

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    voucherSmallBalance: PopupOptions;
  }
}

/** Greets a guest who has come back with next to nothing left. */
export class AnonymousSmallBalancePopup extends AnonymousBasePopupView {
  override getTemplate() {
    return AnonymousSmallBalancePopupTmpl(this.balance);
  }
}
