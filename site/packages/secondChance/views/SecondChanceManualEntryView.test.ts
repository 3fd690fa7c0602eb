/*
 * Drives the manual entry page through its DOM against a fake server. Before each test a new view
 * is rendered, so the helpers look up fields and buttons afresh at each call. The first test
 * follows codes from typing to the request body, through a refused form and a failed request; the
 * second probes the limit on fields.
 */
import $ from 'jquery';
import { ValidatorInit } from 'site/js/bootstrap/ValidatorInit';
import { fakeServer } from 'tests/fakeServer';
import { askedPopups } from 'tests/popups';
import { beforeEach, expect, it, vi } from 'vitest';
import { SecondChanceManualEntryView } from './SecondChanceManualEntryView';

beforeEach(async () => {
  ValidatorInit.initialize();
  await new SecondChanceManualEntryView().handlePageChange();
});

const fields = () => $('[data-qb="codes"] input');
const type = (place: number, code: string) => fields().eq(place).val(code).trigger('input');
const tap = (text: string) => $(`button:contains("${text}")`).trigger('click');
const canSubmit = () => !$('[type="submit"]').prop('disabled');

it('sends all codes as typed, each once, and keeps them for another try', async () => {
  const server = fakeServer({ 'POST /self/submissions': { status: 500 } });
  const popups = askedPopups();
  tap('Add Another');
  type(1, '12345');
  // Two characters are one too few. The button follows the field typed in last, although the other
  // field already holds a code that is long enough.
  type(0, 'AB');
  expect(canSubmit()).toBe(false);
  type(0, ' a#%&-1');
  tap('Add Another');
  tap('Submit Code');
  expect($('.input-error').text()).toBe('Required');
  type(2, '0416965181219');
  tap('Add Another');
  // Equals the code in field 1 but for the space at its end, so the bodies below hold three codes
  // for four fields.
  type(3, '12345 ');
  tap('Submit Code');
  await vi.waitFor(() => expect(popups).toMatchObject([{ popupClass: 'alert', data: { header: 'Error' } }]));

  server.replies['POST /self/submissions'] = { body: {} };
  await vi.waitFor(() => expect($('.is-loading')).toHaveLength(0));
  tap('Submit Code');
  await vi.waitFor(() => expect(popups[1]).toMatchObject({ popupClass: 'submissionResults' }));
  const codes = [{ code: ' a#%&-1' }, { code: '12345' }, { code: '0416965181219' }];
  expect(server.requests.map(({ body }) => body)).toEqual([codes, codes]);
});

it('takes ten codes at once, and a new one in the place of one that was removed', () => {
  const popups = askedPopups();
  // One field is there from the start: nine taps make ten, and the tenth tap gets the alert.
  for (let count = 1; count < 11; count += 1) tap('Add Another');
  expect(popups).toMatchObject([{ data: { body: 'Maximum number of tickets has been reached' } }]);
  $('[data-element="removeTicket"]').eq(3).trigger('click');
  tap('Add Another');
  expect(popups).toHaveLength(1);
  // Names must stay distinct after a removal, or two fields would share one.
  expect(new Set(Array.from(fields(), (field) => $(field).attr('name'))).size).toBe(10);
});
