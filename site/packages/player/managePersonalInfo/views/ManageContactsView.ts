/*
 * Shows the home phone number in a masked field and saves it as bare digits. Mask and rule work on
 * the same `pnumber` field that `change` reads.
 */
import type { PersonalInfo } from 'site/externalServices/qb/js/models/PersonalInfoModel';
import { FieldTmpl } from 'site/js/templates/FieldTmpl';
import { mask } from 'site/js/utils/common/mask';
import { common } from 'site/nls/i18n';
import { phoneMessages, phoneRule } from 'site/packages/player/utils/contactRules';
import { personalInfo } from '../utils/records';
import { type Entries, RecordPageView } from './RecordPageView';

/** The player's home phone number. */
export class ManageContactsView extends RecordPageView<PersonalInfo> {
  readonly source = personalInfo;
  override reportedAs = 'manage_contacts';
  override unchangedText = common.updateContactInformationAlert;

  override getHeading() {
    return common.changePhoneNumber;
  }

  /**
   * Without a stored home number the field gets no value and shows the placeholder.
   */
  override getFields({ phones }: PersonalInfo) {
    const value = phones?.HOME?.number;
    const placeholder = 'XXX-XXX-XXXX';
    return FieldTmpl({
      name: 'pnumber',
      label: common.phoneNumber,
      value,
      placeholder,
      type: 'tel',
      inputmode: 'tel',
      autocomplete: 'tel-national',
      isLast: true,
    });
  }

  /**
   * Needs the field in the page, so it can only run once the fields are rendered.
   */
  override fill() {
    mask(this.$('#pnumber'), '000-000-0000');
  }

  override rules() {
    return { rules: { pnumber: phoneRule }, messages: { pnumber: phoneMessages() } };
  }

  /** An extension belongs to its own number: another one may have been saved elsewhere meanwhile. */
  override change(record: PersonalInfo, { pnumber = '' }: Entries) {
    // The mask's dashes are dropped: `555-123-4567` becomes `5551234567`.
    const number = pnumber.replace(/\D/g, '');
    // Other phones come from the record being saved, but the rest of `HOME` from the one that was
    // shown. `type` and `number` stand last to win over the old values.
    record.phones = { ...record.phones, HOME: { ...this.record?.phones?.HOME, type: 'HOME', number } };
  }
}
