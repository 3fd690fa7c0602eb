/*
 * Sets up jQuery Validation for the whole app: texts, defaults and the rules from
 * `validationRules`. When a form is checked, the library calls `highlight` or `unhighlight` for a
 * field, both of which end in `mark`, and `errorPlacement` for a new message. The state of a group
 * lives in the page itself, as `aria-invalid` on its inputs. `initialize` has to run before a form
 * calls `validate`, since a validator copies the defaults when it is made.
 */
import $ from 'jquery';
import 'jquery-validation';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { appendHtml } from 'site/js/utils/common/dom';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import { textOf, validationRules } from './validationRules';

const valid = 'input-group--valid';
const failed = 'input-group--error';

const FieldSign = (isValid: boolean) => html`
  <span class="input-group__feedback-icon" data-qb-selector="${isValid ? 'validFieldSymbol' : 'invalidFieldSymbol'}">${icon(isValid ? 'circle-check' : 'circle-alert')}</span>`;

/** Shows at a field how it stands; the fields of a group have no sign of their own. */
const mark = (fields: JQuery<HTMLInputElement>, isValid?: boolean) => {
  // Written first, because `hasFailed` below reads this attribute back from the page.
  fields.attr('aria-invalid', String(isValid === false));
  const [field] = fields;
  const group = field?.parentElement;
  if (!group) return;
  // Taken away on each call, so repeated checks do not pile up signs.
  group.querySelector(':scope > .input-group__feedback-icon')?.remove();
  if (isValid !== undefined && !field.dataset.group && field.dataset.validationSymbols === 'true') {
    appendHtml(group, FieldSign(isValid));
  }
  // The parts of a date stand side by side.
  const hasFailed = group.querySelector(':scope > [aria-invalid="true"]') !== null;
  // A field that passes does not clear its neighbour's failure: with `month` empty and `year`
  // 1990, marking `year` still leaves the group failed.
  group.classList.toggle(valid, isValid === true && !hasFailed && field.dataset.qbNoValidation !== 'true');
  group.classList.toggle(failed, hasFailed);
};

/** Radio buttons of one name are one field. */
const partsOf = (validator: Validator, field: HTMLInputElement) =>
  field.type === 'radio' ? validator.findByName(field.name) : $(field);

/** Under the field; of a group, under all of it. */
const placeError = (error: JQuery, field: JQuery) => {
  // For an ordinary field the filter leaves nothing, `closest` finds nothing, and the message goes
  // to the parent.
  const group = field.filter('[type="radio"], [data-group]').closest('[data-qb-selector="group-error-container"]');
  error.appendTo(group.length ? group : field.parent());
};

/**
 * The keys have to equal the rule names in `validationRules`, as `initialize` looks the texts up
 * by them.
 */
const messages = () => ({
  regex: common.formValidateRegex,
  nopobox: common.formValidateNoPOBox,
  notEqualTo: common.formValidateNotEqualTo,
  notEqualTo1: common.formValidateNotEqualTo,
  notEqualTo2: common.formValidateNotEqualTo,
  notEqualTo3: common.formValidateNotEqualTo,
  email: common.formValidateNotValidEmail,
  equalToIgnoreCase: 'Please enter the same value again.',
  equalToIgnoreCaseTrim: 'Please enter the same value again.',
  integer: 'Please enter a non zero integer value!',
  alphanumeric: common.formValidateAlphanumeric,
  exactlength: common.registrationMnumberLength,
  validUsNumber: common.validUsNumberRequired,
  exactMaskedLength: common.registrationPnumberMaxLength,
  maskedInputDigits: common.registrationMnumberValid,
  dateInFuture: common.registrationDobReq,
  verifyAge: common.dateOfBirthAlert,
  requiredSsn: common.registrationSSNReq,
  passwordValid: common.registrationPasswordRegex,
  doesNotContainUserName: common.changePwdNewDoesNotContainUserName,
  currency: common.manageWinningsAmountNumber,
  onlyOneField: common.formValidateOnlyOneField,
  // The library calls this with the rule's parameter when the rule fails, so the text shows what
  // the other field holds then.
  greaterThan: (selector: unknown) =>
    commonutils.formatMessage(common.formValidateGreaterThen, textOf(String(selector))),
});

/** What all forms share: rules, texts, and how a field shows that it passed or failed. */
export const ValidatorInit = {
  initialize() {
    Object.assign($.validator.messages, {
      required: common.formValidateRequired,
      number: common.formValidateNumber,
      digits: common.formValidateDigits,
      minlength: $.validator.format(common.formValidateMinLength),
    });
    $.validator.setDefaults({
      validClass: valid,
      errorClass: 'input-error',
      errorElement: 'span',
      ignore: '[data-qb-no-validation="true"]',
      escapeHtml: true,
      onkeyup: false,
      onclick: false,
      errorPlacement: placeError,
      // A rule that trims the field comes too late for the rules beside it.
      normalizer(value) {
        // The value handed to the rules is trimmed, not the input: ' 12 ' reaches `digits` as
        // '12', while the field keeps its blanks.
        return $(this).rules().trimSpaces ? value.trim() : value;
      },
      highlight(field) {
        mark(partsOf(this, field), false);
      },
      unhighlight(field, _errorClass, validClass) {
        // The library passes an empty valid class when it resets a form. The field then gets
        // neither class and no sign.
        const staysNeutral = !validClass || (field.dataset.validationHighlight === 'false' && !field.value.trim());
        mark(partsOf(this, field), staysNeutral ? undefined : true);
      },
    });
    const texts: Record<string, string | ((parameter: unknown) => string)> = messages();
    for (const [name, rule] of Object.entries(validationRules)) $.validator.addMethod(name, rule, texts[name]);
  },
};
