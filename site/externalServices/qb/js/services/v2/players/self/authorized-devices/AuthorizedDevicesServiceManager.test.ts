/*
 * Checks how a phone's uid is kept or replaced and how its nice name is put together. The platform
 * is set through a data attribute on the root element, the old uid through the store and the width
 * through a spy.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { store } from 'site/js/utils/common/store';
import { expect, onTestFinished, test, vi } from 'vitest';
import { AuthorizedDevicesServiceManager } from './AuthorizedDevicesServiceManager';

/**
 * The attribute goes away when the test ends, so the next test does not inherit the platform.
 */
const runOn = (platform: string) => {
  document.documentElement.dataset.platform = platform;
  onTestFinished(() => {
    delete document.documentElement.dataset.platform;
  });
};

const uid = async () => (await AuthorizedDevicesServiceManager.getDeviceData()).model.get('uid');

test.each([
  { platform: 'Android', keepsOldUid: true },
  { platform: 'iOS', keepsOldUid: false },
])('a phone with $platform goes by one uid, kept from an earlier version: $keepsOldUid', async (phone) => {
  runOn(phone.platform);
  // Only the uid is stored, without the flag for a new one: the state in which iOS replaces it.
  store.set(`${mobileconfig.appName}AuthorizedDevices-UID`, 'old');
  const first = await uid();
  expect(first === 'old').toBe(phone.keepsOldUid);
  expect(await uid()).toBe(first);
});

// The widths lie on both sides of the limit: 699 is still a phone, 700 a tablet.
test.each([
  { platform: 'Android', width: 699, owner: 'Anna', name: "Anna's Android Phone" },
  { platform: 'iOS', width: 700, owner: 'James', name: "James' iPad" },
  { platform: '', width: 390, owner: '', name: "User's Desktop" },
])('a device is called $name', async ({ platform, width, owner, name }) => {
  runOn(platform);
  vi.spyOn(document.body, 'clientWidth', 'get').mockReturnValue(width);
  const update = vi.spyOn(AuthorizedDevicesServiceManager, 'updateAuthorizedDevice');
  const { model } = await AuthorizedDevicesServiceManager.getDeviceData();
  await AuthorizedDevicesServiceManager.setNiceDeviceName(model, owner);
  expect(update).toHaveBeenCalledWith(model, { name });
});
