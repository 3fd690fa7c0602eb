/*
 * Checks how a player's entries become the registration form and the upgrade record, which replies
 * count as a registration, and how a stored voucher leads to an upgrade token. Each test fakes its
 * own replies and reads the sent requests back from the server.
 */
import type { UpgradeRecord } from 'site/externalServices/qb/js/models/UpgradePlayerModel';
import { StoredVouchers } from 'site/externalServices/qb/js/services/v2/draw-games/vouchers/StoredVouchers';
import { fakeServer } from 'tests/fakeServer';
import { expect, it } from 'vitest';
import { PlayerServiceManager } from './PlayerServiceManager';

it('registers with dates, numbers and states as the platform writes them', async () => {
  const server = fakeServer({ 'POST /regplayer.do': { body: { Replystatus: 'Welcome' } } });
  const flow = { email: 'fox@example.com', dobMM: 3, dobDD: 7, dobYYYY: 1990, pnumber: '(202) 555-0118' };
  // The full name and the abbreviation must both arrive as KS.
  for (const state of ['Kansas', 'KS']) await PlayerServiceManager.registerPlayer({ ...flow, state });
  // The body is an encoded form, so it is parsed back into fields before comparing.
  const forms = server.requests.map(({ body }) => Object.fromEntries(new URLSearchParams(String(body))));
  const sent = { Username: flow.email, DateofBirth: '03/07/1990', Phonenumber: '2025550118', MailingState: 'KS' };
  expect(forms).toEqual([expect.objectContaining(sent), expect.objectContaining(sent)]);
});

// A text in Replystatus can refuse even when Status is Success. The platform's text is shown with
// its markup escaped; without one, or with status 500, the general text is used.
it.each([
  { reply: { Status: 'Error', Replystatus: 'Too <b>young</b>' }, text: 'Too &lt;b&gt;young&lt;/b&gt;' },
  { reply: { Status: 'Success', Replystatus: "We're sorry" }, text: 'We&#39;re sorry' },
  { reply: { Status: 'Error' }, text: 'Player Registration Failed' },
  { status: 500, reply: {}, text: 'Player Registration Failed' },
])('tells that $reply refuses a registration, and nothing of what was sent', async ({ status, reply, text }) => {
  fakeServer({ 'POST /regplayer.do': { status, body: reply } });
  const failure = await PlayerServiceManager.registerPlayer({ password: 'Secret1!' }).catch((error) => error);
  expect(failure.message).toContain(text);
  expect(JSON.stringify(failure)).not.toContain('Secret');
});

// Neither an empty reply nor one without a text is a refusal.
it.each([{ status: 204 }, { body: { Replystatus: null } }])(
  'has registered a player with the reply %j',
  async (reply) => {
    fakeServer({ 'POST /regplayer.do': reply });
    await expect(PlayerServiceManager.registerPlayer({})).resolves.toBeDefined();
  },
);

it('upgrades a player with what the pages have asked for, and nothing else', async () => {
  const server = fakeServer({ 'PUT /players/self/upgrade': { body: {} } });
  // Day and month may be numbers or strings. The prompt has no answer here, so no passwordHints
  // may be sent for it.
  const flow = {
    dobMM: 1,
    dobDD: '31',
    dobYYYY: 1990,
    countryCode: '+1',
    pnumber: '(202) 555-0118',
    address1: '1 Main St',
    state: 'KS',
    securityPrompt1: 'First pet?',
  };
  const more = {
    mnumber: '202-555-0119',
    billing_address1: '2 Side St',
    billing_state: 'MO',
    residentStatus: 'nonresident' as const,
    securityWord1: 'Rex',
  };
  await PlayerServiceManager.upgradePlayer(flow);
  await PlayerServiceManager.upgradePlayer({ ...flow, ...more });
  const [plain, full] = server.requests.map(({ body }) => body as UpgradeRecord);
  // With no separate billing address the main one is sent as BILLING. The birth date is UTC
  // midnight in milliseconds, and month 1 becomes 0 because Date.UTC counts from zero.
  expect(plain).toMatchObject({
    nonpublicPersonalInfo: { dateOfBirth: Date.UTC(1990, 0, 31) },
    personalInfo: { addresses: { BILLING: { type: 'BILLING', address1: '1 Main St', state: 'KS' } } },
  });
  // Country code and bare digits, '+1' and '(202) 555-0118', become '1 2025550118'. toEqual also
  // proves that no MOBILE entry is sent without a mobile number.
  expect(plain?.personalInfo.phones).toEqual({ HOME: { type: 'HOME', number: '1 2025550118', provider: 'Regular' } });
  for (const name of ['citizenship', 'passwordHints']) expect(plain?.personalInfo).not.toHaveProperty(name);
  // Once a billing address is given, it takes BILLING and the main address moves to MAILING. The
  // prompt now has its answer, so the pair is sent as a hint.
  expect(full?.personalInfo).toMatchObject({
    addresses: { MAILING: { address1: '1 Main St' }, BILLING: { address1: '2 Side St', state: 'MO' } },
    phones: { MOBILE: { number: '1 2025550119' } },
    citizenship: 'NON_RESIDENT',
    passwordHints: [{ securityQuestion: { question: 'First pet?' }, securityAnswer: { answer: 'Rex' } }],
  });
});

it('a voucher opens the way to an account only with the key in its code', async () => {
  const server = fakeServer({ 'GET /PLAYER_UPGRADE': { body: { token: 'QV7' } } });
  // Nothing follows the digits of this raw code, so there is no key and the call fails before a
  // request is made.
  StoredVouchers.addStoredVoucher({ code: '1', rawcode: '1-1-123456' });
  await expect(PlayerServiceManager.getUpgradeToken()).rejects.toThrow('security token');
  StoredVouchers.updateStoredVoucher('1', { rawcode: '1-1-123456key' });
  expect(await PlayerServiceManager.getUpgradeToken()).toBe('QV7');
  // A single entry: only the second attempt reached the server, with what follows the digits as
  // its key.
  expect(server.requests.map(({ headers }) => headers['X-SECRET-KEY'])).toEqual(['key']);
});
