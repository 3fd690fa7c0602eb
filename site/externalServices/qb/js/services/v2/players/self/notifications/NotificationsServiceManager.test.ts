/*
 * Reads the list and one message, marks it as read and deletes it, then compares the four
 * addresses. Reads go to the players host, changes to the account host under `/api/v2`.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { externalservicemanager as services } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { fakeServer } from 'tests/fakeServer';
import { expect, it } from 'vitest';

it('reads messages where the players are, and changes them at the account', async () => {
  Object.assign(mobileconfig, { playersServiceHost: 'https://players', serviceHostExact: 'https://account' });
  const { requests } = fakeServer({
    'GET /notifications': { body: { notifications: [{ id: 'a:::b' }] } },
    'GET ': { body: { id: 'a:::b' } },
    'PUT ': { body: {} },
    'DELETE ': { body: {} },
  });
  await services.getNotifications('PUSH_CHANNEL');
  // The colons of the id have to be escaped in the path, in reads and changes alike: `a:::b`
  // becomes `a%3A%3A%3Ab`. The model read here supplies the id for both changes.
  const { model } = await services.getNotification('a:::b');
  await services.setAsRead(model);
  await services.deleteNotification(model);
  expect(requests.map(({ method, url }) => `${method} ${url}`)).toEqual([
    'GET https://players/players/self/notifications',
    'GET https://players/players/self/notifications/a%3A%3A%3Ab',
    'PUT https://account/api/v2/players/self/notifications/a%3A%3A%3Ab',
    'DELETE https://account/api/v2/players/self/notifications/a%3A%3A%3Ab',
  ]);
});
