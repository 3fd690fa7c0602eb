import {
  foundTickets,
  storedWager,
} from 'site/externalServices/qb/js/mock/api/v1/ticket-store/draw-games/storedTickets';
import type { InterceptedRequest } from 'site/js/mock/Interception';
import { answer, bodyOf } from 'site/js/mock/MockHandler';

/** Whatever its number, a paper ticket plays Lotto: the same one whenever it is looked up. */
const find = (serialNumber: string) => {
  const found = foundTickets.of();
  const id = String(5000 + Object.keys(found).length);
  found[serialNumber] ??= storedWager({ id, gameName: 'loto', serialNumber, duration: 3 });
  return found[serialNumber];
};

const reply = (request: InterceptedRequest) => {
  const [ticket] = bodyOf<{ wagers: { serialNumber: string }[] }>(request).wagers;
  if (!ticket?.serialNumber) return { body: { status: 'NOT_FOUND', wagers: [] } };
  return { body: { status: 'FOUND', wagers: [find(ticket.serialNumber)] } };
};

export const initialize = () => answer({ verb: 'POST', path: '/draw-games/transaction-lookup', reply });
