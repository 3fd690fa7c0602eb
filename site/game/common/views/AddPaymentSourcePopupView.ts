import {
  AddPaymentSourcePopupTmpl,
  type PaymentSourceOffer,
} from 'site/game/common/templates/AddPaymentSourcePopupTmpl';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { BasePopupView, type PopupOptions } from 'site/js/views/BasePopupView';

interface AddPaymentSourceOptions extends PopupOptions<PaymentSourceOffer> {
  createElTemplateParams: PaymentSourceOffer & { showPopupContainerCloseButton?: boolean };
}

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    addPaymentSource: AddPaymentSourceOptions;
  }
}

/** The balance does not cover a purchase: leads to the page where the player adds money. */
export class AddPaymentSourcePopupView extends BasePopupView<AddPaymentSourceOptions> {
  override popupType = 'centered';

  override events() {
    return { 'click #goToPayment': this.goToPayment };
  }

  override getTemplate() {
    return AddPaymentSourcePopupTmpl(this.options.createElTemplateParams);
  }

  goToPayment() {
    this.close();
    navutils.redirect(this.options.createElTemplateParams.paymentPageLink);
  }
}
