import { mobileconfig } from 'site/config/MobileConfig';
import { BaseModel } from 'site/js/models/BaseModel';

interface AuthorizedDevicesConfiguration {
  maximumDevices: number | null;
  /** Days after which a password is asked for again. */
  reauthenticationInterval: number;
  /** The platform allows signing in by finger or face at all. */
  systemWideAuthenticationEnabled: boolean;
}

export class AuthorizedDevicesConfigurationModel extends BaseModel<AuthorizedDevicesConfiguration> {
  override defaults(): AuthorizedDevicesConfiguration {
    return { maximumDevices: null, reauthenticationInterval: 0, systemWideAuthenticationEnabled: false };
  }

  override url() {
    return `${mobileconfig.playersServiceHost}/players/self/biometric-devices/configuration`;
  }
}
