/*
 * Runs the checks that stand before a game's trigger pages, in a fixed order. A self-excluded
 * player causes a message and an unknown game a redirect; otherwise `show` runs once `haveRules`
 * has resolved to a truthy value.
 */
import type { GameConfig } from 'site/game/common/GameConfig';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { wizardRoute } from 'site/game/common/utils/wizardRoute';
import { haveRules } from 'site/game/flows/wizard/utils/haveRules';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';

/** Opens a page for a game's standing orders, which leads back to where it was opened. */
export const whenTriggersAllowed = async (gameName: string, show: (game: GameConfig, backUrl: string) => void) => {
  if (session.isSelfExcluded) {
    messagebus.publish(EVENTS.SELF_EXCLUDED_PLAYER);
    return;
  }
  const game = gameconfigmanager.getGameConfiguration(gameName);
  if (!game) return navutils.redirect('#', { replace: true });
  // Settled before the wait for the rules, so later navigation can't change it. Only null or
  // undefined falls back to the game's home.
  const backUrl = navmanager.backButtonUrl ?? (game.isKeno ? '#game/keno/home' : wizardRoute(game, 'home'));
  if (await haveRules(game)) show(game, backUrl);
};
