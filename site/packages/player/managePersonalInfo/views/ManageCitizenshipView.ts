/*
 * Lets the player choose between resident and non-resident, and writes the choice to the personal
 * record only if it differs from the stored one.
 */
import type { PersonalInfo } from 'site/externalServices/qb/js/models/PersonalInfoModel';
import { RadioFieldTmpl } from 'site/js/templates/FieldTmpl';
import { common } from 'site/nls/i18n';
import { personalInfo } from '../utils/records';
import { type Entries, RecordPageView } from './RecordPageView';

/** Whether the player lives in the country. */
export class ManageCitizenshipView extends RecordPageView<PersonalInfo> {
  readonly source = personalInfo;
  override reportedAs = 'manage_citizenship';
  override unchangedText = common.updateCitizenshipInformationAlert;
  // Without a stored value the first choice may be right as it stands.
  override isArmed = true;

  override getHeading() {
    return common.citizenship;
  }

  /**
   * A missing value is shown as `RESIDENT`. Upper case makes a stored `resident` match its choice.
   */
  override getFields({ citizenship }: PersonalInfo) {
    return RadioFieldTmpl({
      name: 'citizenship',
      label: common.citizenship,
      value: (citizenship ?? 'RESIDENT').toUpperCase(),
      choices: [
        { value: 'RESIDENT', label: common.resident },
        { value: 'NON_RESIDENT', label: common.noResident },
      ],
    });
  }

  /**
   * Case is ignored, so a stored `resident` is left as it is. A missing value is not equal to
   * `RESIDENT`, so saving the preselected choice does store it.
   */
  override change(record: PersonalInfo, { citizenship = '' }: Entries) {
    if (record.citizenship?.toUpperCase() !== citizenship) record.citizenship = citizenship;
  }
}
