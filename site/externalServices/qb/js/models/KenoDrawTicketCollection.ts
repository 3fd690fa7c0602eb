/*
 * Loads the player's transactions as keno ticket models and derives statistics from them. The
 * address itself carries no game or page.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { BaseCollection } from 'site/js/models/BaseCollection';
import { readRecords } from 'site/js/utils/common/records';
import { KenoDrawTicketModel } from './KenoDrawTicketModel';
import { latestStats } from './latestStats';
import type { LotteryTransactions } from './PlayerTransactionItem';

/** A player's keno wagers. */
export class KenoDrawTicketCollection extends BaseCollection<KenoDrawTicketModel> {
  override get model() {
    return KenoDrawTicketModel;
  }

  override url() {
    return `${mobileconfig.playersServiceHost}/players/self/transactions`;
  }

  override parse(reply: LotteryTransactions) {
    return readRecords(reply.transactions);
  }

  getLatestStats() {
    // Worked out anew at each call from the models in memory, so it follows the latest fetch.
    return latestStats(this.models);
  }
}
