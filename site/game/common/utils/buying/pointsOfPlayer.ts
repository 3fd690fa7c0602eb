import { LoyaltyServiceManager } from 'site/externalServices/qb/js/services/v2/players/self/loyalty/LoyaltyServiceManager';
import { session } from 'site/js/utils/session/Session';

/** The player's points; nothing for visitors, and when they cannot be read. */
export const pointsOfPlayer = async () => {
  if (!session.isAuthenticated() || session.anonymousVoucherLogin) return undefined;
  try {
    return Number((await LoyaltyServiceManager.getPoints()).model.get('points'));
  } catch {
    return undefined;
  }
};
