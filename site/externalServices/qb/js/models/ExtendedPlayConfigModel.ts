import { mobileconfig } from 'site/config/MobileConfig';
import type { GameRules } from 'site/game/common/GameConfig';
import { BaseModel } from 'site/js/models/BaseModel';
import { readRecords, withoutNulls } from 'site/js/utils/common/records';

/** The platform's rules of one game. */
export interface GameRuleSet extends Partial<GameRules> {
  /** The game's `apiName` or product number. */
  gameId?: string;
  subscriptionRules?: { durations?: number[] };
}

const lists = ['durations', 'stakes', 'drawNames', 'betTypes'];

/** What is not of its kind counts as absent. All that is no list is a number. */
const readable = ({ gameId, subscriptionRules, ...rules }: GameRuleSet): GameRuleSet => {
  const isReadable = ([name, value]: [string, unknown]) =>
    lists.includes(name) ? Array.isArray(value) : Number.isFinite(value);
  const { durations } = subscriptionRules ?? {};
  return withoutNulls({
    ...Object.fromEntries(Object.entries(rules).filter(isReadable)),
    gameId,
    subscriptionRules: { durations: Array.isArray(durations) ? durations : [] },
  });
};

export class ExtendedPlayConfigModel extends BaseModel<{ gameRuleSets?: GameRuleSet[] }> {
  override url() {
    return `${mobileconfig.drawGamesServiceHost}/draw-games/rules`;
  }

  /** A game without a price or numbers to choose from has no rules; the others have theirs all the same. */
  override parse(reply: { gameRuleSets: GameRuleSet[] }) {
    const ruleSets = readRecords<GameRuleSet>(reply.gameRuleSets, 'gameId').map(readable);
    return { gameRuleSets: readRecords<GameRuleSet>(ruleSets, 'basePrice', 'primarySelectionsHighNumber') };
  }
}
