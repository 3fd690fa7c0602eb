/*
 * Follows a gift from its sender to its receiver, with the balance checked on both sides, and then
 * into the next day. The mock numbers its gifts from GIFT0001, which lets the test know the code
 * beforehand.
 */
import { deployment } from 'deployment';
import { signedIn } from 'site/externalServices/qb/js/mock/DemoPlayers';
import { send, signInAs, startOffline } from 'tests/offline';
import { expect, it, vi } from 'vitest';

const vouchers = 'https://mock/api/v2/vouchers';
const money = () => signedIn().account.balances.default.balance;

it('a gift awaits the player with its address, and is paid out once', async () => {
  startOffline();
  await signInAs('Demo');
  const giftReceiver = { name: 'Ann%20%26%20Bo', email: 'low.balance@example.com', message: '100%25%20yours' };
  const { body: sent } = await send('POST', `${vouchers}/gift`, { giftReceiver, voucherValue: { value: 1500 } });
  // The encoded name and message must come back as they were sent, not decoded. The sender pays at
  // once: 20,832 - 1500 = 19,332.
  expect([sent.code, sent.giftReceiver, money()]).toEqual(['GIFT0001', giftReceiver, 20_832 - 1500]);
  const enter = () => send('PUT', `${vouchers}/GIFT0001/gift/verify`, {});
  const accept = () => send('PUT', `${vouchers}/gift`, { code: 'GIFT0001' });
  const wrongState = { status: 400, body: { code: 'VOUCHER_WRONG_STATE' } };
  expect((await enter()).body.code).toBe('SELF_GIFT_FORBIDDEN');

  await signInAs('LowBalanceUser');
  expect((await send('GET', `${vouchers}/gift?ownership-type=OWNER`)).body.vouchers).toEqual([sent]);
  // Accepting fails while the gift is still ACTIVE; its code has to be entered first.
  expect(await accept()).toMatchObject(wrongState);
  expect((await enter()).body.state).toBe('NOT_PAID');
  expect((await accept()).body.state).toBe('VALIDATED');
  expect(await accept()).toMatchObject(wrongState);
  expect(await send('PUT', vouchers, { code: 'GIFT0001', reason: 'PLAYER' })).toMatchObject(wrongState);
  // The receiver began with nothing, so 1500 means that the second attempt, refused above, added
  // no money.
  expect(money()).toBe(1500);

  await signInAs('Demo');
  const { body: mine } = await send('GET', `${vouchers}/gift?ownership-type=CREATOR`);
  expect(mine.vouchers.at(-1)).toMatchObject({ code: 'GIFT0001', state: 'VALIDATED' });

  // The next day Demo begins anew; what others have stays.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 86_400_000 });
  await signInAs('Demo');
  expect(money()).toBe(20_832);
  await signInAs('LowBalanceUser');
  const { body: received } = await send('GET', `${vouchers}/gift?ownership-type=OWNER`);
  expect(received.vouchers).toMatchObject([{ code: 'GIFT0001', state: 'VALIDATED' }]);
});

it('a gift that went to a telephone number is not shown to who has no address', async () => {
  startOffline();
  await signInAs('Demo');
  await send('POST', `${vouchers}/gift`, {
    giftReceiver: { name: 'Ann', phoneNumber: '2025550143' },
    voucherValue: { value: 500 },
  });
  // Neither this player nor the gift has an e-mail address, and two missing addresses must not
  // count as a match.
  await signInAs('4190836152849065', deployment.accounts.voucherLoginPassword);
  expect((await send('GET', `${vouchers}/gift?ownership-type=OWNER`)).body.vouchers).toEqual([]);
});
