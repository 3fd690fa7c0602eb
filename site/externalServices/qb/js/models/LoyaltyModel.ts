/*
 * Holds the player's points and level in the loyalty programme. Until a reply fills it, the point
 * counts are 0, so sums work without checks, and the status and levels are null, which tells an
 * unfilled record from a member with no points.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { BaseModel } from 'site/js/models/BaseModel';

export interface Loyalty {
  /** "ENABLED" for a member, "NOT_REGISTERED" for a player who has not joined. */
  status: string | null;
  points: number;
  allTimePoints: number;
  pointsToChangeLevel: number;
  idLevel: string | number | null;
  level: string | null;
  idNextLevel: string | number | null;
  nextLevel: string | null;
}

export class LoyaltyModel extends BaseModel<Loyalty> {
  override defaults(): Loyalty {
    return {
      status: null,
      points: 0,
      allTimePoints: 0,
      pointsToChangeLevel: 0,
      idLevel: null,
      level: null,
      idNextLevel: null,
      nextLevel: null,
    };
  }

  override urlRoot() {
    return `${mobileconfig.playersServiceHost}/players/self/loyalty`;
  }
}
