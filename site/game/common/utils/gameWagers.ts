import type { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import type { GameConfig } from 'site/game/common/GameConfig';
import { gameconfigmanager } from './GameConfigurationManager';

/** A wager and the record of its game. */
export interface GameWager {
  wager: WagerModel;
  game: GameConfig;
}

/** By the prices that the wagers were last given. */
export const totalOf = (wagers: readonly GameWager[]) =>
  wagers.reduce((total, { wager }) => total + (wager.get('price') ?? 0), 0);

/** Without the wagers of games that are not on sale. */
export const withGames = (wagers: readonly WagerModel[]): GameWager[] =>
  wagers.flatMap((wager) => {
    const game = gameconfigmanager.getGameConfiguration(wager.get('gameName'));
    return game ? [{ wager, game }] : [];
  });
