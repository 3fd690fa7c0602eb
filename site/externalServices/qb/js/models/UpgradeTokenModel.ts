import { mobileconfig } from 'site/config/MobileConfig';
import { BaseModel } from 'site/js/models/BaseModel';

/** The code with which a player who plays with a voucher registers on the portal. */
export class UpgradeTokenModel extends BaseModel<{ token: string }> {
  override url() {
    return `${mobileconfig.playersServiceHost}/players/self/integration-token/PLAYER_UPGRADE`;
  }
}
