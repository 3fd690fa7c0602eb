import $ from 'jquery';
import { expect, it } from 'vitest';
import { setHtml } from './dom';
import { formutils } from './FormUtils';
import { html } from './html';

const show = (...names: string[]) => {
  setHtml($('#pageContent'), html`<form>${names.map((name) => html`<input name="${name}" value="${name}">`)}</form>`);
  return $('form');
};

it('reads a form into a nested record, whatever its fields are called', () => {
  const form = show('player.phones[1]', 'player.name', '__proto__.polluted', 'constructor');
  const phones = [undefined, 'player.phones[1]'];
  expect(formutils.serializeJSON(form)).toEqual({ player: { phones, name: 'player.name' } });
  expect('polluted' in {}).toBe(false);
});

it('fills fields by their names, with brackets or dots', () => {
  const fields = show('player[name]', 'player.age', 'missing.name').find('input');
  const values = () => fields.toArray().map((field) => $(field).val());
  formutils.deserializeJSON(fields, { player: { name: 'Ann', age: 0 } });
  expect(values()).toEqual(['Ann', '', 'missing.name']);
  formutils.deserializeJSON(fields, {}, { cleanEmpty: true });
  expect(values()).toEqual(['', '', '']);
});
