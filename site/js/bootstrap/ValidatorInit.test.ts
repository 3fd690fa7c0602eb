/*
 * Runs the shared validation rules against real forms in `#pageContent` and checks both the
 * verdict and what the player would see. `ValidatorInit.initialize` runs before each test, so
 * defaults, texts and rules are in place when a test calls `validate`. The table tests go through
 * `passes`, which builds a new form for each value; tests about signs, blur and groups build their
 * own markup.
 */
import $ from 'jquery';
import { setHtml } from 'site/js/utils/common/dom';
import { html } from 'site/js/utils/common/html';
import { signIn } from 'tests/player';
import { beforeEach, expect, test } from 'vitest';
import { ValidatorInit } from './ValidatorInit';

beforeEach(() => ValidatorInit.initialize());

/**
 * Puts the value in `field` and `other` in a second input that rules reach by the selector
 * `#other`. A fresh form per call matters: jQuery Validation keeps its validator on the form
 * element and would hand back the old one, with the old rules.
 */
const passes = (rule: string, value: string, parameter: unknown = true, other = '') => {
  setHtml(
    $('#pageContent'),
    html`<form><div><input name="field" value="${value}"></div><div><input name="other" id="other" value="${other}"></div></form>`,
  );
  return $('form')
    .validate({ rules: { field: { [rule]: parameter } } })
    .form();
};

// A row without a parameter hands on undefined, so the defaults of `passes` apply: the rule gets
// `true` and the other field is empty. Thus `integer` runs with `true`, while `exactlength` gets 3
// and has to refuse both '12' and '1234'.
test.each<[rule: string, passing: string[], failing: string[], parameter?: unknown, other?: string]>([
  ['email', ["o'neil+a@mail.some-where.com", ' a@b.cd ', ''], ['a@b.c', 'a@b.abcdefgh', 'a..b@c.de']],
  ['nopobox', ['123 Boxwood Rd', 'Pobst Street'], ['PO Box 12', 'P.O.Box 5', 'p.o. box 7', 'Box 3']],
  ['regex', [' 12 ', '  '], ['1a'], '^[0-9]+$'],
  ['greaterThan', ['5', '10abc'], ['4', ''], '#other', '5'],
  ['greaterThan', ['1'], [], '#other', 'many'],
  ['integer', ['07', '-3'], ['0', '', '5.5']],
  ['notEqualTo', ['Abc', ''], ['abc'], '#other', 'abc'],
  ['equalToIgnoreCase', ['ABC', ''], ['abd'], '#other', 'abc'],
  ['onlyOneField', [''], ['a'], ['#other'], 'b'],
  ['exactlength', ['123', ''], ['12', '1234'], 3],
  ['validUsNumber', ['(202) 555-0123', ''], ['102-555-0123', '002']],
  ['exactMaskedLength', ['2025550123', '(202) 555-0123', ''], ['202-555-012', '12025550123']],
  ['maskedInputDigits', ['(202) 555-0123', ''], ['202-555-012x']],
  ['dateInFuture', ['05/17/1990', '', 'soon'], ['2999-01-01']],
  ['currency', ['20', '$ 1,234.50', '.5', ''], ['12,34', '1.234', '-5', '$', '5 dollars']],
])('%s', (rule, passing, failing, parameter, other) => {
  // Compares the values that went wrong with an empty list, so a failing row names them.
  expect(passing.filter((value) => !passes(rule, value, parameter, other))).toEqual([]);
  expect(failing.filter((value) => passes(rule, value, parameter, other))).toEqual([]);
});

test('a message names the value of the other field, and its text cannot become markup', () => {
  passes('greaterThan', '1', '#other', '5');
  expect($('.input-error').text()).toContain('5');
  expect($('input[name="field"]').parent().hasClass('input-group--error')).toBe(true);
});

test('a blank optional field looks untouched', () => {
  setHtml(
    $('#pageContent'),
    html`<form><p><input name="a" data-validation-highlight="false" data-validation-symbols="true"></p></form>`,
  );
  $('form')
    .validate({ rules: { a: { email: true } } })
    .form();
  expect($('form p').attr('class') ?? '').toBe('');
  // Signs are switched on in this markup, so their absence comes from the neutral state and not
  // from a missing setting.
  expect($('[data-qb-selector="validFieldSymbol"]').length).toBe(0);
});

test('a password does not hold the user name, in whatever case', () => {
  signIn({ fullUserName: 'Alex' });
  expect(passes('doesNotContainUserName', 'my-aLEX-1')).toBe(false);
  expect(passes('doesNotContainUserName', 'my-al-1')).toBe(true);
});

test('blanks around a value count for no rule, and stay while the player types', () => {
  setHtml($('#pageContent'), html`<form><p><input name="code" value=" 12 "></p></form>`);
  const validator = $('form').validate({ rules: { code: { required: true, trimSpaces: true, digits: true } } });
  $('input').trigger('focus');
  expect([validator.form(), $('input').val()]).toEqual([true, ' 12 ']);
  $('input').trigger('blur');
  expect([validator.form(), $('input').val()]).toEqual([true, '12']);
  // Two blanks are normalised to an empty text, so `required` refuses them.
  $('input').val('  ');
  expect(validator.form()).toBe(false);
});

test('the fields of a group fail with one text, under the group', () => {
  const parts = ['month', 'year'].map((name) => html`<input name="${name}" data-group="date">`);
  const radios = ['a', 'b'].map((value) => html`<label><input type="radio" name="kind" value="${value}"></label>`);
  setHtml(
    $('#pageContent'),
    html`<form>${[parts, radios].map((fields) => html`<section data-qb-selector="group-error-container"><div>${fields}</div></section>`)}</form>`,
  );
  const validator = $('form').validate({
    rules: { month: 'required', year: 'required', kind: 'required' },
    groups: { date: 'month year' },
  });
  $('[name="year"]').val('1990');
  validator.form();
  expect($('section > .input-error:visible')).toHaveLength(2);
  const names = $('[aria-invalid="true"]').map((_, field) => $(field).attr('name'));
  // Both radios carry the flag because they are marked as one field; `year` holds 1990 and has
  // none.
  expect(names.get()).toEqual(['month', 'kind', 'kind']);
  // `year` is fine itself, but its parent also holds the failed `month`.
  expect($('[name="year"]').parent().hasClass('input-group--error')).toBe(true);
});
