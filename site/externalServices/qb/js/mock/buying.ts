import { Refusal } from 'site/js/mock/Interception';
import { type DemoPlayer, signedIn } from './DemoPlayers';
import { type Booking, book, enter, ledger, type Order } from './ledger';
import { type Purchase, priceOf } from './purchases';

/** Changes the wallet. What was won can be paid out for as long as it is there. */
export const changeMoney = ({ account }: DemoPlayer, amount: number) => {
  const { default: wallet, winningPocket } = account.balances;
  wallet.balance += amount;
  winningPocket.balance = Math.min(winningPocket.balance, wallet.balance);
};

/** A top-up, a gift, a prize: money or points that the player gets, and finds in the account history. */
export const credit = (
  entry: Pick<Booking, 'amount' | 'type' | 'comment'> & { inPoints?: boolean },
  player = signedIn(),
) => {
  if (entry.inPoints) player.account.balances.points.balance += entry.amount;
  else changeMoney(player, entry.amount);
  book(ledger.of(player), entry);
};

/**
 * Every purchase of the built-in platform, whatever is bought: takes money or points, and writes it into all lists that
 * tell of it. Refuses as the platform does.
 */
export const buy = (purchase: Purchase, player = signedIn()): Order => {
  const { items, requestId, deposit = 0 } = purchase;
  const lists = ledger.of(player);
  const earlier = requestId && lists.orders.find(({ id }) => id === lists.requests[requestId]);
  if (earlier && earlier.status !== 'PENDING') return earlier;
  // What never came to an end was paid for then. Now it gets its end.
  if (earlier) {
    lists.orders.splice(lists.orders.indexOf(earlier), 1);
    return enter(lists, purchase);
  }

  if (player.access.self_excluded) throw new Refusal('PLAYER_IS_SELF_EXCLUDED');
  const [money, points] = [priceOf(items, false), priceOf(items, true)];
  const { default: wallet, points: pocket } = player.account.balances;
  if (money > wallet.balance + deposit || points > pocket.balance) throw new Refusal('NOT_ENOUGH_FUNDS');
  if (deposit) credit({ amount: deposit, type: 'VALUE LOAD', comment: 'Basket deposit' }, player);
  changeMoney(player, -money);
  pocket.balance -= points;
  return enter(lists, purchase);
};
