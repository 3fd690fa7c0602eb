/*
 * Drives the shared session and its timer with a fake clock against a fake server, and judges them
 * by the popups, the redirect, the token requests and whether somebody is still signed in. A test
 * signs in through `enter`, moves the clock with `pass` and then looks at the outcome. Limits from
 * `limitPlay` have to be in place before the request that reads them. Session and timer are shared
 * by the tests, so a sign-out after each one has to end what it began.
 */
import { SessionRemainingLimitsModel } from 'site/externalServices/qb/js/models/SessionRemainingLimitsModel';
import { layOverServices } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { appendHtml } from 'site/js/utils/common/dom';
import { html } from 'site/js/utils/common/html';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { NetworkConnectionManager } from 'site/packages/networkConnection/utils/NetworkConnectionManager';
import { type FakeReplies, type FakeReply, fakeServer } from 'tests/fakeServer';
import { signInReplies, tokens } from 'tests/player';
import { beforeEach, expect, it, onTestFinished, vi } from 'vitest';
import { beforeSignOut } from './beforeSignOut';
import { session } from './Session';
import { sessiontimer } from './SessionTimer';

const second = 1000;
const minute = 60 * second;
const hour = 60 * minute;

/** The names of the popups asked for. */
let popups: string[];

/**
 * The async variant also lets promise callbacks run between timers, so replies arrive while the
 * clock moves.
 */
const pass = (time: number) => vi.advanceTimersByTimeAsync(time);

const login = () => session.login('alex.miller', 'Secret-4711');

/** The token lives for `lifetime`; the next one for an hour. Gives how often it was asked for. */
const enter = async (lifetime = 48 * hour, signIn: () => unknown = login, replies: FakeReplies = {}) => {
  // `replies` is spread last, so a test's own answer replaces the default for the same request.
  const server = fakeServer({
    ...signInReplies,
    'POST token.do': { body: tokens('access-1', lifetime) },
    'PUT token.do': () => ({ body: tokens('access-2', hour) }),
    ...replies,
  });
  const signedIn = signIn();
  // The clock must move before the sign-in is awaited, as no fake timer fires by itself. This step
  // also runs the timer's first check, which is set without a delay.
  await pass(0);
  await signedIn;
  return () => server.sent.filter((request) => request === 'PUT token.do').length;
};

/** What the platform says is left of the player's limits. */
const limitPlay = (remainingSessionLimit: number, remainingDailyLimit = 24 * hour) => {
  const model = new SessionRemainingLimitsModel({
    remainingSessionLimit: String(remainingSessionLimit),
    remainingDailyLimit: String(remainingDailyLimit),
  });
  const reply = { model, response: undefined, options: {} };
  onTestFinished(layOverServices(() => ({ getRemainingSessionLimits: async () => reply })));
};

// The returned function is the teardown that vitest runs after the test.
beforeEach(() => {
  vi.useFakeTimers();
  popups = [];
  messagebus.subscribe(EVENTS.OPEN_POPUP, popups, ({ popupClass }) => popups.push(popupClass));
  vi.spyOn(navutils, 'redirect').mockReturnValue();
  return () => session.logout(true);
});

const restart = async () => {
  await login();
  // Without these values `timeLeft` parses to NaN and gives infinity, so the limits read by the
  // first sign-in cannot end the session.
  session.sessionCheck = {};
  const fail = () => Promise.reject(new Error('silent'));
  onTestFinished(layOverServices(() => ({ getRemainingSessionLimits: fail })));
  session.loginWithToken(undefined);
};

it.each([
  ['a typed or biometric sign-in', true, login],
  ['an automatic one without an access list', true, restart],
  ['one by push id', false, () => session.loginPlm('push-1', 'Android')],
])('after %s a session of 15 minutes is prolonged: %s', async (_, isProlonged, signIn) => {
  // The token is exchanged after 12 minutes, when 3 are left, and the new one lasts beyond minute
  // 20. After a push id the check stops before it renews anything.
  const renewals = await enter(15 * minute, signIn);
  await pass(20 * minute);
  expect([renewals(), session.isAuthenticated()]).toEqual([Number(isProlonged), isProlonged]);
});

// The warning time is inclusive: 180,000 ms left renews at the first check, 180,001 ms does not
// yet.
it.each([
  [180, 1],
  [180.001, 0],
])('with %d s left it gets a new token: %d', async (left, expected) => {
  const renewals = await enter(left * second);
  expect(renewals()).toBe(expected);
});

it('signs out at the very end of a session that cannot be prolonged, and says so once', async () => {
  // Checks run at 0, 5 and 7 seconds, because the wait is cut to what the token has left. The
  // failed renewals are caught and do not end the session early.
  await enter(7 * second, login, { 'PUT token.do': { status: 500 } });
  await pass(6.9 * second);
  expect(session.isAuthenticated()).toBe(true);
  await pass(0.2 * second);
  expect(session.playerData).toBeNull();
  expect(navutils.redirect).toHaveBeenCalledWith('#logout/expire');
  await pass(minute);
  expect(popups).toEqual(['sessionExpiration']);
});

it('tells of an end without network when that is back, once', async () => {
  await enter(7 * second, login, { 'PUT token.do': { status: 500 } });
  NetworkConnectionManager.hasNetworkAccess = true;
  await pass(8 * second);
  expect([session.playerData, popups]).toEqual([null, []]);
  NetworkConnectionManager.hasNetworkAccess = false;
  // The first event publishes the popup that was held back and clears it, so the second finds
  // nothing to tell.
  for (let time = 0; time < 2; time++) messagebus.publish(EVENTS.NETWORK_NO_CONNECTION_MODE_OFF);
  expect(popups).toEqual(['sessionExpiration']);
});

it.each([
  ['session', 7 * second, hour],
  ['day', hour, 7 * second],
])('ends the session when the play time of the %s is used up', async (_, ofSession, ofDay) => {
  limitPlay(ofSession, ofDay);
  await enter();
  // The smallest limit decides. After the check at 5 seconds the next wait is the 2 seconds left,
  // so the end comes to the millisecond.
  await pass(7 * second - 1);
  expect(session.isAuthenticated()).toBe(true);
  await pass(1);
  expect(session.playerData).toBeNull();
  expect(popups).toEqual(['sessionLimitsExceeded']);
});

it('learns of the play time with the next token when the start had no answer', async () => {
  await enter(15 * minute, restart);
  // Laid over after the failing service, this answers when the renewal at 12 minutes loads the
  // access list again. The minute is long used up by then, so the next check ends the session.
  limitPlay(minute);
  await pass(12 * minute);
  expect(session.isAuthenticated()).toBe(true);
  await pass(minute);
  expect(popups).toEqual(['sessionLimitsExceeded']);
});

/** The player's own, beside the platform's maximum. */
const sessionLimit = (singleSessionLimit: unknown, maxSingleSessionLimit: number | null = 23 * hour) => ({
  body: { singleSessionLimit, maxSingleSessionLimit },
});

// An own limit counts from one minute upwards and strictly below the maximum; a null maximum sets
// no bound. 'soon' becomes NaN, which fails both comparisons.
it.each<[string, boolean, FakeReply]>([
  ['of two minutes', true, sessionLimit(2 * minute)],
  ['where the platform has no maximum', true, sessionLimit(2 * minute, null)],
  ['that is the maximum', false, sessionLimit(2 * minute, 2 * minute)],
  ['under a minute', false, sessionLimit(minute - 1)],
  ['that is no number', false, sessionLimit('soon')],
  ['that cannot be read', false, { status: 500 }],
])("a player's own limit %s ends the session: %s", async (_, isEnded, reply) => {
  await enter(48 * hour, login, { 'GET session-limits': reply });
  await pass(2 * minute - 1);
  expect(session.isAuthenticated()).toBe(true);
  await pass(1);
  expect(popups).toEqual(isEnded ? ['sessionLimitsExceeded'] : []);
});

it('an own limit that comes late counts from the sign-in, and only for whom it was read', async () => {
  const answers: ((reply: FakeReply) => void)[] = [];
  const enterSlowly = async () => {
    await enter(48 * hour, login, { 'GET session-limits': () => new Promise((resolve) => answers.push(resolve)) });
    await pass(10 * second);
  };
  await enterSlowly();
  await session.logout(true);
  await enterSlowly();
  // This answer belongs to the sign-in that has ended; if it were applied, the present session
  // would end after two minutes.
  answers[0]?.(sessionLimit(2 * minute));
  await pass(3 * minute);
  expect(session.isAuthenticated()).toBe(true);
  // At 3:10 the two minutes are already over, counted from the sign-in, so the next check, at most
  // 5 seconds away, ends the session.
  answers[1]?.(sessionLimit(2 * minute));
  await pass(5 * second);
  expect(popups).toEqual(['sessionLimitsExceeded']);
  await enterSlowly();
  await pass(3 * minute);
  expect(session.isAuthenticated()).toBe(true);
});

it('an own limit that another phone has set holds from the next token on, also when it cannot be read again', async () => {
  // The first value equals the maximum and so sets no limit. Renewals at 2 and 4 minutes read
  // again: one gets the five minutes, the other a failure that must leave them in force.
  const limits = [sessionLimit(23 * hour), sessionLimit(5 * minute)];
  await enter(5 * minute, login, {
    'PUT token.do': () => ({ body: tokens('access-2', 5 * minute) }),
    'GET session-limits': () => limits.shift() ?? { status: 500 },
  });
  await pass(5 * minute - 1);
  expect([limits.length, session.isAuthenticated()]).toEqual([0, true]);
  await pass(1);
  expect(popups).toEqual(['sessionLimitsExceeded']);
});

it('asks for no own limit of a guest', async () => {
  session.voucherLogin();
  await enter(48 * hour, login, { 'GET session-limits': sessionLimit(2 * minute) });
  // Had the limit of two minutes been read, the session would be over by now.
  await pass(3 * minute);
  expect(session.isAuthenticated()).toBe(true);
});

it('leaves a player alone who has signed out', async () => {
  await enter();
  await pass(second);
  await session.logout(true);
  await pass(minute);
  expect(popups).toEqual([]);
});

it('expires a refused session once, and the next one again', async () => {
  await enter();
  sessiontimer.expireSession('refused');
  // The first call has already removed the player data, so this one returns early.
  sessiontimer.expireSession('refused');
  expect(popups).toHaveLength(1);
  await enter();
  sessiontimer.expireSession('refused');
  expect(popups).toHaveLength(2);
});

it.each([
  ['has closed what tells of it', () => messagebus.publish(EVENTS.POPUP_HAS_CLOSED, { popupName: 'alert' }), second],
  ['has left the receipt', () => history.replaceState(null, '', '#faq'), second],
  ['has had a minute for it', () => undefined, minute],
])('a purchase comes to its end first, and the player %s', async (_, read, time) => {
  limitPlay(minute);
  await enter();
  let tell = () => {};
  const told = beforeSignOut(
    () =>
      new Promise<void>((resolve) => {
        // The purchase is called synchronously, so `tell` is set before the clock moves.
        tell = resolve;
      }),
  );
  await pass(2 * minute);
  tell();
  await told;
  // Half of the reading minute: the play time ran out long ago, but the end still waits while the
  // route stays the same.
  await pass(30 * second);
  expect([session.isAuthenticated(), popups]).toEqual([true, []]);
  read();
  await pass(time);
  expect([session.playerData, popups]).toEqual([null, ['sessionLimitsExceeded']]);
});

// Setting the system time moves the date without firing timers, as when a phone sleeps through the
// token's end.
it.each([
  ['as it could not be renewed', 500, () => pass(11 * minute)],
  ['as the phone slept', 200, async () => void vi.setSystemTime(Date.now() + hour)],
])('lets the player read how a purchase has ended whose token has run out meanwhile, %s', async (_, status, last) => {
  await enter(10 * minute, login, { 'PUT token.do': { status, body: tokens('access-2', hour) } });
  const isThere = await beforeSignOut(async () => {
    await last();
    return session.isAuthenticated();
  });
  expect(isThere).toBe(true);
  sessiontimer.expireSession('refused');
  expect([session.isAuthenticated(), popups]).toEqual([true, []]);
  // With status 200 a new token arrives during the reading time, yet the session still ends: once
  // a check has seen the token run out, `#isOver` stays set until the next start.
  await pass(minute + second);
  expect([session.isAuthenticated(), popups]).toEqual([false, ['sessionExpiration']]);
});

it('counts down the play time in the header where there is a place for it', async () => {
  appendHtml(
    document.body,
    html`<div hidden><p id="headerSessionTimerWrapper"><b id="headerSessionTimer"></b></p></div>`,
  );
  const shown = () => document.querySelector('#headerSessionTimer')?.textContent;
  limitPlay(hour);
  await enter();
  // Hours appear only above one hour in total, so exactly one hour reads 60:00.
  expect(shown()).toBe('60:00');
  await pass(61 * second);
  expect(shown()).toBe('58:59');
  limitPlay(hour + second);
  await session.loadAccessList();
  // A running countdown keeps the end it was started with; the event makes it work that out anew.
  // The full 01:00:01 shows that play time counts afresh from the loading.
  messagebus.publish(EVENTS.HEADER_UPDATE_SESSION_TIMER);
  expect(shown()).toBe('01:00:01');
  await session.logout(true);
  await enter(48 * hour, login, { 'GET session-limits': sessionLimit(30 * minute) });
  // The own limit is read 5 seconds after the sign-in and restarts the countdown: 30:00 less those
  // 5 seconds.
  await pass(5 * second);
  expect(shown()).toBe('29:55');
});
