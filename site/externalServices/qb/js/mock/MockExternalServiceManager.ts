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
});
