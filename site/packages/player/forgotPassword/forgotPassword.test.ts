/*
 * Tests the ways to a new password in a real browser page against a fake server: the e-mail and
 * question pages, the popup, and the page for the new password. Views are created directly, and
 * the tests follow them through recorded redirects and popups. Tables of replies cover the
 * failures.
 */
import { mobileapp } from 'site/js/bootstrap/namespace';
import { ValidatorInit } from 'site/js/bootstrap/ValidatorInit';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { popupviewmanager } from 'site/js/utils/managers/PopupViewManager';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { common } from 'site/nls/i18n';
import { type FakeReply, fakeServer } from 'tests/fakeServer';
import { askedPopups } from 'tests/popups';
import { beforeEach, expect, it, vi } from 'vitest';
import { page } from 'vitest/browser';
import { ResetPasswordEmailView } from './views/ResetPasswordEmailView';
import { ResetPasswordNewPasswordView } from './views/ResetPasswordNewPasswordView';
import { ResetPasswordQuestionView } from './views/ResetPasswordQuestionView';

const submit = () => page.getByRole('button', { name: 'Submit' }).click();

// The validator must be set up before a form is submitted. The redirect is replaced so that the
// test page stays where it is and the target can be read from the recorded calls.
beforeEach(() => {
  ValidatorInit.initialize();
  vi.spyOn(navutils, 'redirect').mockReturnValue();
});

it('asks the question of whoever has one, and sends the mail for the answer', async () => {
  const server = fakeServer({
    'GET security': { body: [{ id: '3', question: 'securityQuestion.car' }] },
    'PUT userforgotpassword.do': { body: {} },
  });
  const popups = askedPopups();
  await new ResetPasswordEmailView().changePage();
  await page.getByLabelText('Email*').fill('ana+lotto@example.com');
  await submit();
  // The address is one encoded segment of the route: '+' becomes %2B and '@' becomes %40.
  const route = '#player/resetPassword/question/3/securityQuestion.car/ana%2Blotto%40example.com';
  await expect.poll(() => vi.mocked(navutils.redirect).mock.lastCall).toEqual([route]);

  // No router runs here, so the test passes on the decoded parts itself.
  await new ResetPasswordQuestionView().handlePageChange('3', 'securityQuestion.car', 'ana+lotto@example.com');
  // The spaces are deliberate: the request below must carry 'Beetle' without them.
  await page.getByLabelText('Security Answer').fill(' Beetle ');
  await submit();
  await expect.poll(() => popups).toMatchObject([{ data: { body: common.resetLinkSent } }]);
  expect(server.requests.at(-1)?.body).toMatchObject({
    emailAddress: 'ana+lotto@example.com',
    securityAnswer: { id: '3', answer: 'Beetle' },
  });
});

it('says so when there is no question', async () => {
  fakeServer({ 'GET security': { body: [] } });
  const popups = askedPopups();
  await new ResetPasswordEmailView().changePage();
  await page.getByLabelText('Email*').fill('ana@example.com');
  await submit();
  await expect.poll(() => popups).toHaveLength(1);
  // An empty list of questions ends in a popup, and the player stays on the page.
  expect(navutils.redirect).not.toHaveBeenCalled();
});

const refusal = (code: string) => ({ status: 400, body: { code } });

// Each row holds the end of the test's name, the server's reply and the expected text. The first
// three leave open whether the mail went out and share one text; the refusal shows the text for
// its own code.
it.each<[string, FakeReply, string]>([
  ['has no answer', { status: 0 }, common.resetLinkUnconfirmed],
  ['is answered on the way', { status: 504, body: '<html>' }, common.resetLinkUnconfirmed],
  ['ends in trouble', { status: 500, body: { code: 'SYSTEM_UNAVAILABLE' } }, common.resetLinkUnconfirmed],
  ['is refused', refusal('PLAYER_CLOSED'), 'Player account is closed.'],
])('a mail that %s says so in the popup, where the address stays', async (_, reply, text) => {
  fakeServer({ 'PUT userforgotpassword.do': reply });
  // The popup is opened for real in this test, so the manager must be listening before the event
  // is published.
  popupviewmanager.registerEvents();
  messagebus.publish(EVENTS.OPEN_POPUP, { popupClass: 'forgotPassword' });
  const email = page.getByLabelText('Email*');
  await email.fill('ana@example.com');
  await page.getByRole('button', { name: 'Confirm' }).click();
  await expect.element(page.getByRole('alert')).toHaveTextContent(text);
  await expect.element(email).toHaveValue('ana@example.com');
  // Leaves no open popup behind for the next case.
  mobileapp.currentPopup?.close();
});

// The last column is the redirect target. Undefined means that no redirect was recorded, so calls
// from earlier cases must not linger.
it.each<[string, FakeReply, string, string | undefined]>([
  ['is an old one', refusal('PASSWORD_OLD_EQUAL_TO_NEW'), 'Player cannot use his past 5 passwords.', '#'],
  ['is refused', refusal('INCORRECT_DATA'), 'Old Password does not match', undefined],
  ['may have been taken', { status: 0 }, common.changePwdUnconfirmed, '#'],
])('a new password that %s leads to the right place', async (_, reply, body, redirectUrl) => {
  fakeServer({ 'PUT reset-password': reply });
  const popups = askedPopups();
  await new ResetPasswordNewPasswordView().handlePageChange('token');
  await page.getByLabelText('Password*').fill('Sunshine7!');
  await page.getByLabelText('Confirm password').fill('Sunshine7!');
  await submit();
  await expect.poll(() => popups).toMatchObject([{ data: { body } }]);
  const [alert] = popups;
  // Closing is played by hand, because the redirect comes from the alert's close callback. The
  // check on popupClass also narrows the type, so that closeCallback can be reached.
  if (alert?.popupClass === 'alert') alert.closeCallback?.();
  expect(vi.mocked(navutils.redirect).mock.lastCall?.[0]).toBe(redirectUrl);
});
