/*
 * Builds the e-mail field that the popup and the page share; the validation rules go by its name.
 */
import { FieldTmpl } from 'site/js/templates/FieldTmpl';
import { common } from 'site/nls/i18n';

export const EmailFieldTmpl = () =>
  FieldTmpl({
    name: 'forgotPasswordEmail',
    label: common.emailAddressStar,
    placeholder: common.enterAnEmailAddress,
    type: 'email',
    inputmode: 'email',
    autocomplete: 'email',
    isLast: true,
  });
