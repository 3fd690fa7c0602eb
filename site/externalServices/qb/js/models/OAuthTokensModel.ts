/*
 * Ties a model to the token address, which is fixed and takes no id.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { BaseModel } from 'site/js/models/BaseModel';

export class OAuthTokensModel extends BaseModel {
  override url() {
    return `${mobileconfig.serviceHost}v1/token.do`;
  }
}
