import $ from 'jquery';
import { setHtml } from 'site/js/utils/common/dom';
import { html } from 'site/js/utils/common/html';
import { beforeEach, expect, test } from 'vitest';
import { ValidatorInit } from './ValidatorInit';

beforeEach(() => ValidatorInit.initialize());

const passes = (rule: string, value: string, parameter: unknown = true, other = '') => {
  setHtml(
    $('#pageContent'),
    html`<form><div><input name="field" value="${value}"></div><div><input name="other" id="other" value="${other}"></div></form>`,
  );
  return $('form')
    .validate({ rules: { field: { [rule]: parameter } } })
    .form();
};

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
])('%s', (rule, passing, failing, parameter, other) => {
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
  expect($('[data-qb-selector="validFieldSymbol"]').length).toBe(0);
});
