import { ValidatorInit } from 'site/js/bootstrap/ValidatorInit';
import { fakeServer } from 'tests/fakeServer';
import { signIn } from 'tests/player';
import { askedPopups } from 'tests/popups';
import { expect, it } from 'vitest';
import { page } from 'vitest/browser';
import { PrepaidCardView } from './views/PrepaidCardView';

const unread = { 'GET getqvplayerdashboard.json': { status: 500 } };

it.each([
  ['is taken, though the new balance cannot be read', { status: 200 }, 'Your prepaid card has been submitted', true],
  [
    'was used before',
    { status: 400, body: { code: 'TRANSACTION_ALREADY_PERFORMED' } },
    'This card has already been used.',
    false,
  ],
])('tells that a card %s', async (_, reply, text, isAdded) => {
  ValidatorInit.initialize();
  signIn();
  const server = fakeServer({ 'POST topup': reply, ...unread });
  const popups = askedPopups();
  await new PrepaidCardView().changePage();
  const field = page.getByLabelText('Enter a card ID');
  await field.fill(' 0358');
  const button = page.getByRole('button', { name: 'Submit Card' });
  await button.click();
  await expect.poll(() => popups).toMatchObject([{ data: { body: expect.stringContaining(text) } }]);
  expect(server.requests[0]?.body).toEqual({ inputBarcode: ' 0358' });
  await expect.element(field).toHaveValue('');
  await expect.element(button).toBeDisabled();
  expect(page.getByRole('status').elements()).toHaveLength(isAdded ? 1 : 0);
});
