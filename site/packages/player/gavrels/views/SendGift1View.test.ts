/*
 * Checks the first step of sending a gift: which receivers the form takes, and how a picked
 * contact is entered. The rules come from `ValidatorInit`, which has to run before the page is
 * made. The gift data outlives a page, so it is cleared before each test.
 */
import { GavrelVoucherServiceManager } from 'site/externalServices/qb/js/services/v2/vouchers/gift/GavrelVoucherServiceManager';
import { ValidatorInit } from 'site/js/bootstrap/ValidatorInit';
import { native } from 'site/js/native/native';
import { common } from 'site/nls/i18n';
import { beforeEach, expect, it, vi } from 'vitest';
import { SendGift1View } from './SendGift1View';

let page: SendGift1View;
const field = (name: string) => page.$(`[name="${name}"]`);

beforeEach(() => {
  ValidatorInit.initialize();
  GavrelVoucherServiceManager.clearGiftData();
  native.contacts = { pickContact: vi.fn() };
  page = new SendGift1View();
  page.handleChangePage();
});

const either = common.emailOrPhoneNumberIsRequired;
const onlyOne = common.onlyEmailOrPhoneAllowed;

// Each row holds an e-mail address, a number and the messages expected. An empty pair and a full
// pair both put the message at both fields. "202 555 014" has nine digits, so its length is at
// fault, while "102 555 0143" has ten but an area code that starts with 1.
it.each([
  ['', '', [either, either]],
  ['ann@example.com', '', []],
  ['ann@example', '', ['Please enter a valid Email address.']],
  ['', '(202) 555-0143', []],
  ['', '202 555 014', ['Phone number must be 10 digits long.']],
  ['', '102 555 0143', ['Phone Number is invalid']],
  ['', '202 CALL NOW', ['Phone Number is invalid']],
  ['ann@example.com', '202 555 0143', [onlyOne, onlyOne]],
])('says of "%s" and "%s": %j', (email, number, errors) => {
  field('receiverName').val('Ann');
  field('receiverEmail').val(email);
  field('receiverNumber').val(number);
  page.$('form').trigger('submit');
  const shown = page.$('.input-error:visible').toArray();
  expect(shown.map(({ textContent }) => textContent)).toEqual(errors);
  const { phoneNumber } = GavrelVoucherServiceManager.getGiftData().get('giftReceiver');
  // Entries are stored only when the form is valid, and then as typed: "(202) 555-0143" keeps its
  // brackets.
  expect(phoneNumber).toBe(errors.length ? undefined : number);
});

// Both ways of writing the prefix of the USA are cut off; the German number keeps its own and
// fails the check.
it.each([
  ['+1 202-555-0143', '2025550143', true],
  ['001 202 555 0143', '2025550143', true],
  ['+49 30 2345678', '+49302345678', false],
])('takes the number %s from a contact as %s', async (value, entered, isValid) => {
  native.contacts = { pickContact: (answer) => answer({ displayName: 'Ann', phoneNumbers: [{ value }] }) };
  // Filled beforehand to show that picking a number empties it.
  field('receiverEmail').val('bo@example.com');
  page.$('[data-qb-selector="pickNumber"]').trigger('click');
  await vi.waitFor(() => expect(field('receiverNumber').val()).toBe(entered));
  expect([field('receiverName').val(), field('receiverEmail').val()]).toEqual(['Ann', '']);
  expect(field('receiverNumber').attr('aria-invalid')).toBe(String(!isValid));
});
