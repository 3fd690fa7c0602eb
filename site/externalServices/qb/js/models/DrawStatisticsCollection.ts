/*
 * Fetches draw statistics and keeps the `drawnResults` of the first game in the reply as its
 * models, from which `latestStats` makes its choice.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { BaseCollection } from 'site/js/models/BaseCollection';
import { readRecord, readRecords } from 'site/js/utils/common/records';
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
    const { drawStatistics = [] } = readRecord<{ drawStatistics?: unknown }>(reply);
    // Further games are ignored; with no game at all, the optional access below leads to an empty
    // list instead of an error.
    const [game] = readRecords<{ drawnResults?: unknown }>(drawStatistics);
    return readRecords<DrawStatistics>(game?.drawnResults ?? []);
  }

  getLatestStats() {
    return latestStats(this.models);
  }
}
