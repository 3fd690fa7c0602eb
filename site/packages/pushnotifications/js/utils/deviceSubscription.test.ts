import type { PersonalInfo } from 'site/externalServices/qb/js/models/PersonalInfoModel';
import { PushNotifPersonalInfoModel } from 'site/externalServices/qb/js/models/PushNotifPersonalInfoModel';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { native } from 'site/js/native/native';
import { fakeServer } from 'tests/fakeServer';
import { signIn } from 'tests/player';
import { pushManager } from 'tests/pushManager';
import { beforeEach, expect, it, vi } from 'vitest';
import { deviceStateOf, switchDevice } from './deviceSubscription';

/**
 * Gives an object with a single entry, so that several can be spread into one list. Numbers 1 and
 * 3 leave a gap on purpose: a new entry numbered by count, two plus one, would overwrite number 3
 * and leave two entries instead of three.
 */
const device = (number: number, externalClientId: string) => {
  const id = `PUSH_CLIENT_${number}`;
  return { [id]: { id, type: 'ANDROID', name: 'ANDROID', externalClientId } };
};
const updateStoredAction = vi.fn();

beforeEach(() => {
  updateStoredAction.mockClear();
  document.documentElement.dataset.platform = 'Android';
  mobileapp.utils = { PushNotificationsManager: pushManager({ updateStoredAction }) };
  signIn({ fullUserName: 'a.rather.long.user.name' });
});

it.each([
  ['adds this phone to the others, and replaces none', { ...device(1, 'one'), ...device(3, 'three') }, 3, 200],
  ['takes the last phone away', device(1, 'this-phone'), 0, 300],
])('%s', async (_, pushClients, count, action) => {
  // The player has a new name since the page was opened.
  const present = { body: { firstName: 'Ann', pushClients } };
  const server = fakeServer({ 'GET personal-info': present, 'PUT personal-info': ({ body }) => ({ body }) });
  await switchDevice(new PushNotifPersonalInfoModel({ firstName: 'Ana', pushClients }));
  // The first request is the read, so the body looked at is that of the second, the save.
  const [, { body } = {}] = server.requests;
  const { firstName, pushClients: sent } = body as PersonalInfo;
  expect(firstName).toBe('Ann');
  expect(Object.keys(sent ?? {})).toHaveLength(count);
  // An emptied list has to go out as null. The line above cannot tell null from an empty object,
  // since both count 0 keys.
  expect(sent === null).toBe(count === 0);
  expect(updateStoredAction).toHaveBeenCalledExactlyOnceWith('a.rather.long.user.name', 'this-phone', action);
});

it('subscribes no phone on which notifications are not allowed', async () => {
  const server = fakeServer();
  native.permissions = { requestPermissions: (_names, done) => done({ hasPermission: false }) };
  await expect(switchDevice(new PushNotifPersonalInfoModel())).rejects.toThrow('notifications are not allowed');
  // Permission is asked for before the record is read, so a refusal leaves no request at all.
  expect(server.sent).toEqual([]);
});

it('leaves the phones as they were when that cannot be saved', async () => {
  const pushClients = device(1, 'one');
  fakeServer({ 'GET personal-info': { body: { pushClients } }, 'PUT personal-info': { status: 500 } });
  const player = new PushNotifPersonalInfoModel({ pushClients });
  await expect(switchDevice(player)).rejects.toThrow('problem while subscribing');
  // The change is made on the record read from the server, so the model passed in still lists only
  // `one`, and this phone can be subscribed again.
  expect(deviceStateOf(player)).toMatchObject({ canSubscribe: true });
});
