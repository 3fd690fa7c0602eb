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

/** Shows beside a field how it stands; the fields of a group have no sign of their own. */
const mark = (field: HTMLInputElement, isValid?: boolean) => {
  const group = field.parentElement;
  if (!group) return;
  group.querySelector(':scope > .input-group__feedback-icon')?.remove();
  if (isValid !== undefined && !field.dataset.group && field.dataset.validationSymbols === 'true') {
    appendHtml(group, FieldSign(isValid));
  }
  group.classList.toggle(valid, isValid === true && field.dataset.qbNoValidation !== 'true');
  group.classList.toggle(failed, isValid === false);
};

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
  onlyOneField: common.formValidateOnlyOneField,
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
      errorPlacement: (error, field) => error.appendTo(field.parent()),
      highlight: (field) => mark(field, false),
      unhighlight: (field) => {
        const staysNeutral = field.dataset.validationHighlight === 'false' && !field.value.trim();
        mark(field, staysNeutral ? undefined : true);
      },
    });
    const texts: Record<string, string | ((parameter: unknown) => string)> = messages();
    for (const [name, rule] of Object.entries(validationRules)) $.validator.addMethod(name, rule, texts[name]);
  },
};
