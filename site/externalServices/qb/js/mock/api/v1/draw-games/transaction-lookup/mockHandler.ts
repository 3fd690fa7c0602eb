import {
  foundTickets,
  storedWager,
  withPrizes,
} from 'site/externalServices/qb/js/mock/api/v1/ticket-store/draw-games/storedTickets';
import { gameOf } from 'site/externalServices/qb/js/mock/games';
import type { InterceptedRequest } from 'site/js/mock/Interception';
import { answer, bodyOf } from 'site/js/mock/MockHandler';

/** What every scan without a camera reads. */
const sampleCode = 'W#WCH27#QJL74';

/** The tickets that it stands for, one after the other. */
const samples = [
  // The central system names some games as players do.
  { gameName: 'loto', duration: 3, changes: { gameName: gameOf('loto').title } },
  { gameName: 'pwrb', duration: 1, multiplier: true },
  { gameName: 'pck3', duration: 1 },
];

/** A paper ticket plays Lotto, the same one whenever it is looked up; only the sample code finds another each time. */
const find = (code: string) => {
  const found = foundTickets.of();
  const count = Object.keys(found).length;
  const isSample = code === sampleCode;
  const sample = (isSample && samples[count % samples.length]) || { gameName: 'loto', duration: 3 };
  const serialNumber = isSample ? `922-${59_300_096 + count}-8` : code;
  found[serialNumber] ??= storedWager({ ...sample, id: String(5000 + count), serialNumber });
  return withPrizes(found[serialNumber]);
};

const reply = (request: InterceptedRequest) => {
  const [ticket] = bodyOf<{ wagers: { serialNumber: string }[] }>(request).wagers;
  if (!ticket?.serialNumber) return { body: { status: 'NOT_FOUND', wagers: [] } };
  return { body: { status: 'FOUND', wagers: [find(ticket.serialNumber)] } };
};

export const initialize = () => answer({ verb: 'POST', path: '/draw-games/transaction-lookup', reply });
