import { ledger } from 'site/externalServices/qb/js/mock/ledger';
import { inRange, pageOf } from 'site/externalServices/qb/js/mock/pageOf';
import type { InterceptedRequest } from 'site/js/mock/Interception';
import { answer } from 'site/js/mock/MockHandler';

const list = (request: InterceptedRequest) => {
  const bookings = ledger
    .of()
    .bookings.filter(({ transactionDate }) => inRange(request, transactionDate))
    .sort((one, other) => other.transactionDate - one.transactionDate);
  const { items, envelope } = pageOf(request, bookings, 1000);
  return { body: { ...envelope, transactions: items } };
};

export const initialize = () => answer({ verb: 'GET', path: '/players/self/account/transactions', reply: list });
