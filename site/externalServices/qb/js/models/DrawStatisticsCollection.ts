import { mobileconfig } from 'site/config/MobileConfig';
import { BaseCollection } from 'site/js/models/BaseCollection';
import { recordOf, recordsOf } from 'site/js/utils/common/records';
import { type DrawStatistics, DrawStatisticsModel } from './DrawStatisticsModel';
import { latestStats } from './latestStats';

export class DrawStatisticsCollection extends BaseCollection<DrawStatisticsModel> {
  override get model() {
    return DrawStatisticsModel;
  }

  override url() {
    return `${mobileconfig.drawGamesServiceHost}/draw-games/statistics`;
  }

  /** A game may have none yet. */
  override parse(reply: unknown) {
    const { drawStatistics = [] } = recordOf<{ drawStatistics?: unknown }>(reply);
    const [game] = recordsOf<{ drawnResults?: unknown }>(drawStatistics);
    return recordsOf<DrawStatistics>(game?.drawnResults ?? []);
  }

  getLatestStats() {
    return latestStats(this.models);
  }
}
