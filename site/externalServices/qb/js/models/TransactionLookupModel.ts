import { mobileconfig } from 'site/config/MobileConfig';
import { BaseModel } from 'site/js/models/BaseModel';
import { withoutNullEntries } from 'site/js/utils/common/records';
import type { StoredWager } from './PlayerTicketModel';

export interface TransactionLookup {
  /** "FOUND" where the platform knows the ticket. */
  status?: string;
  wagers?: StoredWager[];
}

/** The wager of a ticket that was found by its serial number. */
export class TransactionLookupModel extends BaseModel<StoredWager> {
  override urlRoot() {
    return `${mobileconfig.drawGamesServiceHost}/draw-games/transaction-lookup`;
  }

  override parse({ wagers }: TransactionLookup) {
    return withoutNullEntries(wagers)?.[0] ?? {};
  }
}
