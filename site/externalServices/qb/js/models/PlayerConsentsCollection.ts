/*
 * Lists the player's consents as models, read from the same address that a single
 * `PlayerConsentModel` has as its root.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { BaseCollection } from 'site/js/models/BaseCollection';
import { PlayerConsentModel } from './PlayerConsentModel';

export class PlayerConsentsCollection extends BaseCollection<PlayerConsentModel> {
  override get model() {
    return PlayerConsentModel;
  }

  override url() {
    return `${mobileconfig.playersServiceHost}/players/self/consents`;
  }
}
