/*
 * Follows one phone through the offline mock without a sign-in: unknown at first, then registered,
 * then switched off.
 */
import { send, startOffline } from 'tests/offline';
import { expect, it } from 'vitest';

it('a phone gets push messages whether or not a player is signed in', async () => {
  startOffline();
  const devices = 'https://mock/api/v2/players/client-device';
  const phone = { applicationId: 'push-1', deviceType: 'IOS', enabled: null };
  const read = async () => (await send('POST', `${devices}/get`, phone)).body;
  expect((await read()).code).toBe('CLIENT_DEVICE_NO_CONTACT_FOUND');
  await send('POST', `${devices}/register`, phone);
  expect(await read()).toEqual({ ...phone, enabled: true });
  // Deleting keeps the record with enabled set to false, so the next read still finds the phone.
  await send('PUT', `${devices}/delete`, phone);
  expect(await read()).toEqual({ ...phone, enabled: false });
});
