/*
 * Shows a page with one password field, sends its form twice and lets each sending fail by hand:
 * first while the page is there, then after it has been left. Only the first failure may open a
 * popup.
 */
import { ValidatorInit } from 'site/js/bootstrap/ValidatorInit';
import { html } from 'site/js/utils/common/html';
import { UserError } from 'site/js/utils/messages/UserError';
import { askedPopups } from 'tests/popups';
import { expect, it } from 'vitest';
import { page } from 'vitest/browser';
import { FormPageView } from './FormPageView';

class PasswordPage extends FormPageView {
  /**
   * Rejects the latest sending; each call of `send` puts its own `reject` here, so the test
   * chooses the moment of failure.
   */
  refuse: (reason: Error) => void = () => undefined;

  getTemplate() {
    return html`<form><p><input type="password" name="secret" aria-label="Password"></p><button type="submit">Save</button></form>`;
  }
  override fill() {
    this.$('input').val('known');
  }
  formOptions() {
    return { rules: { secret: 'required' } };
  }
  send() {
    return new Promise((_, reject) => {
      this.refuse = reject;
    });
  }
}

it('tells of a failure while its player is there, and keeps no password afterwards', async () => {
  ValidatorInit.initialize();
  const popups = askedPopups();
  const form = new PasswordPage();
  const password = page.getByLabelText('Password');
  await form.changePage();
  await page.getByRole('button', { name: 'Save' }).click();
  form.refuse(new UserError('Too short'));
  await expect.poll(() => popups).toMatchObject([{ data: { body: 'Too short' } }]);
  await expect.element(password).toHaveValue('known');

  await page.getByRole('button', { name: 'Save' }).click();
  // Taken before the page goes, so that its value can still be read afterwards.
  const field = password.element();
  // Leaving comes before the failure, which then must reach nobody.
  form.onViewRemove();
  form.refuse(new UserError('Too late'));
  await Promise.resolve();
  expect(field).toHaveProperty('value', '');
  expect(popups).toHaveLength(1);
});
