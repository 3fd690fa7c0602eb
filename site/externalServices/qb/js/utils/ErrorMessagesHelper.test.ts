/*
 * Checks which text a failed request turns into, from the closest match down to the bare key, and
 * which modes the failure starts. Most cases are rows of one table, each with an operation key, a
 * reply and the expected text. The modes and the payment provider's codes have tests of their own.
 */
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { messages } from 'site/nls/messages';
import { expect, test, vi } from 'vitest';
import { ErrorMessagesHelper } from './ErrorMessagesHelper';

const texts = messages as Record<string, string>;
const register = 'ERROR.KTS.Player.Registration.RegisterPlayer';
const profile = 'ERROR.KTS.Player.Profile.GetProfile';
const invalid = (...fieldErrors: object[]) => ({ code: 'INPUT_VALIDATION_FAILED', fieldErrors });
/**
 * With the register key this looks up the key, then INPUT_VALIDATION_FAILED, then UNIQUENESS, then
 * the whole fieldPath, all joined by dots.
 */
const taken = { code: 'UNIQUENESS', fieldPath: 'personalInfo.profile.userName' };
const nameless = { code: 'INVALID_NULL', fieldPath: 'personalInfo.firstName' };

// In the last row 'First Name' becomes first_name, and the code -1 is left out of its key, so only
// the escaped path follows X.
test.each([
  ['of a field', register, invalid(taken), 'Username entered has been registered already'],
  [
    'of two fields, in their order',
    register,
    invalid(nameless, taken),
    'First Name is required\nUsername entered has been registered already',
  ],
  [
    'of a code that all operations share',
    profile,
    { code: 'SPENDING_LIMIT_EXCEEDED' },
    'You have reached your daily, weekly or monthly purchase limit.',
  ],
  ['of the operation, for an unknown code', profile, { code: 'NEW' }, texts[profile]],
  ['of the operation, for a page that is no JSON', profile, '<html>502</html>', texts[profile]],
  ['of the operation, for no reply', profile, undefined, texts[profile]],
  [
    'of a code in a list',
    profile,
    { errors: [{ code: 'SPENDING_LIMIT_EXCEEDED' }] },
    texts['ERROR.KTS.SPENDING_LIMIT_EXCEEDED'],
  ],
  ['of nothing known: the key', 'ERROR.KTS.New', { code: '<b>' }, 'ERROR.KTS.New.&lt;b&gt;'],
  [
    'of nothing known: the fields',
    'ERROR.KTS.New',
    {
      code: 'X',
      fieldErrors: [
        { code: 'Y', field: 'First Name' },
        { code: -1, fieldPath: '<img>' },
      ],
    },
    'ERROR.KTS.New.X.Y.first_name\nERROR.KTS.New.X.&lt;img&gt;',
  ],
])('the text is that %s', (_name, key, reply, text) => {
  // Strings and undefined pass as they are, so a reply that is no JSON or is absent can be tested
  // too.
  const responseText = typeof reply === 'object' ? JSON.stringify(reply) : reply;
  expect(ErrorMessagesHelper.translateKTSErrorMessage(key, { responseText })).toBe(text);
});

test('the failure starts the mode that it calls for', () => {
  const started: string[] = [];
  for (const topic of [EVENTS.NETWORK_MAINTENANCE_MODE_ON, EVENTS.NETWORK_NO_CONNECTION_MODE_ON]) {
    messagebus.subscribe(topic, null, () => started.push(topic));
  }
  const request = { responseText: '{"code":"MAINTENANCE_MODE"}' };
  // Maintenance starts its mode and still gives a text.
  expect(ErrorMessagesHelper.translateKTSErrorMessage(profile, request)).not.toBe('');
  vi.spyOn(commonutils, 'hasNetworkAccess').mockReturnValue(false);
  // The network is checked before the reply, so the same request now gives NO_NETWORK and does not
  // announce maintenance again.
  expect(ErrorMessagesHelper.translateKTSErrorMessage(profile, request)).toBe(texts.NO_NETWORK);
  expect(started).toEqual([EVENTS.NETWORK_MAINTENANCE_MODE_ON, EVENTS.NETWORK_NO_CONNECTION_MODE_ON]);
});

test('a code of the payment provider shows where no text tells more', () => {
  const key = 'ERROR.KTS.Player.PaymentSources.AddBankAccount';
  const translate = ErrorMessagesHelper.translatePaymentServiceProviderError;
  // The code has no text of its own, so the general text of the key is found and gives way to the
  // escaped code.
  expect(translate(key, { responseText: '{"code":"<DECLINED>"}' })).toBe('&lt;DECLINED&gt;');
  // With no code to show, the general text stays.
  expect(translate(key, {})).toBe(texts[key]);
});
