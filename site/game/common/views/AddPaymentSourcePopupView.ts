/*
 * Renders a popup from the offer in its options and, when its button is tapped, closes itself and
 * follows the offer's link.
 */
import {
  AddPaymentSourcePopupTmpl,
  type PaymentSourceOffer,
} from 'site/game/common/templates/AddPaymentSourcePopupTmpl';
import { BasePopupView, type PopupOptionsWith } from 'site/js/views/BasePopupView';

type AddPaymentSourceOptions = PopupOptionsWith<PaymentSourceOffer>;

/**
 * TypeScript merges this into the popup classes, so that the name `addPaymentSource` is tied to
 * these options when the code is compiled.
 */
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
    this.redirect(this.options.createElTemplateParams.paymentPageLink);
  }
}
