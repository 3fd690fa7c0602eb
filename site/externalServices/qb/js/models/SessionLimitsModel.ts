/*
 * Holds the player's own session limits beside the highest ones allowed, as one record at a fixed
 * address that takes no id.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { BaseModel } from 'site/js/models/BaseModel';

/** Milliseconds. */
export interface SessionLimits {
  /**
   * An hour is 3600000. Null and a missing value are both possible, and neither is the same as 0.
   */
  singleSessionLimit?: number | null;
  dailyLimit?: number | null;
  weeklyLimit?: number | null;
  monthlyLimit?: number | null;
  maxSingleSessionLimit?: number | null;
  maxDailyLimit?: number | null;
  maxWeeklyLimit?: number | null;
  maxMonthlyLimit?: number | null;
}

/** How long the player may play, and the platform's maxima. */
export class SessionLimitsModel extends BaseModel<SessionLimits> {
  override url() {
    return `${mobileconfig.playersServiceHost}/players/self/session-limits`;
  }
}
