/*
 * Renders the list of draws that are over, with one row for a ticket in a draw. The shared day
 * list calls back for every entry, and the row is put together from the time since the draw, a
 * standing and a route to the details page. Standing and route both ask first whether the ticket
 * is evaluated, so a row that reads as unprocessed has no page to open.
 */
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { freeTicketsWon } from '../utils/freeTicketsWon';
import { prizeText } from '../utils/prizeText';
import type { DrawDay, TicketDraw } from '../utils/ScanStoreNotifyManager';
import { TicketDaysTmpl, TicketRowTmpl } from './TicketDaysTmpl';

const Standing = ({ ticket, draw }: TicketDraw) => {
  if (!ticket.isEvaluated(draw)) return html`<span class="list__detail">${common.ssnDrawNotProcessed}</span>`;
  const won = html`<span class="pill pill--good">${common.winningTicket}!</span>`;
  const freeTickets = freeTicketsWon({ ticket, draw });
  const prize = prizeText(ticket.getPrize(draw), freeTickets);
  if (!prize) {
    return html`<span class="pill">${common.nonWinning}</span> <span class="list__detail">${common.winZero}</span>`;
  }
  // Free tickets can give a prize text although `isWinner` is false; such a row shows the prize
  // but no count of plays.
  if (!ticket.isWinner(draw)) return html`${won} <b class="list__detail my-tickets__prize">${prize}</b>`;
  // Free tickets count as winning plays too: 1 play with an amount and 2 free tickets read as 3.
  return html`
    ${won}
    <span class="list__detail">${common.winningPlays}: ${ticket.getWinningPlays(draw) + freeTickets}</span>
    <span class="list__detail">${common.prizeAmount} <b class="my-tickets__prize">${prize}</b></span>`;
};

/** Nothing is to be seen before it is known how the ticket ended. */
const pageOf = ({ ticket, draw }: TicketDraw) => {
  if (!ticket.isEvaluated(draw)) return undefined;
  return ticket.isWinner(draw) || freeTicketsWon({ ticket, draw }) ? 'past-won' : 'past-lost';
};

const PastTicket = ({ ticket, draw }: TicketDraw) =>
  TicketRowTmpl({
    ticket,
    draw,
    route: pageOf({ ticket, draw }),
    content: html`<span class="list__detail">${commonutils.timeToNow(draw.getDrawTime())}</span>${Standing({ ticket, draw })}`,
  });

export const PastDrawsListTmpl = (days: readonly DrawDay[]) => TicketDaysTmpl(days, PastTicket, common.noPastDraws);
