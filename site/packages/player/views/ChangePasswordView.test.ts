/*
 * Fills in and sends the change of a password in a real browser against a fake server, and checks
 * which alert each kind of failure brings.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { ValidatorInit } from 'site/js/bootstrap/ValidatorInit';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { common } from 'site/nls/i18n';
import { messages } from 'site/nls/messages';
import { fakeServer } from 'tests/fakeServer';
import { signIn } from 'tests/player';
import { askedPopups } from 'tests/popups';
import { expect, it, vi } from 'vitest';
import { page } from 'vitest/browser';
import { ChangePasswordView } from './ChangePasswordView';

// The first two rows share status 0. Only the network check separates a change that may have
// worked from one that was never sent; with status 500 the platform did answer, so its own error
// text is expected.
it.each([
  ['nobody has answered', 0, true, common.changePwdUnconfirmed],
  ['nothing was sent', 0, false, messages.NO_NETWORK],
  ['the platform is in trouble', 500, true, messages['ERROR.KTS.Player.Password.UpdatePassword']],
])('tells how the change has ended when %s', async (_, status, isOnline, body) => {
  ValidatorInit.initialize();
  signIn();
  mobileconfig.disableAppWhenNoNetworkConnection = false;
  vi.spyOn(commonutils, 'hasNetworkAccess').mockReturnValue(isOnline);
  fakeServer({ 'PUT userresetpassword.do': { status } });
  const popups = askedPopups();
  await new ChangePasswordView().changePage();
  await page.getByLabelText(common.enterCurrentPassword).fill('sunshine');
  await page.getByLabelText(common.enterNewPassword).fill('Sunshine7!');
  await page.getByLabelText(common.confirmPasswordStar).fill('Sunshine7!');
  await page.getByRole('button', { name: common.saveChanges }).click();
  // Polled, since the alert comes after the request has failed. The array must match in length
  // too, so a second popup would fail the test.
  await expect.poll(() => popups).toMatchObject([{ popupClass: 'alert', data: { body } }]);
});
