/*
 * Turns a draw reply into a list of records: wrapping it in an array and flattening one level
 * makes {a} into [{a}] and leaves [{a}] as it is.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { BaseCollection } from 'site/js/models/BaseCollection';
import { readRecords } from 'site/js/utils/common/records';

export class KenoSpecificDrawResultCollection extends BaseCollection {
  override url() {
    return `${mobileconfig.portalBaseUrl}/api/v2/draw-games/draws/`;
  }

  /** One draw, alone or in a list. */
  override parse(reply: unknown) {
    return readRecords([reply].flat());
  }
}
