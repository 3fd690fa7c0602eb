/*
 * Reads the player's lottery transactions and uses them twice: all go in short form into
 * `previousTicketArray`, and those without a subscription become the models. Both come from
 * `parse`, so the array is empty before the first reply and is replaced, not extended, by each
 * later one.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { BaseCollection } from 'site/js/models/BaseCollection';
import { readRecords } from 'site/js/utils/common/records';
import type { LotteryTransactions } from './PlayerTransactionItem';
import { type LotteryTransaction, PlayerWagerModel } from './PlayerWagerModel';

interface PreviousTicket
  extends Pick<LotteryTransaction, 'startDrawNumber' | 'endDrawNumber' | 'transactionTimeUTC' | 'globalTransId'> {
  productId: LotteryTransaction['product'];
}

/** A player's lottery transactions, without those of subscriptions. */
export class PlayerWagersCollection extends BaseCollection<PlayerWagerModel> {
  /** Of every ticket, those of subscriptions too: the draws that it plays. */
  previousTicketArray: PreviousTicket[] = [];

  override get model() {
    return PlayerWagerModel;
  }

  override url() {
    return `${mobileconfig.drawGamesServiceHost}/players/self/transactions`;
  }

  override parse(reply: LotteryTransactions) {
    const transactions = readRecords<LotteryTransaction>(reply.transactions);
    // Has to use the unfiltered list. There is one entry for each transaction, so a wager and its
    // claim give two with the same `globalTransId`.
    this.previousTicketArray = transactions.map(
      ({ startDrawNumber, endDrawNumber, transactionTimeUTC, globalTransId, product: productId }) => ({
        startDrawNumber,
        endDrawNumber,
        transactionTimeUTC,
        globalTransId,
        productId,
      }),
    );
    // Keeps an id of 0 and also a missing one.
    return transactions.filter(({ subscriptionId }) => !subscriptionId);
  }
}
