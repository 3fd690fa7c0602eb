/*
 * Tests subscribing a device to pushes, through the page, the offer at the start and the switching
 * itself. The server or the phone's plugins are replaced in each case, and the order of the calls
 * sent shows how far a switch got before it failed or was refused.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { ConveniencePushServiceManager } from 'site/externalServices/qb/js/services/v2/players/self/convenience-push/ConveniencePushServiceManager';
import { setPushId } from 'site/externalServices/qb/js/utils/pushHeaders';
import { native } from 'site/js/native/native';
import { popupviewmanager } from 'site/js/utils/managers/PopupViewManager';
import { session } from 'site/js/utils/session/Session';
import { common } from 'site/nls/i18n';
import { fakeServer } from 'tests/fakeServer';
import { startOffline } from 'tests/offline';
import { signIn } from 'tests/player';
import { askedPopups } from 'tests/popups';
import { expect, it } from 'vitest';
import { page } from 'vitest/browser';
import { switchPushes } from './utils/switchPushes';
import { ConveniencePushView } from './views/ConveniencePushView';

/**
 * The platform's answer for a device it has no record of; the page shows it as a switch that is
 * off.
 */
const unknown = { status: 400, body: { code: 'CLIENT_DEVICE_NO_CONTACT_FOUND' } };
const subscription = () => page.getByRole('switch', { name: 'Push Notifications' });

it('subscribes a device that was not known, and shows what holds when the rest fails', async () => {
  signIn();
  const server = fakeServer({
    'POST get': unknown,
    'POST register': ({ body }) => ({ body: { ...(body as object), enabled: true } }),
    'GET notifications-preferences': { status: 500 },
  });
  const popups = askedPopups();
  await new ConveniencePushView().handleChangePage();
  await expect.element(subscription()).not.toBeChecked();
  await subscription().click();
  await expect.poll(() => popups).toHaveLength(1);
  // The preferences failed, which gives the one popup, but the device was registered before that.
  // The switch therefore stays on.
  await expect.element(subscription()).toBeChecked();
  expect(server.sent).toEqual(['POST get', 'POST register', 'GET notifications-preferences']);
});

it('tells who does not allow notifications in place of subscribing', async () => {
  // The refusal is read from the page itself, so the popups must really open.
  popupviewmanager.registerEvents();
  const server = fakeServer({ 'POST get': unknown });
  native.permissions = { requestPermissions: (_names, done) => done({ hasPermission: false }) };
  await new ConveniencePushView().handleChangePage();
  await subscription().click();
  await expect.element(page.getByText(common.refusedPermissions.push)).toBeVisible();
  await expect.element(subscription()).not.toBeChecked();
  // Permission is asked for before registering, so a refusal leaves only the first lookup.
  expect(server.sent).toEqual(['POST get']);
});

it('offers pushes once, and keeps the record fresh afterwards', async () => {
  mobileconfig.allowLogin = true;
  const server = fakeServer({ 'PUT update': { body: {} } });
  // Asking uses the offer up: the first call gives true. The two after it give false and send one
  // update each.
  expect([1, 2, 3].map(() => ConveniencePushServiceManager.isOfferDue())).toEqual([true, false, false]);
  // Polled, because the answers above come back before the updates have gone out.
  await expect.poll(() => server.sent).toEqual(['PUT update', 'PUT update']);
});

// Runs with an id for pushes and with an empty one, which is never set as the push id.
it.each(['push-1', ''])('has pushes come to a phone on which nobody is signed in, with the id "%s"', async (id) => {
  startOffline();
  native.push = { platform: 'ANDROID', getToken: async () => id, onNotification: () => undefined };
  if (id) setPushId(id);
  await switchPushes(true);
  expect((await ConveniencePushServiceManager.fetch()).get('enabled')).toBe(true);
  expect(session.isAuthenticated()).toBe(false);
});
