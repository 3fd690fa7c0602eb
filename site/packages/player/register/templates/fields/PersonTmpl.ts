/*
 * Builds the fields that describe a person: names, birth date and gender. The birth date is split
 * into three inputs generated from one table, and the callers supply its legend and the wording
 * for an undisclosed gender.
 */
import { FieldTmpl, RadioFieldTmpl } from 'site/js/templates/FieldTmpl';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';

export const FirstNameTmpl = () =>
  FieldTmpl({ name: 'firstName', label: common.firstname, autocomplete: 'given-name' });

export const LastNameTmpl = () => FieldTmpl({ name: 'lastName', label: common.lastname, autocomplete: 'family-name' });

/**
 * The order here is the order on screen, month first. Each length becomes the input's maxlength,
 * so 31 January 1990 is typed as 01, 31 and 1990.
 */
const parts = [
  { name: 'dobMM', label: common.enterYourBirthMonthNumerically, sign: 'MM', length: 2, autocomplete: 'bday-month' },
  { name: 'dobDD', label: common.enterYourBirthDayNumerically, sign: 'DD', length: 2, autocomplete: 'bday-day' },
  { name: 'dobYYYY', label: common.enterYourBirthYear, sign: 'YYYY', length: 4, autocomplete: 'bday-year' },
];

/**
 * The three inputs share the group dob inside one error container, so they can be treated as a
 * single date. Each needs its aria-label, as the legend names only the whole group.
 */
export const BirthDateTmpl = (legend: string) => html`
  <fieldset class="input-group" data-qb-selector="group-error-container">
    <legend class="input-group__label">${legend}</legend>
    <div class="form__row">
      ${parts.map(
        ({ name, label, sign, length, autocomplete }) => html`
          <input class="input-group__field" id="${name}" name="${name}" data-group="dob" inputmode="numeric" maxlength="${length}"
            placeholder="${sign}" aria-label="${label}" autocomplete="${autocomplete}" enterkeyhint="next">`,
      )}
    </div>
  </fieldset>`;

/** The last choice is for who does not say; the platform has two words for it. */
export const GenderTmpl = (label: string, unsaid: { value: string; label: string }) =>
  RadioFieldTmpl({
    name: 'gender',
    label,
    choices: [{ value: 'MALE', label: common.male }, { value: 'FEMALE', label: common.female }, unsaid],
  });
