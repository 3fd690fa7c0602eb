/*
 * Tests the two popups of ticket submission together: the one that scans a ticket and the one that
 * tells the results. Both are opened by a message on the bus, as in the running program, and are
 * read through the app's current popup. The fake server decides what becomes of each code, and a
 * spy on the scanner decides how some scans end. The last test walks from one popup to the other
 * and back.
 */
import { mobileapp } from 'site/js/bootstrap/namespace';
import { popupviewmanager } from 'site/js/utils/managers/PopupViewManager';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { ScanError } from 'site/packages/barcodeScanner/sdk/ScanError';
import { BarcodeScannerPlugin } from 'site/packages/barcodeScanner/utils/BarcodeScannerPlugin';
import { type FakeReply, fakeServer } from 'tests/fakeServer';
import { beforeEach, expect, it, vi } from 'vitest';
import { submitTickets } from '../utils/submitTickets';
// With their code at hand the popups open without a wait.
import './SecondChanceSubmitPopupView';
import './SecondChanceSubmitResultsPopupView';

// The tests open popups by message, so the manager has to listen before the first one is
// published.
beforeEach(() => popupviewmanager.registerEvents());

/**
 * Looked up at each call, since one popup takes the place of another during a test.
 */
const popup = () => mobileapp.currentPopup?.$el;
/**
 * Runs of white space become one blank, so line breaks in the template do not matter.
 */
const lines = () =>
  Array.from(popup()?.find('.submission') ?? [], (line) => line.textContent.replace(/\s+/g, ' ').trim());
const buttons = () => Array.from(popup()?.find('button') ?? [], (button) => button.textContent.trim());
const tap = (text: string) => popup()?.find(`button:contains("${text}")`).trigger('click');

const answer = (dto: object, accountDisabled = false) => ({ dto, accountDisabled });
const forwarded = (state: string) => ({
  valid: true,
  duplicate: false,
  forwardingResults: { SecondChance: { state } },
});
const platform = (answers: object): Record<string, FakeReply> => ({
  'POST /players/self/submissions': { body: answers },
});

/**
 * The keys of the answers serve as the codes sent in. They are not plain whole numbers, which
 * JavaScript would move to the front, so the order of the lines is the order written.
 */
const showResults = async (answers: object, callbacks = {}) => {
  fakeServer(platform(answers));
  const tickets = await submitTickets(Object.keys(answers));
  messagebus.publish(EVENTS.OPEN_POPUP, {
    popupClass: 'submissionResults',
    createElTemplateParams: { tickets },
    ...callbacks,
  });
  await vi.waitFor(() => expect(popup()?.text()).toContain('Results'));
};

it('tells of each code what has become of it, and offers only what leads on', async () => {
  // One code for each outcome. D is both invalid and a duplicate and is told as invalid; E is
  // valid, so there the duplicate counts. C has no forwarding result yet and is in progress. The
  // markup in the first code must come out as text.
  const answers = {
    'A<b>%&': answer(forwarded('Succeeded')),
    B: answer(forwarded('FAILED')),
    C: answer({ valid: true, duplicate: false, forwardingResults: {} }),
    D: answer({ valid: false, duplicate: true }),
    E: answer({ valid: true, duplicate: true }),
  };
  const onShowMoreInfo = vi.fn();
  await showResults(answers, { onShowMoreInfo });
  expect(lines()).toEqual([
    'Your ticket with code A<b>%& has entered into a Second Chance draw. View more info',
    'Your ticket with code B does not qualify for Second Chance draws.',
    'Your ticket with code C is in progress.',
    'Your Ticket D is invalid.',
    'Your ticket with code E is a duplicate.',
  ]);
  // No callback was given for another ticket, so that button is missing.
  expect(buttons()).toEqual(['View more info']);
  tap('View more info');
  // The popup has closed by the time its callback has run.
  expect([mobileapp.currentPopup, onShowMoreInfo.mock.calls.length]).toEqual([undefined, 1]);
});

it('says of a locked account nothing else', async () => {
  // One locked answer is enough: A has succeeded, yet no line is shown for it, and the button for
  // more info is left out although its callback is given.
  const answers = { A: answer(forwarded('Succeeded')), B: answer({ valid: false }, true) };
  await showResults(answers, { onShowMoreInfo: vi.fn(), onSubmitAnotherTicket: vi.fn() });
  expect(popup()?.text()).toContain('Your account has been locked.');
  expect([lines(), buttons()]).toEqual([[], ['Submit another ticket']]);
});

it('tells of a failure where the player tries again, and scans on for whoever opened it', async () => {
  const onShowResultsCallback = vi.fn();
  const server = fakeServer({ 'POST /players/self/submissions': { status: 500 } });
  const scan = vi.spyOn(BarcodeScannerPlugin, 'scan');
  messagebus.publish(EVENTS.OPEN_POPUP, { popupClass: 'submitTicket', onShowResultsCallback });
  await vi.waitFor(() => expect(popup()?.text()).toContain('Submit a ticket'));
  const notice = () => popup()?.find('#message').text().trim();

  // Holds for one scan. Once such answers are used up, the spy lets the plugin's own scan run.
  scan.mockRejectedValueOnce(new ScanError('SCAN_DEVICE_NOT_SUPPORTED'));
  tap('Scan Ticket Barcode');
  await vi.waitFor(() => expect(notice()).toBe('Barcode scanner is not supported on your device.'));
  scan.mockResolvedValueOnce({ data: '', type: 'pdf417' });
  tap('Scan Ticket Barcode');
  await vi.waitFor(() => expect(notice()).toContain('cancelled or interrupted'));
  // Nothing is mocked for this scan, so it gets as far as the server, whose failure is what the
  // notice tells.
  tap('Scan Ticket Barcode');
  await vi.waitFor(() => expect(notice()).toContain('Error occurred'));
  // Three attempts have failed by now, and none of them showed a result.
  expect(onShowResultsCallback).not.toHaveBeenCalled();

  server.replies = platform({ 'W#WCH27#QJL74': answer(forwarded('Succeeded')) });
  tap('Scan Ticket Barcode');
  await vi.waitFor(() => expect(lines()).toHaveLength(1));
  // Closes the results and scans again through the view that opened them, which is why its
  // callback runs a second time.
  tap('Submit another ticket');
  await vi.waitFor(() => expect(onShowResultsCallback).toHaveBeenCalledTimes(2));

  await vi.waitFor(() => expect(lines()).toHaveLength(1));
  scan.mockRejectedValueOnce(new ScanError('SCAN_CANCELLED'));
  // The popup for scanning has long given way to the results, so this failure cannot be a notice
  // inside it and appears in a popup of its own.
  tap('Submit another ticket');
  await vi.waitFor(() => expect(popup()?.text()).toContain('cancelled or interrupted'));
});
