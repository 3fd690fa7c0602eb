/*
 * Loads the draws and evens out their results before they become models. parse() takes the list
 * from `draws`, passes it through the shared record helpers and then copies each draw with its
 * results rewritten, leaving the reply's own objects unchanged.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { BaseCollection } from 'site/js/models/BaseCollection';
import type { BaseModel } from 'site/js/models/BaseModel';
import { listIn, readRecords, withoutNulls } from 'site/js/utils/common/records';
import type { DrawInfo } from './DrawInfoModel';

export class KenoCurrentDrawResultCollection extends BaseCollection<BaseModel<DrawInfo>> {
  override url() {
    return `${mobileconfig.drawGamesServiceHost}/draw-games/draws.json`;
  }

  /** The order in which the balls are shown comes with leading zeros: "05" is "5". */
  override parse(reply: { draws?: DrawInfo[] }) {
    // A draw that comes without results gets an empty list. A result without a reveal order keeps
    // `primaryRevealOrder` undefined.
    return readRecords<DrawInfo>(withoutNulls(listIn(reply, 'draws')), 'id').map(({ results = [], ...draw }) => ({
      ...draw,
      results: results.map((result) => ({
        ...result,
        primaryRevealOrder: result.primaryRevealOrder?.map((number) => String(Number.parseInt(number, 10))),
      })),
    }));
  }
}
