import { mobileconfig } from 'site/config/MobileConfig';
import { BaseCollection } from 'site/js/models/BaseCollection';
import { BaseModel } from 'site/js/models/BaseModel';
import { readRecords } from 'site/js/utils/common/records';
import type { AccountTransaction } from './PlayerTransactionsCollection';

export class LoyaltyTransactionsCollection extends BaseCollection<BaseModel<AccountTransaction>> {
  override get model() {
    return BaseModel<AccountTransaction>;
  }

  override url() {
    return `${mobileconfig.drawGamesServiceHost}/players/self/account/transactions`;
  }

  override parse(reply: { transactions?: AccountTransaction[] }) {
    return readRecords<AccountTransaction>(reply.transactions);
  }
}
