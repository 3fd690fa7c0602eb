import { mobileconfig } from 'site/config/MobileConfig';
import { BaseModel } from 'site/js/models/BaseModel';

/** What the player has answered to a consent. */
export interface PlayerConsent {
  /** The consent's. */
  id: string;
  enabled: boolean;
  /** Of the wording that was accepted. */
  version: string | number;
  /** Of the wording that waits for the player; empty when there is none. */
  nextVersion: string | number | null;
  /** A newer wording waits. */
  new: boolean | '' | null;
  language?: string;
  /** Epoch milliseconds. */
  updateDate: number;
}

export class PlayerConsentModel extends BaseModel<PlayerConsent> {
  override urlRoot() {
    return `${mobileconfig.playersServiceHost}/players/self/consents`;
  }
}
