/*
 * Runs the voucher page in a browser on top of stored vouchers, and checks what a failed play, a
 * deletion or a mere visit does to them. Two vouchers are stored before each test, and several
 * cases turn on which of them was used last. The deletion tests also follow the session and the
 * kept mark that says a guest is expected back.
 */
import Backbone from 'backbone';
import {
  storedTickets,
  storedWager,
} from 'site/externalServices/qb/js/mock/api/v1/ticket-store/draw-games/storedTickets';
import { StoredVouchers } from 'site/externalServices/qb/js/services/v2/draw-games/vouchers/StoredVouchers';
import { ServiceError } from 'site/externalServices/qb/js/utils/Reply';
import { store } from 'site/js/utils/common/store';
import { popupviewmanager } from 'site/js/utils/managers/PopupViewManager';
import { keptPlayer } from 'site/js/utils/session/keptPlayer';
import { session } from 'site/js/utils/session/Session';
import { common } from 'site/nls/i18n';
import { AnonymousUtils } from 'site/packages/venuo/anonymousVouchers/utils/AnonymousUtils';
import { startGames } from 'tests/games';
import { startOffline } from 'tests/offline';
import { signIn } from 'tests/player';
import { askedPopups } from 'tests/popups';
import { beforeEach, expect, it, vi } from 'vitest';
import { page } from 'vitest/browser';
import { UserVouchersView } from './UserVouchersView';

const row = (code: string) => page.getByRole('listitem').filter({ hasText: code });
/**
 * Undefined once the voucher is deleted, which the deletion tests rely on.
 */
const statusOf = (code: string) => StoredVouchers.getStoredVoucher(code)?.status;

/** "used-last" was played with after "used-first". */
beforeEach(() => {
  Backbone.history.start({ silent: true });
  // entries() yields the index first, so "used-first" gets the date 0 and "used-last" the date 1.
  for (const [dateUsed, code] of ['used-first', 'used-last'].entries()) {
    StoredVouchers.addStoredVoucher({ code, rawcode: `1-${code}-123456KEY` });
    StoredVouchers.updateStoredVoucher(code, { dateUsed });
  }
});

/**
 * Returns the promise of the visit, so that a test which awaits it finds the tabs built and a
 * used-up voucher already closed.
 */
const open = () => {
  location.hash = '#userVouchersView';
  return new UserVouchersView().handlePageChange();
};

/**
 * Goes through both questions. The check between them shows that the first "Yes" alone deletes
 * nothing.
 */
const deleteVoucher = async (code: string) => {
  const confirm = (name: string) => page.getByRole('dialog').getByRole('button', { name, exact: true }).click();
  await row(code).getByRole('button', { name: 'Delete' }).click();
  await confirm('Yes');
  expect(statusOf(code)).toBeDefined();
  await confirm('Confirm');
  await expect.element(row(code)).not.toBeInTheDocument();
};

// Only the 400 speaks against the voucher itself. A 401 is about whoever was signed in, and a 500
// is no refusal, so after these the voucher can be tried again.
it.each([
  [400, 'closed'],
  [401, 'active'],
  [500, 'active'],
])('a "Play" that fails with %i leaves the voucher %s, and every other as it is', async (status, expected) => {
  await open();
  vi.spyOn(AnonymousUtils, 'login').mockRejectedValue(new ServiceError('', { request: { status } }));
  const popups = askedPopups();
  await row('used-first').getByRole('button', { name: 'Play' }).click();
  // Polled, because the click does not wait for the sign-in whose failure brings the popup.
  await expect.poll(() => popups).toMatchObject([{ data: { body: common.scanner.iosDatabaseChanged } }]);
  expect([statusOf('used-first'), statusOf('used-last')]).toEqual([expected, 'active']);
});

// Nobody is signed in here. Deleting the last used voucher must remove the mark, so it reads
// undefined; deleting the older one leaves it true.
it.each([
  ['used-first', true],
  ['used-last', undefined],
])(
  'deletes the voucher "%s" after two questions; without the last one no guest is expected back',
  async (code, mark) => {
    popupviewmanager.registerEvents();
    store.set(keptPlayer.guest, true);
    await open();
    await deleteVoucher(code);
    expect([statusOf(code), store.get(keptPlayer.guest)]).toEqual([undefined, mark]);
  },
);

// Here a guest is signed in, and "used-last" is the voucher being played with. Deleting the other
// one must not disturb the session.
it.each([
  ['used-first', true],
  ['used-last', false],
])('a guest plays on after deleting "%s": %s', async (code, playsOn) => {
  signIn({ balance: 50 });
  session.voucherLogin();
  // Used up, it is still the guest's own.
  StoredVouchers.updateStoredVoucher('used-last', { status: 'closed' });
  popupviewmanager.registerEvents();
  await open();
  // The guest's voucher was set to closed above, so its row is found under the second tab.
  if (code === 'used-last') await page.getByRole('tab', { name: common.myVoucher.closedTab }).click();
  await deleteVoucher(code);
  // The next start knows by the mark who is signed in.
  expect([session.isAuthenticated(), session.anonymousVoucherLogin, store.get(keptPlayer.guest)]).toEqual(
    Array(3).fill(playsOn),
  );
  session.registeredLogin();
});

it.each([
  ['without money or draws to come', '72', 0, 'closed'],
  ['whose ticket waits for its result', '72', 1, 'active'],
  ['with money', '70', 0, 'active'],
])('finds the voucher of a guest %s %s', async (_, code, tickets, status) => {
  startOffline();
  startGames();
  const rawcode = `1-${code}-123456KEY`;
  await AnonymousUtils.login({ code, rawcode });
  // Only the voucher whose code was scanned last is closed on a visit, so the scan is acted out as
  // well as the login.
  AnonymousUtils.parsePDFResult(rawcode);
  // The newest draw of this game is never evaluated.
  const wager = storedWager({ id: '1', gameName: 'life', serialNumber: '1', duration: 1, drawn: 1 });
  // With 0 the slice is empty and nothing is stored; with 1 the undecided ticket is stored and
  // keeps the voucher open.
  storedTickets.put([{ ticketType: 'DIGITAL', wager }].slice(0, tickets));
  await open();
  expect([statusOf('used-last'), statusOf(code)]).toEqual(['active', status]);
  await session.logout(true);
});

// The balance of 0 and the scanned code both fit a used-up voucher. What is missing is the voucher
// login, and without it the status must not change.
it('leaves the voucher open for a player without money', async () => {
  signIn({ balance: 0 });
  AnonymousUtils.parsePDFResult('1-used-last-123456KEY');
  await open();
  expect(statusOf('used-last')).toBe('active');
});
