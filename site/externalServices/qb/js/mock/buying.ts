import { Refusal } from 'site/js/mock/Interception';
import { type DemoPlayer, isVoucherPlayer, signedIn } from './DemoPlayers';
import { type Booking, book, enter, ledger, type Order, settle } from './ledger';
import { limitReached } from './limitReached';
import { type Purchase, pointsEarnedBy, priceOf } from './purchases';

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

/** What was paid in money, and not paid back. */
const paymentsFor = (orders: readonly Order[]) =>
  orders
    .filter(({ status }) => status !== 'VOIDED')
    .flatMap(({ payments, timestampCreate: time }) => payments.map((payment) => ({ ...payment, time })))
    .filter(({ source }) => source.id === 'MONEY');

/**
 * Every purchase of the built-in platform, whatever is bought: takes money or points, and writes it into all lists that
 * tell of it. Refuses as the platform does.
 */
export const buy = (purchase: Purchase, player = signedIn()): Order => {
  const { items, requestId, deposit = 0 } = purchase;
  const lists = ledger.of(player);
  const earlier = requestId && lists.orders.find(({ id }) => id === lists.requests[requestId]);
  if (earlier && earlier.status !== 'PENDING') return earlier;
  if (earlier) return settle(lists, earlier, purchase);

  if (player.access.self_excluded) throw new Refusal('PLAYER_IS_SELF_EXCLUDED');
  const [money, points] = [priceOf(items, false), priceOf(items, true)];
  const { default: wallet, points: pocket } = player.account.balances;
  if (money > wallet.balance + deposit || points > pocket.balance) throw new Refusal('NOT_ENOUGH_FUNDS');
  const limit = money ? limitReached('purchase', money, paymentsFor(lists.orders), player) : undefined;
  if (limit) throw new Refusal('SPENDING_LIMIT_EXCEEDED', 400, [{ code: 'EXCEEDED', fieldPath: limit }]);
  if (deposit) credit({ amount: deposit, type: 'VALUE LOAD', comment: 'Basket deposit' }, player);
  changeMoney(player, -money);
  const earned = isVoucherPlayer(player) ? 0 : pointsEarnedBy(items);
  pocket.balance += earned - points;
  return enter(lists, { ...purchase, earned });
};
