/*
 * Runs the offer of biometric sign-in against a simulated phone and a listener that answers popups
 * at once. Each sign-in yields the popups it caused, so the tests read the offer's rules from
 * those lists, while the stored flags carry over from one sign-in to the next within a test.
 */
import { native } from 'site/js/native/native';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { FingerprintScannerPlugin } from 'site/js/utils/plugins/FingerprintScannerPlugin';
import { signIn as signInAs } from 'tests/player';
import { beforeEach, expect, it } from 'vitest';
import { asksForBiometrics, noteFailedScan, offerBiometrics } from './biometricOffer';

/** How the player answers the offer, and the popups that came. */
let answer: 'yes' | 'no';
let popups: string[] = [];

/** An Android phone with a finger; `seal` fails as often as it has reasons. */
const phone = (...failures: string[]) => {
  document.documentElement.dataset.platform = 'Android';
  // Keeps the password in this closure, so the app is given only the token.
  let sealed = '';
  native.fingerprint = {
    isAvailable: (done) => done({ isAvailable: true, hasEnrolledFingerprints: true }),
    delete: (_, done) => done(),
    encrypt: ({ password }, done, failed) => {
      // Takes one reason per call; once they are used up, sealing succeeds.
      const failure = failures.shift();
      if (failure) return failed(failure);
      sealed = password;
      done({ withFingerprint: true, token: 'sealed' });
    },
    decrypt: ({ token }, done, failed) =>
      token === 'sealed' ? done({ password: sealed }) : failed('INIT_CIPHER_FAILED'),
  };
};

const signIn = async (userName = 'ana') => {
  // A new array for each sign-in; the listener reads the variable, so it adds to this one.
  popups = [];
  signInAs({ fullUserName: userName });
  await offerBiometrics({ userName, password: 'Sunshine7!' });
  return popups;
};

beforeEach(() => {
  answer = 'yes';
  messagebus.subscribe(EVENTS.OPEN_POPUP, popups, (request) => {
    popups.push(request.popupClass);
    if (request.popupClass === 'biometricOffer') request.onAnswer?.(answer);
    // Closes the popup, without which the sign-in would wait for it forever.
    request.cancelCallback?.();
  });
});

it('keeps what the player signs in with, for the next time', async () => {
  phone();
  expect(await asksForBiometrics()).toBe(false);
  expect(await signIn()).toEqual(['biometricOffer', 'alertLoginImprovements']);
  expect(await asksForBiometrics()).toBe(true);
  expect(await FingerprintScannerPlugin.doScan()).toEqual({ userName: 'ana', password: 'Sunshine7!' });
  // Already enabled and no offer pending, so nothing opens.
  expect(await signIn()).toEqual([]);
  expect(JSON.stringify({ ...localStorage })).not.toContain('Sunshine7!');
});

it('asks who has declined again at the third sign-in, and another player at once', async () => {
  phone();
  answer = 'no';
  const offers = [];
  for (let count = 0; count < 5; count++) offers.push((await signIn()).length);
  // The first refusal sets the count to 0; the next two sign-ins make it 1 and 2, and the fourth
  // reaches 3, which offers again and starts over at 0. A refusal opens no second popup, hence 1
  // and not 2.
  expect(offers).toEqual([1, 0, 0, 1, 0]);
  expect(await signIn('ben')).toEqual(['biometricOffer']);
});

// The cancelled case has just one failure: a second try would succeed and enable the feature, so
// false proves that there was none.
it.each([
  ['tries once more', ['ILLEGAL_BLOCK_SIZE_EXCEPTION'], true],
  ['gives up after the second time', ['ILLEGAL_BLOCK_SIZE_EXCEPTION', 'ILLEGAL_BLOCK_SIZE_EXCEPTION'], false],
  ['accepts that the player changes his mind', ['FINGERPRINT_CANCELLED'], false],
])('%s when the password cannot be sealed', async (_, failures, isEnabled) => {
  phone(...failures);
  await signIn();
  expect(FingerprintScannerPlugin.isEnabled()).toBe(isEnabled);
});

it('leaves the form to who was not recognised, until a sign-in has succeeded', async () => {
  phone();
  await signIn();
  noteFailedScan('fingerprintHasBeenCancelled');
  expect(await asksForBiometrics()).toBe(false);
  await signIn();
  // The sign-in by password cleared the failure, and the credentials sealed earlier are still
  // there.
  expect(await asksForBiometrics()).toBe(true);
  expect(await FingerprintScannerPlugin.doScan()).toMatchObject({ userName: 'ana' });
});

it('offers nothing on a phone without a finger', async () => {
  phone();
  // The sensor exists but no finger is enrolled, which has to count as unavailable.
  if (native.fingerprint)
    native.fingerprint.isAvailable = (done) => done({ isAvailable: true, hasEnrolledFingerprints: false });
  expect(await signIn()).toEqual([]);
});
