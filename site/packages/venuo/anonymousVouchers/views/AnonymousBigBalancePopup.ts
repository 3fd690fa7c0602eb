import { AnonymousBigBalancePopupTmpl } from '../templates/AnonymousBigBalancePopupTmpl';
import { AnonymousBasePopupView } from './AnonymousBasePopupView';

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    voucherBigBalance: PopupOptions;
  }
}

/** Greets a guest who has come back, with money to play. */
export class AnonymousBigBalancePopup extends AnonymousBasePopupView {
  override getTemplate() {
    return AnonymousBigBalancePopupTmpl({ balance: this.balance, games: this.games });
  }
}
