/*
 * Checks the answers for features and games against a list that `publish` puts in the store under
 * the endpoint's address, and the rejection when no list can be read.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { native } from 'site/js/native/native';
import { store } from 'site/js/utils/common/store';
import { fakeServer } from 'tests/fakeServer';
import { expect, it } from 'vitest';
import { DeviceBlackList } from './DeviceBlackList';

const publish = (devices: object[]) =>
  store.set(mobileconfig.cms.endPoints.deviceBlackList.url, {
    data: [{ active: true, devices }],
    cachedDate: Date.now(),
  });

// The iOS rule is passed over; the second fits, as 4.4 is below 5.0 and 'LG-D855' matches the
// pattern. The third would fit too and lists 'sms', so the `true` for 'sms' shows that later rules
// are not merged in.
it('refuses what the first rule for the device lists', async () => {
  native.device = { platform: 'Android', version: '4.4', model: 'LG-D855' };
  publish([
    { platform: 'ios', features: ['sms'] },
    { platform: 'android', version: '<5.0', modelRegex: 'LG-D85[05]', features: ['barcodescanner'], games: ['7-1'] },
    { platform: 'android', features: ['barcodescanner', 'sms'] },
  ]);
  expect(await DeviceBlackList.isFeatureAvailableForDevice('barcodescanner')).toBe(false);
  expect(await DeviceBlackList.isFeatureAvailableForDevice('sms')).toBe(true);
  expect(await DeviceBlackList.isGameAvailableForDevice('7-1')).toBe(false);
  expect(await DeviceBlackList.isGameAvailableForDevice('7-2')).toBe(true);
});

it('gives no answer when the list cannot be read', async () => {
  fakeServer();
  await expect(DeviceBlackList.isFeatureAvailableForDevice('sms')).rejects.toThrow();
});
