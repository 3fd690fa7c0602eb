import { mobileconfig } from 'site/config/MobileConfig';
import { SessionRemainingLimitsModel } from 'site/externalServices/qb/js/models/SessionRemainingLimitsModel';
import { read } from 'site/externalServices/qb/js/utils/request';
import type sessionCheck from './api/session-check/default.json';

/** What the built-in platform answers in place of the client. */
export const MockExternalServiceManager = () => ({
  /** Players differ in what they may do: the platform is asked. */
  getRemainingSessionLimits: async () =>
    mobileconfig.allowLogin
      ? read<SessionRemainingLimitsModel, typeof sessionCheck>(
          new SessionRemainingLimitsModel(),
          'ERROR.KTS.Player.Limits.GetWagerLimits',
        )
      : undefined,

  /** The game kit has no server to sign in to. */
  async oAuthLogin() {},

  async getEinstantsOAuthToken() {
    return { token: 'offline-1', lastLoginAnonymous: false, isEinstantsOAuthLogged: true as const };
  },
});
