/*
 * Builds the choice between resident and nonresident under the caller's label, with neither passed
 * as preselected.
 */
import { RadioFieldTmpl } from 'site/js/templates/FieldTmpl';
import { common } from 'site/nls/i18n';

export const ResidenceTmpl = (label: string) =>
  RadioFieldTmpl({
    name: 'residentStatus',
    label,
    choices: [
      { value: 'resident', label: common.resident },
      { value: 'nonresident', label: common.noResident },
    ],
  });
