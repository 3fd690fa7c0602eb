import { mobileconfig } from 'site/config/MobileConfig';
import { BaseModel } from 'site/js/models/BaseModel';

/** The platform's rules of one game; money in cents. */
export interface GameRuleSet {
  /** The game's `apiName`. */
  gameId?: string;
  basePrice?: number;
  minBoards?: number;
  maxBoards?: number;
  multiplierPrice?: number;
  minPrimarySelections?: number;
  maxPrimarySelections?: number;
  primarySelectionsLowNumber?: number;
  primarySelectionsHighNumber?: number;
  minSecondarySelections?: number;
  maxSecondarySelections?: number;
  secondarySelectionsLowNumber?: number;
  secondarySelectionsHighNumber?: number;
  durations?: number[];
  stakes?: number[];
  drawNames?: string[];
  betTypes?: { id: string }[];
  subscriptionRules?: { durations?: number[] };
}

export class ExtendedPlayConfigModel extends BaseModel<{ gameRuleSets?: GameRuleSet[] }> {
  override url() {
    return `${mobileconfig.drawGamesServiceHost}/draw-games/rules`;
  }
}
