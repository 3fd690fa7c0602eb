/*
 * Tests the tickets filter against a fake server, a fake push manager and popups that are answered
 * by the test. A helper renders the widget and gathers the filters that it reports, while others
 * build the server's replies and the push state of the device. The cases cover filtering, the
 * reasons for showing no switch, and a switch that first fails and then succeeds.
 */
import $ from 'jquery';
import { mobileconfig } from 'site/config/MobileConfig';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { fakeServer } from 'tests/fakeServer';
import { startGames } from 'tests/games';
import { answerChoice, askedPopups } from 'tests/popups';
import { pushManager } from 'tests/pushManager';
import { expect, it, vi } from 'vitest';
import { MyTicketsFilterWidget, type TicketFilter } from './MyTicketsFilterWidget';

const preference = (id: string) => ({ id, channels: { PUSH_CLIENT: { type: 'PUSH_CLIENT', enabled: false } } });
/**
 * The number of devices becomes as many entries in pushClients: 2 gives PUSH_CLIENT_0 and
 * PUSH_CLIENT_1.
 */
const replies = (devices = 1) => ({
  'GET /notifications-preferences': { body: [preference('SCANSTORE_NON_WIN'), preference('HostEventJackpot')] },
  'GET /personal-info': {
    body: {
      firstName: 'Ann',
      lastName: 'Lee',
      pushClients: Object.fromEntries(Array.from({ length: devices }, (_, index) => [`PUSH_CLIENT_${index}`, {}])),
    },
  },
});

/**
 * The defaults stand for a registered device without an error, so a case names only what differs
 * from that.
 */
const pushes = (status: 'SUBSCRIBED' | 'UNSUBSCRIBED' | 'UNDEFINED', { state = 'resolved', error = 0 } = {}) => ({
  PushNotificationsManager: pushManager({
    getState: () => state,
    getLastError: () => error,
    getDeviceSubscriptionStatus: () => status,
  }),
});

const open = () => {
  const filters: TicketFilter[] = [];
  const widget = new MyTicketsFilterWidget(document.querySelector('#pageContent') as HTMLElement, {
    onFilterItems: (filter) => filters.push(filter),
  }).render();
  const panel = widget.$('#ticketNotifications');
  return { widget, filters, panel };
};

it('filters by game and by type', async () => {
  startGames();
  fakeServer();
  const { widget, filters } = open();
  const filter = widget.$('[aria-controls="ticketFilters"]');
  filter.trigger('click');
  // A click inside the open panel must leave it open; the later one on the widget itself closes
  // it.
  widget.$('#ticketFilters legend').trigger('click');
  expect(filter.attr('aria-expanded')).toBe('true');
  widget.$el.trigger('click');
  expect(filter.attr('aria-expanded')).toBe('false');

  // Both boxes start checked. Without paper the type is DIGITAL, without digital as well it is
  // none, and digital checked again gives DIGITAL, which the choice of a game then keeps.
  const [paper, digital] = widget.$('[name="type"]').toArray();
  paper?.click();
  digital?.click();
  digital?.click();
  answerChoice('lotto');
  widget.$('[data-qb-selector="selectGame"]').trigger('click');
  // The game comes from a popup, so the fourth filter arrives later than the clicks on the boxes.
  await vi.waitFor(() => expect(filters).toHaveLength(4));
  expect(filters.map(({ game, type }) => `${game} ${type}`)).toEqual([
    'all DIGITAL',
    'all none',
    'all DIGITAL',
    'lotto DIGITAL',
  ]);
});

// After the title come the push plugin, the number of devices and a part of the expected text. 9
// and 10 devices lie on either side of the limit: with 9 the player is asked to subscribe this
// one, with 10 there is no room for it.
it.each([
  ['pushes are not switched on', undefined, 1, 'retrieving notifications preferences'],
  ['the device is not registered', pushes('SUBSCRIBED', { state: 'pending' }), 1, 'retrieving device status'],
  ['registering has failed', pushes('SUBSCRIBED', { error: 2 }), 1, 'Error'],
  ['pushes go to other devices', pushes('UNSUBSCRIBED'), 9, 'Please subscribe this device'],
  ['there are too many of them', pushes('UNSUBSCRIBED'), 10, 'Maximum number of 10 devices'],
  ['nothing is known of the device', pushes('UNDEFINED'), 1, 'state of device'],
])('says why results cannot be sent when %s', async (_, utils, devices, text) => {
  mobileapp.utils = utils;
  fakeServer(replies(devices));
  const { panel } = open();
  await vi.waitFor(() => expect(panel.text()).toContain(text));
  expect(panel.find('input')).toHaveLength(0);
});

it('switches the sending of results on, or back when that fails', async () => {
  // Without the first delay the message comes at once; the 50 milliseconds keep it up long enough
  // to be read by the test.
  Object.assign(mobileconfig, { delayForDisplayingSuccessMessage: 0, delayForHidingLoader: 50 });
  mobileapp.utils = pushes('SUBSCRIBED');
  const popups = askedPopups();
  const server = fakeServer({ ...replies(), 'PUT /notifications-preferences': { status: 500 } });
  const { panel } = open();
  const control = () => panel.find<HTMLInputElement>('input')[0] as HTMLInputElement;
  // Two preferences are replied but one switch is drawn, since HostEventJackpot does not concern
  // kept tickets.
  await vi.waitFor(() => expect(panel.find('input')).toHaveLength(1));

  control().click();
  // The switch is held before the server has answered. The reply of 500 then releases it, turned
  // back to off, with one popup.
  expect(control().disabled).toBe(true);
  await vi.waitFor(() => expect(control().disabled).toBe(false));
  expect(control().checked).toBe(false);
  expect(popups).toHaveLength(1);

  server.replies['PUT /notifications-preferences'] = { body: {} };
  // Meanwhile another device has brought another event.
  const present = { body: [preference('SCANSTORE_NON_WIN'), preference('HostEventWinners')] };
  server.replies['GET /notifications-preferences'] = present;
  control().click();
  await vi.waitFor(() => expect($('[data-qb-selector="loader"]').text()).toContain('results will be sent to you'));
  await vi.waitFor(() => expect($('[data-qb-selector="loader"]')).toHaveLength(0));
  const sent = server.requests.filter(({ method }) => method === 'PUT').map(({ body }) => body);
  // The first request is the one that failed. The second carries HostEventWinners and not
  // HostEventJackpot, which proves that the list is fetched anew before it is changed and sent.
  expect(sent[1]).toMatchObject([{ channels: { PUSH_CLIENT: { enabled: true } } }, preference('HostEventWinners')]);
});
