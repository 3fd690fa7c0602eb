import { mobileconfig } from 'site/config/MobileConfig';
import { BaseModel } from 'site/js/models/BaseModel';

/** The small amounts that arrived in a bank account show that it is the player's. */
export class MicroDepositModel extends BaseModel {
  override urlRoot() {
    return `${mobileconfig.playersServiceHost}/payment-option/verify-micro-deposit`;
  }
}
