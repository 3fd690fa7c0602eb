/*
 * Checks the operations built on request.ts where the reply is not a plain success: the device's
 * risk that goes along as a header, rules that cannot be read, and writes that come back without a
 * body. `fakeServer` answers the requests, while the risk tests replace the phone's plugin on
 * `native` and switch `mobileconfig.allowTMX` on. The last two tables belong together: one lists
 * the operations that may do without a body, the other those that must fail.
 */
import { deployment } from 'deployment';
import { mobileconfig } from 'site/config/MobileConfig';
import { PersonalInfoModel } from 'site/externalServices/qb/js/models/PersonalInfoModel';
import { WagerCollection } from 'site/externalServices/qb/js/models/WagerCollection';
import { WagerLimitsCollection } from 'site/externalServices/qb/js/models/WagerLimitsCollection';
import { ConsentsServiceManager } from 'site/externalServices/qb/js/services/v2/players/self/consents/ConsentsServiceManager';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { startProfiling } from 'site/game/common/utils/ModelDecoratorFactory';
import { BaseModel } from 'site/js/models/BaseModel';
import { native } from 'site/js/native/native';
import { messages } from 'site/nls/messages';
import { fakeServer } from 'tests/fakeServer';
import { expect, test } from 'vitest';
import { ServiceError } from './Reply';
import { withDeviceRisk } from './request';

/**
 * Starts with a new model and new options on every call, so a token found here comes from this
 * judging and not from an earlier one.
 */
const judge = async () => (await withDeviceRisk(new BaseModel(), 'ERROR.KTS.OAuth.Login')).headers?.['X-GEO-TOKEN'];

// Goes through the cases in order: switched off there is no header, switched on without a plugin
// the deployment's fixed value is sent, with a plugin its session. When the plugin fails, the
// operation is rejected with the text for that code and does not go on without a token.
test('the platform hears how the device was judged, where that is switched on', async () => {
  expect(await judge()).toBeUndefined();
  mobileconfig.allowTMX = true;
  expect(await judge()).toBe(deployment.deviceWithoutProfile);
  // It does not call back. Profiling was not started in this test, so the judging must not wait
  // for it.
  const initialize = () => undefined;
  native.threatMetrix = { initialize, doProfileRequest: (done) => done('session-1') };
  expect(await judge()).toBe('session-1');
  native.threatMetrix = { initialize, doProfileRequest: (_done, failed) => failed('{"code":"ACCOUNT_LOCKED"}') };
  await expect(judge()).rejects.toThrow('Your account has been locked');
});

// `asked` records the order of the plugin's calls: the organisation has to be known before a
// session is asked for.
test('a phone judges no device before it knows for whom', async () => {
  mobileconfig.allowTMX = true;
  const asked: string[] = [];
  const plugin: typeof native.threatMetrix = {
    initialize({ orgId }, done) {
      asked.push(orgId);
      done();
    },
    doProfileRequest(done) {
      asked.push('session');
      done('session-1');
    },
  };
  native.threatMetrix = plugin;
  // The organisation comes as a promise and nothing here waits for it, so `judge` is called while
  // it is still open. If the judging did not wait either, "session" would stand first.
  startProfiling(plugin, Promise.resolve('the lottery'));
  await judge();
  expect(asked).toEqual(['the lottery', 'session']);
});

test.each(['null', '{"code":"BUSY"}', '{"gameRuleSets":[null]}'])(
  'the rules %s cannot be read: the operation fails with its text, and asks again the next time',
  async (body) => {
    const { requests } = fakeServer({ 'GET /draw-games/rules': { body } });
    const rules = () => externalservicemanager.getExtendedPlayConfigurations();
    const text = messages['ERROR.KTS.Betslip.Draws.GetDraw'];
    await expect(rules()).rejects.toThrow(text);
    await expect(rules()).rejects.toThrow(text);
    // Two calls, two requests: a failed answer must not be kept, or the rules would stay
    // unreadable until a restart.
    expect(requests).toHaveLength(2);
  },
);

const limit = { type: 'DEPOSIT', value: 100 };
const named = { firstName: 'Ann' };
const consent = { id: '7', enabled: true };

// The third column is what the result must hold although the reply was empty: the data that was
// sent, or a count of it. Rows without it get `expect.anything()`, which accepts whatever is not
// null or undefined.
test.each<[string, () => Promise<unknown>, unknown?]>([
  ['a password', () => externalservicemanager.changePassword('old', 'new')],
  [
    'limits',
    async () => (await externalservicemanager.updateWagerLimits(new WagerLimitsCollection([limit]))).model.toJSON(),
    [limit],
  ],
  [
    'personal data',
    async () => (await externalservicemanager.updatePlayerPersonalInfo(new PersonalInfoModel(named))).model.attributes,
    named,
  ],
  ['all consents', async () => (await ConsentsServiceManager.withdrawAllConsents()).toJSON(), [consent]],
  ['the end of an account', () => ConsentsServiceManager.closeAccount()],
  ['a withdrawn invitation', () => externalservicemanager.removeFriendInvite('7', '1')],
  [
    'plays in the cart',
    async () => (await externalservicemanager.addWagersToCart('7', new WagerCollection([{ price: 200 }]))).model.length,
    1,
  ],
])('%s can be answered without a body', async (_, write, kept = expect.anything()) => {
  // Only the GET has a body; the writes are answered with nothing at all.
  fakeServer({ 'GET ': { body: [consent] }, 'PUT ': {}, 'POST ': {}, 'DELETE ': {} });
  expect(await write()).toEqual(kept);
});

// What these ask for can come from the platform alone, such as a new cart or an id, so there is
// nothing on the phone to answer with and an empty reply must reject.
test.each([
  ['the next terminal', () => externalservicemanager.reserveBleDongle('7', [{ id: 1 }], 'NOWAIT')],
  ['a new cart', () => externalservicemanager.createShoppingCart()],
  ['a paper ticket', () => externalservicemanager.getPlayerTicketInfo('1')],
  ['the id of a purchase', () => externalservicemanager.getWagerIdempotencyRequestId()],
  ['tokens for another service', () => externalservicemanager.reauthorize()],
])('%s is not there without a body', async (_, ask) => {
  fakeServer({ 'PUT ': {}, 'POST ': {} });
  await expect(ask()).rejects.toThrow(ServiceError);
});
