import { mobileconfig } from 'site/config/MobileConfig';
import { BaseModel } from 'site/js/models/BaseModel';

/** Sets a new password with the token of the mail that was asked for. */
export class ResetPasswordModel extends BaseModel<{ oneTimeToken: string; newPassword: string }> {
  override url() {
    return `${mobileconfig.playersServiceHost}/players/reset-password`;
  }
}
