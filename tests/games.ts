/*
 * Puts the draw games into a known state for a test. The nine games are initialised first, each
 * with no panels. The rule sets of the mock platform are then handed to the shared configuration
 * manager, and the shared wager manager is emptied last.
 */
import { gameRuleSets } from 'site/externalServices/qb/js/mock/api/v1/draw-games/rules/ruleSets';
import { initialize as cashforlife } from 'site/game/cashforlife/main';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { initialize as corvixcash } from 'site/game/corvixcash/main';
import { initialize as keno } from 'site/game/keno/main';
import { initialize as lotto } from 'site/game/lotto/main';
import { initialize as luckyforlife } from 'site/game/luckyforlife/main';
import { initialize as megamillions } from 'site/game/megamillions/main';
import { initialize as pick3 } from 'site/game/pck3/main';
import { initialize as pick4 } from 'site/game/pck4/main';
import { initialize as powerball } from 'site/game/powerball/main';

/** The draw games are on sale by the rules of the built-in platform, and no wager is being built. */
export const startGames = () => {
  const games = [powerball, megamillions, lotto, cashforlife, corvixcash, pick3, pick4, keno, luckyforlife];
  for (const initialize of games) initialize({ panels: [] });
  for (const gameRuleSet of gameRuleSets) {
    // The key is the rule set's own gameId, so a game finds its rules by that id and not by its
    // place in the list above.
    gameconfigmanager.setGameParams({ gameName: gameRuleSet.gameId, gameRuleSet, wagerAvailable: true });
  }
  // The manager is shared by whatever imports it, so a wager begun by an earlier test could
  // otherwise still be there.
  wagermanager.clear();
};
