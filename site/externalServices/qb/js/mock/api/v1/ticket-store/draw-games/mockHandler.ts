/*
 * Serves a player's stored tickets: pages of them, single ones by id, and saving, changing and
 * removing. The handlers read through keptTickets, which first moves newly sold wagers into the
 * list, so a purchase shows up whichever call comes next. Prizes are worked out when a ticket is
 * sent, so they follow the draws that have passed since it was stored.
 */
import { merge } from 'site/externalServices/qb/js/mock/merge';
import { pageOf } from 'site/externalServices/qb/js/mock/pageOf';
import type { PlayerTicket } from 'site/externalServices/qb/js/models/PlayerTicketModel';
import { type InterceptedRequest, Refusal } from 'site/js/mock/Interception';
import { answer, bodyOf } from 'site/js/mock/MockHandler';
import { foundTickets, keptTickets, storedTickets, withPrizes } from './storedTickets';

const path = '/ticket-store/draw-games/wagers';

const ticketOf = ({ parameters }: InterceptedRequest) => {
  const ticket = keptTickets().find(({ wager }) => wager.id === parameters.id);
  if (!ticket) throw new Refusal('NOT_FOUND', 404);
  return ticket;
};

const shown = (ticket: PlayerTicket) => ({ ...ticket, wager: withPrizes(ticket.wager) });

const list = (request: InterceptedRequest) => {
  const { items, envelope } = pageOf(request, keptTickets());
  return { body: { ...envelope, tickets: items.map(shown) } };
};

/** Keeps paper tickets that were looked up before. */
const save = (request: InterceptedRequest) => {
  const tickets = keptTickets();
  const serials = bodyOf<{ serialNumber: string }[]>(request).map(({ serialNumber }) => serialNumber);
  // One serial number that is already kept refuses the whole batch.
  if (tickets.some(({ wager }) => serials.includes(wager.serialNumber ?? ''))) {
    throw new Refusal('TICKET_ALREADY_EXISTS');
  }
  // The wagers are looked up before the push below, so an unknown serial number leaves the list
  // untouched.
  const added = serials.map((serial): PlayerTicket => {
    const wager = foundTickets.of()[serial];
    if (!wager) throw new Refusal('NOT_FOUND', 404);
    return { ticketType: 'PAPER', wager, sentToSecondChance: false };
  });
  tickets.push(...added);
  return { body: added.map(shown)[0] };
};

const remove = ({ parameters }: InterceptedRequest) => {
  // An id that is not kept changes nothing and still gets the 204.
  storedTickets.put(keptTickets().filter(({ wager }) => wager.id !== parameters.id));
  return {};
};

export const initialize = () => {
  answer({ verb: 'GET', path: `${path}/page`, reply: list });
  answer({ verb: 'GET', path: `${path}/:id`, reply: (request) => ({ body: shown(ticketOf(request)) }) });
  answer({ verb: 'POST', path, reply: save });
  answer({
    verb: 'PUT',
    path: `${path}/:id`,
    // The ticket is looked up before the body is read, so an unknown id ends in the 404.
    reply: (request) => ({ body: shown(merge(ticketOf(request), bodyOf<Partial<PlayerTicket>>(request))) }),
  });
  answer({ verb: 'DELETE', path: `${path}/:id`, status: 204, reply: remove });
};
