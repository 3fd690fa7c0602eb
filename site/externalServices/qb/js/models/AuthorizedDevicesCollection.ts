/*
 * Lists the player's devices from the same address that `AuthorizedDeviceModel` has as its root,
 * so both must change together.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { BaseCollection } from 'site/js/models/BaseCollection';
import { AuthorizedDeviceModel } from './AuthorizedDeviceModel';

export class AuthorizedDevicesCollection extends BaseCollection<AuthorizedDeviceModel> {
  override get model() {
    return AuthorizedDeviceModel;
  }

  override url() {
    return `${mobileconfig.playersServiceHost}/players/self/biometric-devices`;
  }
}
