/*
 * Pins down the rules that keep a wager from being bought twice or at a wrong price. The first
 * test follows the request id through a failed attempt and a second one, the next two check what
 * `setWager` fills in, and the last shows that nothing is sent when no id can be had. The fake
 * server answers both the id request and the wager request, and its log shows what went out.
 */
import { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import type { GameConfig } from 'site/game/common/GameConfig';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { type FakeReply, fakeServer } from 'tests/fakeServer';
import { expect, test, vi } from 'vitest';
import { WagersServiceManager } from './WagersServiceManager';

const wagers = 'POST /draw-games/wagers';
/**
 * The log also holds the requests for ids, so only wager requests are kept. A wager is sent as a
 * list of one.
 */
const sentIds = (requests: { url: string; body: unknown }[]) =>
  requests
    .filter(({ url }) => url.endsWith('/wagers'))
    .map(({ body }) => (body as [{ requestId: string }])[0].requestId);

// With no clear answer the wager may have been accepted, so its id must stay. After a refusal,
// even one inside a successful reply, the next attempt is a new purchase and needs a new id.
test.each<{ failure: string; reply: FakeReply; ids: string[]; text?: RegExp }>([
  { failure: 'a broken connection', reply: { status: 0 }, ids: ['id1', 'id1'] },
  { failure: 'a server error', reply: { status: 503 }, ids: ['id1', 'id1'] },
  { failure: 'a refusal', reply: { status: 400, body: { code: 'OVER_QUOTA' } }, ids: ['id1', 'id2'] },
  {
    failure: 'a refusal in a good reply',
    reply: { body: { id: '9', status: 'REJECTED', error: { code: 'SPENDING_LIMIT_EXCEEDED' } } },
    ids: ['id1', 'id2'],
    text: /purchase limit/,
  },
])('after $failure the next attempt is sent as $ids.1', async ({ reply, ids, text = /./ }) => {
  // Each request for an id gets the next number, so `id1` twice proves that the second attempt did
  // not ask again.
  let count = 0;
  const server = fakeServer({
    'POST /gaming-system/uid': () => ({ body: { uid: `id${++count}` } }),
    [wagers]: reply,
  });
  const wager = new WagerModel({ gameName: 'pwrb' });
  await expect(WagersServiceManager.retryWager(wager)).rejects.toThrow(text);
  server.replies[wagers] = { body: { id: '9', status: 'ACCEPTED' } };
  const { model } = await WagersServiceManager.retryWager(wager);
  expect(model.get('status')).toBe('ACCEPTED');
  expect(sentIds(server.requests)).toEqual(ids);
});

// For pwrb, (200 + 100) for each row and draw, times 2 rows and 2 draws, gives 1200. The keno
// wager starts with a stake of 100 and ends with 200, while its amount per draw stays 100.
test.each([
  {
    game: { apiName: 'pwrb', basePrice: 200, multiplierPrice: 100 },
    completed: { price: 1200, stake: 200, amountPerDraw: 200 },
  },
  { game: { apiName: 'keno', isKeno: true }, stake: 100, completed: { price: 400, stake: 200, amountPerDraw: 100 } },
])('$game.apiName is completed for purchase, in dollars or points', ({ game, stake, completed }) => {
  // The calculations receive only the wager, so the game's settings reach them through this mock.
  vi.spyOn(gameconfigmanager, 'getGameConfiguration').mockReturnValue(game as GameConfig);
  const wager = (paymentType?: string) => {
    const one = new WagerModel({ gameName: game.apiName, duration: 2, multiplier: true, stake, paymentType });
    one.addRow([1, 2]);
    one.addRow([3, 4]);
    return one;
  };
  expect(WagersServiceManager.setWager(wager(), game).attributes).toMatchObject(completed);
  const inPoints = { ...completed, paymentType: 'POINTS', paymentAmount: completed.price };
  expect(WagersServiceManager.setWager(wager('POINTS'), game).attributes).toMatchObject(inPoints);
});

test('a keno wager keeps its amount and its price, however often it is completed', () => {
  const keno = { apiName: 'keno', isKeno: true };
  vi.spyOn(gameconfigmanager, 'getGameConfiguration').mockReturnValue(keno as GameConfig);
  const wager = new WagerModel({ gameName: 'keno', duration: 2, multiplier: true, amountPerDraw: 200, stake: 200 });
  // The same wager goes through each pass, so every pass starts from what the one before wrote. A
  // recalculated amount could make the price climb.
  for (const _ of ['for the cart', 'for the purchase', 'for another try']) {
    const completed = WagersServiceManager.setWager(wager, keno).attributes;
    expect(completed).toMatchObject({ price: 800, stake: 200, amountPerDraw: 200 });
  }
});

test('a wager is not sent without a request id', async () => {
  const { requests } = fakeServer({ 'POST /gaming-system/uid': { status: 503, body: { code: 'MAINTENANCE_MODE' } } });
  let isInMaintenance = false;
  messagebus.subscribe(EVENTS.NETWORK_MAINTENANCE_MODE_ON, null, () => {
    isInMaintenance = true;
  });
  await expect(WagersServiceManager.retryWager(new WagerModel())).rejects.toMatchObject({ request: { status: 503 } });
  // The one request is the failed one for an id; the wager itself never left.
  expect(requests).toHaveLength(1);
  expect(isInMaintenance).toBe(true);
});
