/*
 * Runs the sign-in of a restart against a token put in the store, and looks at the session, at
 * what is still kept and at the popups asked for. The table covers a good, an ended and a never
 * issued token; the last test covers a guest, whose voucher outlives an ended token but not a
 * sign-out.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { store } from 'site/js/utils/common/store';
import { keptPlayer } from 'site/js/utils/session/keptPlayer';
import { session } from 'site/js/utils/session/Session';
import { askedPopups } from 'tests/popups';
import { expect, it, onTestFinished, vi } from 'vitest';
import { signInAgain } from './signInAgain';

const now = 1_800_000_000_000;

// The expiry time itself is already too late: `now + 1` keeps the player signed in, `now` does
// not.
it.each([
  ['is still good', { creationTime: now - 1000, tokenExpiry: now + 1 }, { signedIn: true, kept: true, told: [] }],
  [
    'ends now',
    { creationTime: now - 1000, tokenExpiry: now },
    { signedIn: false, kept: false, told: ['sessionExpiration'] },
  ],
  ['was never issued', { tokenExpiry: now }, { signedIn: false, kept: true, told: [] }],
])('a start with a token that %s', (_, token, expected) => {
  vi.useFakeTimers({ now });
  onTestFinished(() => session.logout(true));
  store.set('QvappToken', token);
  store.set(`${mobileconfig.appName}-playerData`, { firstName: 'Alex' });
  store.set(`${mobileconfig.appName}-sessionTimeout`, now + 1000);
  const told = askedPopups();
  signInAgain();
  expect({
    signedIn: session.isAuthenticated(),
    kept: store.has('QvappToken'),
    told: told.map(({ popupClass }) => popupClass),
  }).toEqual(expected);
});

it('a guest whose token has ended may go on with the voucher; one who has signed out may not', async () => {
  session.voucherLogin();
  // A creation time of 0 would count as never issued and return before the expiry is looked at.
  store.set(keptPlayer.token, { creationTime: 1, tokenExpiry: 2 });
  const told = askedPopups();
  signInAgain();
  expect([session.isAuthenticated(), store.get(keptPlayer.guest), told]).toEqual([false, true, []]);
  await session.logout(true);
  expect(store.get(keptPlayer.guest)).toBe(false);
});
