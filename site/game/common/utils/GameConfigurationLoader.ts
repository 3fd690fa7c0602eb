import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';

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
        const game = gameconfigmanager.getGameConfiguration(gameRuleSet.gameId);
        const draw = game && draws.getOpenDrawByGameName(game.apiName);
        if (draw) gameconfigmanager.setGameParams({ ...draw.attributes, gameRuleSet });
      }
    } catch (error) {
      console.log('### Game rules load FAILED ###');
      throw error;
    }
    console.log('### Game rules loaded ###');
  },
};
