import { mobileconfig } from 'site/config/MobileConfig';
import { BaseModel } from 'site/js/models/BaseModel';

/** This device, as the platform sends it pushes, whoever is signed in. */
export interface ClientDevice {
  applicationId: string | null;
  deviceType: string;
  /** Null for a device that is not known. */
  enabled: boolean | null;
}

export class ConveniencePushModel extends BaseModel<ClientDevice> {
  override urlRoot() {
    return `${mobileconfig.serviceHost}v2/players/client-device`;
  }
}
