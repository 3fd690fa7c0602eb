/*
 * Fetches the draw statistics of one game through the shared `read` helper. The collection
 * supplies the base address, the game name narrows the query, and the same name is part of the
 * cache key, so different games keep separate copies.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { DrawStatisticsCollection } from 'site/externalServices/qb/js/models/DrawStatisticsCollection';
import { ExternalServiceUrlBuilder } from 'site/externalServices/qb/js/utils/ExternalServiceUrlBuilder';
import { read } from 'site/externalServices/qb/js/utils/request';

export const StatisticsServiceManager = {
  getDrawStatistics(gameName: string) {
    const statistics = new DrawStatisticsCollection();
    return read(statistics, 'ERROR.KTS.DrawGames.Draws.GetDraw', {
      url: ExternalServiceUrlBuilder.buildUrl(statistics.url(), { 'game-names': gameName }),
      localstorage: {
        key: `draw-statistics-${gameName}`,
        maxRefresh: mobileconfig.apiCacheTTL.drawGamesStatistics,
      },
    });
  },
};
