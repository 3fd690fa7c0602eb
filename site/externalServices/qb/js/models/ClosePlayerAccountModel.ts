/*
 * Carries the choice in `removeData` to the address for closing the player's own account.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { BaseModel } from 'site/js/models/BaseModel';

export class ClosePlayerAccountModel extends BaseModel<{ removeData: boolean }> {
  override urlRoot() {
    return `${mobileconfig.playersServiceHost}/players/self/close`;
  }
}
