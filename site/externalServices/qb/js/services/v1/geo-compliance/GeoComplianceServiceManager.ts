import { mobileconfig } from 'site/config/MobileConfig';
import { MobileInfoModel } from 'site/externalServices/qb/js/models/MobileInfoModel';
import { OptinModel } from 'site/externalServices/qb/js/models/OptinModel';
import { type RequestOptions, ServiceError } from 'site/externalServices/qb/js/utils/Reply';
import { ResponseParser } from 'site/externalServices/qb/js/utils/ResponseParser';
import { judgeDevice, read, send, serviceError, write } from 'site/externalServices/qb/js/utils/request';
import { BaseModel } from 'site/js/models/BaseModel';

const check = 'ERROR.KTS.Player.AUTH_CHECK.GEO_COMPLIANCE_DENIED';
const optIn = 'ERROR.KTS.GeoCompliance.Player.SubmitOptinData';
const getMobile = 'ERROR.KTS.GeoCompliance.Player.MobilePhone.GetMobileInfo';
const setMobile = 'ERROR.KTS.GeoCompliance.Player.MobilePhone.SetMobileInfo';

/** "MOBILE": the player has to opt in by mobile phone before playing. */
interface ConnectionCheck {
  status: 'MOBILE' | 'NON_MOBILE';
  tmxSessionId?: string;
}

const statusOf = (code?: string | null): ConnectionCheck['status'] =>
  code === 'GEO_COMPLIANCE_OPT_IN_REQUIRED' ? 'MOBILE' : 'NON_MOBILE';

/** Whether the player is where the lottery may sell, and the consent to find that out by the phone. */
export const GeoComplianceServiceManager = {
  /** Rejects only where the platform denies the place. */
  async checkConnection(): Promise<ConnectionCheck> {
    const connection = new BaseModel<{ code?: string }>();
    const options: RequestOptions = {};
    const tmxSessionId = await judgeDevice(connection, check, options);
    try {
      const { response } = await read<typeof connection, { code?: string }>(connection, check, {
        ...options,
        url: `${mobileconfig.serviceHost}v2/draw-games/device-auth`,
      });
      return { status: statusOf(response?.code), tmxSessionId };
    } catch (error) {
      if (!(error instanceof ServiceError)) throw error;
      const code = ResponseParser.getReasonCode(error.request);
      if (code === 'GEO_COMPLIANCE_DENIED') throw serviceError(check, error);
      return { status: statusOf(code), tmxSessionId };
    }
  },

  getMobileInfo: () => read(new MobileInfoModel(), getMobile),

  setMobileInfo: (mobileNumber: string) => write(new MobileInfoModel({ mobileNumber }), setMobile, { type: 'PUT' }),

  async submitOptinData(mobileNumber: string) {
    await GeoComplianceServiceManager.setMobileInfo(mobileNumber);
    return write(new OptinModel(), optIn, { type: 'POST' });
  },

  deleteOptinData: (consent: OptinModel) => send<OptinModel>(optIn, {}, (options) => consent.destroy(options)),

  /** Who cannot be asked has not opted in. */
  async getOptIn() {
    const consent = new OptinModel();
    try {
      return await read(consent, optIn);
    } catch (error) {
      if (!(error instanceof ServiceError)) throw error;
      consent.set('status', 'NOT_OPTED_IN');
      return { model: consent, response: error.request, options: error.options };
    }
  },

  /** `response` is what the player is to send by text message. */
  optInSms: () => read(new BaseModel(), optIn, { url: `${mobileconfig.serviceHost}v1/geo-compliance/self/opt-in-sms` }),
};
