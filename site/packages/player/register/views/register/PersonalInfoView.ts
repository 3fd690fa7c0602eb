/*
 * Shows the second step of the registration, again with just a place, a heading and fields.
 */
import { common } from 'site/nls/i18n';
import { PersonalInfoTmpl } from '../../templates/PersonalInfoTmpl';
import { RegisterView } from '../RegisterView';

export class PersonalInfoView extends RegisterView {
  override place = 2;

  override getHeading() {
    return common.registrationHeader.personalInformation;
  }

  override getFields() {
    return PersonalInfoTmpl();
  }
}
