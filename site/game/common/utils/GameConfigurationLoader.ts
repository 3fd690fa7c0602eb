import type { GameRuleSet } from 'site/externalServices/qb/js/models/ExtendedPlayConfigModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import type { GameConfig } from 'site/game/common/GameConfig';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';

/** Everywhere in the app the bet types of the pick games go by their labels. */
const withLabels = (rules: GameRuleSet, { isPickGame, i18n }: GameConfig): GameRuleSet =>
  isPickGame
    ? { ...rules, betTypes: rules.betTypes?.map((type) => ({ ...type, id: i18n.betTypeLabels?.[type.id] ?? type.id })) }
    : rules;

/** Completes the records of the games with the platform's rules: prices, ranges, numbers of draws. */
export const gameconfigloader = {
  /** A game without an open draw stays as it is. */
  async loadGameRuleSets(): Promise<void> {
    console.log('### Loading game rule sets ###');
    try {
      const [{ model: draws }, { response }] = await Promise.all([
        externalservicemanager.getDrawInfo(),
        externalservicemanager.getExtendedPlayConfigurations(),
      ]);
      for (const rules of response.gameRuleSets ?? []) {
        const game = gameconfigmanager.getGameConfiguration(rules.gameId);
        const draw = game && draws.getOpenDrawByGameName(game.apiName);
        if (draw) gameconfigmanager.setGameParams({ ...draw.attributes, gameRuleSet: withLabels(rules, game) });
      }
    } catch (error) {
      console.log('### Game rules load FAILED ###');
      throw error;
    }
    console.log('### Game rules loaded ###');
  },
};
