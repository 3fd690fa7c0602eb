/*
 * Runs operations through the shared object against a fake server, to check that they can be
 * replaced and restored, and that the combined operations send and answer as expected. The tests
 * cover the body and address of each write, an account that falls back to a model without
 * balances, and a subscription that keeps its request id over a retry. Replies can be exchanged
 * while a test runs, which lets one server fail first and answer later.
 */
import { PersonalInfoModel } from 'site/externalServices/qb/js/models/PersonalInfoModel';
import { PlayerProfileModel } from 'site/externalServices/qb/js/models/PlayerProfileModel';
import { SubscriptionModel } from 'site/externalServices/qb/js/models/SubscriptionModel';
import { WagerLimitsCollection } from 'site/externalServices/qb/js/models/WagerLimitsCollection';
import { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { fakeServer } from 'tests/fakeServer';
import { expect, onTestFinished, test } from 'vitest';
import { externalservicemanager, layOverServices } from './ExternalServiceManager';

test('other operations can be laid over the real ones, and use them', async () => {
  fakeServer({ 'GET /userprofile.do': { body: { userName: 'Ann' } } });
  const takeOff = layOverServices((real) => ({
    async getPlayerProfile() {
      // `real` holds the original, so this call does not come back to the replacement.
      const reply = await real.getPlayerProfile();
      reply.model.set('nickName', 'Annie');
      return reply;
    },
  }));
  // Restores the operations even if an expectation fails; running it again after the call below
  // changes nothing.
  onTestFinished(takeOff);
  const { model } = await externalservicemanager.getPlayerProfile();
  expect(model.attributes).toEqual({ userName: 'Ann', nickName: 'Annie' });
  takeOff();
  expect((await externalservicemanager.getPlayerProfile()).model.has('nickName')).toBe(false);
});

test('records are written whole, or as the fields given, to their own address', async () => {
  const { requests } = fakeServer({ 'PUT ': { body: {} }, 'DELETE ': { status: 204 } });
  await externalservicemanager.savePlayerPersonalInfo(new PlayerProfileModel({ userName: 'Ann' }));
  // Only the fields of the second argument are sent, so firstName is missing from the body.
  await externalservicemanager.updatePlayerPersonalInfo(new PersonalInfoModel({ id: 5, firstName: 'Ann' }), { id: 5 });
  await externalservicemanager.updatePlayerProfile({ language: 'en' });
  const limits = new WagerLimitsCollection([
    { type: 'Daily Deposit', status: 'INACTIVE', value: 100 },
    { type: 'Daily Deposit', status: 'ACTIVE', value: 0 },
  ]);
  // Both limits have the same type and differ in status; the inactive one's 100 reads as 1.
  expect(limits.getModel('Daily Deposit')?.getLimit(limits.getInactiveModel('Daily Deposit'))).toBe(1);
  await externalservicemanager.updateWagerLimits(limits);
  await externalservicemanager.removeAuthorizedDevice('7');
  // The last segment of each address is enough to tell the targets apart; the device's id is in
  // its address, with no body.
  expect(requests.map(({ method, url, body }) => [method, url.split('/').pop(), body])).toEqual([
    ['PUT', 'userprofile.do', { userName: 'Ann' }],
    ['PUT', 'userinfo.do', { id: 5 }],
    ['PUT', 'userprofile.do', { language: 'en' }],
    ['PUT', 'limits', limits.toJSON()],
    ['DELETE', '7', undefined],
  ]);
});

test('an account that cannot be read is answered without balances', async () => {
  const server = fakeServer({ 'GET /getqvplayerdashboard.json': { status: 500 } });
  const { model } = await externalservicemanager.getPlayerAccount('token-1');
  // The failed read resolves instead of rejecting, so callers get a model that they can show.
  expect([model.get('PointsBalance'), model.getBalance()]).toEqual(['N/A', 0]);
  server.replies['GET /getqvplayerdashboard.json'] = {
    body: { balances: { default: { type: 'wallet', balance: 208 } } },
  };
  expect((await externalservicemanager.getPlayerAccount('token-1')).model.getBalance()).toBe(208);
  expect(server.requests[0]?.headers.Authorization).toBe('Bearer token-1');
});

test('a refused subscription fails, and is the same purchase when tried again', async () => {
  const server = fakeServer({
    'POST /gaming-system/uid': { body: { uid: 'id1' } },
    'POST /draw-games/subscriptions': { status: 500 },
  });
  const subscription = new SubscriptionModel({ wager: new WagerModel({ gameName: 'pwrb' }) });
  await expect(externalservicemanager.activateSubscription(subscription)).rejects.toMatchObject({
    request: { status: 500 },
  });
  server.replies['POST /draw-games/subscriptions'] = { body: { id: '3', status: 'REJECTED', error: { code: 'X' } } };
  // The reply is a success by its HTTP status, but its REJECTED status makes the retry reject with
  // a text.
  await expect(externalservicemanager.retrySubscription(subscription)).rejects.toThrow(/./);
  // The first request fetched the uid. The two that follow are the purchase and its retry, so no
  // second uid was asked for.
  const sent = server.requests.slice(1).map(({ body }) => (body as { wager: { requestId: string } }).wager.requestId);
  expect(sent).toEqual(['id1', 'id1']);
});
