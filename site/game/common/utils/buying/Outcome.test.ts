/*
 * Runs purchases against a fake server and checks whether they end as bought, refused or unknown.
 * An unknown end matters most: the attempt stays in attempts with its request id, so that buying
 * the same thing again is sent as the same purchase and not as a second one. Single wagers and
 * subscriptions go through buyAtOnce, vouchers through buyVoucher, and carts through buyCart,
 * which asks for the state of the order until it is settled or the tries run out.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { SubscriptionModel } from 'site/externalServices/qb/js/models/SubscriptionModel';
import { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { type CartContent, shoppingcartmanager } from 'site/game/flows/shoppingCart/utils/ShoppingCartManager';
import { buyVoucher } from 'site/packages/player/rewards/vouchers/utils/buyVoucher';
import { fakeServer } from 'tests/fakeServer';
import { startGames } from 'tests/games';
import { signIn } from 'tests/player';
import { quickPicks } from 'tests/quickPicks';
import { beforeEach, expect, it, vi } from 'vitest';
import { attempts } from './attempts';
import { buyAtOnce } from './buyAtOnce';
import { buyCart } from './buyCart';

const place = 'POST /draw-games/wagers';
/**
 * The server hands out r1 as request id. Tests that buy again change this reply to r2, so the id
 * in a later request tells whether the kept one was used or a new one fetched.
 */
const requestId = { 'POST /uid': { body: { uid: 'r1' } } };

const play = () => {
  const wager = new WagerModel({ gameName: 'pwrb', multiplier: false, rows: [] });
  // These numbers differ from the quick picks 1 to 5, so that the free plays test can tell the two
  // apart in what was sent.
  wager.addRow([21, 22, 23, 24, 25], [26]);
  return wager;
};
/**
 * Without an argument each call builds a new model, so an id that turns up again in a later
 * purchase cannot have come from the wager object.
 */
const buy = async (wager: CartContent = play()) =>
  (await buyAtOnce(wager, gameconfigmanager.gameNamed('powerball'))).end;

beforeEach(() => {
  // Keeps the wait before an order is asked about short, as the cart cases below poll several
  // times.
  mobileconfig.transactionPollingStartingDelay = 1;
  startGames();
  signIn();
});

// Only a clear answer settles a purchase. A code such as LIABILITYLIMIT refuses even with status
// 500, while a bare 500, a 408 or no answer at all leaves it open, as does a body without a usable
// status or serial number. Upper and lower case make no difference in accepted and Rejected, yet
// failed stays unknown even with an error code. The body may be one wager or a list.
it.each([
  { means: 'refused', reply: { status: 500, body: { code: 'LIABILITYLIMIT' } } },
  { means: 'refused', reply: { body: [{ status: 'REJECTED', error: { code: 'OVER_QUOTA' } }] } },
  { means: 'unknown', reply: { status: 500, body: {} } },
  { means: 'unknown', reply: { status: 408 } },
  { means: 'unknown', reply: { status: 0 } },
  ...['', {}, null, [], [null], '"OK"', [{ drawId: '7', requestId: null }]].map((body) => ({
    means: 'unknown',
    reply: { body },
  })),
  { means: 'unknown', reply: { body: [{ id: '9', status: 'UNKNOWN', requestId: null }] } },
  { means: 'unknown', reply: { body: { id: '9', status: 'failed', error: { code: 'OVER_QUOTA' } } } },
  ...['Rejected', 'CANCELLED', 'DELETED'].map((status) => ({ means: 'refused', reply: { body: { id: '9', status } } })),
  { means: 'bought', reply: { body: [{ status: 'accepted' }] } },
  { means: 'bought', reply: { body: { status: 'PROCESSING' } } },
  { means: 'bought', reply: { body: { serialNumber: '9' } } },
])('the reply $reply means: $means', async ({ reply, means }) => {
  fakeServer({ ...requestId, [place]: reply });
  // What was bought before says nothing of this purchase.
  expect(await buy(play().set({ status: 'ACCEPTED', serialNumber: '8', ticketId: '8' }))).toBe(means);
  // Only an unknown end leaves an attempt behind; bought and refused both clear it.
  expect(attempts.ofPlayer().map(({ id }) => id)).toEqual(means === 'unknown' ? ['r1'] : []);
});

it.each([{}, null, [], ''])('the answer %j tells of no subscription, and of no voucher', async (body) => {
  fakeServer({ ...requestId, 'POST /draw-games/subscriptions': { body }, 'POST /draw-games/vouchers': { body } });
  expect(await buy(new SubscriptionModel({ wager: play() }))).toBe('unknown');
  // A voucher has no end to return, so an unclear answer shows as a rejected promise.
  await expect(buyVoucher(play())).rejects.toThrow();
  expect(attempts.ofPlayer().map(({ kind }) => kind)).toEqual(['subscription', 'voucher']);
});

it.each(['REJECTED', 'CANCELED', 'TERMINATED'])('a subscription that is %s was refused', async (status) => {
  fakeServer({ ...requestId, 'POST /draw-games/subscriptions': { body: { id: '9', status } } });
  // The elements are evaluated in order, so the attempts are read after the purchase has ended.
  expect([await buy(new SubscriptionModel({ wager: play() })), attempts.ofPlayer()]).toEqual(['refused', []]);
});

it.each(['FAILED', 'UNKNOWN'])(
  'a subscription that is %s may be bought, and is sent again as the same',
  async (status) => {
    // The answer carries an id for the subscription and a null requestId for its wager. Neither
    // may change the next request, which has to be a POST again with a proper request id.
    const body = { id: '9', status, wager: { gameName: 'pwrb', requestId: null } };
    const server = fakeServer({ ...requestId, 'POST /draw-games/subscriptions': { body } });
    const subscription = new SubscriptionModel({ wager: play() });
    expect(await buy(subscription)).toBe('unknown');
    // From here on a fresh id would be r2, so the r1 expected in the second purchase can only be
    // the kept one.
    Object.assign(server.replies, { 'POST /uid': { body: { uid: 'r2' } } });
    expect(await buy(subscription)).toBe('unknown');
    // Also without what the phone has kept.
    await expect(externalservicemanager.activateSubscription(subscription)).rejects.toThrow();
    await expect(externalservicemanager.activateSubscription(subscription)).rejects.toThrow();
    const sent = server.requests.filter(({ url }) => url.endsWith('/subscriptions'));
    // The two purchases share r1 through the kept attempt. The two direct calls go past it and
    // carry r2.
    expect(sent).toMatchObject(
      ['r1', 'r1', 'r2', 'r2'].map((id) => ({ method: 'POST', body: { wager: { requestId: id } } })),
    );
  },
);

it('says that nothing was bought where nothing was sent', async () => {
  // Without a request id no wager goes out, so the end is certain and the player may be told so.
  fakeServer({ 'POST /uid': { status: 500 } });
  expect(await buy()).toBe('refused');
});

it.each([
  { refusal: { status: 401 }, ids: ['r1', 'r1', 'r1'] },
  { refusal: { status: 400 }, ids: ['r1', 'r1', 'r2'] },
])(
  'sends what had no answer as the same purchase until it is refused; after $refusal as $ids',
  async ({ refusal, ids }) => {
    const server = fakeServer({ ...requestId, [place]: { status: 0 } });
    await buy();
    // A 401 does not settle the earlier attempt, so the third purchase still carries r1. A 400
    // does, and the third one takes r2.
    Object.assign(server.replies, { [place]: refusal, 'POST /uid': { body: { uid: 'r2' } } });
    await buy();
    await buy();
    const sent = server.requests.filter(({ url }) => url.endsWith('/wagers')).map(({ body }) => JSON.stringify(body));
    expect(sent.map((body) => body.match(/"requestId":"(\w+)"/)?.[1])).toEqual(ids);
  },
);

it('gives free plays their numbers, and does not know the end when that fails', async () => {
  // The free ticket comes with an empty board, which has to be filled with quick picks before the
  // purchase is complete.
  const placed = { status: 'ACCEPTED', freeTickets: [{ gameName: 'pwrb', boards: [{}] }] };
  const server = fakeServer({ ...requestId, [place]: { body: [placed] }, 'POST /random/quickpicks': { status: 400 } });
  const wager = play();
  expect(await buy(wager)).toBe('unknown');
  Object.assign(server.replies, quickPicks);
  expect(await buy(wager)).toBe('bought');
  const sent = server.requests.filter(({ url }) => url.endsWith('/wagers')).map(({ body }) => JSON.stringify(body));
  // The first purchase sends one request and stops when the quick picks fail. The second repeats
  // it and then sends the numbers, all three under r1.
  expect(sent.map((body) => [body.includes('"requestId":"r1"'), body.includes('[1,2,3,4,5]')])).toEqual([
    [true, false],
    [true, false],
    [true, true],
  ]);
});

it.each([
  { statuses: ['PENDING', 'UNKNOWN', 'SUCCESS'], end: 'bought', asked: 3, held: undefined },
  ...['FAILED', 'CANCELLED', 'REFUNDED', 'VOIDED', 'TO_VOID'].map((status) => ({
    statuses: [status],
    end: 'refused',
    asked: 1,
    held: 'c1',
    venuo: false,
  })),
  { statuses: ['FAILED'], end: 'refused', asked: 1, held: undefined, venuo: true },
  { statuses: [], end: 'unknown', asked: 7, held: 'c1' },
])('a cart whose order is $statuses ends as $end', async ({ statuses, end, asked, held, venuo = false }) => {
  // Both settings are written in every case, because mobileconfig is shared and the case with
  // venuo set to true would otherwise affect the next one.
  Object.assign(mobileconfig, { venuo, wagerPurchaseProtocol: 'HTTP' });
  // Once the list of statuses is used up, shift gives undefined and the default PENDING takes
  // over. With an empty list the order therefore never settles, and buyCart gives up after 7
  // questions.
  const order = (status = 'PENDING') => ({ body: { id: 'o1', cartId: 'c1', status } });
  // A copy, since shift would otherwise empty the array in the table.
  const left = [...statuses];
  const reply = vi.fn(() => order(left.shift()));
  shoppingcartmanager.id = 'c1';
  fakeServer({
    'GET /v2/carts/c1': { body: { id: 'c1', items: [{ id: 'i1', type: 'EINSTANT_WAGER', payment: { amount: 100 } }] } },
    'POST /carts/validate': { body: {} },
    'POST /carts/checkout': order('CREATED'),
    'GET /cart/c1': reply,
  });
  // The cart is let go when bought and held when the end is unknown. After a refusal it is held
  // too, except with venuo. The count and the id are read after buyCart has finished.
  expect([(await buyCart()).end, reply.mock.calls.length, shoppingcartmanager.id]).toEqual([end, asked, held]);
});
