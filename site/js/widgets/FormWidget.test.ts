/*
 * Drives `FormWidget` in a real browser, with real typing, taps and focus. Each test draws a small
 * form through `show`, acts on it as a player would, and then looks at the focus, the error texts,
 * the button or the mocked callbacks. The rules come from jQuery Validation, which has to be set
 * up before a form is made.
 */
import $ from 'jquery';
import { ValidatorInit } from 'site/js/bootstrap/ValidatorInit';
import { setHtml } from 'site/js/utils/common/dom';
import { html, type Markup } from 'site/js/utils/common/html';
import { beforeEach, expect, it, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { type FormOptions, FormWidget } from './FormWidget';

beforeEach(() => ValidatorInit.initialize());

const field = (name: string, type = 'text') =>
  html`<div><input type="${type}" name="${name}" aria-label="${name}"></div>`;
const button = page.getByRole('button', { name: 'Save' });
const labelled = (name: string) => page.getByLabelText(name);

/**
 * `options` win over the mocks, but the mocks are what is returned: a test that passes its own
 * `send` has to watch that one.
 */
const show = (fields: Markup[], options: Partial<FormOptions>) => {
  setHtml($('#pageContent'), html`<form>${fields}<button type="submit">Save</button></form>`);
  const heard = { send: vi.fn(async () => undefined), onFailure: vi.fn() };
  new FormWidget($('form'), { ...heard, ...options });
  return heard;
};

it('leads to the first field that is wrong, and sends nothing', async () => {
  // The hidden input cannot take the focus, so the widget has to find the button beside it.
  const choice = html`<div><button type="button">Choose a state</button><input type="hidden" name="state"></div>`;
  const { send } = show([field('first'), choice, field('last')], {
    rules: { first: 'required', state: 'required', last: 'required' },
  });
  // The last field is visited and left empty first, yet the focus must go to the first error in
  // the form's order.
  await labelled('last').fill('x');
  await labelled('last').fill('');
  await button.click();
  await expect.element(labelled('first')).toHaveFocus();
  await labelled('first').fill('Ada');
  await button.click();
  await expect.element(page.getByRole('button', { name: 'Choose a state' })).toHaveFocus();
  expect(send).not.toHaveBeenCalled();
});

it('takes an error away as soon as another entry corrects it', async () => {
  // Each field is required only while the other is empty, so filling `phone` makes `mail` valid
  // without touching it.
  const rules = {
    mail: { required: () => !$('[name="phone"]').val() },
    phone: { required: () => !$('[name="mail"]').val() },
  };
  show([field('mail'), field('phone')], { rules });
  await button.click();
  expect($('.input-error:visible')).toHaveLength(2);
  await labelled('phone').fill('2');
  expect($('.input-error:visible, [aria-invalid="true"]')).toHaveLength(0);
});

it('sends once, keeps what was typed after a failure, and sends again', async () => {
  const answers: { reject: (reason: Error) => void }[] = [];
  // Stays pending until the test rejects it, which holds the form in its sending state.
  const send = vi.fn(() => new Promise((_, reject) => answers.push({ reject })));
  const { onFailure } = show([field('name')], { rules: { name: { trimSpaces: true } }, send });
  await labelled('name').fill(' Ada ');
  // The first Enter sends and moves the focus to the button; the second arrives while `#isSending`
  // is set and is dropped.
  await userEvent.keyboard('{Enter}{Enter}');
  await expect.element(button).toHaveAttribute('aria-busy', 'true');
  expect(send).toHaveBeenCalledOnce();

  const reason = new Error('refused');
  answers[0]?.reject(reason);
  await vi.waitFor(() => expect(onFailure).toHaveBeenCalledExactlyOnceWith(reason));
  // Trimmed by the rule during the check, and kept although sending failed.
  await expect.element(labelled('name')).toHaveValue('Ada');
  await button.click();
  expect(send).toHaveBeenCalledTimes(2);
});

it('shows what is wrong with a field that is left only after the tap that leaves it', async () => {
  const cancel = vi.fn();
  // A paragraph takes a line of its own: shown between press and release, it would push Cancel
  // from under the pointer and lose the click.
  const options = { rules: { digits: 'digits' }, errorElement: 'p' };
  show([field('digits'), html`<button type="button">Cancel</button>`], options);
  $('[type="button"]').on('click', cancel);
  await labelled('digits').fill('x');
  await page.getByRole('button', { name: 'Cancel' }).click();
  expect(cancel).toHaveBeenCalledOnce();
  await expect.element(page.getByText('Please enter only numbers.')).toBeVisible();
});

it('keeps its button off until the player has changed what counts', async () => {
  show([field('name'), field('secret')], { armedBy: '[name="secret"]' });
  // An edit of a field outside `armedBy` must not switch the button on.
  await labelled('name').fill('Ada');
  await expect.element(button).toBeDisabled();
  await labelled('secret').fill('x');
  await expect.element(button).toBeEnabled();
});

it('tells by its button whether all fields would pass, and nothing at fields that were left empty', async () => {
  show([field('name'), field('code')], { rules: { name: 'required', code: 'digits' }, showsWhetherValid: true });
  // Only a class: the button can still be tapped to learn what is wrong.
  await expect.element(button).toHaveClass('btn--disabled');
  await labelled('name').click();
  await labelled('code').fill('x');
  await userEvent.tab();
  await expect.element(page.getByText('Please enter only numbers.')).toBeVisible();
  // The one error is that of `code`; `name` was left empty and stays silent, though it keeps the
  // form from passing.
  expect($('.input-error')).toHaveLength(1);

  // The button's look follows about 100 ms after the last edit, so the check below has to wait for
  // it.
  await labelled('code').fill('1');
  await labelled('name').fill('Ada');
  await expect.element(button).not.toHaveClass('btn--disabled');
});
