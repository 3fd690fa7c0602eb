import { mobileconfig } from 'site/config/MobileConfig';
import { BaseCollection } from 'site/js/models/BaseCollection';

export class KenoSpecificDrawResultCollection extends BaseCollection {
  override url() {
    return `${mobileconfig.portalBaseUrl}/api/v2/draw-games/draws/`;
  }
}
