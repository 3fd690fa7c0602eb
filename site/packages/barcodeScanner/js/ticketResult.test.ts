/*
 * Pins down the words that a player reads for each reply of the platform, for draw tickets and for
 * scratchers. Each row pairs a text with a reply; `shown` reduces the markup to plain text, so the
 * rows compare words and not tags. Replies that must throw have a table of their own, and the last
 * test covers markup within the platform's own words.
 */
import type { TicketInquiry } from 'site/externalServices/qb/js/models/TicketInquiryModel';
import { elementFrom } from 'site/js/utils/common/dom';
import { html, type Markup, t } from 'site/js/utils/common/html';
import { expect, it } from 'vitest';
import { drawTicketResult, scratcherResult } from './ticketResult';

/**
 * Gives back no result as it came, so that a row can expect `undefined` and tell it from an empty
 * text.
 */
const shown = (result?: Markup) => {
  // A break leaves nothing in `textContent`, so without the space the words on both sides of it
  // would run together.
  const onOneLine = t(String(result).replaceAll('<br>', ' '));
  return result && elementFrom(html`<p>${onOneLine}</p>`).textContent.replace(/\s+/g, ' ');
};

/**
 * These texts repeat what the functions put together from `common`, so a change of wording there
 * must be made here too.
 */
const atRetailer = 'Claim your prize at any DO Zovevor retailer.';
const atOffice = 'Claim your prize at any DO Zovevor office.';
const keepIt = 'Keep this ticket: it still has draws to come.';
const isWinner = 'Congratulations! This ticket is a winner.';

// Amounts are in cents. 60,000 is $600 and still paid by a retailer, since the limit itself is
// included; one cent more, 60,001, leads to the office. The rows without cash or free tickets go
// through `textWithoutAmount`, where a total or a single prize above zero is enough for a win.
it.each<[string | undefined, TicketInquiry]>([
  [`Congratulations! $600 Winner ${atRetailer}`, { cashAmount: 60_000 }],
  [`Congratulations! $600.01 Winner ${atOffice}`, { cashAmount: 60_001 }],
  [`Congratulations! $2.50 Winner ${atRetailer}`, { cashAmount: 250, numberOfFreeTickets: 0 }],
  [`Congratulations! Free Ticket Winner ${atRetailer}`, { cashAmount: 0, numberOfFreeTickets: 1 }],
  [`Congratulations! 3 Free Tickets Winner ${atRetailer}`, { numberOfFreeTickets: 3 }],
  [`Congratulations! $25 Winner Plus Free Ticket ${atRetailer}`, { cashAmount: 2500, numberOfFreeTickets: 1 }],
  [`Congratulations! $25 Winner Plus 2 Free Tickets ${atRetailer}`, { cashAmount: 2500, numberOfFreeTickets: 2 }],
  [`Congratulations! $1,000 Winner Plus Free Ticket ${atOffice}`, { cashAmount: 100_000, numberOfFreeTickets: 1 }],
  [`Congratulations! $1,000 Winner Plus 2 Free Tickets ${atOffice}`, { cashAmount: 100_000, numberOfFreeTickets: 2 }],
  ['Better luck next time!', {}],
  ['Better luck next time!', { ticketStatus: 'NOT_A_WINNER', totalAmount: 0, prizes: [{ drawId: '1', amount: 0 }] }],
  [`No prize so far. ${keepIt}`, { ticketStatus: 'NOT_WINNER_DRAWS_REMAINING', cashAmount: 0 }],
  ['Winner! Please claim at lottery office next business day', { ticketStatus: 'CLAIM_AT_LOTTERY_LATER' }],
  [isWinner, { ticketStatus: 'WINNING_TICKET' }],
  [isWinner, { totalAmount: 500 }],
  [isWinner, { prizes: [{ drawId: '1', amount: 500 }] }],
  ['WINNER ALREADY PAID', { status: 'REJECTED', rejectReason: 'WINNER ALREADY PAID' }],
  [undefined, { status: 'REJECTED', rejectReason: '' }],
  [undefined, { status: 'PENDING', cashAmount: 2500 }],
  [isWinner, { status: undefined, ticketStatus: 'WINNING_TICKET', totalAmount: 500 }],
  ['Better luck next time!', { status: undefined, ticketStatus: 'NOT_A_WINNER' }],
  [undefined, { status: undefined }],
])('says "%s" of a draw ticket', (text, reply) => {
  // The row is spread last, so `status: undefined` in it takes away the `ACCEPTED` set here. Such
  // a reply is judged by its `ticketStatus` alone.
  expect(shown(drawTicketResult({ status: 'ACCEPTED', ...reply }))).toBe(text);
});

// No status is filled in here. The first row fails because its `ticketStatus` has no text; the
// other two carry an error code, which throws before the status is looked at.
it.each<[string, TicketInquiry]>([
  ['Unable to get results, please try again', { status: 'ACCEPTED', ticketStatus: 'ERROR' }],
  ['the draw is not closed', { ticketStatus: 'ERROR', error: { code: 'DRAW_NOT_CLOSED' } }],
  ['the game is expired', { error: { code: 'GAME_NOT_ACTIVE' } }],
])('fails with "%s" where the platform has no answer', (text, reply) => {
  expect(() => drawTicketResult(reply)).toThrow(text);
});

/**
 * `rejectReason` is the string `false`, not the boolean: `scratcherResult` counts a free ticket
 * only beside exactly this string.
 */
const free = { winStatus: 'WINNER', prizeTypes: ['CASH', 'FREE_ONLINE_TICKET'], rejectReason: 'false' };

// The row with `ALREADY_PAID` still lists a free ticket among its prizes, but its other
// `rejectReason` keeps that from counting, so the status itself is shown.
it.each<[string | undefined, TicketInquiry]>([
  [`Congratulations! $600 Winner ${atRetailer}`, { winStatus: 'WINNER', prizeValueAmount: 60_000 }],
  [`Congratulations! $601 Winner ${atOffice}`, { winStatus: 'WINNER', prizeValueAmount: 60_100 }],
  [isWinner, { winStatus: 'WINNER' }],
  [`Congratulations! Free Ticket Winner ${atRetailer}`, { ...free, prizeValueAmount: 0 }],
  [`Congratulations! $5 Winner Plus Free Ticket ${atRetailer}`, { ...free, prizeValueAmount: 500 }],
  [`Congratulations! $601 Winner Plus Free Ticket ${atOffice}`, { ...free, prizeValueAmount: 60_100 }],
  ['ALREADY_PAID', { ...free, winStatus: 'ALREADY_PAID', rejectReason: 'PAID' }],
  ['NOT_A_WINNER', { winStatus: 'NOT_A_WINNER', prizeTypes: [], rejectReason: 'false', prizeValueAmount: 0 }],
  [undefined, { winStatus: '' }],
])('says "%s" of a scratcher', (text, reply) => {
  expect(shown(scratcherResult(reply))).toBe(text);
});

it('lets nothing run that the platform says', () => {
  const trap = '<img src=x onerror=alert(1)>Sorry';
  for (const result of [
    drawTicketResult({ status: 'REJECTED', rejectReason: trap }),
    scratcherResult({ winStatus: trap }),
  ]) {
    // Anchored at both ends: the image and the word stay, and the handler must be gone.
    expect(String(result)).toMatch(/^<img src="x">Sorry$/);
  }
});
