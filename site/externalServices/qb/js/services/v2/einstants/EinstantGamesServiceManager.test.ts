/*
 * Runs the two instant-game services against a fake server and checks what they send and how they
 * read the replies. Before each test the token lookup is mocked with a signed-in player; tests
 * that need a visitor or a failing sign-in override that mock. Fake replies are keyed by method
 * and a part of the address. State that outlives a call, such as the suspended flag and the stored
 * counts, is set and read directly.
 */
import type { EinstantGame } from 'site/externalServices/qb/js/models/EinstantRevealSummary';
import { oauthservicemanager } from 'site/externalServices/qb/js/utils/OAuthServiceManagerProxy';
import { ServiceError } from 'site/externalServices/qb/js/utils/Reply';
import { RevealManager } from 'site/game/common/utils/RevealManager';
import { AjaxInit } from 'site/js/bootstrap/AjaxInit';
import { store } from 'site/js/utils/common/store';
import { messages } from 'site/nls/messages';
import { type FakeReplies, fakeServer } from 'tests/fakeServer';
import { beforeEach, expect, it, onTestFinished, vi } from 'vitest';
import { EinstantGamesServiceManager } from './EinstantGamesServiceManager';
import { EinstantsServiceManager } from './EinstantsServiceManager';

const signedIn = { token: 'kit-1', lastLoginAnonymous: false, isEinstantsOAuthLogged: true as const };
const getToken = () => vi.spyOn(oauthservicemanager, 'getEinstantsOAuthToken');

// The mock is itself a function, and Vitest calls a function returned from beforeEach as cleanup,
// so void keeps it from being returned.
beforeEach(() => void getToken().mockResolvedValue(signedIn));

/**
 * The two numbers differ so that a purchase sent with id instead of versionId would show.
 */
const game = { id: 480, versionId: 498, price: 100, gameSystem: 'DRN' } as EinstantGame;
const { placeEinstanceWager, getEinstanceUnfinishedWagers } = EinstantGamesServiceManager;

// Systems are looked up by number ('2' gives 'rgs') or else put in lower case, and null gives an
// empty header that is still sent. Without a price of its own the game costs what its prize
// details say, here 75.
it.each([
  { changes: {}, system: 'drn', amount: 100 },
  { changes: { gameSystem: '2', externalId: 'x7' }, system: 'rgs', amount: 100 },
  { changes: { gameSystem: 'Other' }, system: 'other', amount: 100 },
  {
    changes: {
      gameSystem: null,
      price: null,
      prizeDetails: [
        { price: 50, spots: 3 },
        { price: 75, spots: 4 },
      ],
    },
    system: '',
    amount: 75,
  },
])('buys with $changes from the system "$system" for $amount cents', async ({ changes, system, amount }) => {
  const { requests } = fakeServer({ 'POST /v2/einstant-games/wager/buy': { body: { status: 'ACCEPTED' } } });
  await placeEinstanceWager({ ...game, ...changes }, false);
  expect(requests[0]?.headers).toMatchObject({ Authorization: 'OAuth kit-1', 'x-game-system': system });
  expect(requests[0]?.body).toMatchObject({ wagerType: 'BUY', revealVersionId: 498, amount });
});

it('does not take an empty answer, or one that leaves it open, for a play that was bought', async () => {
  const server = fakeServer();
  // All of these arrive with a good HTTP status. The last one even has an id, but its status says
  // that nothing was bought.
  for (const body of ['', {}, null, [], { status: 'FAILED', revealId: 480 }]) {
    server.replies = { 'POST /wager/buy': { body } };
    await expect(placeEinstanceWager(game, false)).rejects.toThrow(ServiceError);
  }
});

// The code inside the reply picks the text: it is appended to the error key of placing a wager.
it('takes a refusal in a good reply for the failure that it is', async () => {
  const refusal = { status: 'REJECTED', error: { code: 'GEO_COMPLIANCE_DENIED' } };
  fakeServer({ 'POST /wager/buy': { body: refusal } });
  const text = messages['ERROR.KTS.DrawGames.Wagers.placeWager.GEO_COMPLIANCE_DENIED'];
  await expect(placeEinstanceWager(game, false)).rejects.toThrow(text);
});

// The first key matches both lookups of the game, with and without include-all, so it counts as
// sold. The second matches only the lookup with include-all, so the game is known but suspended.
// With no reply at all the first lookup fails, and the flag stays false.
it.each<{ name: string; replies: FakeReplies; isSuspended: boolean }>([
  { name: 'is sold', replies: { 'GET /reveal/327/12': { body: game } }, isSuspended: false },
  { name: 'is not sold any more', replies: { 'GET include-all=true': { body: game } }, isSuspended: true },
  { name: 'is unknown', replies: {}, isSuspended: false },
])('knows with the unfinished plays whether their game $name', async ({ replies, isSuspended }) => {
  const wagers = [{ revealId: 309, revealVersionId: 327, lotteryGridNumber: 12 }];
  fakeServer({ 'GET /wager-history': { body: { wagers } }, ...replies });
  // Starts from the opposite value, so a flag that the call leaves untouched fails the test.
  RevealManager.setSuspendedWO(!isSuspended);
  expect((await getEinstanceUnfinishedWagers()).model.length).toBe(1);
  expect(RevealManager.getSuspendedWO()).toBe(isSuspended);
});

// The refusal comes before the wager history is asked for, hence the empty list of requests.
it('asks for no plays of a visitor', async () => {
  getToken().mockResolvedValue({ ...signedIn, lastLoginAnonymous: true });
  const { requests } = fakeServer();
  await expect(getEinstanceUnfinishedWagers()).rejects.toThrow(ServiceError);
  expect(requests).toEqual([]);
});

it('keeps what the catalogue tells of waiting plays, until the platform tells it anew', async () => {
  const headers = { 'x-unfinished-wager-count': '1' };
  const { requests } = fakeServer({ 'GET /catalog': { headers, body: { revealSummaries: [game] } } });
  await EinstantsServiceManager.getEinstants();
  expect(store.get('unfinished_wager_count')).toBe('1');
  // Stands for a newer count. The second read is answered from local storage, without a request or
  // headers, so it must not put the old '1' back.
  store.set('unfinished_wager_count', '2');
  expect((await EinstantsServiceManager.getEinstants()).model.length).toBe(1);
  expect([store.get('unfinished_wager_count'), requests.length]).toEqual(['2', 1]);
});

it('speaks of the games when their sign-in fails', async () => {
  getToken().mockRejectedValue(
    new ServiceError('Wrong password', { request: { responseText: '{"code":"OTHER_ERROR"}' } }),
  );
  await expect(EinstantsServiceManager.getEinstants()).rejects.toThrow('Error getting available games');
});

it('loads the games over a page that stays in use, where that is asked for', async () => {
  // What initialize returns undoes it, and is run when this test ends.
  onTestFinished(AjaxInit.initialize());
  const isBlocked: boolean[] = [];
  fakeServer({
    'GET /catalog': () => {
      // Looked up while the request is being answered, the only moment at which the loader can be
      // told apart from one already removed.
      isBlocked.push(document.querySelector('[data-qb-selector="loader"]') !== null);
      return { status: 500 };
    },
  });
  // Both rounds must reach the server, which the two entries in isBlocked prove; a failed reply is
  // not served again from local storage.
  for (const hideLoader of [true, false]) {
    await expect(EinstantsServiceManager.getEinstants(hideLoader)).rejects.toThrow(/./);
  }
  expect(isBlocked).toEqual([false, true]);
});
