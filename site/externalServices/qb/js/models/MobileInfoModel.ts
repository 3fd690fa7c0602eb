import { mobileconfig } from 'site/config/MobileConfig';
import { BaseModel } from 'site/js/models/BaseModel';

/** The phone by which the platform finds out where the player is. */
export class MobileInfoModel extends BaseModel<{ mobileNumber: string }> {
  override defaults() {
    return { mobileNumber: '' };
  }

  override url() {
    return `${mobileconfig.serviceHost}v1/geo-compliance/self/mobile-phone`;
  }
}
