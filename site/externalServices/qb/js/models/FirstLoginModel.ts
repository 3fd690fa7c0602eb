/*
 * Binds a model to the address for the signed-in player's first login.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { BaseModel } from 'site/js/models/BaseModel';

export class FirstLoginModel extends BaseModel {
  override url() {
    return `${mobileconfig.drawGamesServiceHost}/players/self/login/first`;
  }
}
