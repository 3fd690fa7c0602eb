/*
 * Carries the token and transaction id to the address that completes adding a payment option.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { BaseModel } from 'site/js/models/BaseModel';

export class ThreeStepCompletePaymentOptionModel extends BaseModel<{ tokenId: string; transactionId: string }> {
  override urlRoot() {
    return `${mobileconfig.playersServiceHost}/payment-option/three-step/complete`;
  }
}
