import Backbone from 'backbone';
import $ from 'jquery';
import { popupviewmanager } from 'site/js/utils/managers/PopupViewManager';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { BarcodeScannerPlugin } from 'site/packages/barcodeScanner/utils/BarcodeScannerPlugin';
import { fakeServer } from 'tests/fakeServer';
import { startGames } from 'tests/games';
import { beforeEach, expect, it, vi } from 'vitest';
// The popups' code is there from the start, so that no test waits for it.
import './SaveMyTicketPopupView';
import './ScanTicketPopupView';

const draws = {
  body: { draws: [{ gameName: 'loto', id: '3', status: 'OPEN', closeTime: 1, drawTime: 1_798_000_000_000 }] },
};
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
  messagebus.subscribe(EVENTS.OPEN_POPUP, popupviewmanager, popupviewmanager.openPopup);
  server = fakeServer({
    'GET /draw-games/draws': draws,
    [lookup]: ({ body }) => ({
      body: found((body as { wagers: { serialNumber: string }[] }).wagers[0]?.serialNumber ?? ''),
    }),
  });
});

const shown = async (selector: string) => {
  await vi.waitFor(() => expect($(`.popup.in ${selector}`)).toHaveLength(1));
  return $(`.popup.in ${selector}`);
};

const open = (addMoreTickets = false) =>
  messagebus.publish(EVENTS.OPEN_POPUP, { popupClass: 'scanTicket', createElTemplateParams: { addMoreTickets } });

const scan = async (code: string) => {
  vi.spyOn(BarcodeScannerPlugin, 'scan').mockResolvedValue({ data: code, type: 'pdf417' });
  (await shown('#scanBarcode')).trigger('click');
  await shown('[data-qb-selector="saveAndExitBtn"]');
};

const reviewed = () =>
  $('.popup.in dl')
    .toArray()
    .map((details) => /s-\w/.exec(details.textContent ?? '')?.[0]);

it('reviews the newest ticket first and each once, and begins anew from the page', async () => {
  open();
  await scan('a');
  for (const code of ['b', 'a', 'c']) {
    $('.popup.in [data-qb-selector="scanTicketBtn"]').trigger('click');
    await scan(code);
  }
  expect(reviewed()).toEqual(['s-c', 's-b', 's-a']);

  localStorage.clear();
  server.replies['GET /draw-games/draws'] = { status: 500 };
  $('.popup.in [data-qb-selector="scanTicketBtn"]').trigger('click');
  await scan('d');
  expect(reviewed()).toEqual(['s-c', 's-b', 's-a', 's-d']);

  open();
  await scan('e');
  expect(reviewed()).toEqual(['s-e']);
});

it('comes back to the review when the tickets cannot be saved', async () => {
  open();
  await scan('a');
  $('.popup.in [data-qb-selector="scanTicketBtn"]').trigger('click');
  await scan('b');
  server.replies[store] = { status: 400, body: { code: 'TICKET_ALREADY_EXISTS' } };
  $('.popup.in [data-qb-selector="saveAndExitBtn"]').trigger('click');
  const ok = await shown('#closeButton');
  expect($('.popup.in').text()).toContain('This ticket is already saved.');
  ok.trigger('click');
  await shown('[data-qb-selector="saveAndExitBtn"]');
  expect(reviewed()).toEqual(['s-b', 's-a']);

  server.replies[store] = { body: {} };
  $('.popup.in [data-qb-selector="saveAndExitBtn"]').trigger('click');
  await vi.waitFor(() => expect(location.hash).toBe('#myTickets'));
  const sent = server.requests.filter(({ url }) => url.endsWith('/ticket-store/draw-games/wagers')).at(-1);
  expect(sent?.body).toEqual(['b', 'a'].map((code) => ({ serialNumber: `s-${code}`, gameName: 'Lotto' })));
});

it('says why a ticket was not found', async () => {
  open();
  server.replies[lookup] = { body: { status: 'NOT_FOUND', wagers: [] } };
  (await shown('#scanBarcode')).trigger('click');
  await shown('#closeButton');
  expect($('.popup.in').text()).toContain('We cannot get your ticket.');
});
