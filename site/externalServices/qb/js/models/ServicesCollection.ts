/*
 * Fetches the player's services from the address that ServiceModel has as its root; the items are
 * known by `serviceId`.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { BaseCollection } from 'site/js/models/BaseCollection';
import { ServiceModel } from './ServiceModel';

export class ServicesCollection extends BaseCollection<ServiceModel> {
  override get model() {
    return ServiceModel;
  }

  override url() {
    return `${mobileconfig.drawGamesServiceHost}/players/self/services`;
  }
}
