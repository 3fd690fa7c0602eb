import { mobileconfig } from 'site/config/MobileConfig';
import { BaseModel } from 'site/js/models/BaseModel';

/** Dates are epoch milliseconds. What the app only passes on is not listed. */
export interface PlayerProfile {
  userName?: string;
  nickName?: string | null;
  registrationLevel?: number;
  registrationDate?: number;
  termsAndConditionsId?: number;
  acceptTermsAndConditions?: boolean;
  acceptedTermsAndConditionsDate?: number;
  acceptsEmail?: boolean;
  acceptsSms?: boolean;
  acceptsPromotionalEmail?: boolean;
  acceptsPromotionalSms?: boolean;
  acceptsPromotionalMail?: boolean;
  acceptsRewards?: boolean;
  language?: string;
  preferredCurrency?: string;
  selfExcluded?: boolean | null;
}

/** The player's user name, level, language and consents. */
export class PlayerProfileModel extends BaseModel<PlayerProfile> {
  override url() {
    return `${mobileconfig.playersServiceHost}/api/v1/userprofile.do`;
  }
}
