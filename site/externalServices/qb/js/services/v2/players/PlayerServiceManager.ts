import { mobileconfig } from 'site/config/MobileConfig';
import sessionCheck from 'site/externalServices/qb/js/mock/api/session-check/default.json';
import { PlayerDataAccuracyModel } from 'site/externalServices/qb/js/models/PlayerDataAccuracyModel';
import { PlayerVerificationModel } from 'site/externalServices/qb/js/models/PlayerVerificationModel';
import { SessionLimitsModel } from 'site/externalServices/qb/js/models/SessionLimitsModel';
import { SessionRemainingLimitsModel } from 'site/externalServices/qb/js/models/SessionRemainingLimitsModel';
import { answer, read, write } from 'site/externalServices/qb/js/utils/request';

export const PlayerServiceManager = {
  getSessionLimits: () => read(new SessionLimitsModel(), 'ERROR.KTS.Player.Limits.GetWagerLimits'),

  setSessionLimits: (limits: SessionLimitsModel) =>
    write(limits, 'ERROR.KTS.Player.Limits.UpdateSessionLimits', { type: 'PUT' }),

  /** The same record for every player: it comes with the app. Nothing when signing in is switched off. */
  getRemainingSessionLimits: async () =>
    mobileconfig.allowLogin
      ? answer(new SessionRemainingLimitsModel(structuredClone(sessionCheck)), sessionCheck)
      : undefined,

  /** The platform asks no player to verify an e-mail address here. */
  isVerificationNeeded: () => answer(new PlayerVerificationModel()),

  verifyDataAccuracy: () => answer(new PlayerDataAccuracyModel()),

  updateDataAccuracy: () =>
    write(new PlayerDataAccuracyModel(), 'ERROR.KTS.Player.UpdateDataAccuracy', {
      type: 'PUT',
      attrs: { newDataAccuracyStatus: 'ACCURATE' },
    }),
};
