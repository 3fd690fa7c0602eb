import { deployment } from 'deployment';
import { mobileconfig } from 'site/config/MobileConfig';
import { BaseModel } from 'site/js/models/BaseModel';
import { native } from 'site/js/native/native';
import { expect, test } from 'vitest';
import { withDeviceRisk } from './request';

const judge = async () => (await withDeviceRisk(new BaseModel(), 'ERROR.KTS.OAuth.Login')).headers?.['X-GEO-TOKEN'];

test('the platform hears how the device was judged, where that is switched on', async () => {
  expect(await judge()).toBeUndefined();
  mobileconfig.allowTMX = true;
  expect(await judge()).toBe(deployment.deviceWithoutProfile);
  native.threatMetrix = { doProfileRequest: (done) => done('session-1') };
  expect(await judge()).toBe('session-1');
  native.threatMetrix = { doProfileRequest: (_done, failed) => failed('{"code":"ACCOUNT_LOCKED"}') };
  await expect(judge()).rejects.toThrow('Your account has been locked');
});
