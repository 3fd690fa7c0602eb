import { mobileconfig } from 'site/config/MobileConfig';
import { BaseModel } from 'site/js/models/BaseModel';

/** Opens a transaction with the payment provider. */
export interface PaymentOptionRequest {
  /** Cents; null when only the source is added. */
  amount: number | null;
  storePaymentOption: boolean;
  preferredOption: boolean;
  /** Where the provider sends the player back to. */
  redirectURL: string;
  paymentProvider: string;
  /** A bank account, not a card. */
  ach: boolean;
}

export class ThreeStepInitPaymentOptionModel extends BaseModel<PaymentOptionRequest> {
  override urlRoot() {
    return `${mobileconfig.playersServiceHost}/payment-option/three-step/init`;
  }
}
