/*
 * Checks that registration fails before a request is sent when no push platform is known, and
 * sends the push id and site id when there is one.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { store } from 'site/js/utils/common/store';
import { fakeServer } from 'tests/fakeServer';
import { expect, it, onTestFinished } from 'vitest';
import { PlayerLocationServiceManager } from './PlayerLocationServiceManager';

it('only a phone is registered, by its push id', async () => {
  const { requests } = fakeServer({ 'POST /player-location/register': { body: {} } });
  // Stored before the first attempt, so that attempt fails for want of a platform and not of a
  // push id.
  store.set(`${mobileconfig.appName}_PUSH_lastDeviceID`, 'push-1');
  await expect(PlayerLocationServiceManager.registerDeviceByPushId()).rejects.toThrow('Error message');
  expect(requests).toEqual([]);

  const { dataset } = document.documentElement;
  dataset.platform = 'iOS';
  onTestFinished(() => void delete dataset.platform);
  await PlayerLocationServiceManager.registerDeviceByPushId();
  expect(requests[0]).toMatchObject({ body: { pushIdType: 'IOS', pushId: 'push-1' }, headers: { 'x-site-id': '02' } });
});
