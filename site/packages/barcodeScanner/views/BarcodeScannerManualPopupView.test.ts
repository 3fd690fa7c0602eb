/*
 * Drives the popup for typed ticket numbers in a real browser, through the message bus and the
 * keyboard, with a fake server behind it. The tests follow the two ways in, scratchers by way of a
 * game number and draw games directly, and look at messages, disabled fields and the requests
 * sent. Each test starts from a freshly opened popup.
 */
import { mobileapp } from 'site/js/bootstrap/namespace';
import { ValidatorInit } from 'site/js/bootstrap/ValidatorInit';
import { popupviewmanager } from 'site/js/utils/managers/PopupViewManager';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { fakeServer } from 'tests/fakeServer';
import { signIn } from 'tests/player';
import { beforeEach, expect, it, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';

// The validator and the popup events have to be set up before the message is published, or nothing
// would open the popup.
beforeEach(async () => {
  ValidatorInit.initialize();
  popupviewmanager.registerEvents();
  messagebus.publish(EVENTS.OPEN_POPUP, { popupClass: 'manualTicketEntry' });
  await expect.element(page.getByText('Manually Enter Ticket')).toBeVisible();
});

const button = (name: string) => page.getByRole('button', { name, exact: true });
const field = (name: string) => document.querySelector<HTMLInputElement>(`[name="${name}"]`) as HTMLInputElement;
/**
 * Message elements that are empty are left out, so an empty list means that no complaint is shown.
 */
const errors = () =>
  [...document.querySelectorAll('.input-error')].map(({ textContent }) => textContent).filter(Boolean);

/** As with the phone's keypad: whole numbers run on from field to field. */
const type = async (name: string, digits: string) => {
  field(name).focus();
  await userEvent.keyboard(digits);
};

const chooseGame = async (number: string) => {
  await button('Scratchers').click();
  await type('ticketNumberDigits', number);
  await button('Continue').click();
};

/**
 * Answers both kinds of inquiry, so a test can tell from the returned list which one was sent, or
 * that none was.
 */
const inquiries = () => {
  const { requests } = fakeServer({
    'POST /instant-games/tickets/inquire': { body: [{ winStatus: 'WINNER' }] },
    'POST /draw-games/tickets/inquire': { body: [{ status: 'ACCEPTED' }] },
  });
  return requests;
};

// The four games sit on both sides of each limit: 088 and 771 are just outside 89 to 770, 089 and
// 770 just inside. The value must keep its leading zero.
it.each([
  ['088', 'oldTicketNumber1'],
  ['089', 'newTicketNumber1'],
  ['770', 'newTicketNumber1'],
  ['771', 'oldTicketNumber1'],
])('asks for the numbers that tickets of game %s bear', async (game, first) => {
  await chooseGame(game);
  expect(field(first).value).toBe(game);
  await expect.element(button('Submit')).toBeDisabled();
});

it('knows no game 000', async () => {
  await button('Scratchers').click();
  await type('ticketNumberDigits', '000');
  expect(errors()).toEqual(['Please enter a valid number.']);
  await expect.element(button('Continue')).toBeDisabled();
});

it('checks a scratcher by the numbers on its two sides', async () => {
  const requests = inquiries();
  await chooseGame('123');
  // The first field already holds 123 from the game screen, so typing starts in the second.
  await type('newTicketNumber2', '4');
  expect(errors()).toEqual(['Please enter 6 digits.', 'This field is required.', 'This field is required.']);
  // The digits 56789 complete the second field as 456789, the focus moves on, and 012 fills the
  // third. The ten digits typed next then land in the fourth.
  await userEvent.keyboard('56789012');
  await userEvent.keyboard('1234567890');
  await button('Submit').click();
  await expect.element(page.getByText('This ticket is a winner.')).toBeVisible();
  // The bar code is 4402 followed by the fields in their order: 123, 456789, 012 and 1234567890.
  expect(requests.map(({ body }) => body)).toEqual([{ barcode: '44021234567890121234567890' }]);
});

it('takes a ticket for one purpose at a time', async () => {
  await button('Draw Games').click();
  await type('playerClubDraw', 'x');
  expect(errors()).toEqual(['Please enter 25 digits.']);
  // These 19 digits make the form valid, which clears the other form's complaint about the x and
  // disables its field.
  await type('manualEntryDrawGame', '9697017018881118202');
  expect([errors(), field('playerClubDraw').matches(':disabled')]).toEqual([[], true]);
  await expect.element(button('Submit')).toBeEnabled();

  // A twentieth digit makes the form invalid again, so the other one is given back.
  await type('manualEntryDrawGame', '0');
  expect([errors(), field('playerClubDraw').matches(':disabled')]).toEqual([['Please enter 19 digits.'], false]);
  await expect.element(button('Submit')).toBeDisabled();

  signIn();
  const requests = inquiries();
  // Five times five characters give the 25 that are asked for; letters and dashes count as well.
  const code = 'AB-34'.repeat(5);
  // An x left over from above would make the code 26 characters long.
  field('playerClubDraw').value = '';
  await type('playerClubDraw', code);
  expect(field('manualEntryDrawGame').matches(':disabled')).toBe(true);
  await button('Submit').click();
  await vi.waitFor(() => expect(mobileapp.currentPopup).toBeUndefined());
  expect(mobileapp.playerClub).toEqual({ code, type: 'online' });
  // Entering the players club only keeps the code; no inquiry goes to the server.
  expect(requests).toEqual([]);
});
