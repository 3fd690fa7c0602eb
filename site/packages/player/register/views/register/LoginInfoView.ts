/*
 * Shows the first step of the registration; only its place, heading and fields are set here.
 */
import { common } from 'site/nls/i18n';
import { LoginInfoTmpl } from '../../templates/LoginInfoTmpl';
import { RegisterView } from '../RegisterView';

export class LoginInfoView extends RegisterView {
  override place = 1;

  override getHeading() {
    return common.registrationHeader.loginInformation;
  }

  override getFields() {
    return LoginInfoTmpl();
  }
}
