/*
 * Holds the answer of the session check: who the player is, what is open to them and how much time
 * is left.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { BaseModel } from 'site/js/models/BaseModel';
import type { AccessList } from 'site/js/utils/session/PlayerData';

/** What the player may use and how long; times are milliseconds as text. */
export interface SessionCheck {
  firstName: string | null;
  lastName: string | null;
  email: string | null;
  userName: string;
  /**
   * Text, not a boolean: even "false" is truthy, so compare the value itself.
   */
  isAuthenticated: string;
  isAuthorized: string;
  acl: AccessList;
  /**
   * Convert to a number before comparing; as text "900000" is greater than "1800000".
   */
  remainingSessionLimit: string;
  remainingDailyLimit: string;
  remainingWeeklyLimit: string;
  remainingMonthlyLimit: string;
  currentSessionTime: string;
  selfExclusionTime: string;
  registrationLevel: string;
  consents: string;
}

export class SessionRemainingLimitsModel extends BaseModel<SessionCheck> {
  override url() {
    return `${mobileconfig.serviceHostExact}/session-check`;
  }
}
