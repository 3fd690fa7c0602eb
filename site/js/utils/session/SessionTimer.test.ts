import { appendHtml } from 'site/js/utils/common/dom';
import { html } from 'site/js/utils/common/html';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { store } from 'site/js/utils/common/store';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { fakeServer } from 'tests/fakeServer';
import { signInReplies, tokens } from 'tests/player';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { session } from './Session';
import { sessiontimer } from './SessionTimer';

const second = 1000;
const hour = 3600 * second;

/** The names of the popups asked for. */
let popups: string[];

const signIn = (lifetime: number) => session._handleLogin(tokens('access-1', lifetime), true);

beforeEach(() => {
  vi.useFakeTimers();
  popups = [];
  messagebus.subscribe(EVENTS.OPEN_POPUP, popups, ({ popupClass }) => popups.push(popupClass));
  vi.spyOn(navutils, 'redirect').mockReturnValue();
});
afterEach(async () => {
  sessiontimer.stop();
  await session.logout(true);
});

it.each([
  [180, true],
  [180.001, false],
])('with %d s left it gets a new token: %s', async (left, isRefreshed) => {
  const server = fakeServer({ ...signInReplies, 'PUT token.do': { body: tokens('access-2', hour) } });
  signIn(left * second);
  sessiontimer.start();
  // Shorter than the pause before the second check.
  await vi.advanceTimersByTimeAsync(0);
  expect(server.sent).toEqual(isRefreshed ? ['PUT token.do'] : []);
  expect(session.getPlayerData()?.oAuthToken).toBe(isRefreshed ? 'access-2' : 'access-1');
});

it('signs out at the very end of a session that cannot be prolonged, and says so once', async () => {
  fakeServer({ 'PUT token.do': { status: 500 } });
  signIn(7 * second);
  sessiontimer.start();
  await vi.advanceTimersByTimeAsync(6.9 * second);
  expect(session.isAuthenticated()).toBe(true);
  await vi.advanceTimersByTimeAsync(0.2 * second);
  expect(session.playerData).toBeNull();
  expect(navutils.redirect).toHaveBeenCalledWith('#logout/expire');
  await vi.advanceTimersByTimeAsync(60 * second);
  expect(popups).toEqual(['sessionExpiration']);
});

it('ends the session when the play time reaches its limit', async () => {
  signIn(48 * hour);
  store.set('loginTime', Date.now() - 24 * hour + 7 * second);
  sessiontimer.start();
  await vi.advanceTimersByTimeAsync(7 * second - 1);
  expect(session.isAuthenticated()).toBe(true);
  await vi.advanceTimersByTimeAsync(1);
  expect(session.playerData).toBeNull();
  expect(popups).toEqual(['sessionLimitsExceeded']);
});

it('leaves a player alone who has signed out', async () => {
  signIn(hour);
  sessiontimer.start();
  await vi.advanceTimersByTimeAsync(second);
  await session.logout(true);
  await vi.advanceTimersByTimeAsync(60 * second);
  expect(popups).toEqual([]);
});

it('expires a refused session once, and the next one again', async () => {
  signIn(hour);
  await Promise.all([sessiontimer.expireSession(), sessiontimer.expireSession()]);
  expect(popups).toHaveLength(1);
  signIn(hour);
  await sessiontimer.expireSession();
  expect(popups).toHaveLength(2);
});

describe('the deadline', () => {
  it.each([
    ['the token', hour, hour],
    ['the play time', 48 * hour, 24 * hour],
  ])('is the end of %s when that comes first', async (_, lifetime, expected) => {
    signIn(lifetime);
    const signedIn = Date.now();
    sessiontimer.start();
    await vi.advanceTimersByTimeAsync(0);
    expect(sessiontimer._getSessionExpirationTime()?.getTime()).toBe(signedIn + expected);
  });

  it('counts down in the header where there is a place for it', async () => {
    appendHtml(
      document.body,
      html`<div hidden><p id="headerSessionTimerWrapper"><b id="headerSessionTimer"></b></p></div>`,
    );
    const shown = () => document.querySelector('#headerSessionTimer')?.textContent;
    signIn(hour);
    sessiontimer.start();
    await vi.advanceTimersByTimeAsync(0);
    expect(shown()).toBe('60:00');
    await vi.advanceTimersByTimeAsync(61 * second);
    expect(shown()).toBe('58:59');
    store.set('loginTime', Date.now() - 2 * hour);
    messagebus.publish(EVENTS.HEADER_UPDATE_SESSION_TIMER);
    expect(shown()).toBe('00:58:59');
  });
});
