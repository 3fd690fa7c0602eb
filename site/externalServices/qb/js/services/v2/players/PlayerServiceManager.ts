import { mobileconfig } from 'site/config/MobileConfig';
import sessionCheck from 'site/externalServices/qb/js/mock/api/session-check/default.json';
import { PlayerDataAccuracyModel } from 'site/externalServices/qb/js/models/PlayerDataAccuracyModel';
import { PlayerVerificationModel } from 'site/externalServices/qb/js/models/PlayerVerificationModel';
import { RegisterPlayerModel } from 'site/externalServices/qb/js/models/RegisterPlayerModel';
import type { RegistrationFlow } from 'site/externalServices/qb/js/models/RegistrationFlow';
import { SessionLimitsModel } from 'site/externalServices/qb/js/models/SessionLimitsModel';
import { SessionRemainingLimitsModel } from 'site/externalServices/qb/js/models/SessionRemainingLimitsModel';
import { UpgradePlayerModel } from 'site/externalServices/qb/js/models/UpgradePlayerModel';
import { UpgradeTokenModel } from 'site/externalServices/qb/js/models/UpgradeTokenModel';
import { StoredVouchers } from 'site/externalServices/qb/js/services/v2/draw-games/vouchers/StoredVouchers';
import { pushHeaders } from 'site/externalServices/qb/js/utils/pushHeaders';
import { type RequestOptions, ServiceError } from 'site/externalServices/qb/js/utils/Reply';
import {
  localReply,
  read,
  readFilled,
  serviceError,
  withoutSecrets,
  write,
} from 'site/externalServices/qb/js/utils/request';
import { BaseModel } from 'site/js/models/BaseModel';
import { html } from 'site/js/utils/common/html';
import { loader } from 'site/js/utils/loader/Loader';

const register = 'ERROR.KTS.Player.Registration.RegisterPlayer';

/** With it the platform lets somebody who plays with a voucher become a player. */
const securityKey = () => {
  const rawcode = StoredVouchers.getGuestVoucher()?.rawcode;
  return (rawcode && PlayerServiceManager.getSecurityKey(rawcode)) || undefined;
};

/** A sentence of the platform's, with which it may refuse in a good reply. */
interface RegistrationReply {
  Status?: string;
  Replystatus?: string | null;
}

const refusalIn = ({ Status, Replystatus }: RegistrationReply) => {
  if (Status !== 'Error' && !Replystatus?.startsWith("We're sorry")) return undefined;
  return Replystatus ? new ServiceError(String(html`${Replystatus}`)) : serviceError(register, {});
};

export const PlayerServiceManager = {
  getSessionLimits: (options?: RequestOptions) =>
    readFilled(new SessionLimitsModel(), 'ERROR.KTS.Player.Limits.GetWagerLimits', options),

  setSessionLimits: (limits: SessionLimitsModel) =>
    write(limits, 'ERROR.KTS.Player.Limits.UpdateSessionLimits', { type: 'PUT' }),

  /** The same record for every player: it comes with the app. Nothing when signing in is switched off. */
  getRemainingSessionLimits: async () =>
    mobileconfig.allowLogin
      ? localReply(new SessionRemainingLimitsModel(structuredClone(sessionCheck)), sessionCheck)
      : undefined,

  /** The platform asks no player to verify an e-mail address here. */
  isVerificationNeeded: () => localReply(new PlayerVerificationModel()),

  /** Resolves with the platform's own sentence. */
  async registerPlayer(flow: RegistrationFlow): Promise<RegistrationReply> {
    const player = new RegisterPlayerModel().setData(flow);
    const { response } = await write<RegisterPlayerModel, RegistrationReply | undefined>(player, register, {
      data: player.form,
      contentType: 'application/x-www-form-urlencoded',
      timeout: mobileconfig.ajaxTimeout.registration,
      headers: { ...(flow.syncHeader && { 'X-EXECUTE-SYNC': 'true' }), ...pushHeaders() },
    }).catch(withoutSecrets);
    // Whoever is not refused has an account, even where the platform says nothing.
    const reply = response ?? {};
    const refusal = refusalIn(reply);
    if (refusal) throw refusal;
    return reply;
  },

  upgradePlayer(flow: RegistrationFlow) {
    const key = flow.hasVoucher && securityKey();
    return write(new UpgradePlayerModel().setData(flow), register, {
      type: 'PUT',
      ...(key && { headers: { 'X-SECRET-KEY': key } }),
    }).catch(withoutSecrets);
  },

  /** Stands in a voucher's code, in its third part behind six other characters. */
  getSecurityKey: (rawcode: string) => rawcode.split('-')[2]?.slice(6) || false,

  /** Whether nobody has that user name or e-mail address yet. */
  verifyUsernameOrEmail(value: string, type = 'email') {
    const model = new BaseModel();
    const url = `${mobileconfig.playersServiceHost}/players/available/${encodeURIComponent(value)}?type=${type}`;
    return read(model, register, { url });
  },

  async getUpgradeToken(): Promise<string> {
    const key = securityKey();
    if (!key)
      throw new ServiceError('Unable to get find security token. Please logout and login using voucher by scanning.');
    loader('show', 'Requesting upgrade token for use with Portal');
    try {
      const { response } = await read<UpgradeTokenModel, { token: string }>(new UpgradeTokenModel(), register, {
        headers: { 'X-SECRET-KEY': key },
      });
      return response.token;
    } finally {
      loader('hide');
    }
  },

  verifyDataAccuracy: () => localReply(new PlayerDataAccuracyModel()),

  updateDataAccuracy: () =>
    write(new PlayerDataAccuracyModel(), 'ERROR.KTS.Player.UpdateDataAccuracy', {
      type: 'PUT',
      attrs: { newDataAccuracyStatus: 'ACCURATE' },
    }),
};
