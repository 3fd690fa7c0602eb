import Backbone from 'backbone';
import type { GameConfig } from 'site/game/common/GameConfig';
import { gameconfigloader } from 'site/game/common/utils/GameConfigurationLoader';
import { wizardRoute } from 'site/game/common/utils/wizardRoute';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { common } from 'site/nls/i18n';
import { getSortedBetTypes } from '../pickGames/utils/getSortedBetTypes';

/** A pick game also needs a play type that the app can offer. */
const hasRules = (game: GameConfig) =>
  game.isGameMatrixLoaded && (!game.isPickGame || getSortedBetTypes(game).length > 0);

/**
 * After a reload or a link no page has loaded the game's rules yet. Gives false when the player has left by then, or
 * there are none: that leads out of the wizard, by default to the game's page, and the player is told.
 */
export const haveRules = async (game: GameConfig, wayOut = wizardRoute(game, 'home')) => {
  if (hasRules(game)) return true;
  const { fragment } = Backbone.history;
  await gameconfigloader.loadGameRuleSets().catch(() => undefined);
  if (Backbone.history.fragment !== fragment) return false;
  if (hasRules(game)) return true;
  navutils.redirect(wayOut, { replace: true });
  globalmessagenotifier.showAlert(common.errorWhenInitializingGames, common.failureCallbackGenericTitle);
  return false;
};
