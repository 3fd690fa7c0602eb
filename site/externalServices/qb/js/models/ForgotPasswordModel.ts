import { mobileconfig } from 'site/config/MobileConfig';
import { BaseModel } from 'site/js/models/BaseModel';

export interface ForgottenCredentials {
  emailAddress: string;
  securityAnswer: { id?: string; answer?: string };
  /** "PASSWORD", or the user name with first and last name. */
  forgottenCredentialType?: string;
  firstName?: string;
  lastName?: string;
}

/** Asks for the mail that leads to a new password. */
export class ForgotPasswordModel extends BaseModel<ForgottenCredentials> {
  override defaults() {
    return { emailAddress: '', securityAnswer: {} };
  }

  override url() {
    return `${mobileconfig.playersServiceHost}/api/v1/userforgotpassword.do`;
  }
}
