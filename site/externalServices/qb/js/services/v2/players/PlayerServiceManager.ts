import { mobileconfig } from 'site/config/MobileConfig';
import sessionCheck from 'site/externalServices/qb/js/mock/api/session-check/default.json';
import { PlayerDataAccuracyModel } from 'site/externalServices/qb/js/models/PlayerDataAccuracyModel';
import { PlayerVerificationModel } from 'site/externalServices/qb/js/models/PlayerVerificationModel';
import { SessionLimitsModel } from 'site/externalServices/qb/js/models/SessionLimitsModel';
import { SessionRemainingLimitsModel } from 'site/externalServices/qb/js/models/SessionRemainingLimitsModel';
import { UpgradeTokenModel } from 'site/externalServices/qb/js/models/UpgradeTokenModel';
import { ServiceError } from 'site/externalServices/qb/js/utils/Reply';
import { localReply, read, write } from 'site/externalServices/qb/js/utils/request';
import { store } from 'site/js/utils/common/store';
import { loader } from 'site/js/utils/loader/Loader';

/** A voucher with which somebody has signed in on this phone. */
interface StoredVoucher {
  rawcode: string;
  dateUsed: number;
  status: 'active' | 'closed';
}

/** Stands in the code of the voucher used last, in its third part behind six other characters. */
const securityKey = () => {
  const vouchers = store.get<StoredVoucher[]>(`${mobileconfig.appName}-storedVouchers`) ?? [];
  const [last] = vouchers.filter(({ status }) => status === 'active').sort((a, b) => b.dateUsed - a.dateUsed);
  return last?.rawcode.split('-')[2]?.slice(6);
};

export const PlayerServiceManager = {
  getSessionLimits: () => read(new SessionLimitsModel(), 'ERROR.KTS.Player.Limits.GetWagerLimits'),

  setSessionLimits: (limits: SessionLimitsModel) =>
    write(limits, 'ERROR.KTS.Player.Limits.UpdateSessionLimits', { type: 'PUT' }),

  /** The same record for every player: it comes with the app. Nothing when signing in is switched off. */
  getRemainingSessionLimits: async () =>
    mobileconfig.allowLogin
      ? localReply(new SessionRemainingLimitsModel(structuredClone(sessionCheck)), sessionCheck)
      : undefined,

  /** The platform asks no player to verify an e-mail address here. */
  isVerificationNeeded: () => localReply(new PlayerVerificationModel()),

  async getUpgradeToken(): Promise<string> {
    const key = securityKey();
    if (!key)
      throw new ServiceError('Unable to get find security token. Please logout and login using voucher by scanning.');
    loader('show', 'Requesting upgrade token for use with Portal');
    const { response } = await read<UpgradeTokenModel, { token: string }>(
      new UpgradeTokenModel(),
      'ERROR.KTS.Player.Registration.RegisterPlayer',
      { headers: { 'X-SECRET-KEY': key } },
    );
    return response.token;
  },

  verifyDataAccuracy: () => localReply(new PlayerDataAccuracyModel()),

  updateDataAccuracy: () =>
    write(new PlayerDataAccuracyModel(), 'ERROR.KTS.Player.UpdateDataAccuracy', {
      type: 'PUT',
      attrs: { newDataAccuracyStatus: 'ACCURATE' },
    }),
};
