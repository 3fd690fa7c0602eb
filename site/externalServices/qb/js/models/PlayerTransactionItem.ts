import { mobileconfig } from 'site/config/MobileConfig';
import type { NextPage } from 'site/js/utils/common/pages';
import { readRecords, withoutNullEntries } from 'site/js/utils/common/records';
import { type LotteryTransaction, PlayerWagerModel } from './PlayerWagerModel';

/** A reply that lists lottery transactions. */
export interface LotteryTransactions extends NextPage {
  transactions?: LotteryTransaction[];
}

/** The first transaction of a ticket; the reply has them all. */
export class PlayerTransactionItem extends PlayerWagerModel {
  override url() {
    return `${mobileconfig.playersServiceHost}/players/self/transactions`;
  }

  override parse(reply: LotteryTransactions) {
    return readRecords<LotteryTransaction>(withoutNullEntries(reply.transactions))[0] ?? {};
  }
}
