/*
 * Loads account transactions from the `transactions` list of the reply. The address does not
 * mention loyalty, and nothing here narrows the list to it.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { BaseCollection } from 'site/js/models/BaseCollection';
import { BaseModel } from 'site/js/models/BaseModel';
import { readRecords } from 'site/js/utils/common/records';
import type { AccountTransaction, AccountTransactions } from './PlayerTransactionsCollection';

export class LoyaltyTransactionsCollection extends BaseCollection<BaseModel<AccountTransaction>> {
  override get model() {
    // The type argument counts only at compile time; at run time this is BaseModel itself.
    return BaseModel<AccountTransaction>;
  }

  override url() {
    return `${mobileconfig.drawGamesServiceHost}/players/self/account/transactions`;
  }

  override parse(reply: AccountTransactions) {
    return readRecords<AccountTransaction>(reply.transactions);
  }
}
