/*
 * Asks for a new e-mail address twice and puts it into the personal record. The validation rules
 * tie the second field to the first, so `change` needs only the first one. After saving, the
 * player is told that the change has been requested.
 */
import type { PersonalInfo } from 'site/externalServices/qb/js/models/PersonalInfoModel';
import { FieldTmpl } from 'site/js/templates/FieldTmpl';
import { html, t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { personalInfo } from '../utils/records';
import { type Entries, RecordPageView } from './RecordPageView';

/** Asks for a new e-mail address, which the player then confirms by a message sent there. */
export class ManageMailView extends RecordPageView<PersonalInfo> {
  readonly source = personalInfo;
  override reportedAs = 'manage_contacts';
  override unchangedText = common.updateContactInformationAlertGeneric;

  override getHeading() {
    return common.changeEmail;
  }

  /**
   * Takes no record: both fields start empty, and the present address is not shown.
   */
  override getFields() {
    const address = { type: 'email', inputmode: 'email', autocomplete: 'email' } as const;
    const hint = t(common.infoEmailAddress);
    return html`
      ${FieldTmpl({ ...address, name: 'newEmail', label: common.enterNewMail, hint })}
      ${FieldTmpl({ ...address, name: 'confirm_email', label: common.confirmNewEmailID, isLast: true })}`;
  }

  override rules() {
    // Shared by both fields, so they accept the same input: required, in the form of an e-mail
    // address and 3 to 200 characters long. The second field adds the comparison with `#newEmail`.
    const address = { required: true, trimSpaces: true, email: true, rangelength: [3, 200] };
    return {
      rules: { newEmail: address, confirm_email: { ...address, equalToIgnoreCaseTrim: '#newEmail' } },
      messages: {
        newEmail: {
          required: common.manageContactsEmailRequired,
          email: common.manageContactsEmailEmail,
          rangelength: common.manageContactsEmailRangeLength,
        },
        confirm_email: {
          required: common.manageContactsConfirmEmailRequired,
          email: common.manageContactsConfirmEmailEmail,
          rangelength: common.manageContactsConfirmEmailRangeLength,
          equalToIgnoreCaseTrim: common.manageContactsConfirmEmailEqualTo,
        },
      },
    };
  }

  override change(record: PersonalInfo, { newEmail }: Entries) {
    // Keeps the player's other addresses and any further details of the personal one; `type` and
    // `address` come last so that they replace the old values.
    record.emails = { ...record.emails, PERSONAL: { ...record.emails?.PERSONAL, type: 'PERSONAL', address: newEmail } };
  }

  /**
   * Replaces the base class's ending with a message, which is given the way back, since the player
   * still has to confirm the new address.
   */
  override async onSaved() {
    this.showInfo(common.emailChangeRequested, '', this.backUrl);
  }
}
