/*
 * Fetches a list of security questions from the players' service and makes each one a
 * SecurityInfoModel.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { BaseCollection } from 'site/js/models/BaseCollection';
import { SecurityInfoModel } from './SecurityInfoModel';

export class SecurityInfoCollection extends BaseCollection<SecurityInfoModel> {
  override get model() {
    return SecurityInfoModel;
  }

  override url() {
    return `${mobileconfig.playersServiceHost}/players/security`;
  }
}
