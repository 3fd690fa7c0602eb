/*
 * Checks how the services read lists and records from the platform when a reply is empty, odd, or
 * spread over several pages. In each test `fakeServer` stands in for the platform: the test sets
 * its replies, calls a reader, and looks at the result, the `ServiceError` or the requests that
 * were sent. Most tests are tables, in which a row gives the name for the title, the member under
 * which the records stand, and the reader. The rule behind them is that a broken answer has to
 * fail, since a player who is told "you have no tickets" would take it for the truth.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { FavoriteWagersWagersServiceManager } from 'site/externalServices/qb/js/services/v1/draw-games/favorite-wagers/wagers/FavoriteWagersWagersServiceManager';
import { InvitationServiceManager } from 'site/externalServices/qb/js/services/v1/players/self/invitation/InvitationServiceManager';
import { TriggersServiceManager } from 'site/externalServices/qb/js/services/v1/players/self/triggers/TriggersServiceManager';
import { DrawGamesVoucherServiceManager } from 'site/externalServices/qb/js/services/v2/draw-games/vouchers/DrawGamesVoucherServiceManager';
import { LoyaltyServiceManager } from 'site/externalServices/qb/js/services/v2/players/self/loyalty/LoyaltyServiceManager';
import { GavrelVoucherServiceManager } from 'site/externalServices/qb/js/services/v2/vouchers/gift/GavrelVoucherServiceManager';
import { fakeServer } from 'tests/fakeServer';
import { expect, it } from 'vitest';
import { externalservicemanager as services } from './ExternalServiceManager';
import { ServiceError } from './Reply';

/**
 * The widest period for the histories, from the start of 1970 until the test file is loaded, so
 * that no row depends on particular dates.
 */
const [from, to] = [new Date(0), new Date()];

// For these lists the member has to be there and has to be an array, even when the player has
// nothing. `{}` is therefore a failure here, unlike in the next table, where the platform may
// leave an empty list out.
it.each<[list: string, member: string, read: () => Promise<unknown>]>([
  ['tickets', 'tickets', services.getPlayerTickets],
  ['wagers', 'wagers', () => services.getWagerModels('UNKNOWN')],
  ['wagers of the history', 'transactions', () => services.getPlayerWagerHistory(from, to)],
  ['payments', 'transactions', () => services.getPlayerTransactionHistory(from, to)],
  ['keno wagers', 'transactions', () => services.getKenoWagersByDrawRange(1, 2)],
  ['orders', 'orders', () => services.getOrderHistory(from, to)],
  ['subscriptions', 'subscriptions', () => services.getSubscriptions('ACTIVE', 'pwrb')],
  ['groups', 'groups', () => services.getMyGroups()],
  ['messages', 'notifications', () => services.getNotifications()],
  ['entries for second chance', 'submissions', () => services.getSecondChanceSubmissions()],
  ['draws of second chance', 'draws', () => services.getSecondChanceDraws()],
  ['shops', 'locations', () => services.getRetailersByGames('instant', '66425')],
  ['friends who were invited', 'invitations', InvitationServiceManager.getInvitationHistory],
])('a player has no %s only when the platform says so', async (_, member, read) => {
  // One server serves the whole test, and its replies are swapped between the reads. The body is
  // given to `expect` as its message, because otherwise a failure inside the loop would not tell
  // which of the bodies was accepted.
  const server = fakeServer();
  for (const body of [{}, 'null', '"Sorry"', { [member]: null }]) {
    server.replies = { 'GET ': { body } };
    await expect(read(), JSON.stringify(body)).rejects.toThrow(ServiceError);
  }
  // The counterpart to the loop: an empty array is a proper answer. Without this check a reader
  // that rejects everything would pass.
  server.replies = { 'GET ': { body: { [member]: [] } } };
  await expect(read()).resolves.toBeDefined();
});

// Here a reply without the member means an empty list, as with `mayBeLeftOut` in `readAllPages`.
// That leniency covers a missing member and nothing else.
it.each<[list: string, member: string, read: () => Promise<{ length: number }>]>([
  ['triggers', 'triggers', async () => (await TriggersServiceManager.getTriggers()).model],
  ['vouchers', 'vouchers', async () => (await DrawGamesVoucherServiceManager.getVouchers()).model],
  ['gifts', 'vouchers', GavrelVoucherServiceManager.getSentVouchers],
  ['results of keno', 'draws', async () => (await services.getKenoCurrentDrawResult()).response],
])('there are no %s also when the platform leaves the list out', async (_, member, read) => {
  // An object that lacks the member but has something else in it: `{ nextItems: 0 }` has to give a
  // list of length 0.
  const server = fakeServer({ 'GET ': { body: { nextItems: 0 } } });
  expect(await read()).toHaveLength(0);
  // None of these is an object that merely lacks the list. `{ vouchers: null }` names the list and
  // gives no array, and `[]` is itself a list where an object is due, so both must fail although
  // `{ nextItems: 0 }` passes.
  for (const body of ['', 'null', '"Sorry"', [], { [member]: null }]) {
    server.replies = { 'GET ': { body } };
    await expect(read(), JSON.stringify(body)).rejects.toThrow(ServiceError);
  }
});

// `record` builds an entry with the given id in the shape that its list expects: a ticket has the
// id inside `wager`, a gift is known by its `code`. The ids matter, because the test counts the
// same record on two pages as one.
it.each<[list: string, member: string, record: (id: string) => object, read: () => Promise<{ length: number }>]>([
  [
    'tickets',
    'tickets',
    (id) => ({ wager: { id, boards: [] } }),
    async () => (await services.getPlayerTickets()).model,
  ],
  ['groups', 'groups', (id) => ({ id }), async () => (await services.getMyGroups()).model],
  ['groups that the player leads', 'groups', (id) => ({ id }), async () => (await services.getLeaderGroups()).model],
  ['triggers', 'triggers', (id) => ({ id }), async () => (await TriggersServiceManager.getTriggers()).model],
  ['gifts', 'vouchers', (code) => ({ code }), GavrelVoucherServiceManager.getSentVouchers],
  [
    'subscriptions',
    'subscriptions',
    (id) => ({ id }),
    async () => (await services.getSubscriptions('ACTIVE', 'pwrb')).model,
  ],
  [
    'favourites',
    'favoriteWagers',
    (id) => ({ id, wager: {} }),
    async () => (await FavoriteWagersWagersServiceManager.getFavoriteWagerWagers()).model,
  ],
  [
    'favourites of a group',
    'favoriteWagers',
    (id) => ({ id, wager: {} }),
    async () => (await FavoriteWagersWagersServiceManager.getFavoriteWagers('1')).model,
  ],
  [
    'keno tickets of a draw',
    'transactions',
    (id) => ({ id }),
    async () => (await services.getKenoWagersByDrawRange(1, 2)).model,
  ],
  [
    'keno tickets of some days',
    'transactions',
    (id) => ({ id }),
    async () => (await services.getPlayerWagerHistory(from, to, false, {}, 'kenopreviousdraw')).model,
  ],
])('the %s are those of all pages, or none can be read', async (_, member, record, read) => {
  // A record may have moved on to the next page meanwhile, and the last page names itself.
  const pages: { [url: string]: [records: unknown[], next: string] | undefined } = {
    '/v2/list?page=1': [[null], '/v2/list?page=2'],
    '/v2/list?page=2': [[record('A'), record('B')], '/v2/list?page=2&_=1'],
  };
  // The answer to any address that `pages` does not know, which is the first request of every row.
  // The walk then runs [A], [null], [A, B]: the null is dropped and the second A is not counted
  // again, which leaves A and B.
  const first: [unknown[], string] = [[record('A')], '/v2/list?page=1'];
  fakeServer({
    'GET ': ({ url }) => {
      // Cuts the address down to a key of `pages`: everything through "/api" goes, and so does
      // "&_=" with what follows. "/api/v2/list?page=2&_=1" becomes "/v2/list?page=2", so a reader
      // that followed the last page's link would get that same page again and again.
      const [records, nextPageUrl] = pages[url.replace(/^.*\/api|&_=.*/g, '')] ?? first;
      return { body: { [member]: records, nextPageUrl } };
    },
  });
  expect(await read()).toHaveLength(2);
  // The handler looks into `pages` at each request, so this change reaches the second read. Page 2
  // now holds an object instead of an array, and the read must fail as a whole instead of giving
  // the A that page one had already brought.
  pages['/v2/list?page=2'] = [{} as never, ''];
  await expect(read()).rejects.toThrow(ServiceError);
});

// Two things end up in one reply: the tickets of both pages, and `totalItems`, which stands in the
// first page's body alone.
it('a list ends where no items follow, and gives the first reply with the records of all', async () => {
  const [first, second] = ['A', 'B'].map((id) => ({ wager: { id, boards: [] } }));
  // The second page still names a next one, but says with `nextItems: 0` that nothing follows. The
  // count decides, not the address.
  const { requests } = fakeServer({
    'GET ?size=100': {
      body: { tickets: [first], nextItems: 1, nextPageUrl: '/v2/list?page=1', totalItems: 2 },
    },
    'GET /list?page=1': { body: { tickets: [second], nextItems: 0, nextPageUrl: '/v2/list?page=2' } },
  });
  const { response } = await services.getPlayerTickets();
  expect(response).toMatchObject({ totalItems: 2, tickets: [first, second] });
  // A third request would mean that the address of page 2 had been followed in spite of
  // `nextItems: 0`.
  expect(requests).toHaveLength(2);
});

// `path` is the full address, without its query, at which both the first page and the next one
// must be asked for.
it.each<[list: string, member: string, record: object, path: string, read: () => Promise<unknown>]>([
  ['gifts', 'vouchers', { code: 'A' }, 'https://players/vouchers/gift', GavrelVoucherServiceManager.getSentVouchers],
  ['groups', 'groups', { id: 'A' }, 'https://account/api/v2/groups/page', () => services.getMyGroups()],
  [
    'draws of second chance',
    'draws',
    { drawNumber: 1 },
    'https://games/api/v2/second-chance/players/self/draws',
    async () => {
      // This reader gives one page at a time, so the row itself passes `nextPageUrl` on for the
      // second request; the other rows make a single call.
      const { model } = await services.getSecondChanceDraws();
      await services.getSecondChanceDraws('all', 'all', model.nextPageUrl);
    },
  ],
])('the pages of the %s are asked of one host', async (_, member, record, path, read) => {
  // Four different hosts, so that a page asked of the wrong one shows up in the address. One of
  // them already carries a path, "/api/v2", which must not be doubled when the next page's address
  // is put together.
  Object.assign(mobileconfig, {
    playersServiceHost: 'https://players',
    serviceHostExact: 'https://account',
    drawGamesServiceHost: 'https://games/api/v2',
    portalBaseUrl: 'https://portal',
  });
  const nextPageUrl = `${new URL(path).pathname}?page=1`;
  const { requests } = fakeServer({
    'GET ?page=1': { body: { [member]: [], nextItems: 0 } },
    'GET ': { body: { [member]: [record], nextItems: 1, nextPageUrl } },
  });
  await read();
  // Comparing the whole array also fixes the number of requests at two.
  expect(requests.map(({ url }) => url.split('?')[0])).toEqual([path, path]);
});

// These records always hold something, so an answer without members is a failure, not a blank
// record. It is the rule that `filled` in request.ts applies: `{}` and null have no keys, and a
// string is no object.
it.each<[record: string, read: () => Promise<unknown>]>([
  ['personal record', services.getPlayerPersonalInfo],
  ['profile', services.getPlayerProfile],
  ['preferences', services.getCommunicationPreferences],
  ['points', LoyaltyServiceManager.getPoints],
  ['play-time limits', services.getSessionLimits],
  ['group', () => services.getGroupDetails('50')],
  ['voucher', () => DrawGamesVoucherServiceManager.getVoucher('V1')],
  ['gift', () => GavrelVoucherServiceManager.getVoucher('G1')],
])('an answer without anything is no empty %s', async (_, read) => {
  const server = fakeServer();
  for (const body of [{}, 'null', '"Sorry"']) {
    server.replies = { 'GET ': { body } };
    await expect(read(), JSON.stringify(body)).rejects.toThrow(ServiceError);
  }
  // A single member is enough to count as filled, which is why one body can serve all rows,
  // whatever they read.
  server.replies = { 'GET ': { body: { id: '50' } } };
  await expect(read()).resolves.toBeDefined();
});

// Each body has a null next to one good entry. The group's plays have it on two levels, among the
// `groupWagers` and among the `boards` of the good one, and still one row must remain.
it.each<[entry: string, body: object, read: () => Promise<readonly unknown[] | undefined>]>([
  [
    'campaign',
    [null, { status: 'ACTIVE' }],
    async () => (await InvitationServiceManager.getActiveInvitation()).response,
  ],
  [
    'friend who was invited',
    { invitations: [null, { name: 'Ann' }] },
    async () => (await InvitationServiceManager.getInvitationHistory()).response.invitations,
  ],
  [
    'member of a group',
    { id: '50', members: [null, { name: 'Ann' }] },
    async () => (await services.getGroupDetails('50')).model.getMembers(),
  ],
  [
    'share or play of a group',
    { id: '50', drawSyndicate: { groupWagers: [null, { boards: [null, { primarySelections: ['1'] }] }] } },
    async () => (await services.getGroupDetails('50')).model.getRows(),
  ],
  [
    'play of a scanned ticket',
    { status: 'FOUND', wagers: [{ boards: [null, { primarySelections: ['1'] }] }] },
    async () => (await services.getPlayerTicketInfo('747')).model.get('boards'),
  ],
])('a missing %s costs itself only', async (_, body, read) => {
  // Both verbs get the same body, so a row need not say how its operation asks.
  fakeServer({ 'GET ': { body }, 'POST ': { body } });
  // A length of 0 would mean that the null took the good entry with it, 2 that it was passed on to
  // the caller.
  expect(await read()).toHaveLength(1);
});
