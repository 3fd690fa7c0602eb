import { BasePopupView } from 'site/js/views/BasePopupView';
import { MobileCarrierPopupTmpl } from '../templates/MobileCarrierPopupTmpl';

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    mobileCarrier: PopupOptions;
  }
}

/** Some phones cannot be found unless their owner changes a setting. */
export class MobileCarrierPopupView extends BasePopupView {
  override events() {
    return { 'click #mobileCarrierPopupCloseButton': this.closePopup };
  }

  override getTemplate() {
    return MobileCarrierPopupTmpl();
  }
}
