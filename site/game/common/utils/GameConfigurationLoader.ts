import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import type { GameConfig } from 'site/game/common/GameConfig';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { UserError } from 'site/js/utils/messages/UserError';
import { common } from 'site/nls/i18n';

/** Completes the records of the games with the platform's rules: prices, ranges, numbers of draws. */
export const gameconfigloader = {
  /** A game without an open draw stays as it is. */
  async loadGameRuleSets(): Promise<void> {
    console.log('### Loading game rule sets ###');
    try {
      const [{ model: draws }, { model }] = await Promise.all([
        externalservicemanager.getDrawInfo(),
        externalservicemanager.getExtendedPlayConfigurations(),
      ]);
      for (const gameRuleSet of model.get('gameRuleSets') ?? []) {
        const { gameId = '' } = gameRuleSet;
        const { getGameConfiguration, getGameConfigurationByProductId } = gameconfigmanager;
        const game = getGameConfiguration(gameId) ?? getGameConfigurationByProductId(gameId);
        const draw = game && draws.getOpenDrawByGameName(game.apiName);
        if (draw) gameconfigmanager.setGameParams({ ...draw.attributes, gameRuleSet });
      }
    } catch (error) {
      console.log('### Game rules load FAILED ###');
      throw error;
    }
    console.log('### Game rules loaded ###');
  },

  /**
   * For a page that shows or prices wagers of these games: after a reload nobody has loaded their rules yet. A game without
   * an open draw may still have none.
   */
  async loadRulesOf(games: readonly GameConfig[]): Promise<void> {
    if (games.some(({ isGameMatrixLoaded }) => !isGameMatrixLoaded)) await gameconfigloader.loadGameRuleSets();
  },

  /** For what cannot be done without them; rejects with the text for the player. */
  async requireRulesOf(game: GameConfig): Promise<void> {
    await gameconfigloader.loadRulesOf([game]);
    if (!game.isGameMatrixLoaded) throw new UserError(common.errorWhenInitializingGames);
  },
};
