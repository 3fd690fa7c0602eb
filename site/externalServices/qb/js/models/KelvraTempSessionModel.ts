import { mobileconfig } from 'site/config/MobileConfig';
import { BaseModel } from 'site/js/models/BaseModel';

/** Opens the cashier's pages for the player. */
export class KelvraTempSessionModel extends BaseModel<{ token: string }> {
  override urlRoot() {
    return `${mobileconfig.serviceHost}v1/players/self/integration-token/KELVRA`;
  }
}
