/*
 * Sets the client before a fake server and a clock that moves only when told, and follows a token
 * from sign-in through renewal to expiry or sign-out. The tokens live 900 seconds, so the middle
 * third runs from minute 5 to minute 10 and the end is minute 15; the waits in the tests follow
 * from that.
 */
import { type FakeReply, fakeServer } from 'tests/fakeServer';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { oauth } from './oauth-session';

const reply = (name: string, types = ['OAuth', 'REFRESH']): FakeReply => ({
  body: types.map((tokenType) => ({ tokenType, token: `${tokenType}-${name}`, tokenParams: { expiresIn: '900' } })),
});
const minute = 60_000;
const kept = () => [localStorage.accessToken, localStorage.refreshToken];

const start = (renewed: FakeReply = reply('2')) => {
  const changed = vi.fn();
  const server = fakeServer({ 'POST /oauth/login': reply('1'), 'PUT /oauth/self/tokens': renewed });
  const session = oauth.initialize?.('https://games', '07', changed);
  if (!session) throw new Error('The client is missing.');
  // Resolves on a failure too, with a text that tells it, so that a test can await either outcome.
  const login = (token?: string) =>
    new Promise<string>((resolve) =>
      session.login(
        token,
        (status) => resolve(`failed: ${status}`),
        () => resolve('done'),
      ),
    );
  sessions.push(session);
  return { session, server, changed, login };
};

const sessions: { logout(): void }[] = [];
beforeEach(() => void vi.useFakeTimers({ toFake: ['Date', 'setTimeout', 'clearTimeout'], now: 1_800_000_000_000 }));
afterEach(() => {
  // Signing out stops the refresh timer and empties the storage, which would otherwise reach into
  // the next test.
  for (const session of sessions.splice(0)) session.logout();
});

it('signs in, tells who waits, and renews the token in the middle third of its life', async () => {
  const { session, server, changed, login } = start();
  const told: string[] = [];
  session.onAccessTokenReady((token) => told.push(token));
  expect(await login('anonymous')).toBe('done');
  expect(told).toEqual(['OAuth-1']);
  expect(server.requests[0]).toMatchObject({
    url: 'https://games/api/v1/oauth/login',
    body: { siteId: '60', clientId: 'Einstants', resourceOwnerCredentials: { siteId: '07', token: 'anonymous' } },
  });
  expect(localStorage.accessTokenRefreshPeriod).toBe(`${Date.now() + 5 * minute}-${Date.now() + 10 * minute}`);
  // The renewal comes at a random time within the period, so the checks stand just before its
  // start and at its end.
  await vi.advanceTimersByTimeAsync(5 * minute - 1);
  expect(server.requests).toHaveLength(1);
  await vi.advanceTimersByTimeAsync(5 * minute + 1);
  expect(server.requests[1]?.body).toEqual({ token: 'REFRESH-1', clientId: 'Einstants' });
  expect(kept()).toEqual(['OAuth-2', 'REFRESH-2']);
  expect(changed).toHaveBeenLastCalledWith('OAuth-2');
});

it('keeps the earlier refresh token when none comes; a reply without any token is a failure', async () => {
  const { server, login } = start();
  await login('anonymous');
  server.replies['POST /oauth/login'] = reply('3', ['OAuth']);
  await login('anonymous');
  expect(kept()).toEqual(['OAuth-3', 'REFRESH-1']);
  server.replies['POST /oauth/login'] = { body: { code: 'SORRY' } };
  expect(await login('anonymous')).toMatch(/^failed/);
});

it('leaves nothing after a sign-out, not even of replies that are under way', async () => {
  const { session, login } = start();
  await login('anonymous');
  const underWay = login('one-time');
  session.logout();
  expect(await underWay).toMatch(/^failed/);
  // Waits out the token's whole life, so that a refresh timer left behind would show.
  await vi.advanceTimersByTimeAsync(15 * minute);
  expect(kept()).toEqual([undefined, undefined]);
});

it('has expired when the token could not be renewed and its time is over', async () => {
  const { session, login } = start({ status: 0 });
  await login('anonymous');
  // The client works out the end from the period: 2 × 10 − 5 is minute 15, so minute 14 is still
  // in time.
  await vi.advanceTimersByTimeAsync(14 * minute);
  expect(session.hasExpired()).toBe(false);
  await vi.advanceTimersByTimeAsync(minute);
  expect(session.hasExpired()).toBe(true);
});

it('renews no token that another window has renewed', async () => {
  const { server, login } = start();
  await login('anonymous');
  const period = `${Date.now() + 20 * minute}-${Date.now() + 30 * minute}`;
  localStorage.setItem('accessTokenRefreshPeriod', period);
  // A browser sends this event only to the other windows, so the test must send it itself.
  window.dispatchEvent(new StorageEvent('storage', { key: 'accessTokenRefreshPeriod', newValue: period }));
  await vi.advanceTimersByTimeAsync(20 * minute - 1);
  // The one request is the sign-in: the first timer, due by minute 10, was replaced by one for the
  // new period.
  expect(server.requests).toHaveLength(1);
});
