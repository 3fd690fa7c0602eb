/*
 * Types entries into the popup and checks that the submit button, the answer and the closing
 * agree.
 */
import { expect, it } from 'vitest';
import { SelectAmountPopupView } from './SelectAmountPopupView';

it.each([
  ['1', 100],
  ['1.15', 115],
  ['2,50', 250],
  ['999.5', 99_950],
  ['.5', 50],
  ['1000', undefined],
  ['0', undefined],
  ['0.005', undefined],
  ['', undefined],
  ['ten', undefined],
])('takes the entry "%s" as %s cents', (entry, cents) => {
  let answer: number | undefined;
  const popup = new SelectAmountPopupView({
    values: [200],
    onAnswer: (amount) => {
      answer = amount;
    },
  });
  popup.createEl();
  popup.open();
  popup.$('[name="amount"]').val(entry).trigger('input');
  expect(popup.$('[type="submit"]').prop('disabled')).toBe(cents === undefined);
  // Triggered even when the button is disabled, so that chooseAmount has to turn down "1000" by
  // itself.
  popup.$('form').trigger('submit');
  expect([answer, popup.isOpen]).toEqual([cents, cents === undefined]);
});
