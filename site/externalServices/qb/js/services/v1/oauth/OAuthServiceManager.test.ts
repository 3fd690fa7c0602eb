/*
 * Drives the sign-in manager against a fake server and a stub kit, checking what is sent, what is
 * remembered and how failures come back. A new manager is made before each test, so its flags and
 * any pending kit sign-in do not carry over. Tests that sign in to the kit first call
 * `installKit`, which puts the stub on the global under the name given to the constructor.
 */
import { fakeServer } from 'tests/fakeServer';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { OAuthServiceManager } from './OAuthServiceManager';

const token = (tokenType: string) => ({
  token: `${tokenType}-1`,
  tokenType,
  tokenParams: { expiresIn: '900', issueTime: '1' },
});
/**
 * REFRESH stands first, so a test that expects `OAuth-1` shows that the access token is picked by
 * its type and not by its place.
 */
const tokens = [token('REFRESH'), token('OAuth')];

let oauth: OAuthServiceManager;
beforeEach(() => {
  oauth = new OAuthServiceManager('session');
});

test('a password becomes tokens, and no failure carries it on', async () => {
  const server = fakeServer({
    'POST /playerlogin.do': { body: [{ authCode: 'code' }] },
    'POST /token.do': { body: tokens },
  });
  expect((await oauth.login('Ann', 'secret')).response).toEqual(tokens);
  expect(oauth.isAuthenticated).toBe(true);
  expect(server.requests[0]?.body).toMatchObject({ resourceOwnerCredentials: { USERNAME: 'Ann', PASSWORD: 'secret' } });
  expect(server.requests[0]?.headers['X-FINGERPRINT-LOGIN']).toBe('false');
  expect(server.requests[1]?.body).toMatchObject({ authCode: 'code' });

  server.replies['POST /playerlogin.do'] = { status: 401, body: { code: 'ACCOUNT_LOCKED' } };
  const error = await oauth.login('Ann', 'secret').catch((reason: unknown) => reason);
  expect(error).toMatchObject({ message: expect.stringMatching(/lock/i), request: { status: 401 } });
  // The whole error is turned into text, so the password would be found at whatever depth it was
  // kept.
  expect(JSON.stringify(error)).not.toContain('secret');
});

test('an empty answer to a sign-in is no wrong password', async () => {
  fakeServer({
    'POST /playerlogin.do': { body: '' },
    'POST /token.do': { status: 401, body: { code: 'NOT_AUTHORIZED' } },
  });
  // Without codes the sign-in must stop before `/token.do`. If it went on, the 401 set up above
  // would decide the error instead.
  await expect(oauth.login('Ann', 'secret')).rejects.toThrow('Unexpected error');
});

test('signing out names the token and forgets the player at once', async () => {
  const { requests } = fakeServer({ 'DELETE /token.do': { status: 204 } });
  oauth.isAuthenticated = true;
  const answered = oauth.logout('OAuth-1');
  // Checked before the answer is awaited: the flag falls as soon as the request is started, so a
  // slow or failed reply cannot keep the player signed in.
  expect(oauth.isAuthenticated).toBe(false);
  await answered;
  expect(requests[0]?.body).toMatchObject({ token: 'OAuth-1', tokenType: 'OAuth' });
});

const installKit = () => {
  const kit = {
    login: vi.fn((_token: string, _failed: () => void, done: () => void) => done()),
    logout: vi.fn(),
    // Hands over a token unlike those from the server, so the tests can tell the kit's own token
    // from the one it was signed in with.
    onAccessTokenReady: (take: (token: string) => void) => take('kit-token'),
    hasExpired: vi.fn(() => false),
  };
  globalThis.zorbl = { oauth: { session: kit } };
  onTestFinished(() => {
    globalThis.zorbl = undefined;
  });
  return kit;
};

test('the kit is signed in once for a visitor, and anew for the player who follows', async () => {
  const kit = installKit();
  fakeServer({ 'POST /loginOneTime': { body: tokens } });
  // The first call stores its sign-in promise before it yields, so the second finds it and waits
  // for the same one.
  const [first, second] = await Promise.all([oauth.getEinstantsOAuthToken(), oauth.getEinstantsOAuthToken()]);
  expect(first).toEqual({ token: 'kit-token', lastLoginAnonymous: true, isEinstantsOAuthLogged: true });
  expect(second).toEqual(first);
  oauth.isAuthenticated = true;
  expect((await oauth.getEinstantsOAuthToken()).lastLoginAnonymous).toBe(false);
  expect(kit.login.mock.calls.map(([given]) => given)).toEqual(['anonymous', 'OAuth-1']);
});

test('a failed sign-in to the kit is told and can be tried again', async () => {
  const kit = installKit();
  // Fails just once. The manager then drops the rejected promise, which lets the next call start a
  // new sign-in.
  kit.login.mockImplementationOnce((_token, failed) => failed());
  await expect(oauth.getEinstantsOAuthToken()).rejects.toThrow(/./);
  expect((await oauth.getEinstantsOAuthToken()).token).toBe('kit-token');
});

test('who waits for a token while the player signs out gets that of a visitor', async () => {
  const kit = installKit();
  fakeServer({ 'POST /loginOneTime': { body: tokens } });
  oauth.isAuthenticated = true;
  const asked = oauth.getEinstantsOAuthToken();
  // The one-time login is still pending here. Once it answers, the manager sees that the player
  // has gone, drops the `OAuth-1` it got and asks again as a visitor, so the kit is given
  // `anonymous` alone.
  oauth.isAuthenticated = false;
  oauth.oAuthLogout();
  expect(await asked).toMatchObject({ lastLoginAnonymous: true });
  expect(kit.login.mock.calls.map(([given]) => given)).toEqual(['anonymous']);
});

test('the kit is signed in anew when its token has run out', async () => {
  const kit = installKit();
  await oauth.getEinstantsOAuthToken();
  // Set after the first call: the kit is now signed in for the same visitor, so expiry is the one
  // reason left to sign in again.
  kit.hasExpired.mockReturnValueOnce(true);
  await oauth.getEinstantsOAuthToken();
  expect(kit.login).toHaveBeenCalledTimes(2);
});

test('without a kit no token is made up', async () => {
  globalThis.zorbl = undefined;
  await expect(oauth.getEinstantsOAuthToken()).rejects.toThrow(/./);
});
