/*
 * Follows a list of devices from no record at all, through adding, removing and a change of token,
 * back to null.
 */
import { expect, test } from 'vitest';
import { PushNotifPersonalInfoModel } from './PushNotifPersonalInfoModel';

test('devices come and go under keys of their own', () => {
  const info = new PushNotifPersonalInfoModel();
  expect(info.isDeviceSubscribed('a')).toBeUndefined();
  for (const token of ['a', 'b', 'c']) info.addDevice(token, 'iOS');
  info.removeDevice('a');
  info.addDevice('d', 'Android');
  const devices = () =>
    Object.entries(info.get('pushClients') ?? {}).map(([key, { externalClientId }]) => [key, externalClientId]);
  // Removing "a" has freed number 1, so "d" gets it and not 4.
  expect(devices().sort()).toEqual([
    ['PUSH_CLIENT_1', 'd'],
    ['PUSH_CLIENT_2', 'b'],
    ['PUSH_CLIENT_3', 'c'],
  ]);
  // The token changes while the key stays, so "e" can be removed afterwards like the others.
  info.updateDevice('b', 'e');
  expect([info.isDeviceSubscribed('b'), info.isDeviceSubscribed('e')]).toEqual([false, true]);
  for (const token of ['c', 'd', 'e']) info.removeDevice(token);
  expect(info.get('pushClients')).toBeNull();
});
