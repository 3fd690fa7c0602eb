/*
 * Builds the personal details card from the shared person fields. The caller's part in GenderTmpl
 * is the undisclosed choice, here UNSPECIFIED, a value RegistrationHeaderTmpl also knows as a key
 * for its icon.
 */
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { CardTmpl } from './fields/CardTmpl';
import { BirthDateTmpl, FirstNameTmpl, GenderTmpl, LastNameTmpl } from './fields/PersonTmpl';

export const PersonalInfoTmpl = () =>
  CardTmpl({
    heading: common.personalDetails,
    tip: { title: common.personalDetails, body: common.personalDetailsTooltipBody },
    fields: html`
      ${FirstNameTmpl()}
      ${LastNameTmpl()}
      ${BirthDateTmpl(common.dateOfBirth)}
      ${GenderTmpl(common.gender, { value: 'UNSPECIFIED', label: common.dontTell })}`,
  });
