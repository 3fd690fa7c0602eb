/*
 * Follows a ticket from its code to the popup that the player sees, against a fake server. The
 * tests check two things side by side: the text on the screen and the requests sent, including
 * that none is sent where the code is refused or the player has not answered yet. They also cover
 * the handover to the players club and the entry into second chance. The imports without names are
 * there for their side effects, as the popups are not otherwise mentioned here.
 */
import Backbone from 'backbone';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { ValidatorInit } from 'site/js/bootstrap/ValidatorInit';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { popupviewmanager } from 'site/js/utils/managers/PopupViewManager';
import { fakeServer } from 'tests/fakeServer';
import { signIn } from 'tests/player';
import { beforeEach, expect, it, vi } from 'vitest';
import { checkTicket, enterPlayersClub, type TicketCode } from './checkTicket';
import { submitForSecondChance } from './submitForSecondChance';
import 'site/packages/player/views/LoginPopupView';
import 'site/packages/secondChance/views/SecondChanceSubmitResultsPopupView';
import '../views/AgeVerificationPopupView';
import '../views/BarcodeScannerPopupView';
import '../views/InstantTicketPinPopupView';
import '../views/wagerWinPopupView';

beforeEach(() => {
  // The popups need the validators and the message handlers in place before a test opens one.
  // `silent` starts the history without running the route of the current address.
  ValidatorInit.initialize();
  popupviewmanager.registerEvents();
  Backbone.history.start({ silent: true });
});

/**
 * Looked up anew on each call, because one popup takes the place of another during a test.
 */
const popup = () => mobileapp.currentPopup?.$el;
const shows = (text: string) => vi.waitFor(() => expect(popup()?.text() ?? '').toContain(text));
const tap = (text: string) => popup()?.find(`button:contains("${text}")`).trigger('click');

/**
 * An empty mode stands for a scanned code; `typed` sets a mode for codes entered by hand.
 */
const scan = (code: string, kind: TicketCode['kind'] = 'instant'): TicketCode => ({ code, kind, mode: '' });
const typed = (code: string, mode: TicketCode['mode']): TicketCode => ({
  code,
  kind: mode === 'manual' ? 'draw' : 'instant',
  mode,
});

/**
 * Both kinds of ticket win 500, which is in cents: the tests expect "$5 Winner".
 */
const platform = () =>
  fakeServer({
    'POST /draw-games/tickets/inquire': { body: [{ status: 'ACCEPTED', cashAmount: 500 }] },
    'POST /instant-games/tickets/inquire': { body: [{ winStatus: 'WINNER', prizeValueAmount: 500 }] },
  });

// A draw ticket is asked about by its serial number, split by hyphens, and an instant ticket by
// its barcode as it stands. The first code loses its final 0 and becomes 4, 9 and 6 digits; the
// second ends in 5 and keeps all 20, as 4, 9 and 7.
it.each([
  [scan('96970170188811185020', 'draw'), { ticketSerialNumber: '9697-017018881-118502' }],
  [scan('96970170188811185025', 'draw'), { ticketSerialNumber: '9697-017018881-1185025' }],
  [scan('09021234567890'), { barcode: '09021234567890' }],
  [scan('1'.repeat(25)), { barcode: '1'.repeat(25) }],
])('asks the platform about %o', async (ticket, asked) => {
  const { requests } = platform();
  await checkTicket(ticket);
  await shows('$5 Winner');
  // Compares the whole list, so a second request or a further field would fail as well.
  expect(requests.map(({ body }) => body)).toEqual([asked]);
  expect(mobileapp.playerClub).toEqual({ code: ticket.code, type: ticket.kind === 'draw' ? 'online' : 'instant' });
});

// These codes are refused on the device. The wording depends on how the code came in: draw codes
// with a bad ending give "Invalid scan." when scanned but "Invalid serial number." when typed. An
// empty scan is refused too.
it.each([
  ['Invalid scan.', scan('96970170188811185050', 'draw')],
  ['Invalid scan.', scan('09051234567890')],
  ['Invalid scan.', scan('W#WCH27#QJL74')],
  ['Invalid scan.', scan('')],
  ['This ticket cannot be scanned.', scan(`089${'2'.repeat(23)}`)],
  ['Invalid serial number.', typed('96970170188811185030', 'manual')],
])('says "%s" of %o without asking the platform', async (text, ticket) => {
  const { requests } = platform();
  await checkTicket(ticket);
  await shows(text);
  expect(requests).toEqual([]);
});

it('sends the PIN of an old scratcher, and nothing without one', async () => {
  const { requests } = platform();
  const ticket = typed('7'.repeat(26), 'manual_old');
  // Not awaited, because the test itself has to answer the popup that asks for the PIN.
  void checkTicket(ticket);
  await shows('Enter the 3-digit VIRN');
  tap('Submit');
  await shows('3-Digit Number is required.');
  // Closing the popup without a PIN ends the first attempt; the list of requests at the end shows
  // that it sent nothing.
  mobileapp.currentPopup?.close();

  void checkTicket(ticket);
  await shows('Enter the 3-digit VIRN');
  // The spaces around the PIN have to be gone from the request.
  popup()?.find('input').val(' 12345 ');
  tap('Submit');
  // The second tap stands for an impatient player and must not send a second request.
  tap('Submit');
  await shows('$5 Winner');
  expect(requests.map(({ body }) => body)).toEqual([{ barcode: ticket.code, virn: 'manual', pin: '12345' }]);
});

it('tells why the platform gives no answer', async () => {
  // The code in the reply, not the status 400, is what selects the text.
  fakeServer({ 'POST /draw-games/tickets/inquire': { status: 400, body: { code: 'DRAW_NOT_CLOSED' } } });
  await checkTicket(scan('96970170188811185020', 'draw'));
  await shows('the draw is not closed');
});

it('hands a ticket over to the players club when the player is signed in', async () => {
  // Replaced so that the test stays on its page and can see where the player would have been sent.
  const redirect = vi.spyOn(navutils, 'redirect').mockReturnValue();
  const ticket = typed('ABCDE'.repeat(5), 'manual');
  // Signed out, the player gets the login popup first and no redirect.
  enterPlayersClub(ticket);
  await shows('Login');
  expect(redirect).not.toHaveBeenCalled();
  mobileapp.currentPopup?.close();

  signIn();
  enterPlayersClub(ticket);
  expect(redirect).toHaveBeenLastCalledWith('#player/playerClubLink');
  // A code typed in the mode "manual" counts as a draw ticket, which the players club calls
  // "online".
  expect(mobileapp.playerClub).toEqual({ code: ticket.code, type: 'online' });
});

it('enters a ticket into second chance once the player has said to be of age', async () => {
  signIn();
  // The reply lists the results by ticket code, hence the "A" around it in the body.
  const dto = { valid: true, forwardingResults: { SecondChance: { state: 'SUCCEEDED' } } };
  const { requests } = fakeServer({ 'POST /players/self/submissions': { body: { A: { dto } } } });
  submitForSecondChance('A');
  await shows('Age verification');
  tap('Cancel');
  submitForSecondChance('A');
  await shows('Age verification');
  // Neither opening the popup twice nor cancelling it may send anything; only "Continue" does.
  expect(requests).toEqual([]);
  tap('Continue');
  await shows('Your ticket with code A has entered');

  // The answer about the age is remembered, so this time the ticket goes out without the question.
  submitForSecondChance('A');
  // The result of the first entry reads the same as that of the second, so waiting for the text
  // alone would not prove that another request was made.
  await vi.waitFor(() => expect(requests).toHaveLength(2));
  await shows('Your ticket with code A has entered');
  tap('Submit another ticket');
  await shows('What kind of ticket');
});
