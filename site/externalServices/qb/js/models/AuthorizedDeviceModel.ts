import { mobileconfig } from 'site/config/MobileConfig';
import { BaseModel } from 'site/js/models/BaseModel';

/** Dates are epoch milliseconds. */
export interface AuthorizedDevice {
  /** Only a device that the platform knows has one. */
  id?: string;
  uid: string | null;
  name: string | null;
  /** The player may sign in by finger or face here. */
  authenticationEnabled: boolean;
  lastPasswordLogin: number | null;
  lastFingerPrintLogin: number | null;
  dateCreated: number | null;
  dateUpdated: number | null;
}

export class AuthorizedDeviceModel extends BaseModel<AuthorizedDevice> {
  override defaults(): AuthorizedDevice {
    return {
      uid: null,
      name: null,
      authenticationEnabled: false,
      lastPasswordLogin: null,
      lastFingerPrintLogin: null,
      dateCreated: null,
      dateUpdated: null,
    };
  }

  override urlRoot() {
    return `${mobileconfig.playersServiceHost}/players/self/biometric-devices`;
  }
}
