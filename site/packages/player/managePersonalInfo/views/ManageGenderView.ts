/*
 * Offers three choices for the gender, one of them not to share it, and writes the chosen one to
 * the personal record if it differs from what is stored.
 */
import type { PersonalInfo } from 'site/externalServices/qb/js/models/PersonalInfoModel';
import { RadioFieldTmpl } from 'site/js/templates/FieldTmpl';
import { common } from 'site/nls/i18n';
import { personalInfo } from '../utils/records';
import { type Entries, RecordPageView } from './RecordPageView';

export class ManageGenderView extends RecordPageView<PersonalInfo> {
  readonly source = personalInfo;
  override reportedAs = 'manage_contacts';
  override unchangedText = common.updateContactInformationAlertGeneric;
  override isArmed = true;

  override getHeading() {
    return common.changeGender;
  }

  /**
   * Unlike citizenship, a missing value gets no default, so the player is not shown a choice never
   * made.
   */
  override getFields({ gender }: PersonalInfo) {
    return RadioFieldTmpl({
      name: 'gender',
      label: common.gender,
      value: gender?.toUpperCase(),
      choices: [
        { value: 'MALE', label: common.male },
        { value: 'FEMALE', label: common.female },
        { value: 'NOTCHOSEN', label: common.preferNotToShare },
      ],
    });
  }

  /**
   * Without a choice the record stays untouched, as it does when the stored value differs only in
   * case.
   */
  override change(record: PersonalInfo, { gender }: Entries) {
    if (gender && record.gender?.toUpperCase() !== gender) record.gender = gender;
  }
}
