import { signedIn } from './DemoPlayers';
import { kenoTickets } from './kenoTickets';
import { ledger } from './ledger';

/** What the central system knows of the player's tickets, newest first: sales, prizes, cancellations. */
export const ticketsOf = (player = signedIn()) =>
  [...ledger.of(player).tickets, ...(player.profile.userName === 'Demo' ? kenoTickets() : [])].toSorted(
    (one, other) => other.transactionTimeUTC - one.transactionTimeUTC,
  );
