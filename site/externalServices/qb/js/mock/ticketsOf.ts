import { signedIn } from './DemoPlayers';
import { instantTransactions } from './instantTransactions';
import { kenoTickets } from './kenoTickets';
import { ledger } from './ledger';

/** What the central system knows of the player's tickets, newest first: sales, prizes, cancellations. */
export const ticketsOf = (player = signedIn()) => {
  const { tickets, orders } = ledger.of(player);
  const fromRetailer = player.profile.userName === 'Demo' ? kenoTickets() : [];
  return [...tickets, ...instantTransactions(orders), ...fromRetailer].sort(
    (one, other) => other.transactionTimeUTC - one.transactionTimeUTC,
  );
};
