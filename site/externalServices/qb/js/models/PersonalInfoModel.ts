import { mobileconfig } from 'site/config/MobileConfig';
import { BaseModel } from 'site/js/models/BaseModel';
import type { Address, Email } from 'site/js/utils/session/PlayerData';

interface Phone {
  type?: string;
  /** Country code, a blank, the digits. */
  number?: string | null;
  extension?: string | null;
  provider?: string | null;
}

interface PasswordHint {
  securityQuestion?: { id?: string | number | null; question?: string } | null;
  securityAnswer?: { answer?: string | null } | null;
}

/** A device that is sent push messages; its `id` is its own key. */
export interface PushClient {
  id: string;
  type: string;
  name: string;
  externalClientId: string;
}

export interface PersonalInfo {
  id?: string | number | null;
  personId?: string | number | null;
  prefix?: string | null;
  firstName?: string;
  middleName?: string | null;
  lastName?: string;
  suffix?: string | null;
  businessTitle?: string | null;
  gender?: string;
  /** Epoch milliseconds. */
  dateOfBirth?: number | null;
  citizenship?: string | null;
  taxCategory?: string | null;
  timeZone?: string | null;
  addresses?: Record<string, Address>;
  phones?: Record<string, Phone>;
  emails?: Record<string, Email>;
  passwordHints?: PasswordHint[];
  pushClients?: Record<string, PushClient> | null;
}

/** Who the player is. Read and written whole. */
export class PersonalInfoModel extends BaseModel<PersonalInfo> {
  override url() {
    return `${mobileconfig.playersServiceHost}/api/v1/userinfo.do`;
  }
}
