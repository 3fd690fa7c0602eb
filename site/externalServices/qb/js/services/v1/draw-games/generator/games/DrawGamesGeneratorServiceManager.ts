import { GeneratedGamesModel } from 'site/externalServices/qb/js/models/GeneratedGamesModel';
import { write } from 'site/externalServices/qb/js/utils/request';

export const DrawGamesGeneratorServiceManager = {
  /** Wagers worth the amount, in cents; none where it cannot be spent. */
  async getGameTemplates(price: number, maxNumberOfWagers: number) {
    const games = new GeneratedGamesModel({ price, maxNumberOfWagers });
    const { model } = await write(games, 'ERROR.KTS.DrawGames.Wagers');
    return model.get('wagerTemplates') ?? [];
  },
};
