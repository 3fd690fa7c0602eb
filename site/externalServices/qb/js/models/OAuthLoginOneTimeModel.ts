/*
 * Ties a model to the one-time login address; everything else comes from BaseModel.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { BaseModel } from 'site/js/models/BaseModel';

export class OAuthLoginOneTimeModel extends BaseModel {
  override url() {
    return `${mobileconfig.serviceHost}v1/oauth/loginOneTime`;
  }
}
