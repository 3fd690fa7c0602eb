/*
 * Carries the barcode of a prepaid card to the wallet's top-up address.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { BaseModel } from 'site/js/models/BaseModel';

export class PrepaidCardModel extends BaseModel<{ inputBarcode: string }> {
  override urlRoot() {
    return `${mobileconfig.serviceHost}v1/wallet/topup`;
  }
}
