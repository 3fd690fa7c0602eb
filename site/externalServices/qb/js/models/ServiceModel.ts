import { mobileconfig } from 'site/config/MobileConfig';
import { BaseModel } from 'site/js/models/BaseModel';

/** What the platform keeps of a player for one of its parts. */
export interface PlayerService {
  serviceId: number;
  /** 5001 is the player portal. */
  serviceType: number;
  serviceGroupType: number;
  status: number;
  creationDate: number | null;
  lastModificationDate: number | null;
  /** When the player accepted the terms, in milliseconds. */
  termsAndConditionsVersion: number;
  firstLoginDone: boolean;
}

export class ServiceModel extends BaseModel<PlayerService> {
  override get idAttribute() {
    return 'serviceId';
  }

  override urlRoot() {
    return `${mobileconfig.drawGamesServiceHost}/players/self/services`;
  }
}
