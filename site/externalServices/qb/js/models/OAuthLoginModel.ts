import { mobileconfig } from 'site/config/MobileConfig';
import { BaseModel } from 'site/js/models/BaseModel';

export interface Credentials {
  login: string | null;
  password: string | null;
  deviceFamily: string | null;
  pushId: string | null;
}

/** Signs in with a password, or with the id under which a device gets its push messages. */
export class OAuthLoginModel extends BaseModel<Credentials> {
  override defaults(): Credentials {
    return { login: null, password: null, deviceFamily: null, pushId: null };
  }

  override url() {
    return `${mobileconfig.serviceHost}v1/playerlogin.do`;
  }

  /** The reply is not about the credentials. */
  override parse() {
    return {};
  }

  override toJSON() {
    const { login, password, deviceFamily, pushId } = this.attributes;
    const { siteId, clientId } = mobileconfig;
    if (pushId && deviceFamily) {
      return { siteId, clientId, resourceOwnerCredentials: { DEVICE_FAMILY: deviceFamily, PUSH_ID: pushId } };
    }
    if (login && password) {
      return { siteId, clientId, resourceOwnerCredentials: { USERNAME: login, PASSWORD: password } };
    }
    return { siteId, clientId };
  }
}
