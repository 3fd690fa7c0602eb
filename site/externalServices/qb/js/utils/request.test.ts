import { deployment } from 'deployment';
import { mobileconfig } from 'site/config/MobileConfig';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { startProfiling } from 'site/game/common/utils/ModelDecoratorFactory';
import { BaseModel } from 'site/js/models/BaseModel';
import { native } from 'site/js/native/native';
import { messages } from 'site/nls/messages';
import { fakeServer } from 'tests/fakeServer';
import { expect, test } from 'vitest';
import { withDeviceRisk } from './request';

const judge = async () => (await withDeviceRisk(new BaseModel(), 'ERROR.KTS.OAuth.Login')).headers?.['X-GEO-TOKEN'];

test('the platform hears how the device was judged, where that is switched on', async () => {
  expect(await judge()).toBeUndefined();
  mobileconfig.allowTMX = true;
  expect(await judge()).toBe(deployment.deviceWithoutProfile);
  const initialize = () => undefined;
  native.threatMetrix = { initialize, doProfileRequest: (done) => done('session-1') };
  expect(await judge()).toBe('session-1');
  native.threatMetrix = { initialize, doProfileRequest: (_done, failed) => failed('{"code":"ACCOUNT_LOCKED"}') };
  await expect(judge()).rejects.toThrow('Your account has been locked');
});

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
    expect(requests).toHaveLength(2);
  },
);
