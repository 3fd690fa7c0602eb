import { mobileconfig } from 'site/config/MobileConfig';
import { BaseCollection } from 'site/js/models/BaseCollection';
import { type DrawStatistics, DrawStatisticsModel } from './DrawStatisticsModel';
import { latestStats } from './latestStats';

export class DrawStatisticsCollection extends BaseCollection<DrawStatisticsModel> {
  override get model() {
    return DrawStatisticsModel;
  }

  override url() {
    return `${mobileconfig.drawGamesServiceHost}/draw-games/statistics`;
  }

  override parse(reply: { drawStatistics?: { drawnResults?: DrawStatistics[] }[] }) {
    return reply.drawStatistics?.[0]?.drawnResults ?? [];
  }

  getLatestStats() {
    return latestStats(this.models);
  }
}
