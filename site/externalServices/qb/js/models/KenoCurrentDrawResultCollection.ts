import { mobileconfig } from 'site/config/MobileConfig';
import { BaseCollection } from 'site/js/models/BaseCollection';
import { recordsOf } from 'site/js/utils/common/records';
import type { DrawInfo } from './DrawInfoModel';

export class KenoCurrentDrawResultCollection extends BaseCollection {
  override url() {
    return `${mobileconfig.drawGamesServiceHost}/draw-games/draws.json`;
  }

  /** The order in which the balls are shown comes with leading zeros: "05" is "5". */
  override parse(reply: { draws?: DrawInfo[] }) {
    const draws = recordsOf<DrawInfo>(reply.draws);
    for (const result of draws.flatMap(({ results }) => results?.[0] ?? [])) {
      result.primaryRevealOrder = result.primaryRevealOrder?.map((number) => String(Number.parseInt(number, 10)));
    }
    return draws;
  }
}
