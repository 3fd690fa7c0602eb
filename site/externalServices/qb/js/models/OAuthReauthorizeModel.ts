/*
 * Ties a model to the reauthorisation address, which is under the draw games host.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { BaseModel } from 'site/js/models/BaseModel';

export class OAuthReauthorizeModel extends BaseModel {
  override url() {
    return `${mobileconfig.drawGamesServiceHost}/oauth/reauthorize`;
  }
}
