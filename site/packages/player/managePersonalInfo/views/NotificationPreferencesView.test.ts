/*
 * Takes the notification page through three presses of Update against a fake server: with nothing
 * switched, with the preferences gone from the server, and with one of them changed elsewhere. The
 * later steps replace the server's reply after the page has read its own, which shows what a save
 * takes from the page and what from the server.
 */
import { mobileapp } from 'site/js/bootstrap/namespace';
import { fakeServer } from 'tests/fakeServer';
import { signIn } from 'tests/player';
import { askedPopups } from 'tests/popups';
import { pushManager } from 'tests/pushManager';
import { expect, it } from 'vitest';
import { page } from 'vitest/browser';
import { NotificationPreferencesView } from './NotificationPreferencesView';

const preference = (id: string, enabled: boolean) => ({
  id,
  notificationType: 'Draw',
  required: false,
  channels: { PUSH_CLIENT: { type: 'PUSH_CLIENT', enabled } },
});

it('saves the pushes that were switched here, and leaves alone those that were switched elsewhere', async () => {
  mobileapp.utils = { PushNotificationsManager: pushManager({ getDeviceSubscriptionStatus: () => 'SUBSCRIBED' }) };
  const server = fakeServer({
    'GET /notifications-preferences': {
      body: [preference('HostEventJackpot', false), preference('HostEventWinningNumbers', false)],
    },
    'GET /personal-info': { body: { firstName: 'Ana', lastName: 'Rivera' } },
    'PUT /notifications-preferences': ({ body }) => ({ body }),
  });
  signIn();
  const popups = askedPopups();
  await new NotificationPreferencesView().handlePageChange();
  const save = page.getByRole('button', { name: 'Update' });
  // Nothing is switched yet, so this press ends in an alert, the first popup.
  await save.click();
  await expect.poll(() => popups).toHaveLength(1);

  await page.getByRole('switch').first().click();
  // The save reads the preferences again and no longer finds the switched one, so it ends in a
  // second popup and sends no PUT.
  server.replies['GET /notifications-preferences'] = { body: [] };
  await save.click();
  await expect.poll(() => popups).toHaveLength(2);
  expect(server.sent).not.toContain('PUT notifications-preferences');

  server.replies['GET /notifications-preferences'] = {
    body: [preference('HostEventJackpot', false), preference('HostEventWinningNumbers', true)],
  };
  // The switch is still on from before. The jackpot goes out as true because of it; the winning
  // numbers, shown as off here, go out as true because the server now says so.
  await save.click();
  await expect
    .poll(() => server.requests.at(-1))
    .toMatchObject({
      method: 'PUT',
      body: [preference('HostEventJackpot', true), preference('HostEventWinningNumbers', true)],
    });
});
