import { mobileconfig } from 'site/config/MobileConfig';
import { BaseCollection } from 'site/js/models/BaseCollection';

export class LoyaltyTransactionsCollection extends BaseCollection {
  override url() {
    return `${mobileconfig.drawGamesServiceHost}/players/self/account/transactions`;
  }

  override parse(reply: { transactions?: object[] }) {
    return reply.transactions ?? [];
  }
}
