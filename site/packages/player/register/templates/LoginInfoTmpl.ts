/*
 * Builds the login step from two cards, one for the email address and one for the password, each
 * field typed twice. The password card passes true so that its confirmation is marked as the last
 * field.
 */
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { CardTmpl } from './fields/CardTmpl';
import { EmailTmpl, PasswordTmpl } from './fields/CredentialsTmpl';

export const LoginInfoTmpl = () => html`
  ${CardTmpl({
    heading: common.emailAddress,
    tip: { title: common.emailAddress, body: common.emailAddressAlert },
    fields: EmailTmpl(common.emailAddressStar),
  })}
  ${CardTmpl({
    heading: common.passwordStar,
    tip: { title: common.password, body: common.passwordAlert },
    fields: PasswordTmpl(common.password, true),
  })}`;
