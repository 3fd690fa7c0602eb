/*
 * Addresses updates of a payment option; Backbone puts the id after the closing slash.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { BaseModel } from 'site/js/models/BaseModel';

export class PaymentOptionModel extends BaseModel<{ id: string; preferred?: boolean }> {
  override urlRoot() {
    return `${mobileconfig.playersServiceHost}/payment-option/update/`;
  }
}
