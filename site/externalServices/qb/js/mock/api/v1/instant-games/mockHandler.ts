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

/** The last digit tells what a ticket has won; one that was typed with its PIN wins with the right one alone. */
const digitOf = ({ barcode, pin }: { barcode: string; pin?: string }) => {
  if (!pin) return barcode.at(-1);
  return pin === winningPin ? '2' : '1';
};

const inquire = (request: InterceptedRequest) => {
  const { cash, freeTickets, rejectReason = 'false' } = paperTicket(digitOf(bodyOf(request)));
  const result: TicketInquiry = {
    winStatus: cash || freeTickets ? 'WINNER' : 'NOT_A_WINNER',
    rejectReason,
    prizeTypes: freeTickets ? ['FREE_INSTANT_TICKET'] : [],
    prizeValueAmount: cash,
  };
  return { body: [result] };
};

/** Scratchers: what is sold, and what a ticket has won. */
export const initialize = () => {
  answer({ verb: 'GET', path: '/instant-games/games', reply: list });
  answer({ verb: 'POST', path: '/instant-games/tickets/inquire', reply: inquire });
};
