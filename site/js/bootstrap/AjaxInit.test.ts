/*
 * Sends real jQuery requests to a fake server and looks at what the global hooks do with them:
 * which headers go out, when the loader shows and whose session ends after a refusal. Before each
 * test the hooks are attached and a player with `token-1` is put into the shared session; both are
 * undone when the test finishes. Tests of headers read the recorded requests, while tests of
 * refusals spy on the session timer, the alert or the games' logout.
 */
import $ from 'jquery';
import { mobileconfig } from 'site/config/MobileConfig';
import { oauthservicemanager } from 'site/externalServices/qb/js/utils/OAuthServiceManagerProxy';
import { locationservice } from 'site/js/utils/geo/GeoLocationService';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';
import { sessiontimer } from 'site/js/utils/session/SessionTimer';
import { SiteMaintenanceManager } from 'site/packages/maintenance/utils/SiteMaintenanceManager';
import { readPlayTimes } from 'site/packages/player/manageLimits/utils/playTimes';
import { fakeServer } from 'tests/fakeServer';
import { signIn } from 'tests/player';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { AjaxInit } from './AjaxInit';

beforeEach(() => {
  // `initialize` gives back the function that detaches its hooks. Without that they would pile up
  // on the one document, and a single refusal would be handled several times.
  onTestFinished(AjaxInit.initialize());
  session.playerData = { oAuthToken: 'token-1' };
  onTestFinished(() => {
    session.playerData = null;
  });
});

test.each([
  ['the platform', 'https://mock/api/v2/players', {}, 'OAuth token-1'],
  ['the content service', `${mobileconfig.cms.baseUrl}/terms.json`, {}, 'OAuth token-1'],
  ['a stranger', 'https://mock.example.com/api', {}, undefined],
  ['a caller with a token of its own', 'https://mock/api', { authorization: 'Bearer own' }, 'Bearer own'],
])('%s is told: %s', async (_name, url, headers, told) => {
  const { requests } = fakeServer({ 'GET ': {} });
  await $.ajax({ url, headers });
  // The caller's own header is written in lower case and that of the hook with a capital, so the
  // name is matched without regard to case.
  const sent = Object.entries(requests[0]?.headers ?? {}).find(([name]) => /^authorization$/i.test(name));
  expect(sent?.[1]).toBe(told);
});

test('the player sees that the platform is asked, not that a document of the app is read', async () => {
  const overlay = () => document.querySelector('[data-qb-selector="loader"]');
  fakeServer({ 'GET ': {} });
  const ask = async (url: string) => {
    const answered = $.get(url);
    // jQuery fires `ajaxSend` before `$.get` returns, so the overlay can be looked for at once. It
    // may go later than the answer comes, hence the wait before the next url is asked.
    const isShown = overlay() !== null;
    await answered;
    await vi.waitFor(() => expect(overlay()).toBeNull());
    return isShown;
  };
  expect(await ask(`${mobileconfig.cms.baseUrl}/terms.json`)).toBe(false);
  expect(await ask('https://mock/api')).toBe(true);
});

test.each([
  ['the points in the header are read anew', 'GET getqvplayerdashboard.json', EVENTS.REFRESH_USER_ACCOUNT],
  ['the session is prolonged', 'PUT token.do', EVENTS.SESSION_LOGIN_ALL_PROCESSES_COMPLETE],
])('%s without a lock on the app, even when nothing answers', async (_, request, topic) => {
  // These answers never come, so a loader shown for either request would still be there at the
  // last check.
  const silent = () => new Promise<never>(() => undefined);
  const server = fakeServer({ 'GET ': silent, 'PUT ': silent });
  signIn({ refreshToken: 'refresh-1' });
  session.sessionTimeout = Date.now() + 60_000;
  messagebus.publish(topic);
  await vi.waitFor(() => expect(server.sent).toContain(request));
  expect(document.querySelector('[data-qb-selector="loader"]')).toBeNull();
});

test.each([
  'https://mock/api/v1/carts/checkout',
  'https://games/api/v2/draw-games/wagers',
  'https://games/api/v2/draw-games/subscriptions',
  'https://games/api/v2/oauth/reauthorize',
])('the known position goes to %s', async (url) => {
  const { requests } = fakeServer({ 'POST ': {} });
  vi.spyOn(locationservice, 'findLocation').mockRejectedValue(new Error('refused'));
  // No position is known yet: the request leaves without the header, and the refused lookup does
  // not hold it up.
  await $.post(url);
  locationservice.currentPosition = {
    coords: { latitude: 41.5, longitude: -87.25, accuracy: 12 },
  } as GeolocationPosition;
  onTestFinished(() => {
    locationservice.currentPosition = undefined;
  });
  await $.post(url);
  expect(requests.map(({ headers }) => headers['X-Reported-Location'])).toEqual([undefined, '41.5,-87.25,12']);
});

// Maintenance silences a 401 but not the 400 of a lost session, since the special mode is asked
// about in the 401 branch alone. `NOT_AUTHORIZED` is not among the codes of an invalid token, so
// it ends nothing. The `PUT` row counts as a renewal, while the same url with `GET` does not.
test.each([
  { status: 401, code: 'TOKEN_NOT_VALID', result: 'expired' },
  { status: 401, code: 'NOT_AUTHORIZED', result: 'nothing' },
  { status: 401, code: 'TOKEN_NOT_VALID', inMaintenance: true, result: 'nothing' },
  { status: 401, code: 'PLAYER_NOT_FOUND', unverified: true, result: 'asked to verify' },
  { status: 400, code: 'SESSION_DOES_NOT_EXIST', inMaintenance: true, result: 'expired' },
  { status: 401, code: 'TOKEN_NOT_VALID', signedOut: true, result: 'nothing' },
  { status: 401, code: 'TOKEN_NOT_VALID', isLate: true, result: 'nothing' },
  { status: 401, code: 'TOKEN_NOT_VALID', request: 'PUT', result: 'run out' },
])(
  '$request $status $code: $result',
  async ({
    status,
    code,
    request = 'GET',
    inMaintenance = false,
    unverified = false,
    signedOut = false,
    isLate = false,
    result,
  }) => {
    let happened = 'nothing';
    vi.spyOn(sessiontimer, 'expireSession').mockImplementation((message) => {
      // A renewal that fails passes no message, any other end passes the one about a conflict;
      // that tells the two apart.
      happened = message ? 'expired' : 'run out';
    });
    vi.spyOn(globalmessagenotifier, 'showAlert').mockImplementation(() => {
      happened = 'asked to verify';
    });
    vi.spyOn(SiteMaintenanceManager, 'isMaintenanceModeInProgress').mockReturnValue(inMaintenance);
    vi.spyOn(session, 'isAuthenticated').mockReturnValue(!signedOut);
    session.accountEmailVerificationNeeded = unverified;
    fakeServer({ [`${request} `]: { status, body: { code } } });
    const answered = $.ajax({ type: request, url: 'https://mock/api/v1/token.do' });
    // By now `ajaxSend` has noted `token-1` for this request. With `token-2` in the session the
    // two differ when the reply arrives, which marks it as late.
    if (isLate) session.playerData = { oAuthToken: 'token-2' };
    await expect(Promise.resolve(answered)).rejects.toMatchObject({ status });
    session.accountEmailVerificationNeeded = false;
    expect(happened).toBe(result);
  },
);

test('the session goes on where its own limits are refused after the sign-in, but not on their page', async () => {
  const end = vi.spyOn(sessiontimer, 'expireSession').mockReturnValue();
  const server = fakeServer({ 'GET session-limits': { status: 400, body: { code: 'SESSION_DOES_NOT_EXIST' } } });
  vi.useFakeTimers();
  signIn();
  // Time enough for the request that follows the sign-in to go out and be refused. The count at
  // the end covers this refusal and the next, so one call means that just one of them ended the
  // session.
  await vi.advanceTimersByTimeAsync(10_000);
  expect(server.sent).toEqual(['GET session-limits']);
  await expect(readPlayTimes()).rejects.toThrow();
  expect(end).toHaveBeenCalledOnce();
});

test("a refusal of the instant games ends their own sign-in, not the player's", async () => {
  signIn();
  const ofGames = vi.spyOn(oauthservicemanager, 'oAuthLogout');
  const ofPlayer = vi.spyOn(sessiontimer, 'expireSession').mockReturnValue();
  fakeServer({ 'GET ': { status: 401, body: { code: 'TOKEN_NOT_VALID' } } });
  // A refusal is turned into a success, as awaiting the rejection would stop the test before the
  // counts are compared.
  const ask = (path: string) => $.get(`https://mock/api/${path}`).then(null, () => $.Deferred().resolve());
  await ask('v2/einstant-games/catalog');
  expect([ofGames.mock.calls.length, ofPlayer.mock.calls.length]).toEqual([1, 0]);
  // Here `carts/1` stands between the version and `einstant-games`, so the url is taken for the
  // platform's. The counts add up: the games' logout stays at 1 and the player's end goes from 0
  // to 1.
  await ask('v2/carts/1/einstant-games/wagers');
  expect([ofGames.mock.calls.length, ofPlayer.mock.calls.length]).toEqual([1, 1]);
});
