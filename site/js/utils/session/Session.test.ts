/*
 * Takes the one shared `session` through sign-in, restart, token renewal, sign-out and permission
 * questions, while `fakeServer` supplies the platform's replies. Tests that need an unusual reply
 * spread it over `signInReplies`, and the replies must stand before the call that asks for them.
 * The results are read in three places: what `session` hands out, what the phone's storage holds
 * and which topics the message bus has carried. As `session` outlives a single test, the sign-out
 * after each one is what keeps a player from leaking into the next.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { externalservicemanager, layOverServices } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { shoppingcartmanager } from 'site/game/flows/shoppingCart/utils/ShoppingCartManager';
import { startGameKit } from 'site/js/bootstrap/gameKit';
import { store } from 'site/js/utils/common/store';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { type FakeReply, fakeServer } from 'tests/fakeServer';
import { signIn, signInReplies, tokens } from 'tests/player';
import { afterEach, describe, expect, it, onTestFinished, vi } from 'vitest';
import { ACCESS, session } from './Session';

/**
 * Call it before the step to be watched, since the count of the handler starts with the
 * subscription.
 */
const heard = (topic: string) => {
  const handler = vi.fn();
  messagebus.subscribe(topic, {}, handler);
  return handler;
};

const failed = { status: 500, body: { code: 'SYSTEM_UNAVAILABLE' } };

// With `true` no `DELETE token.do` goes out, so a test need not provide a reply for it. The
// promise is returned so that the next test waits for the sign-out.
afterEach(() => session.logout(true));

describe('signing in', () => {
  it('loads the player and keeps the sign-in on the phone', async () => {
    fakeServer(signInReplies);
    const complete = heard(EVENTS.SESSION_LOGIN_ALL_PROCESSES_COMPLETE);
    await session.login('alex.miller', 'Secret-4711');

    expect(complete).toHaveBeenCalledOnce();
    expect(session.isAuthenticated()).toBe(true);
    expect(session.getPlayerData()).toMatchObject({
      firstName: 'Alex',
      postalCode: '60601',
      registrationLevelName: 'full',
      acceptedTermsAndConditionsDate: 1_700_000_000_000,
      balance: 20_832,
      winningAmount: 20_832,
      accountModel: { PointsBalance: 300 },
    });
    // `getPlayerData` replaces the record in memory by the stored one, so a change that `session`
    // does not save is lost at the next read.
    expect(store.get(`${mobileconfig.appName}-playerData`)).toEqual(session.playerData);
    // A new `Session` takes up the kept player only if this entry exists. Its name is known once
    // `loadPlayerInfo` has the reply.
    expect(store.get('QvappToken')).toMatchObject({ name: 'Alex', tokenExpiry: session.playerData?.tokenExpiry });
  });

  it('writes no password and no token to the log', async () => {
    const lines: unknown[] = [];
    for (const level of ['log', 'info', 'debug', 'warn', 'error'] as const) {
      vi.spyOn(console, level).mockImplementation((...values) => void lines.push(...values));
    }
    fakeServer(signInReplies);
    await session.login('alex.miller', 'Secret-4711');
    await session.refreshSessionTimeout();
    await session.logout();
    // Without any line the check below would pass and prove nothing.
    expect(lines.length).toBeGreaterThan(0);
    expect(JSON.stringify(lines)).not.toMatch(/Secret-4711|access-\d|code-1/);
  });

  // The profile fails latest: `_handleLogin` has stored the tokens by then, and the `catch` in
  // `login` has to clear them again.
  it.each([
    ['the profile cannot be read', { 'GET userprofile.do': failed }],
    ['the platform gives no access token', { 'POST token.do': { body: tokens().slice(0, 1) } }],
    ['the platform gives no token at all', { 'POST token.do': { body: 'null' } }],
  ])('leaves nobody signed in when %s, and keeps the cart and where to go after the next try', async (_, replies) => {
    fakeServer({ ...signInReplies, ...replies });
    // A failed sign-in goes through `#signOut` and not `logout`, because `logout` would reset the
    // navigation and leave the cart.
    navmanager.loginSuccessfulUrl = '#myAccount';
    shoppingcartmanager.id = 'filled';
    // It would take away what the visitor has begun.
    const signedOut = heard(EVENTS.SESSION_LOGOUT_COMPLETE);
    await expect(session.login('alex.miller', 'Secret-4711')).rejects.toThrow(/contact customer support/);
    expect(signedOut).not.toHaveBeenCalled();
    expect(session.isAuthenticated()).toBe(false);
    expect(session.getPlayerData()).toBeNull();
    expect([navmanager.loginSuccessfulUrl, shoppingcartmanager.id]).toEqual(['#myAccount', 'filled']);
  });

  it('does not wait for balances and points, which show when they come', async () => {
    // The executor of the promise runs at once, so `answer` is the real `resolve` before anyone
    // can call it.
    let answer: (reply: FakeReply) => void = () => {};
    const late = new Promise<FakeReply>((resolve) => {
      answer = resolve;
    });
    fakeServer({ ...signInReplies, 'GET getqvplayerdashboard.json': () => late });
    await session.login('alex.miller', 'Secret-4711');
    expect(session.getPlayerData()).toMatchObject({ firstName: 'Alex' });
    // `login` publishes this topic only if the account was still missing at its end, and then
    // after the account has been read.
    const refreshed = heard(EVENTS.DRAW_GAME_REFRESH_PAGE);
    answer(signInReplies['GET getqvplayerdashboard.json']);
    await vi.waitFor(() => expect(refreshed).toHaveBeenCalledOnce());
    expect(session.getPlayerData()).toMatchObject({ balance: 20_832 });
  });

  it('of two sign-ins under way the one that was begun last counts', async () => {
    // The request's body travels inside the `authCode` to the token request, so the token given
    // out tells whose sign-in it came from.
    fakeServer({
      ...signInReplies,
      'POST playerlogin.do': ({ body }) => ({ body: [{ authCode: JSON.stringify(body) }] }),
      'POST token.do': ({ body }) => ({ body: tokens(JSON.stringify(body).includes('guest') ? 'guest' : 'player') }),
    });
    // Both calls set `#attempt` before they first wait. The second overwrites the first, so the
    // guest's reply finds a foreign attempt and throws before it touches the player's data.
    const guest = session.login('guest', 'Secret-4711');
    const player = session.login('player', 'Secret-4711');
    await expect(guest).rejects.toThrow();
    await player;
    expect(session.getPlayerData()?.oAuthToken).toBe('player');
  });

  it('does not mind a balance that is not there', async () => {
    // `balances` itself is there, so `loadPlayerAccount` does not return early and both sums are
    // asked of the model.
    fakeServer({ ...signInReplies, 'GET getqvplayerdashboard.json': { body: { balances: { default: null } } } });
    await session.login('alex.miller', 'Secret-4711');
    expect(session.getPlayerData()).toMatchObject({ balance: 0, winningAmount: 0 });
  });

  // Up to 15 characters a name stays whole: "Bartholomew-Jay" has exactly 15. "Bartholomew-John"
  // has 16 and is cut to its first 14 plus the dots. An empty first name gives way to the user
  // name, shortened alike, while `fullUserName` stays uncut.
  it.each([
    ['Bartholomew-Jay', 'Bartholomew-Jay'],
    ['Bartholomew-John', 'Bartholomew-Jo...'],
    [4711, '4711'],
    ['', 'alexander-mill...'],
  ])('calls a player with the first name "%s" "%s"', async (firstName, shown) => {
    fakeServer({
      ...signInReplies,
      'GET userinfo.do': { body: { firstName } },
      'GET userprofile.do': { body: { userName: 'alexander-miller' } },
    });
    await session.login('alexander-miller', 'Secret-4711');
    expect(session.getPlayerData()).toMatchObject({ firstName: shown, fullUserName: 'alexander-miller' });
  });
});

describe('after a restart', () => {
  it('the player counts as one in instant games too, and as self-excluded, until the sign-out', async () => {
    onTestFinished(
      layOverServices((real) => ({
        // Adds the exclusion to the real reply, so that the other limits in it remain.
        async getRemainingSessionLimits() {
          const reply = await real.getRemainingSessionLimits();
          reply?.model.set('acl', { self_excluded: true });
          return reply;
        },
      })),
    );
    startGameKit();
    fakeServer({ 'POST loginOneTime': { body: tokens() }, 'POST v1/oauth/login': { body: tokens('kit-1') } });
    signIn();
    // Only `loadAccessList` can set this flag, and its reply comes later than `signIn` returns.
    await vi.waitFor(() => expect(session.isSelfExcluded).toBe(true));
    expect(await externalservicemanager.getEinstantsOAuthToken()).toMatchObject({ lastLoginAnonymous: false });
    await session.logout(true);
    expect(await externalservicemanager.getEinstantsOAuthToken()).toMatchObject({ lastLoginAnonymous: true });
    expect([session.isSelfExcluded, session.ACLConfigurations]).toEqual([false, undefined]);
  });

  // Only names that the record contains are turned into text: 4711 becomes "4711" and null becomes
  // empty, but no `lastName` appears. A record that is no object counts as no player.
  it.each([
    [
      { firstName: 4711, userName: null },
      { firstName: '4711', userName: '' },
    ],
    ['Alex', null],
  ])('a kept record %j reads %j', (kept, read) => {
    signIn();
    // Has to follow `signIn`: `getPlayerData` looks into the store only while there is a player in
    // memory.
    store.set(`${mobileconfig.appName}-playerData`, kept);
    expect(session.getPlayerData()).toEqual(read);
  });
});

describe('signing out', () => {
  it.each([
    ['the player', () => session.logout()],
    ['the end of the session', () => session.logout(true)],
  ])('by %s takes the tokens of the instant games along, also unconfirmed', async (_by, signOut) => {
    startGameKit();
    const kit = { 'POST loginOneTime': { body: tokens() }, 'POST v1/oauth/login': { body: tokens('kit-1') } };
    fakeServer({ ...signInReplies, ...kit, 'DELETE token.do': { status: 500 } });
    await session.login('alex.miller', 'Secret-4711');
    await externalservicemanager.getEinstantsOAuthToken();
    const left = () => ['accessToken', 'refreshToken', 'accessTokenRefreshPeriod'].filter((key) => localStorage[key]);
    expect(left()).toHaveLength(3);
    // Not awaited on purpose: the tokens must be gone before the platform answers. Its refusal
    // must not reject the promise either, which the last line waits for.
    const answered = signOut();
    expect(left()).toEqual([]);
    await answered;
  });

  it('removes what belongs to the player and leaves the rest', async () => {
    const server = fakeServer(signInReplies);
    await session.login('alex.miller', 'Secret-4711');
    store.set(`${mobileconfig.appName}-rememberMe`, true);
    store.set('deviceUid', 'phone-1');
    const complete = heard(EVENTS.SESSION_LOGOUT_COMPLETE);

    // The local part of the sign-out is done when the call returns; only the platform's answer is
    // still open.
    const answered = session.logout();
    expect(complete).toHaveBeenCalledOnce();
    expect(session.isAuthenticated()).toBe(false);
    expect(JSON.stringify({ ...localStorage })).not.toMatch(/access-1|Alex|sessionTimeout|loginTime/);
    expect(store.get(`${mobileconfig.appName}-rememberMe`)).toBe(true);
    expect(store.get('deviceUid')).toBe('phone-1');
    await answered;
    expect(server.sent).toContain('DELETE token.do');
  });

  it('drops replies that come too late', async () => {
    fakeServer(signInReplies);
    await session.login('alex.miller', 'Secret-4711');
    // The three capture the current stay as they start, and the sign-out replaces it. Two of them
    // then reject and `loadPlayerAccount` just returns, hence `allSettled`.
    const late = Promise.allSettled([
      session.loadPlayerInfo(),
      session.loadPlayerAccount(),
      session.refreshSessionTimeout(),
    ]);
    await session.logout(true);
    await late;
    expect(session.playerData).toBeNull();
    expect(JSON.stringify({ ...localStorage })).not.toMatch(/access-\d|Alex/);
  });
});

it('keeps the last balances when the account cannot be read', async () => {
  const server = fakeServer(signInReplies);
  await session.login('alex.miller', 'Secret-4711');
  server.replies = { 'GET getqvplayerdashboard.json': failed };
  // Values of "N/A" never replace older ones in `accountModel`, and without `balances` in the
  // reply the balance is not touched.
  await session.loadPlayerAccount();
  expect(session.getPlayerData()).toMatchObject({ balance: 20_832, accountModel: { PointsBalance: 300 } });
});

it('goes on with the next token, also over a restart', async () => {
  fakeServer({ ...signInReplies, 'PUT token.do': { body: tokens('access-2', 1_800_000) } });
  await session.login('alex.miller', 'Secret-4711');
  const end = session.getSessionExpirationTime() ?? 0;
  // A mark that would be overwritten if the renewal restarted the play time, as `loadAccessList`
  // does with `Date.now()`.
  store.set('loginTime', 1);
  await session.refreshSessionTimeout();
  expect(session.getPlayerData()).toMatchObject({ oAuthToken: 'access-2', refreshToken: 'refresh-access-2' });
  // The end is counted anew from the phone's clock plus the lifetime of the new token, not added
  // to the old end.
  expect(session.getSessionExpirationTime()).toBeGreaterThan(end + 800_000);
  expect(store.get('loginTime')).toBe(1);
  expect(store.get('QvappToken')).toMatchObject({ name: 'Alex', tokenExpiry: session.playerData?.tokenExpiry });
});

it('makes no player of a push-id visitor at the next start', async () => {
  fakeServer(signInReplies);
  await session.loginPlm('push-1', 'Android');
  // Renewal writes the start token too, so `convenienceLogin` has to hold it back here as well as
  // at the sign-in.
  await session.refreshSessionTimeout();
  expect(session.getPlayerData()?.oAuthToken).toBe('access-2');
  expect(store.has('QvappToken')).toBe(false);
});

it('marks a player alike at each sign-in, another one otherwise, and names nobody', () => {
  const marks = ['alex.miller', 'alex.miller', 'sam'].map((fullUserName) => {
    signIn({ fullUserName });
    return session.playerMark();
  });
  expect(marks[0]).toBe(marks[1]);
  expect(marks[0]).not.toBe(marks[2]);
  expect(marks.join()).not.toMatch(/alex|sam/);
  // With nobody in memory the store is not consulted, so the record still kept there gives no
  // mark.
  session.playerData = null;
  expect(session.playerMark()).toBeUndefined();
});

describe('permissions', () => {
  // Functions, so that a sign-in starts only after the test has set up its replies.
  const players = {
    visitor: () => undefined,
    full: () => session.login('alex.miller', 'Secret-4711'),
    light: () => session.login('light.player', 'Secret-4711'),
    'push-id': () => session.loginPlm('push-1', 'Android'),
    ended: async () => {
      await session.login('light.player', 'Secret-4711');
      // The time in memory goes before the stored one. The player's data stays, yet its level no
      // longer counts, which is why even "light" is denied.
      session.sessionTimeout = Date.now() - 1;
    },
  };
  const { granted, signInNeeded, upgradeNeeded, denied } = ACCESS;

  // One sufficient name is enough: a light player passes "light full" but needs an upgrade for
  // "full" alone. Signed out, only a request that includes "Logged" leads to the sign-in.
  it.each([
    ['visitor', { View: granted, Edit: denied, Logged: signInNeeded, full: denied }],
    ['full', { View: granted, Edit: granted, Logged: granted, full: granted, 'light full': granted }],
    ['light', { Edit: granted, Logged: granted, full: upgradeNeeded, 'light full': granted }],
    ['push-id', { View: granted, Edit: denied, Logged: signInNeeded }],
    ['ended', { View: granted, Edit: denied, Logged: signInNeeded, light: denied, full: denied }],
  ] as const)('of a player who is "%s"', async (player, expected) => {
    // The level in the profile decides, not the user name. A visitor and a push-id sign-in never
    // read it.
    const registrationLevel = player === 'full' ? 2 : 5;
    fakeServer({
      ...signInReplies,
      'GET userprofile.do': { body: { userName: 'alex.miller', registrationLevel } },
    });
    await players[player]();
    expect(session.hasPermission()).toBe(granted);
    const answers = Object.keys(expected).map((required) => [required, session.hasPermission(required)]);
    expect(Object.fromEntries(answers)).toEqual(expected);
  });
});
