/*
 * Loads the player's draw-game wagers and makes a `WagerModel` of each record. The list comes
 * wrapped in an object, so `parse` takes out `wagers` and hands it to `readRecords`.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { BaseCollection } from 'site/js/models/BaseCollection';
import { readRecords } from 'site/js/utils/common/records';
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
    return readRecords<WagerAttributes>(reply.wagers);
  }
}
