import { InvitationServiceManager } from 'site/externalServices/qb/js/services/v1/players/self/invitation/InvitationServiceManager';
import { TriggersServiceManager } from 'site/externalServices/qb/js/services/v1/players/self/triggers/TriggersServiceManager';
import { DrawGamesVoucherServiceManager } from 'site/externalServices/qb/js/services/v2/draw-games/vouchers/DrawGamesVoucherServiceManager';
import { LoyaltyServiceManager } from 'site/externalServices/qb/js/services/v2/players/self/loyalty/LoyaltyServiceManager';
import { GavrelVoucherServiceManager } from 'site/externalServices/qb/js/services/v2/vouchers/gift/GavrelVoucherServiceManager';
import { fakeServer } from 'tests/fakeServer';
import { expect, it } from 'vitest';
import { externalservicemanager as services } from './ExternalServiceManager';
import { ServiceError } from './Reply';

const [from, to] = [new Date(0), new Date()];

it.each<[list: string, member: string, read: () => Promise<unknown>]>([
  ['tickets', 'tickets', services.getPlayerTickets],
  ['wagers', 'wagers', () => services.getWagerModels('UNKNOWN')],
  ['wagers of the history', 'transactions', () => services.getPlayerWagerHistory(from, to)],
  ['payments', 'transactions', () => services.getPlayerTransactionHistory(from, to)],
  ['keno wagers', 'transactions', () => services.getKenoWagersByDrawRange(1, 2)],
  ['orders', 'orders', () => services.getOrderHistory(from, to)],
  ['subscriptions', 'subscriptions', () => services.getSubscriptions('ACTIVE', 'pwrb')],
  ['triggers', 'triggers', () => TriggersServiceManager.getTriggers()],
  ['groups', 'groups', () => services.getMyGroups()],
  ['messages', 'notifications', () => services.getNotifications()],
  ['entries for second chance', 'submissions', () => services.getSecondChanceSubmissions()],
  ['draws of second chance', 'draws', () => services.getSecondChanceDraws()],
  ['shops', 'locations', () => services.getRetailersByGames('instant', '66425')],
  ['vouchers', 'vouchers', DrawGamesVoucherServiceManager.getVouchers],
  ['gifts', 'vouchers', GavrelVoucherServiceManager.getSentVouchers],
  ['friends who were invited', 'invitations', InvitationServiceManager.getInvitationHistory],
])('a player has no %s only when the platform says so', async (_, member, read) => {
  const server = fakeServer();
  for (const body of [{}, 'null', '"Sorry"', { [member]: null }]) {
    server.replies = { 'GET ': { body } };
    await expect(read(), JSON.stringify(body)).rejects.toThrow(ServiceError);
  }
  server.replies = { 'GET ': { body: { [member]: [] } } };
  await expect(read()).resolves.toBeDefined();
});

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
])('the %s are those of all pages, or none can be read', async (_, member, record, read) => {
  // A record may have moved on to the next page meanwhile, and the last page names itself.
  const pages: { [url: string]: [records: unknown[], next: string] | undefined } = {
    '/v2/list?page=1': [[null], '/v2/list?page=2'],
    '/v2/list?page=2': [[record('A'), record('B')], '/v2/list?page=2&_=1'],
  };
  const first: [unknown[], string] = [[record('A')], '/v2/list?page=1'];
  fakeServer({
    'GET ': ({ url }) => {
      const [records, nextPageUrl] = pages[url.replace(/^.*\/api|&_=.*/g, '')] ?? first;
      return { body: { [member]: records, nextPageUrl } };
    },
  });
  expect(await read()).toHaveLength(2);
  pages['/v2/list?page=2'] = [{} as never, ''];
  await expect(read()).rejects.toThrow(ServiceError);
});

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
  server.replies = { 'GET ': { body: { id: '50' } } };
  await expect(read()).resolves.toBeDefined();
});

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
  fakeServer({ 'GET ': { body }, 'POST ': { body } });
  expect(await read()).toHaveLength(1);
});
