import { mobileconfig } from 'site/config/MobileConfig';
import type { GameRules } from 'site/game/common/GameConfig';
import { BaseModel } from 'site/js/models/BaseModel';

/** The platform's rules of one game. */
export interface GameRuleSet extends Partial<GameRules> {
  /** The game's `apiName`. */
  gameId?: string;
  subscriptionRules?: { durations?: number[] };
}

export class ExtendedPlayConfigModel extends BaseModel<{ gameRuleSets?: GameRuleSet[] }> {
  override url() {
    return `${mobileconfig.drawGamesServiceHost}/draw-games/rules`;
  }

  /** Refuses a reply without rules, which would be kept in their place. */
  override parse(reply: { gameRuleSets: GameRuleSet[] }) {
    return { gameRuleSets: reply.gameRuleSets.filter(({ gameId }) => gameId) };
  }
}
