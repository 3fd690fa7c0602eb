/*
 * Runs the bulk switch against a fake server: one read, then one write of the changed list, both
 * with the same contact type in the address because the second argument is true.
 */
import { fakeServer } from 'tests/fakeServer';
import { expect, it } from 'vitest';
import { NotificationsPreferencesServiceManager } from './NotificationsPreferencesServiceManager';

const preferenceFor = (id: string, channels: Record<string, boolean>) => ({
  id,
  notificationType: 'Draw',
  required: false,
  channels: Object.fromEntries(Object.entries(channels).map(([type, enabled]) => [type, { type, enabled }])),
});

it('switches all channels but text messages, for all events but those of scanned tickets', async () => {
  const scanned = preferenceFor('SCANSTORE_NON_WIN', { PUSH_CLIENT: true, SMS: true });
  const jackpot = preferenceFor('HostEventJackpot', { PUSH_CLIENT: true, EMAIL: false, SMS: true });
  const server = fakeServer({
    'GET /notifications-preferences': { body: { notificationPreferences: [scanned, jackpot] } },
    'PUT /notifications-preferences': { body: {} },
  });
  await NotificationsPreferencesServiceManager.updateNotificationPreferences(false, true);
  expect(server.requests.map(({ url }) => url.split('?')[1])).toEqual(['contact-type-id=4', 'contact-type-id=4']);
  // The SMS entry is gone from the jackpot record, not set to false, while the record of the
  // scanned ticket comes back as it was read, SMS included.
  const off = preferenceFor('HostEventJackpot', { PUSH_CLIENT: false, EMAIL: false });
  expect(server.requests[1]?.body).toEqual([scanned, off]);
});
