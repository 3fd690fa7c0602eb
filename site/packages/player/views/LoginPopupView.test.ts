/*
 * Plays the sign-in popup through in a real browser: input that is refused, sign-ins that succeed
 * or fail, a guest with a voucher, the remembered name, changed terms and a missing network. The
 * popup is opened over the message bus as the app does it, a fake server answers, and the fields
 * are found by their labels. Redirects are replaced by a spy, and each test ends with the popup
 * closed and the player signed out.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { ValidatorInit } from 'site/js/bootstrap/ValidatorInit';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { store } from 'site/js/utils/common/store';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { popupviewmanager } from 'site/js/utils/managers/PopupViewManager';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { keptPlayer } from 'site/js/utils/session/keptPlayer';
import { session } from 'site/js/utils/session/Session';
import { type FakeReply, fakeServer } from 'tests/fakeServer';
import { signIn as signInPlayer, signInReplies, tokens } from 'tests/player';
import { afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import type { LoginOptions } from './LoginPopupView';

const userName = page.getByLabelText('Email Address');
const password = page.getByLabelText('Enter your password');
/**
 * Exact, since a longer name that contains "Login" would match too.
 */
const signInButton = page.getByRole('button', { name: 'Login', exact: true });
/**
 * Null once the popup has gone, which is how the tests tell that it has closed.
 */
const popup = () => document.querySelector('[data-qb-selector="popupContainer"]');

/**
 * Needs the popup manager to listen already; beforeEach sees to that.
 */
const open = (options?: LoginOptions) => messagebus.publish(EVENTS.OPEN_LOGIN_POPUP, options);

/**
 * The defaults pass all rules, so a test names just the value it is about.
 */
const signIn = async (name = 'alex.miller', secret = 'Secret-4711') => {
  await userName.fill(name);
  await password.fill(secret);
  await signInButton.click();
};

/**
 * Both documents carry this date unless a test says otherwise; terms + 1 is a single millisecond
 * later and already counts as changed.
 */
const terms = 1_700_000_000_000;
const documents = (lastUpdatedTime: unknown = terms) => ({
  'GET tcdetails.json': { body: { lastUpdatedTime, content: [{ title: 'Who may play' }] } },
  'GET fullPrivacyPolicyContent.json': { body: { lastUpdatedTime: terms } },
});

// The form's rules need the validator set up before the first form is made.
beforeAll(() => ValidatorInit.initialize());
beforeEach(() => {
  popupviewmanager.registerEvents();
  // Keeps the test page where it is and records the routes.
  vi.spyOn(navutils, 'redirect').mockReturnValue();
});
// A refused sign-in leaves the popup open and a successful one leaves a session; either would leak
// into the next test.
afterEach(async () => {
  mobileapp.currentPopup?.close();
  await session.logout(true);
});

// Each row breaks one rule: three characters where four are needed, a leading @, a plus sign,
// seven characters where eight are needed. Nine spaces would be long enough, but they are trimmed
// first, so the password counts as missing.
it.each([
  ['abc', 'Secret-4711', 'Username must be between 4 and 200 characters long.'],
  ['@alex', 'Secret-4711', /Username must contain/],
  ['alex@home+1', 'Secret-4711', /Username must contain/],
  ['alex.miller', 'short-7', 'Password must be between 8 and 20 characters long.'],
  ['alex.miller', ' '.repeat(9), 'Password is required.'],
])('asks the platform nothing for "%s" and "%s"', async (name, secret, message) => {
  const { requests } = fakeServer(signInReplies);
  open();
  await signIn(name, secret);
  // Waiting for the message comes first: only after the check has run does an empty list of
  // requests prove anything.
  await expect.element(page.getByText(message)).toBeVisible();
  expect(requests).toEqual([]);
});

describe('a sign-in', () => {
  it('leads to the page that asked for it', async () => {
    const { requests } = fakeServer({ ...signInReplies, ...documents() });
    // Set beforehand, so that the last line can show that the sign-in has reset it.
    navmanager.backButtonUrl = '#menu';
    const followUp = vi.fn();
    open({ loginSuccessfulUrl: '#myAccount', createElTemplateParams: { displayPopupWhenLoginComplete: followUp } });
    // The spaces around both values must not reach the platform, as the body below shows.
    await signIn('  alex.miller ', ' Secret-4711');
    // The follow-up runs last, so once it was called the popup and the redirect can be checked
    // without waiting.
    await vi.waitFor(() => expect(followUp).toHaveBeenCalledOnce());

    const resourceOwnerCredentials = { USERNAME: 'alex.miller', PASSWORD: 'Secret-4711' };
    expect(requests[0]?.body).toMatchObject({ resourceOwnerCredentials });
    expect(popup()).toBeNull();
    expect(navutils.redirect).toHaveBeenCalledExactlyOnceWith('#myAccount');
    expect(navmanager.backButtonUrl).toBeUndefined();
  });

  it('is sent once, however often the player asks, and not left by Escape meanwhile', async () => {
    // Filled in when the request arrives. Until answer is called the reply stays open, which holds
    // the popup in its sending state.
    let answer: (reply: FakeReply) => void = () => undefined;
    const server = fakeServer({ 'POST playerlogin.do': () => new Promise((resolve) => (answer = resolve)) });
    open();
    await userName.fill('alex.miller');
    await password.fill('Secret-4711');
    // The second Enter and the Escape come while the first request is still open.
    await userEvent.keyboard('{Enter}{Enter}{Escape}');
    answer({ status: 401, body: { code: 'NOT_AUTHORIZED' } });
    // The alert also shows that the popup is still there, so Escape did not close it.
    await expect.element(page.getByRole('alert')).toHaveTextContent(/credentials .* invalid/);
    expect(server.sent.filter((request) => request === 'POST playerlogin.do')).toHaveLength(1);
  });

  // A row may name the request that fails; without one it is the sign-in itself. The last row lets
  // that succeed and fails one step later, when the reply lists one token and the access token is
  // not among them.
  it.each([
    ['a wrong password', { status: 401, body: { code: 'NOT_AUTHORIZED' } }, /credentials .* invalid/],
    ['a locked account', { status: 403, body: { code: 'ACCOUNT_LOCKED' } }, /has been locked/],
    ['maintenance', { status: 503, body: { code: 'MAINTENANCE_MODE' } }, /unavailable for maintenance/],
    ['a server error', { status: 500, body: { code: 'SYSTEM_UNAVAILABLE' } }, /Please try again/],
    ['no reply in time', { status: 0 }, /Please try again/],
    ['a reply that is no JSON', { body: '<html>' }, /Please try again/],
    ['a reply without an access token', { body: tokens().slice(0, 1) }, /Please try again/, 'POST token.do'],
  ])('that meets %s says so and can be tried again', async (_, reply, text, request = 'POST playerlogin.do') => {
    // The row's reply comes last in the object, so that it replaces the good one of the same name.
    const server = fakeServer({ ...signInReplies, ...documents(), [request]: reply });
    open();
    await signIn();
    await expect.element(page.getByRole('alert')).toHaveTextContent(text);
    await expect.element(userName).toHaveValue('alex.miller');
    await expect.element(password).toHaveValue('');
    await expect.element(password).toHaveFocus();

    // The same popup is used again with good replies, which shows that its form accepts a second
    // attempt after the failure.
    server.replies = { ...signInReplies, ...documents() };
    await password.fill('Secret-4711');
    await signInButton.click();
    await vi.waitFor(() => expect(popup()).toBeNull());
    expect(session.isAuthenticated()).toBe(true);
  });
});

it('lets a guest who has come back meanwhile play on with the voucher after a wrong password', async () => {
  fakeServer({ ...signInReplies, 'POST playerlogin.do': { status: 401, body: { code: 'NOT_AUTHORIZED' } } });
  open();
  // The popup is already open when the guest's session begins, so the sign-in meets a session that
  // was not there at the opening.
  signInPlayer({ fullUserName: '77' });
  session.voucherLogin();
  await signIn();
  await expect.element(page.getByRole('alert')).toHaveTextContent(/credentials .* invalid/);
  // Still signed in, and still marked as a guest: the refused attempt had switched that mark off.
  expect([session.isAuthenticated(), session.anonymousVoucherLogin]).toEqual([true, true]);
  // When the voucher's session has run out, the next start goes on with it.
  expect([store.get(keptPlayer.guest), store.has(keptPlayer.typed)]).toEqual([true, false]);
});

// The order matters: the second round must delete what the first has stored. Its box starts
// ticked, because the choice was remembered.
it('remembers the user name only when asked to', async () => {
  fakeServer({ ...signInReplies, ...documents() });
  const rememberMe = page.getByLabelText('Remember me');
  for (const isWanted of [true, false]) {
    open();
    await expect.element(rememberMe).toBeVisible();
    // A click toggles the box, so it is clicked only when its state is not the wanted one.
    if (rememberMe.element().matches(':checked') !== isWanted) await rememberMe.click();
    await signIn();
    await vi.waitFor(() => expect(popup()).toBeNull());
    // Signing out leaves the stored name as the one source for the field at the next opening.
    await session.logout(true);
    open();
    await expect.element(userName).toHaveValue(isWanted ? 'alex.miller' : '');
    mobileapp.currentPopup?.close();
  }
});

describe('changed terms', () => {
  const accept = page.getByRole('button', { name: 'Accept' });

  // The second date is 86,400,000 milliseconds, one day, ahead of the clock. Accepting "now" would
  // leave it later than the acceptance, and the terms would count as changed again.
  it.each([
    ['as milliseconds', terms + 1],
    ['as a text and ahead of the clock', new Date(Date.now() + 86_400_000).toISOString()],
  ])('are shown after the sign-in when their date, %s, is later', async (_, lastUpdatedTime) => {
    const { requests } = fakeServer({
      ...signInReplies,
      ...documents(lastUpdatedTime),
      'PUT userprofile.do': { body: {} },
    });
    const followUp = vi.fn();
    open({ createElTemplateParams: { displayPopupWhenLoginComplete: followUp } });
    await signIn();
    await accept.click();
    await vi.waitFor(() => expect(followUp).toHaveBeenCalledOnce());
    // Exactly one update goes out, under the name that was typed.
    expect(requests.filter(({ method }) => method === 'PUT')).toMatchObject([{ body: { userName: 'alex.miller' } }]);
    // A comparison with NaN fails, so a missing date of the terms cannot pass unnoticed.
    expect(session.getPlayerData()?.acceptedTermsAndConditionsDate).toBeGreaterThanOrEqual(
      mobileapp.tAndC.lastUpdate ?? Number.NaN,
    );
  });

  // Declining takes two taps, the refusal and the OK after it. The follow-up must not run for
  // somebody who is signed out.
  it('sign the player out who declines them', async () => {
    fakeServer({ ...signInReplies, ...documents(terms + 1) });
    const followUp = vi.fn();
    open({ createElTemplateParams: { displayPopupWhenLoginComplete: followUp } });
    await signIn();
    await page.getByRole('button', { name: 'Decline' }).click();
    await page.getByRole('button', { name: 'OK' }).click();
    expect(session.isAuthenticated()).toBe(false);
    expect(navutils.redirect).toHaveBeenCalledWith('#logout/tandcdecline');
    expect(followUp).not.toHaveBeenCalled();
  });
});

it('goes on when the terms cannot be read, and after a notice has closed', async () => {
  fakeServer({ ...signInReplies, 'GET tcdetails.json': { status: 500 } });
  // Stands in for the check with the platform and sets the mark that brings up the notice.
  vi.spyOn(session, 'checkVerification').mockImplementation(async () => {
    session.accountEmailVerificationNeeded = true;
  });
  const followUp = vi.fn();
  open({ createElTemplateParams: { displayPopupWhenLoginComplete: followUp } });
  await signIn();
  await expect.element(page.getByText('Verify Email')).toBeVisible();
  // While the notice is open the follow-up has to wait; it runs after OK.
  expect(followUp).not.toHaveBeenCalled();
  await page.getByRole('button', { name: 'OK' }).click();
  await vi.waitFor(() => expect(followUp).toHaveBeenCalledOnce());
  // The session is shared by the tests, so the mark would bring the notice up again.
  session.accountEmailVerificationNeeded = false;
});

it('keeps a player without a network in the popup who wants to register', async () => {
  mobileconfig.externalServiceManagerMockEnabled = false;
  vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false);
  open();
  await page.getByRole('button', { name: 'Register Now' }).click();
  // Searched inside the dialog, so finding it also shows that the popup has stayed open.
  const message = page.getByRole('dialog').getByRole('alert');
  await expect.element(message).toHaveTextContent('Please check your internet connectivity.');
});
