/*
 * Checks the phone mask in two ways: the plain formatting as a table of texts, then a live field
 * in the browser, where each key press reformats the value and the caret has to be put back.
 */
import $ from 'jquery';
import { expect, it, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { setHtml } from './dom';
import { html } from './html';
import { mask, masked } from './mask';

const dashes = '000-000-0000';

test.each([
  ['2025550123', dashes, '202-555-0123'],
  ['+1 (202) 555-0123', '(000) 000-0000', '(202) 555-0123'],
  ['12025550123', dashes, '202-555-0123'],
  ['202', dashes, '202'],
  ['2025550123456', dashes, '202-555-0123'],
  ['n/a', dashes, ''],
])('"%s" in %s reads "%s"', (text, pattern, expected) => {
  expect(masked(text, pattern)).toBe(expected);
});

it('takes corrections in the middle of a number', async () => {
  setHtml($('#pageContent'), html`<input type="tel" value="2025550123" aria-label="Phone">`);
  const phone = page.getByLabelText('Phone');
  mask($('input'), dashes);
  await expect.element(phone).toHaveValue('202-555-0123');
  // Offset 4 is just behind the first hyphen, so the first Backspace removes only a separator,
  // which the mask writes again with the caret now before it.
  (phone.element() as HTMLInputElement).setSelectionRange(4, 4);
  phone.element().focus();
  // The separator first, then the digit before it.
  await userEvent.keyboard('{Backspace}{Backspace}9');
  // The second Backspace leaves 205-550-123 with the caret behind "20"; the 9 lands there and the
  // digits behind it move back into place.
  await expect.element(phone).toHaveValue('209-555-0123');
});
