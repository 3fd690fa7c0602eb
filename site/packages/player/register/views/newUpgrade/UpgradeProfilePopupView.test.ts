/*
 * Clicks one button of the opened popup per case and checks two results together: the route that
 * follows and how often the opener's cancel callback ran. The two upgrade cases differ only in the
 * voucher flag of the session.
 */
import Backbone from 'backbone';
import $ from 'jquery';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { session } from 'site/js/utils/session/Session';
import { signIn } from 'tests/player';
import { expect, it, vi } from 'vitest';
import { UpgradeProfilePopupView } from './UpgradeProfilePopupView';

it.each([
  ['Upgrade Your Profile', false, '#player/newUpgrade', 0],
  ['Upgrade Your Profile', true, '#player/newVoucherUpgrade', 0],
  ['Thanks, I want to keep exploring!', false, '#', 1],
])('"%s" (with a voucher: %s) leads to %s', (button, withVoucher, route, cancelled) => {
  Backbone.history.start({ silent: true });
  signIn();
  session.anonymousVoucherLogin = withVoucher;
  const cancelCallback = vi.fn();
  const popup = new UpgradeProfilePopupView({ cancelCallback });
  popup.createEl();
  popup.open();
  $('#container button')
    .filter((_, control) => control.textContent === button)
    .trigger('click');
  // The cases share the session, so the flag goes back before the assertion, which may throw.
  session.anonymousVoucherLogin = false;
  expect([navutils.getCurrentRoute(), cancelCallback.mock.calls.length]).toEqual([route, cancelled]);
});
