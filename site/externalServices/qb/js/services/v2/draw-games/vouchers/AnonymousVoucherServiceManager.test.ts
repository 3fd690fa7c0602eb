/*
 * Follows a paper voucher from lookup and sign-in to its last draw, and checks the list of
 * vouchers kept on the phone. The clock is faked where dates matter, because both the order of
 * that list and the closing of a voucher depend on `Date.now()`. The first test uses the offline
 * platform, the lookup test a fake server, and the others need no server.
 */
import { deployment } from 'deployment';
import { AnonymousVoucherModel } from 'site/externalServices/qb/js/models/AnonymousVoucherModel';
import { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { externalservicemanager as services } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { common } from 'site/nls/i18n';
import { fakeServer } from 'tests/fakeServer';
import { startGames } from 'tests/games';
import { signInAs, startOffline } from 'tests/offline';
import { expect, it, vi } from 'vitest';
import { AnonymousVoucherServiceManager as vouchers } from './AnonymousVoucherServiceManager';

const day = 86_400_000;

it('a voucher pays for wagers, and is closed when the last of them is drawn', async () => {
  // Only `Date` is faked: it stands still until it is set, while real timers go on working.
  vi.useFakeTimers({ toFake: ['Date'] });
  startOffline();
  startGames();
  const code = '4190836152849065';
  expect((await vouchers.getVoucher(code)).isValidated()).toBe(true);
  await expect(vouchers.getVoucher('12AB')).rejects.toThrow('A voucher with the passed code cannot be found');
  // The code alone does not sign in; the password for vouchers has to go with it.
  await expect(signInAs(code)).rejects.toThrow();
  await signInAs(code, deployment.accounts.voucherLoginPassword);
  expect(await vouchers.getMaxPendingDraws()).toBe(0);

  // One row for two draws costs 400, and the second draw puts the last date more than a day ahead.
  const wager = new WagerModel({ gameName: 'pwrb', duration: 2 });
  wager.addRow([1, 2, 3, 4, 5], [6]);
  await services.placeWager(wager, gameconfigmanager.gameNamed('powerball'));
  const { model: account } = await services.getPlayerAccount(code);
  expect(account.get('balances')?.default?.balance).toBe(2000 - 400);

  const upcomingDrawDate = await vouchers.getMaxPendingDraws();
  expect(upcomingDrawDate).toBeGreaterThan(Date.now() + day);
  vouchers.addStoredVoucher({ code, rawcode: `1-${code}-123456key` });
  vouchers.updateStoredVoucher(code, { upcomingDrawDate });
  // Has no effect yet, as the stored draw date is still to come.
  vouchers.markVoucherAsClosed(code);
  expect(vouchers.getLastUsedVoucher()?.code).toBe(code);
  // Exactly at the draw date the voucher can be closed, since only a later date prevents it.
  vi.setSystemTime(upcomingDrawDate);
  vouchers.markVoucherAsClosed(code);
  expect(vouchers.getLastUsedVoucher()).toBeUndefined();
  expect(vouchers.getStoredVoucher(code)?.status).toBe('closed');
});

it('remembers each voucher of the phone once, the last one first', () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  // Codes are compared as strings, so the third one is the first again and is not added. It keeps
  // its date of day 0, behind '2' of day 1.
  for (const code of [1, '2', '1']) {
    vouchers.addStoredVoucher({ code, rawcode: `${code}` });
    vi.setSystemTime(Date.now() + day);
  }
  const codes = () => vouchers.getStoredVouchers().map((voucher) => voucher.code);
  expect(codes()).toEqual(['2', '1']);
  vouchers.updateStoredVoucher(1, { dateUsed: Date.now() });
  expect(codes()).toEqual(['1', '2']);
  vouchers.deleteStoredVoucher(1);
  expect(codes()).toEqual(['2']);
});

it('looks a code up at its own address, and validates what it has found', async () => {
  const server = fakeServer({
    'GET /vouchers/a%2Fb/login': { body: { state: 'ACTIVE' } },
    'PUT /vouchers/login': { body: { state: 'VALIDATED' } },
  });
  const voucher = await vouchers.getVoucher('a/b');
  expect(voucher.isValidated()).toBe(false);
  // The PUT address is the same for all codes, so the code travels in the body. As the reply has a
  // body, no second lookup follows.
  expect((await vouchers.validateVoucher(voucher)).isValidated()).toBe(true);
  expect(server.requests[1]?.body).toMatchObject({ code: 'a/b', state: 'ACTIVE' });
});

// An expired voucher's text names the state; a missing state falls through to the general error.
it.each([
  ['EXPIRED', /EXPIRED/],
  ['NOT_PAID', common.voucherIsNotReadyErrorMessage],
  [undefined, common.generalError],
] as const)('nothing can be played with a voucher that is %s', async (state, text) => {
  await expect(vouchers.checkVoucherStatus(new AnonymousVoucherModel({ state }))).rejects.toThrow(text);
});
