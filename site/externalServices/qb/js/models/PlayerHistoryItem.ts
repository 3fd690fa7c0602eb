import { mobileconfig } from 'site/config/MobileConfig';
import { PlayerTransactionItem } from './PlayerTransactionItem';

/** A transaction with those that are linked to it. */
export class PlayerHistoryItem extends PlayerTransactionItem {
  override url() {
    return `${mobileconfig.drawGamesServiceHost}/players/self/account/linked-transactions`;
  }
}
