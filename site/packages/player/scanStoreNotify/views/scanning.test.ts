/*
 * Plays the scanning of paper tickets through the real popups, from the first scan to the review
 * and the saving, against a fake server and a mocked scanner. The helpers build on each other:
 * open() shows the scan popup, scan() feeds it a code and returns once the review is there, and
 * reviewed() reads the serial numbers listed in it. The tests change single replies of the server
 * on the way to bring about refusals and failures.
 */
import Backbone from 'backbone';
import $ from 'jquery';
import { popupviewmanager } from 'site/js/utils/managers/PopupViewManager';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { BarcodeScannerPlugin } from 'site/packages/barcodeScanner/utils/BarcodeScannerPlugin';
import { fakeServer } from 'tests/fakeServer';
import { startGames } from 'tests/games';
import { beforeEach, expect, it, vi } from 'vitest';
import { reviewList } from '../utils/reviewList';
// The popups' code is there from the start, so that no test waits for it.
import './SaveMyTicketPopupView';
import './ScanTicketPopupView';

const draws = {
  body: { draws: [{ gameName: 'loto', id: '3', status: 'OPEN', closeTime: 1, drawTime: 1_798_000_000_000 }] },
};
/**
 * Method and path are the keys of the fake server's replies. A test that puts another reply under
 * the same key changes what later requests get.
 */
const lookup = 'POST /draw-games/transaction-lookup';
const store = 'POST /ticket-store/draw-games/wagers';

/** The platform's own number for a ticket is not the one on its barcode. */
const found = (code: string) => ({
  status: 'FOUND',
  wagers: [{ id: code, serialNumber: `s-${code}`, gameName: 'Lotto', duration: 1, price: 200, boards: [] }],
});

let server: ReturnType<typeof fakeServer>;

beforeEach(() => {
  startGames();
  Backbone.history.start({ silent: true });
  // open() only publishes an event, so without this subscription no popup would answer it.
  messagebus.subscribe(EVENTS.OPEN_POPUP, popupviewmanager, popupviewmanager.openPopup);
  server = fakeServer({
    'GET /draw-games/draws': draws,
    // Answers with the code that was asked for: a lookup of "a" finds a wager with the id "a" and
    // the serial number "s-a", by which the tests tell tickets apart.
    [lookup]: ({ body }) => ({
      body: found((body as { wagers: { serialNumber: string }[] }).wagers[0]?.serialNumber ?? ''),
    }),
  });
});

/**
 * Waits until exactly one element matches inside an open popup. Two matches fail just as none
 * does, so a leftover popup of the same kind would be noticed.
 */
const shown = async (selector: string) => {
  await vi.waitFor(() => expect($(`.popup.in ${selector}`)).toHaveLength(1));
  return $(`.popup.in ${selector}`);
};

const open = (addMoreTickets = false) =>
  messagebus.publish(EVENTS.OPEN_POPUP, { popupClass: 'scanTicket', createElTemplateParams: { addMoreTickets } });

/**
 * Needs the scan popup to be open or about to open. The plugin is mocked before the click, as the
 * click is what starts the scan, and the button for saving is the sign that the review has come.
 */
const scan = async (code: string) => {
  vi.spyOn(BarcodeScannerPlugin, 'scan').mockResolvedValue({ data: code, type: 'pdf417' });
  (await shown('#scanBarcode')).trigger('click');
  await shown('[data-qb-selector="saveAndExitBtn"]');
};

/**
 * Takes the serial number out of the text of each ticket, in the order shown. The pattern reads
 * one character after "s-", so the codes in these tests must be single letters.
 */
const reviewed = () =>
  $('.popup.in dl')
    .toArray()
    .map((details) => /s-\w/.exec(details.textContent ?? '')?.[0]);

it('reviews the newest ticket first and each once, and begins anew from the page', async () => {
  open();
  await scan('a');
  // The second "a" is a duplicate. It adds no entry and does not move the first one to the front
  // either, or the order would be c, a, b.
  for (const code of ['b', 'a', 'c']) {
    $('.popup.in [data-qb-selector="scanTicketBtn"]').trigger('click');
    await scan(code);
  }
  expect(reviewed()).toEqual(['s-c', 's-b', 's-a']);

  localStorage.clear();
  server.replies['GET /draw-games/draws'] = { status: 500 };
  $('.popup.in [data-qb-selector="scanTicketBtn"]').trigger('click');
  await scan('d');
  // With the request for the draws failing, "d" is still taken into the review, but it comes last
  // instead of first.
  expect(reviewed()).toEqual(['s-c', 's-b', 's-a', 's-d']);

  // Opened without addMoreTickets, the popup drops the four tickets reviewed so far.
  open();
  await scan('e');
  expect(reviewed()).toEqual(['s-e']);
});

const tap = (mark: string) => $(`.popup.in [data-qb-selector="${mark}"]`).trigger('click');

/** The popup closes before the next page is shown. */
const leaveFor = (route: string) => {
  location.hash = route;
  popupviewmanager.forceCurrentPopupToClose();
};

const scanTwo = async () => {
  open();
  await scan('a');
  tap('scanTicketBtn');
  await scan('b');
};

it('comes back to the review when the tickets cannot be saved', async () => {
  await scanTwo();
  // Only the saving fails. The lookups have been answered by then, so the review must return with
  // both tickets in their old order.
  server.replies[store] = { status: 500 };
  tap('saveAndExitBtn');
  (await shown('#closeButton')).trigger('click');
  await shown('[data-qb-selector="saveAndExitBtn"]');
  expect(reviewed()).toEqual(['s-b', 's-a']);

  server.replies[store] = { body: {} };
  tap('saveAndExitBtn');
  await vi.waitFor(() => expect(location.hash).toBe('#myTickets'));
  // The last request is taken because the failed attempt went to the same address. It must carry
  // both tickets under the platform's serial numbers, not the scanned codes.
  const sent = server.requests.filter(({ url }) => url.endsWith('/ticket-store/draw-games/wagers')).at(-1);
  expect(sent?.body).toEqual(['b', 'a'].map((code) => ({ serialNumber: `s-${code}`, gameName: 'Lotto' })));
});

it('saves the other tickets when one is refused, which can be taken out', async () => {
  await scanTwo();
  // Refuses any request that mentions "s-a", so one for both tickets fails as well. "s-b" can only
  // be saved by a request that leaves "s-a" out.
  server.replies[store] = ({ body }) =>
    JSON.stringify(body).includes('s-a') ? { status: 400, body: { code: 'TICKET_ALREADY_EXISTS' } } : { body: {} };
  tap('saveAndExitBtn');
  const remove = await shown('[data-qb="remove"]');
  expect(reviewed()).toEqual(['s-a']);
  expect($('.popup.in').text()).toContain('This ticket is already saved.');
  remove.trigger('click');
  // With the refused ticket taken out nothing is left to review, and the page moves on without
  // another tap.
  await vi.waitFor(() => expect(location.hash).toBe('#myTickets'));
  expect($('.popup.in')).toHaveLength(0);
});

it('asks before the scanned tickets are given up', async () => {
  await scanTwo();
  tap('popupClose');
  // Declining the question must lead back to the review with nothing lost.
  (await shown('#cancelConfirmButton')).trigger('click');
  await shown('[data-qb-selector="saveAndExitBtn"]');
  expect(reviewed()).toEqual(['s-b', 's-a']);

  // Another scan that comes to nothing.
  tap('scanTicketBtn');
  // Closing this second scan asks nothing, since the tickets already in the review are kept.
  await shown('#scanBarcode');
  tap('popupClose');
  await shown('[data-qb-selector="saveAndExitBtn"]');

  // The browser's way back, out of another scan and out of the review.
  tap('scanTicketBtn');
  await shown('#scanBarcode');
  leaveFor('#elsewhere');
  await shown('[data-qb-selector="saveAndExitBtn"]');
  // Leaving the review itself puts the tickets at stake, so here the question comes, unlike on the
  // way out of the scan.
  leaveFor('');
  (await shown('#cancelConfirmButton')).trigger('click');
  await shown('[data-qb-selector="saveAndExitBtn"]');

  tap('popupClose');
  (await shown('#confirmButton')).trigger('click');
  await vi.waitFor(() => expect($('.popup.in')).toHaveLength(0));
  // The list is shared by the popups and outlives them, so it is checked apart from what is on the
  // screen.
  expect(reviewList.wagers).toHaveLength(0);
});

it('says why a ticket was not found', async () => {
  open();
  // The reply carries no error status; the status inside its body is what tells that there is no
  // ticket.
  server.replies[lookup] = { body: { status: 'NOT_FOUND', wagers: [] } };
  (await shown('#scanBarcode')).trigger('click');
  await shown('#closeButton');
  expect($('.popup.in').text()).toContain('We cannot get your ticket.');
});
