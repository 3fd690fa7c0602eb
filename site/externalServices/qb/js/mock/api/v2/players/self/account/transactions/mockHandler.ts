import { ledger } from 'site/externalServices/qb/js/mock/ledger';
import { inRange, pageOf } from 'site/externalServices/qb/js/mock/pageOf';
import type { InterceptedRequest } from 'site/js/mock/Interception';
import { answer } from 'site/js/mock/MockHandler';

/** However many are asked for, so that the demo players' histories go on as those of years do. */
const pageSize = 40;

const list = (request: InterceptedRequest) => {
  const bookings = ledger
    .of()
    .bookings.filter(({ transactionDate }) => inRange(request, transactionDate))
    .sort((one, other) => other.transactionDate - one.transactionDate);
  const query = new URLSearchParams(request.query);
  query.delete('size');
  const { items, envelope } = pageOf({ ...request, query }, bookings, pageSize);
  return { body: { ...envelope, transactions: items } };
};

export const initialize = () => answer({ verb: 'GET', path: '/players/self/account/transactions', reply: list });
