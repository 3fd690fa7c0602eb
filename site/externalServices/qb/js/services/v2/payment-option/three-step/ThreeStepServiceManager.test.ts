/*
 * Takes payment sources through adding, verifying, preferring and removing on the offline
 * platform, then checks on a fake server how adding a bank account can fail. The first test picks
 * new sources by their place at the end of the list, so the order in which they are added matters.
 */
import { externalservicemanager as services } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { fakeServer } from 'tests/fakeServer';
import { signInAs, startOffline } from 'tests/offline';
import { expect, it, test } from 'vitest';

const card = 'billing-cc-number=4111111111112345&billing-cc-exp=1030';
const bank = [
  { name: 'billing-account-number', value: '12345678' },
  { name: 'billing-account-type', value: 'checking' },
];

it('adds cards and bank accounts, which can then be verified, preferred and removed', async () => {
  startOffline();
  await signInAs('Demo');
  const sources = async () => (await services.getPaymentSources()).model.models;
  const names = async () => (await sources()).map((source) => source.getName());
  const before = await names();
  // A stored card takes dollars, so '19.99' becomes 1999 cents; the card used once takes 500 as
  // cents. Only the stored one shows up in the list.
  await services.addPlayerCards(card, true, '19.99');
  await services.addPlayerCards(card, false, 500);
  await services.addBankAccount(bank);
  expect(await names()).toEqual([...before, 'Visa ending with 2345', 'Checking Account ending with 5678']);
  expect((await services.getPlayerAccount('token')).model.getBalance()).toBe(20_832 + 1999 + 500);
  // The first twelve digits of the card number must not be kept on the device.
  expect(JSON.stringify(localStorage)).not.toContain('411111111111');

  const [added, account] = (await sources()).slice(-2);
  expect(account?.isVerified()).toBe(false);
  await services.verifyBankAccount({ paymentSourceId: account?.id });
  await services.updatePaymentSource(String(added?.id), { preferred: true });
  const { model: cards } = await services.getPSPlayerCards();
  expect(cards.models.map((source) => source.get('preferred'))).toEqual([false, true]);
  await services.deleteBank(String(added?.id));
  const [last, ...others] = [...(await sources())].reverse();
  expect([last?.getVerifyAccountType(), last?.isVerified(), others.length]).toEqual(['CHECKING', true, before.length]);
});

// Without an actionUrl the form is not sent at all. In the second address the path ends in a
// slash, so the token before the question mark is empty, and the slash within the query is not
// mistaken for a path. In the third the token is empty too, but the provider's own refusal takes
// precedence.
test.each([
  { reason: 'names no page of the provider', opened: {}, text: 'VERIFY_NO_PROVIDER_URL' },
  { reason: 'gives no token', opened: { actionUrl: 'https://provider/form/?a=b/c' }, text: 'VERIFY_NO_TOKEN_ID' },
  { reason: 'refuses the form', opened: { actionUrl: 'https://provider/' }, status: 400, text: 'DECLINED' },
])('a bank account is not added when the platform $reason', async ({ opened, status, text }) => {
  const server = fakeServer({
    'POST /three-step/init': { body: { transactionId: '1', ...opened } },
    'POST ': { status, body: { code: 'DECLINED' } },
  });
  await expect(services.addBankAccount(bank)).rejects.toThrow(text);
  // The transaction is not closed with the platform after any of these failures.
  expect(server.sent).not.toContain('POST complete');
});
