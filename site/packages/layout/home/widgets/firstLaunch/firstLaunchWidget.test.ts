/*
 * Checks what a visit to the home page sets off in a venue: the welcome on the first one, the jump
 * to the instant games later, and the taking up of a guest's last voucher. `visitHome` plays the
 * visit, and `askedPopups` gathers the popups that were asked for. The tests steer the widget
 * through the `mobileconfig` flags and the store entries that its branches read.
 */
import Backbone from 'backbone';
import { mobileconfig } from 'site/config/MobileConfig';
import { AnonymousVoucherModel } from 'site/externalServices/qb/js/models/AnonymousVoucherModel';
import { AnonymousVoucherServiceManager } from 'site/externalServices/qb/js/services/v2/draw-games/vouchers/AnonymousVoucherServiceManager';
import { StoredVouchers } from 'site/externalServices/qb/js/services/v2/draw-games/vouchers/StoredVouchers';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { ValidatorInit } from 'site/js/bootstrap/ValidatorInit';
import { store } from 'site/js/utils/common/store';
import { keptPlayer } from 'site/js/utils/session/keptPlayer';
import { session } from 'site/js/utils/session/Session';
import { LoginPopupView } from 'site/packages/player/views/LoginPopupView';
import { AnonymousUtils } from 'site/packages/venuo/anonymousVouchers/utils/AnonymousUtils';
import { signIn } from 'tests/player';
import { askedPopups } from 'tests/popups';
import { beforeEach, expect, it, vi } from 'vitest';
import { FirstLaunchPopupView } from './FirstLaunchPopupView';
import { firstLaunchWidget } from './firstLaunchWidget';

/**
 * The route is cleared first, so an empty result means that the widget stayed where it was. The
 * hash is read at once and therefore shows only what `render` does before it returns.
 */
const visitHome = () => {
  Backbone.history.navigate('');
  void firstLaunchWidget.render(document.createElement('section'));
  return location.hash;
};

// `silent` starts the history without running the route of the present address. `venuo` isn't set
// here: the first test goes without it and the others switch it on.
beforeEach(() => {
  Backbone.history.start({ silent: true });
  Object.assign(mobileconfig, { redirectToEIHome: true, showVenuoFirstLaunchInstructions: true });
});

it('does nothing outside a venue', () => {
  const popups = askedPopups();
  expect([visitHome(), popups.length]).toEqual(['', 0]);
});

it('welcomes a player once, and then begins each run with the instant games', () => {
  mobileconfig.venuo = true;
  const popups = askedPopups();
  expect([visitHome(), popups[0]?.popupClass]).toEqual(['', 'firstLaunch']);
  // The popup is opened by hand because it is `open` that stores `shownKey`; without that the next
  // visit would ask for the welcome again.
  const popup = new FirstLaunchPopupView();
  popup.createEl();
  popup.open();
  popup.close();
  // The jump comes once in a run, so the second of these visits leaves the hash empty. The one
  // popup is still the welcome from before.
  expect([visitHome(), visitHome(), popups.length]).toEqual(['#game/einstants/home', '', 1]);
});

// The first row meets all conditions of `isGuestExpected`; each of the others breaks a single one
// and expects no login.
it.each([
  { who: 'a guest whose session has ended', times: 1 },
  { who: 'nobody after a sign-out', guest: false, times: 0 },
  { who: 'nobody who has typed a password since', typed: true, times: 0 },
  { who: 'nobody in place of a player', player: true, times: 0 },
])('takes up the voucher used last for $who', async ({ guest = true, typed, player, times }) => {
  Object.assign(mobileconfig, { venuo: true, showVenuoFirstLaunchInstructions: false });
  store.set(keptPlayer.guest, guest);
  if (typed) store.set(keptPlayer.typed, true);
  if (player) signIn();
  StoredVouchers.addStoredVoucher({ code: '7', rawcode: '1-7-123456KEY' });
  // With this answer a login is followed by one popup, so logins and popups have the same count in
  // each row.
  const login = vi.spyOn(AnonymousUtils, 'login').mockResolvedValue('voucherSmallBalance');
  const popups = askedPopups();
  visitHome();
  // The widget loads `AnonymousUtils` on demand. Without this wait the counts could be taken
  // before the import has ended, and the rows that expect zero would prove nothing.
  await vi.dynamicImportSettled();
  expect(login).toHaveBeenCalledTimes(times);
  expect(popups).toHaveLength(times);
});

// Someone opens the sign-in at one of two moments. During the look-up it comes early enough to
// prevent the guest's login; during the login that one call has been made, but nothing may follow
// it.
it.each([
  ['looked up', 0],
  ['signed in', 1],
])('leaves whoever types a sign-in alone while the guest is still being %s', async (step, signIns) => {
  Object.assign(mobileconfig, { venuo: true, showVenuoFirstLaunchInstructions: false });
  store.set(keptPlayer.guest, true);
  StoredVouchers.addStoredVoucher({ code: '7', rawcode: '1-7-123456KEY' });
  ValidatorInit.initialize();
  // Opens the sign-in popup in the middle of the call that the row names; the other mocked call
  // goes by without it.
  const typeDuring = (running: string) => {
    if (running !== step) return;
    const popup = new LoginPopupView();
    popup.createEl();
    popup.open();
  };
  const voucher = new AnonymousVoucherModel({ code: '7', state: 'ACTIVE' });
  vi.spyOn(AnonymousVoucherServiceManager, 'validateVoucher').mockResolvedValue(voucher);
  vi.spyOn(AnonymousVoucherServiceManager, 'getVoucher').mockImplementation(async () => {
    typeDuring('looked up');
    return voucher;
  });
  const login = vi.spyOn(session, 'login').mockImplementation(async () => typeDuring('signed in'));
  const resume = vi.spyOn(AnonymousUtils, 'resume');
  const popups = askedPopups();
  visitHome();
  // `resume` is called only after the dynamic import, hence the wait. Its promises are then
  // settled too, so the check looks at the end of the attempt and not at its middle.
  await vi.waitFor(() => expect(resume).toHaveBeenCalled());
  await Promise.allSettled(resume.mock.results.map(({ value }) => value));
  expect([mobileapp.currentPopup?.popupName, login.mock.calls.length, popups]).toEqual(['login', signIns, []]);
});
