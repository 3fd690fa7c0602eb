import type { FavoriteWagersCollection } from 'site/externalServices/qb/js/models/favorites/FavoriteWagersCollection';
import type { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import type { GameConfig } from 'site/game/common/GameConfig';
import { gameconfigloader } from 'site/game/common/utils/GameConfigurationLoader';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import type { GameWager } from 'site/game/common/utils/gameWagers';
import { wagerutils } from 'site/game/common/utils/WagerUtils';

/** A saved wager at today's price. */
export interface Favorite {
  id: string;
  groupId: string;
  wager: WagerModel;
  /** Missing when the game is not on sale here: then it costs nothing, and can only be deleted. */
  game?: GameConfig;
}

const favoriteOf = (id: string, groupId: string, wager: WagerModel): Favorite => {
  const game = gameconfigmanager.getGameConfiguration(wager.get('gameName'));
  // It is not stored; taken from the price, the stake would count the add-ons twice.
  if (game?.isKeno) wager.set('amountPerDraw', wager.get('stake'));
  wager.set('price', game ? wagerutils.calculateWagerPrice(wager) : 0);
  return { id, groupId, wager, game };
};

export const favoritesIn = async (reading: Promise<{ model: FavoriteWagersCollection }>): Promise<Favorite[]> => {
  const { model } = await reading;
  const games = model.models.flatMap(
    ({ attributes: { wager } }) => gameconfigmanager.getGameConfiguration(wager.get('gameName')) ?? [],
  );
  // Prices follow them.
  await gameconfigloader.loadRulesOf(games);
  return model.models.map(({ id, attributes: { group, wager } }) =>
    favoriteOf(String(id), String(group.get('id')), wager),
  );
};

/** Those that can be played. */
export const playable = (favorites: readonly Favorite[]): GameWager[] =>
  favorites.flatMap(({ wager, game }) => (game ? [{ wager, game }] : []));
