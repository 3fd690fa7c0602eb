/*
 * Builds the fields of a registration that fits on one page, grouped into cards for identity,
 * personal details, address with phone, and sign-in. GdprLoginInfoView returns this markup from
 * getFields, and RegisterView then works by the fields' names: fill puts the kept entries into
 * them, and keepEntries reads them back under the same names. A field's name is therefore also the
 * key of its entry, and renaming one here cuts it off from what was kept before. The scan button
 * and the ssn field share the first card as alternatives.
 */
import { FieldTmpl } from 'site/js/templates/FieldTmpl';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { AddressTmpl } from '../fields/AddressTmpl';
import { CardTmpl } from '../fields/CardTmpl';
import { EmailTmpl, PasswordTmpl } from '../fields/CredentialsTmpl';
import { BirthDateTmpl, FirstNameTmpl, GenderTmpl, LastNameTmpl } from '../fields/PersonTmpl';
import { ScanButtonTmpl } from '../fields/ScanButtonTmpl';
import 'site/skin/or.css';

/**
 * Read once, when the module loads, so the texts must be in place by then.
 */
const { registrationForm } = common;

/** All that a new account takes, on one page. */
export const GdprLoginInfoTmpl = () => html`
  ${CardTmpl({
    fields: html`
      <p class="card__text">${registrationForm.nameTooltip}</p>
      ${ScanButtonTmpl(registrationForm.scanQvPlaceholder)}
      <p class="or">OR</p>
      ${FieldTmpl({ name: 'ssn', label: registrationForm.ssnPlaceholder, inputmode: 'numeric', maxlength: 4 })}`,
  })}
  ${CardTmpl({
    heading: common.yourDetails,
    tip: { title: common.dateOfBirth, body: common.enterYourDateOfBirthMessage },
    fields: html`
      ${FirstNameTmpl()}
      ${FieldTmpl({ name: 'middleInitial', label: common.middleInitial, autocomplete: 'additional-name' })}
      ${LastNameTmpl()}
      ${BirthDateTmpl(common.dateOfBirthStar)}
      ${GenderTmpl(common.genderStar, { value: 'NOTCHOSEN', label: common.preferNotToShare })}`,
  })}
  ${CardTmpl({
    heading: common.yourAddressStar,
    tip: { title: common.addressInformation, body: common.addressInformationTooltipBody },
    fields: html`
      ${AddressTmpl()}
      ${FieldTmpl({ name: 'pnumber', label: common.yourPhoneNumberStar, type: 'tel', inputmode: 'tel', autocomplete: 'tel-national', placeholder: 'xxx - xxx - xxxx' })}`,
  })}
  ${CardTmpl({
    heading: common.registrationHeader.loginInformation,
    tip: { title: common.emailAddress, body: registrationForm.emailPlaceholder },
    fields: html`${EmailTmpl(common.emailAddressStar)}${PasswordTmpl(common.passwordStar, true)}`,
  })}`;
