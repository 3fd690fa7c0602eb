/*
 * Sends the old and the new password to one fixed address, without any id.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { BaseModel } from 'site/js/models/BaseModel';

export class ChangePasswordModel extends BaseModel<{ oldPassword: string; newPassword: string }> {
  override url() {
    return `${mobileconfig.playersServiceHost}/api/v1/userresetpassword.do`;
  }
}
