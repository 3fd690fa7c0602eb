import { mobileconfig } from 'site/config/MobileConfig';
import { BaseModel } from 'site/js/models/BaseModel';

/** Whether the player lets the platform find out where the phone is. */
export class OptinModel extends BaseModel<{ status?: 'OPTED_IN' | 'OPTED_OUT' | 'NOT_OPTED_IN' }> {
  override url() {
    return `${mobileconfig.serviceHost}v1/geo-compliance/self/opt-in`;
  }

  /** Each player has one, which has no id. */
  override isNew() {
    return false;
  }

  isOptIn() {
    return this.get('status') === 'OPTED_IN';
  }
}
