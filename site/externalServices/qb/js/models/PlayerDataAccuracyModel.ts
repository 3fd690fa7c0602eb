/*
 * Holds one optional flag from the service: whether the player's data still needs to be confirmed
 * as accurate.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { BaseModel } from 'site/js/models/BaseModel';

export class PlayerDataAccuracyModel extends BaseModel<{ accuracyConfirmationNeeded?: boolean }> {
  override urlRoot() {
    return `${mobileconfig.serviceHost}v2/players/self/data/accuracy`;
  }
}
