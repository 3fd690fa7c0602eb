/*
 * Builds the sign-in page for a voucher player's upgrade: credentials, residence and language, the
 * security question and the terms. GdprLoginInfoVoucherUpgradeView passes in what the entries
 * already hold for the question and the language, since these two are chosen in popups and not
 * typed. The other fields are filled by name after rendering.
 */
import { ChosenFieldTmpl, FieldTmpl } from 'site/js/templates/FieldTmpl';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { CardTmpl } from '../fields/CardTmpl';
import { EmailTmpl, PasswordTmpl } from '../fields/CredentialsTmpl';
import { ResidenceTmpl } from '../fields/ResidenceTmpl';
import { SecurityTmpl } from '../fields/SecurityTmpl';
import { TermsTmpl } from '../fields/TermsTmpl';

interface VoucherUpgrade {
  /** The security question's key. */
  question?: string;
  /**
   * The value is what the entries keep, the label what the player reads; without a language both
   * go in as empty strings.
   */
  language?: { value: string; label: string };
}

export const GdprLoginInfoVoucherUpgradeTmpl = ({ question, language }: VoucherUpgrade) => html`
  ${CardTmpl({
    heading: common.registrationHeader.loginInformation,
    tip: { title: common.emailAddress, body: common.registrationForm.emailPlaceholder },
    fields: html`
      ${FieldTmpl({ name: 'username', label: common.usernameStar, placeholder: 'Enter your username', inputmode: 'email', autocomplete: 'username' })}
      ${EmailTmpl(common.emailAddress)}
      ${PasswordTmpl(common.password)}`,
  })}
  ${CardTmpl({
    heading: common.citizenship,
    tip: { title: common.citizenship, body: 'Are you a resident of United States?' },
    fields: html`
      ${ResidenceTmpl('Are you a resident of United States?')}
      ${ChosenFieldTmpl({ name: 'language', label: common.language, value: language?.value ?? '', text: language?.label ?? '' })}`,
  })}
  ${SecurityTmpl({ question })}
  ${TermsTmpl()}`;
