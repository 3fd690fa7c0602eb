/*
 * Answers the searches in a player's ticket history: a filtered and paged list, one ticket by its
 * id, and the tickets that share a transaction with a given one. Each request reads the tickets
 * anew through `ticketsOf`, and nothing is changed here.
 */
import type { LotteryTransaction } from 'site/externalServices/qb/js/mock/lotteryTransactions';
import { inRange, pageOf } from 'site/externalServices/qb/js/mock/pageOf';
import { ticketsOf } from 'site/externalServices/qb/js/mock/ticketsOf';
import { type InterceptedRequest, Refusal } from 'site/js/mock/Interception';
import { answer } from 'site/js/mock/MockHandler';

/** What a search asks for; an empty text asks for nothing. */
interface SearchTerms {
  product?: string;
  lotteryTransactionType?: string;
  globalTransId?: string;
  startDrawNumber?: string;
  endDrawNumber?: string;
  getBody?: string;
}

const termsOf = ({ query }: InterceptedRequest): SearchTerms => {
  // A claim summary has a fixed meaning, so its search terms are not read.
  if (query.get('txType')?.startsWith('application/claim-summary')) return { lotteryTransactionType: 'VALIDATION' };
  return JSON.parse(query.get('searchTerms') ?? '{}');
};

/** A prize is booked under the ticket's id and a number of its own. */
const ticketIn = (id: string) => id.replace(/\/\d+$/, '');

/**
 * The draw numbers ask for an overlap, not for containment: a search from 10 to 12 finds a ticket
 * for draws 5 to 10, but not one for 13 to 15. An order's id finds its tickets too, and a prize's
 * id such as `A/2` is cut to `A` first.
 */
const isWanted = (terms: SearchTerms, ticket: LotteryTransaction) => {
  const { product, lotteryTransactionType: type, globalTransId, startDrawNumber, endDrawNumber } = terms;
  return (
    (!product || Number(product) === ticket.product) &&
    (!type || type === ticket.lotteryTransactionType) &&
    (!globalTransId || [ticket.globalTransId, ticket.orderId].includes(ticketIn(globalTransId))) &&
    (!startDrawNumber || ticket.endDrawNumber >= Number(startDrawNumber)) &&
    (!endDrawNumber || ticket.startDrawNumber <= Number(endDrawNumber))
  );
};

const list = (request: InterceptedRequest) => {
  const terms = termsOf(request);
  const found = ticketsOf()
    .filter((ticket) => isWanted(terms, ticket))
    .filter(({ transactionTimeUTC }) => inRange(request, transactionTimeUTC));
  const { items, envelope } = pageOf(request, found, found.length || 1);
  // The ticket body is left out unless it was asked for.
  const transactions = terms.getBody ? items : items.map(({ body: _, ...ticket }) => ticket);
  return { body: { ...envelope, transactions } };
};

/**
 * Ids are compared as text because the query holds text; a missing id matches no ticket and ends
 * in the 404.
 */
const ticketWithId = (id: string | null) => {
  const ticket = ticketsOf().find((one) => String(one.id) === id);
  if (!ticket) throw new Refusal('TRANSACTION_NOT_FOUND', 404);
  return ticket;
};

const linked = ({ query }: InterceptedRequest) => {
  const { globalTransId } = ticketWithId(query.get('id'));
  return { body: { transactions: ticketsOf().filter((ticket) => ticket.globalTransId === globalTransId) } };
};

export const initialize = () => {
  answer({ verb: 'GET', path: '/players/self/transactions', reply: list });
  answer({
    verb: 'GET',
    path: '/players/self/transaction',
    reply: ({ query }) => ({ body: ticketWithId(query.get('txId')) }),
  });
  answer({ verb: 'GET', path: '/players/self/account/linked-transactions', reply: linked });
};
