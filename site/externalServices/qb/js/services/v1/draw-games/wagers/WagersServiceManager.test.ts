import { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { expect, test } from 'vitest';
import { type FakeReply, fakeServer } from '../../../../../../../../tests/fakeServer';
import { WagersServiceManager } from './WagersServiceManager';

const wagers = 'POST /draw-games/wagers';
const sentIds = (requests: { url: string; body: unknown }[]) =>
  requests
    .filter(({ url }) => url.endsWith('/wagers'))
    .map(({ body }) => (body as [{ requestId: string }])[0].requestId);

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

test('a wager is not sent without a request id', async () => {
  const { requests } = fakeServer({ 'POST /gaming-system/uid': { status: 503, body: { code: 'MAINTENANCE_MODE' } } });
  let isInMaintenance = false;
  messagebus.subscribe(EVENTS.NETWORK_MAINTENANCE_MODE_ON, null, () => {
    isInMaintenance = true;
  });
  await expect(WagersServiceManager.retryWager(new WagerModel())).rejects.toMatchObject({ request: { status: 503 } });
  expect(requests).toHaveLength(1);
  expect(isInMaintenance).toBe(true);
});
