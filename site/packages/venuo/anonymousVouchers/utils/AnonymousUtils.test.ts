/*
 * Checks who is signed in, which voucher is stored and which popup is asked for after a voucher is
 * scanned, used again or refused. The camera is replaced by a given text, whose part between the
 * first two hyphens is the voucher's code. Several tests sign in Demo first, to show whether that
 * player is kept or signed out. A failure before the voucher has proved valid must change nothing,
 * while a later one leaves nobody signed in.
 */
import Backbone from 'backbone';
import { mobileconfig } from 'site/config/MobileConfig';
import { players } from 'site/externalServices/qb/js/mock/DemoPlayers';
import { password } from 'site/externalServices/qb/js/mock/demo.json';
import { AnonymousVoucherModel } from 'site/externalServices/qb/js/models/AnonymousVoucherModel';
import { AnonymousVoucherServiceManager } from 'site/externalServices/qb/js/services/v2/draw-games/vouchers/AnonymousVoucherServiceManager';
import { StoredVouchers } from 'site/externalServices/qb/js/services/v2/draw-games/vouchers/StoredVouchers';
import { ServiceError } from 'site/externalServices/qb/js/utils/Reply';
import { shoppingcartmanager } from 'site/game/flows/shoppingCart/utils/ShoppingCartManager';
import { store } from 'site/js/utils/common/store';
import { keptPlayer } from 'site/js/utils/session/keptPlayer';
import { session } from 'site/js/utils/session/Session';
import { common } from 'site/nls/i18n';
import { ErrorCodes } from 'site/packages/barcodeScanner/sdk/ErrorCodes';
import { ScanError } from 'site/packages/barcodeScanner/sdk/ScanError';
import { BarcodeScannerPlugin } from 'site/packages/barcodeScanner/utils/BarcodeScannerPlugin';
import { startOffline } from 'tests/offline';
import { askedPopups } from 'tests/popups';
import { beforeEach, expect, it, vi } from 'vitest';
import { AnonymousUtils } from './AnonymousUtils';

/**
 * Serves one scan only, so a test calls it again before each further scan. The type may stay
 * empty, as the scan reads nothing but the data.
 */
const camera = (rawcode: string) =>
  vi.spyOn(BarcodeScannerPlugin, 'scan').mockResolvedValueOnce({ data: rawcode, type: '' });

beforeEach(() => {
  startOffline();
  Backbone.history.start({ silent: true });
  // The camera's own codes count.
  document.documentElement.dataset.platform = 'Android';
  // With the mock on, sampleVoucher() would put a made-up code in place of the one given to
  // camera().
  mobileconfig.externalServiceManagerMockEnabled = false;
  // Vitest runs a function returned from beforeEach after the test, so the session does not reach
  // the next one.
  return async () => {
    delete document.documentElement.dataset.platform;
    await session.logout(true);
  };
});

it('a valid voucher makes a guest of whoever was signed in, who does not get that cart', async () => {
  await session.login('Demo', password);
  // A mark to follow: signIn() logs Demo out before the guest enters, and the id must be gone
  // afterwards.
  shoppingcartmanager.id = 'cart-of-Demo';
  const popups = askedPopups();
  const rawcode = '1-77-123456KEY';
  camera(rawcode);
  expect(await AnonymousUtils.scanBarcode()).toBe('signedIn');
  expect(popups).toEqual([{ popupClass: 'voucherScanned' }]);
  expect([session.anonymousVoucherLogin, session.getPlayerData()?.fullUserName]).toEqual([true, '77']);
  expect(session.hasRegistrationLevelName('anonymous')).toBe(true);
  expect(shoppingcartmanager.id).toBeUndefined();
  expect(StoredVouchers.getStoredVouchers()).toMatchObject([{ code: '77', rawcode, status: 'active' }]);
});

// The first two rows fail in signIn() before its logout. The last two never get there: 'W#WCH27'
// has no hyphen, so split('-')[1] is undefined, and '1-' gives an empty second part. Both count as
// no code.
it.each([
  ['has expired', '1-73-123456KEY', 'Error validating voucher.'],
  ['is not known', '1-74-123456KEY', 'A voucher with the passed code cannot be found.'],
  ['has no code', 'W#WCH27', common.voucherCodeCannotBeFound],
  ['has an empty code', '1-', common.voucherCodeCannotBeFound],
])('a voucher that %s signs nobody out, and the player hears why', async (_, rawcode, text) => {
  await session.login('Demo', password);
  const popups = askedPopups();
  camera(rawcode);
  expect(await AnonymousUtils.scanBarcode()).toBe('failed');
  expect(popups).toMatchObject([{ popupClass: 'alert', data: { body: expect.stringContaining(text) } }]);
  expect([session.isAuthenticated(), session.anonymousVoucherLogin]).toEqual([true, false]);
  expect(StoredVouchers.getStoredVouchers()).toEqual([]);
});

it('says nothing of a scan that the player gave up', async () => {
  const popups = askedPopups();
  // CANCELLED is the one code that ends a scan without a message; another error would be shown and
  // give 'failed'.
  vi.spyOn(BarcodeScannerPlugin, 'scan').mockRejectedValueOnce(new ScanError(ErrorCodes.CANCELLED));
  expect([await AnonymousUtils.scanBarcode(), popups.length]).toEqual(['cancelled', 0]);
});

// Two limits are tested at their edges. The greeting compares with "less than", so 100 cents is
// already big and 99 is small. Reopening compares with "greater than", so 51 makes the closed
// voucher active again while 50 leaves it closed.
it.each([
  [100, 'voucherBigBalance', 'active'],
  [99, 'voucherSmallBalance', 'active'],
  [51, 'voucherSmallBalance', 'active'],
  [50, 'voucherSmallBalance', 'closed'],
])('greets who comes back with %i cents, and opens a closed voucher above 50', async (cents, popup, status) => {
  const voucher = { code: '70', rawcode: '1-70-123456KEY' };
  StoredVouchers.addStoredVoucher(voucher);
  // The date is set to 0 so that the last check proves that login() wrote a new one, even where
  // the voucher stays closed.
  StoredVouchers.updateStoredVoucher('70', { status: 'closed', dateUsed: 0 });
  const guest = players.enter('70');
  if (guest) guest.account.balances.default.balance = cents;
  expect(await AnonymousUtils.login(voucher)).toBe(popup);
  expect(StoredVouchers.getStoredVoucher('70')?.status).toBe(status);
  expect(StoredVouchers.getStoredVoucher('70')?.dateUsed).toBeGreaterThan(0);
});

it.each([
  ['that cannot sign in', () => vi.spyOn(session, 'login').mockRejectedValue(new ServiceError('No'))],
  [
    'that proves invalid after the sign-in',
    () => {
      const active = new AnonymousVoucherModel({ code: '70', state: 'ACTIVE' });
      vi.spyOn(AnonymousVoucherServiceManager, 'getVoucher').mockResolvedValue(active);
      // The first answer is used up by the check before the sign-in, the second by
      // validateAgain(), which then logs the guest out and throws the error on.
      vi.spyOn(AnonymousVoucherServiceManager, 'validateVoucher')
        .mockResolvedValueOnce(active)
        .mockRejectedValueOnce(new ServiceError('No'));
    },
  ],
])('a voucher %s makes a guest of nobody, now or at the next start', async (_, fail) => {
  await session.login('Demo', password);
  // The failure is set up only after Demo's sign-in, which would otherwise meet the mocked login
  // itself.
  fail();
  camera('1-70-123456KEY');
  askedPopups();
  expect(await AnonymousUtils.scanBarcode()).toBe('failed');
  // The stored mark is checked too, since it would have a guest expected at the next start. After
  // a failed login enter() puts back what it read before, here false.
  expect([session.playerData, session.anonymousVoucherLogin, store.get(keptPlayer.guest)]).toEqual([
    null,
    false,
    false,
  ]);
  // remember() is the last step to touch the voucher, so one that fails earlier is never stored.
  expect(StoredVouchers.getStoredVouchers()).toEqual([]);
});

it("the guest's own voucher is the one signed in with, also after the phone's clock was put back", async () => {
  StoredVouchers.addStoredVoucher({ code: '75', rawcode: '1-75-123456KEY' });
  // The other voucher was used an hour ahead of the present clock. remember() takes the larger of
  // now and that date plus one, so voucher 70 lands one millisecond after 75 and counts as the
  // newest.
  StoredVouchers.updateStoredVoucher('75', { dateUsed: Date.now() + 3_600_000 });
  await AnonymousUtils.login({ code: '70', rawcode: '1-70-123456KEY' });
  expect(StoredVouchers.getGuestVoucher()?.code).toBe('70');
});

it('a player who signs in while a returning guest is looked up stays', async () => {
  StoredVouchers.addStoredVoucher({ code: '70', rawcode: '1-70-123456KEY' });
  // Read before getVoucher() is replaced, so that the held promise can later give a real model.
  const voucher = await AnonymousVoucherServiceManager.getVoucher('70');
  let find = () => {};
  const found = new Promise<typeof voucher>((resolve) => {
    // The promise's executor runs at once, so find() already resolves it by the time it is called
    // below.
    find = () => resolve(voucher);
  });
  vi.spyOn(AnonymousVoucherServiceManager, 'getVoucher').mockReturnValue(found);
  // Not awaited: the lookup has to hang while Demo signs in. Once find() lets it go on, signIn()
  // asks isWanted(), gets false and throws before it would log anybody out.
  const resumed = AnonymousUtils.resume(() => !session.isAuthenticated());
  await session.login('Demo', password);
  find();
  await expect(resumed).rejects.toThrow();
  expect([session.getPlayerData()?.fullUserName, session.anonymousVoucherLogin]).toEqual(['Demo', false]);
});

it('writes no code to the log', async () => {
  const logged = (['log', 'info', 'warn', 'error'] as const).map((name) =>
    vi.spyOn(console, name).mockImplementation(() => {}),
  );
  for (const last of [5, 3, 4]) {
    camera(`1-4190836${last}-123456KEY`);
    // Awaited in each round, because a call during a running scan would only get that scan's
    // promise.
    await AnonymousUtils.scanBarcode();
  }
  // The pattern matches the digits that the three codes share and the end of the raw text, so
  // either one in a logged text fails the test.
  expect(JSON.stringify(logged.map(({ mock }) => mock.calls))).not.toMatch(/4190836|KEY/);
});
