import { pageOf } from 'site/externalServices/qb/js/mock/pageOf';
import { paperTicket } from 'site/externalServices/qb/js/mock/paperTicket';
import type { TicketInquiry } from 'site/externalServices/qb/js/models/TicketInquiryModel';
import type { InterceptedRequest } from 'site/js/mock/Interception';
import { answer, bodyOf } from 'site/js/mock/MockHandler';
import { scratchers } from './scratchers';

const list = (request: InterceptedRequest) => {
  const { items, envelope } = pageOf(request, scratchers(), 1000);
  return { body: { ...envelope, games: items }, headers: { 'Last-Modified': String(Date.now()) } };
};

const winningPin = '246';

/** The last digit tells what a ticket has won; with a PIN only one wins. */
const inquire = (request: InterceptedRequest) => {
  const { barcode, pin } = bodyOf<{ barcode: string; pin?: string }>(request);
  const { cash, freeTickets, rejectReason } = paperTicket(pin && pin !== winningPin ? '1' : barcode.at(-1));
  const result: TicketInquiry = {
    status: rejectReason ? 'REJECTED' : 'ACCEPTED',
    rejectReason,
    ticketStatus: cash || freeTickets ? 'WINNER' : 'NOT_A_WINNER',
    totalAmount: cash,
    cashAmount: cash,
    numberOfFreeTickets: freeTickets,
  };
  return { body: [result] };
};

/** Scratchers: what is sold, and what a ticket has won. */
export const initialize = () => {
  answer({ verb: 'GET', path: '/instant-games/games', reply: list });
  answer({ verb: 'POST', path: '/instant-games/tickets/inquire', reply: inquire });
};
