/*
 * Reads a type and uid from the gaming system's address; both are null until set.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { BaseModel } from 'site/js/models/BaseModel';

export class GamingSystemUIDModel extends BaseModel<{ type: string | null; uid: string | null }> {
  override defaults() {
    return { type: null, uid: null };
  }

  override url() {
    return `${mobileconfig.serviceHostExact}/api/v1/gaming-system/uid`;
  }
}
