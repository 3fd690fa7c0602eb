import { mobileconfig } from 'site/config/MobileConfig';
import { BaseModel } from 'site/js/models/BaseModel';

/** The verifications that a player still owes; without a `length` there is none. */
export class PlayerVerificationModel extends BaseModel<{ length?: number }> {
  override urlRoot() {
    return `${mobileconfig.serviceHost}v2/players/self/verification-needed`;
  }
}
