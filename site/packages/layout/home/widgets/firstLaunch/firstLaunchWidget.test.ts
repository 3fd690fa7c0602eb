import Backbone from 'backbone';
import { mobileconfig } from 'site/config/MobileConfig';
import { StoredVouchers } from 'site/externalServices/qb/js/services/v2/draw-games/vouchers/StoredVouchers';
import { store } from 'site/js/utils/common/store';
import { keptPlayer } from 'site/js/utils/session/keptPlayer';
import { AnonymousUtils } from 'site/packages/venuo/anonymousVouchers/utils/AnonymousUtils';
import { signIn } from 'tests/player';
import { askedPopups } from 'tests/popups';
import { beforeEach, expect, it, vi } from 'vitest';
import { FirstLaunchPopupView } from './FirstLaunchPopupView';
import { firstLaunchWidget } from './firstLaunchWidget';

const visitHome = () => {
  Backbone.history.navigate('');
  void firstLaunchWidget.render(document.createElement('section'));
  return location.hash;
};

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
  const popup = new FirstLaunchPopupView();
  popup.createEl();
  popup.open();
  popup.close();
  expect([visitHome(), visitHome(), popups.length]).toEqual(['#game/einstants/home', '', 1]);
});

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
  const login = vi.spyOn(AnonymousUtils, 'login').mockResolvedValue('voucherSmallBalance');
  const popups = askedPopups();
  visitHome();
  await vi.dynamicImportSettled();
  expect(login).toHaveBeenCalledTimes(times);
  expect(popups).toHaveLength(times);
});
