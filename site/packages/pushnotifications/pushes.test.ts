/*
 * Tests the way of pushes in a real page, with a fake phone service and a fake server. Covered are
 * the exchange of an old token for a new one, the wait for a network, the notice about a shared
 * device, and the handling of messages. Stored records and the signed-in player are set before
 * each step that depends on them.
 */
import { pushId } from 'site/externalServices/qb/js/utils/pushHeaders';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { native } from 'site/js/native/native';
import type { PushPayload } from 'site/js/native/shell';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { store } from 'site/js/utils/common/store';
import { popupviewmanager } from 'site/js/utils/managers/PopupViewManager';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { fakeServer } from 'tests/fakeServer';
import { signIn } from 'tests/player';
import { beforeEach, expect, it, vi } from 'vitest';
import { page } from 'vitest/browser';
import { deviceRecords } from './js/utils/deviceRecords';
import { PushManager } from './js/utils/PushManager';
import { processPushNotification } from './js/utils/processPushNotification';

/**
 * Entries are numbered from 0 in the order given. So `devices('new', 'other')` as the expected
 * list demands that the new token sits in the very entry where the old one was.
 */
const devices = (...tokens: string[]) =>
  Object.fromEntries(tokens.map((externalClientId, id) => [`PUSH_CLIENT_${id}`, { externalClientId }]));

beforeEach(() => {
  // The phone gives `new`, so a stored record with `old` means that the token has changed.
  native.push = { platform: 'ANDROID', getToken: async () => 'new', onNotification: () => undefined };
  popupviewmanager.registerEvents();
});

// The columns are the stored record, the list on the server and the list expected in the save;
// undefined there means that nothing may be saved.
it.each([
  ['takes the place of the old token', { eid: 'old', action: 200 }, devices('old', 'other'), devices('new', 'other')],
  ['is not sent for who has switched pushes off', { eid: 'old', action: 300 }, devices('old'), undefined],
  ['is not sent for who has taken the device away', { eid: 'old', action: 200 }, devices('other'), undefined],
  ['is not sent for who never subscribed', undefined, devices('old'), undefined],
])('a new token %s', async (_, record, pushClients, expected) => {
  signIn({ fullUserName: 'ana' });
  if (record) deviceRecords.put('ana', record);
  const server = fakeServer({
    'GET personal-info': { body: { firstName: 'Ana', pushClients } },
    'PUT personal-info': ({ body }) => ({ body }),
  });
  await new PushManager().start();
  const saved = () =>
    server.requests.find(({ method }) => method === 'PUT')?.body as { pushClients: object } | undefined;
  // The exchange runs in the background after `start` has resolved, hence the wait. The first part
  // of the pair asks for at least one request; without it, the cases that expect no save would
  // pass before anything was sent.
  await vi.waitFor(() => expect([server.sent.length > 0, saved()?.pushClients]).toEqual([true, expected]));
  // Holds in every case: the token is made known on registration, whatever becomes of the player's
  // list.
  expect(pushId()).toBe('new');
});

it('sends nothing back for a player who has gone meanwhile', async () => {
  signIn({ fullUserName: 'ana' });
  deviceRecords.put('ana', { eid: 'old', action: 200 });
  const server = fakeServer({
    'GET personal-info': () => {
      // Ben signs in while Ana's record is on its way, so the mark taken before the request no
      // longer fits when the answer arrives.
      signIn({ fullUserName: 'ben' });
      return { body: { firstName: 'Ana', pushClients: devices('old') } };
    },
  });
  await new PushManager().start();
  await vi.waitFor(() => expect(server.sent).toHaveLength(1));
  expect(server.sent).toEqual(['GET personal-info']);
});

it('registers once there is a network, and says when the phone gives no token', async () => {
  const isOnline = vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false);
  native.push = { platform: 'ANDROID', getToken: async () => '', onNotification: () => undefined };
  const manager = new PushManager();
  // The catch is attached at once, so that the rejection is handled whenever it comes, and the
  // outcome can be compared as a plain value.
  const started = manager.start().catch(() => 'failed');
  expect(manager.getState()).toBe('pending');
  // The network must be back before the event is published, as the code may ask for it again once
  // it goes on.
  isOnline.mockReturnValue(true);
  messagebus.publish(EVENTS.NETWORK_NO_CONNECTION_MODE_OFF);
  expect(await started).toBe('failed');
  expect(manager.getState()).toBe('rejected');
  await expect.element(page.getByText('problem while subscribing this device')).toBeVisible();
});

it('tells every player of a shared device once', async () => {
  const manager = new PushManager();
  const shared = page.getByRole('dialog').getByText('multiple players');
  signIn({ fullUserName: 'ana' });
  // Ana is the only user so far, so this resolves without a popup; if one opened, the test would
  // hang here, as nobody closes it.
  await manager.tellOfSharedDevice();
  // Ben comes as the second user and is told. Ana is told on her return, because her first visit,
  // when she was alone, did not set the flag.
  for (const fullUserName of ['ben', 'ana']) {
    signIn({ fullUserName });
    const told = manager.tellOfSharedDevice();
    await expect.element(shared).toBeVisible();
    await page.getByRole('button', { name: 'OK' }).click();
    await told;
    // The second call for the same player must resolve by itself: the flag is stored once the
    // popup has closed.
    await manager.tellOfSharedDevice();
  }
  expect(mobileapp.currentPopup).toBeUndefined();
});

it('asks before it leads to the page of a message, and keeps the last 25', async () => {
  // Replaced, so that the test's own page stays where it is.
  const redirect = vi.spyOn(navutils, 'redirect').mockReturnValue();
  const payload: PushPayload = { additionalData: { SNS_redirectURL: 'game/powerball/wizard/0' } };
  // With neither a text nor a target these messages are only kept. Their titles run from 0 to 24
  // and fill the history; the next message makes 26, the one titled 0 drops out, and 1 comes
  // first.
  for (let count = 0; count < 25; count++) await processPushNotification({ title: String(count) });
  const handled = processPushNotification(payload);
  await page.getByRole('button', { name: 'Confirm' }).click();
  await handled;
  expect(redirect).toHaveBeenCalledExactlyOnceWith('#game/powerball/wizard/0');
  const { notifications } = store.get<{ notifications: PushPayload[] }>('pushnotification_tracking') ?? {};
  expect([notifications?.length, notifications?.[0]?.title]).toEqual([25, '1']);
});
