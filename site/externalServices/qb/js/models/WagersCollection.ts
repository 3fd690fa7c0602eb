import { mobileconfig } from 'site/config/MobileConfig';
import { BaseCollection } from 'site/js/models/BaseCollection';
import { recordsOf } from 'site/js/utils/common/records';
import { type WagerAttributes, WagerModel } from './WagerModel';

/** A player's wagers. */
export class WagersCollection extends BaseCollection<WagerModel> {
  override get model() {
    return WagerModel;
  }

  override url() {
    return `${mobileconfig.drawGamesServiceHost}/draw-games/wagers`;
  }

  override parse(reply: { wagers?: WagerAttributes[] }) {
    return recordsOf<WagerAttributes>(reply.wagers);
  }
}
