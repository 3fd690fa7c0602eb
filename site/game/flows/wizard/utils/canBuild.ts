import type { GameConfig } from 'site/game/common/GameConfig';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { haveRules } from './haveRules';

/** Unlike the wager manager's, none is made where there is none. */
export const currentWager = () => mobileapp.models?.subscription?.get('wager') ?? mobileapp.models?.wager;

/** A link or the way back may lead here from another game's wizard: its wager is not continued. */
const forgetOtherGames = ({ apiName }: GameConfig) => {
  const gameName = currentWager()?.get('gameName');
  if (!gameName || gameName === apiName) return;
  wagermanager.deleteWagerModel();
  wagermanager.deleteSubscriptionModel();
};

/** Before any step that builds a wager of the game. Gives false when the player has left, or is led out of the wizard. */
export const canBuild = async (game: GameConfig, wayOut?: string) => {
  if (!(await haveRules(game, wayOut))) return false;
  forgetOtherGames(game);
  return true;
};
