import type { InstantGameWager } from './instantPlays';
import type { SentWager } from './lotteryTransactions';

export type Outcome = 'SUCCESS' | 'FAILED' | 'PENDING';

export interface Payment {
  amount: number;
  source: { id: 'MONEY' | 'POINTS'; name: 'MONEY' | 'POINTS' };
}

export interface PurchaseItem {
  id?: string;
  type: string;
  /** In cents, or in points. */
  price: number;
  inPoints?: boolean;
  description?: string;
  /** Of a wager, or of each draw of a subscription. */
  wager?: SentWager;
  /** What its Vexa Match has won, in cents. */
  addOnPrize?: number;
  /** Makes it a subscription. */
  subscription?: { autoRenew?: boolean; [field: string]: unknown };
  /** Of anything else: what the order tells of it. */
  data?: object;
  /** It stands in the order, but was not sold: nothing was paid when it has failed, and all when its answer never came. */
  outcome?: Exclude<Outcome, 'SUCCESS'>;
}

export interface Purchase {
  /** Of the order; a new one when absent. */
  id?: string;
  /** Sent again with this id, what went through is not bought twice. */
  requestId?: string;
  cartId?: string | null;
  /** What the account history says of the payment, where the items do not tell it. */
  comment?: string;
  product?: string;
  /** Under which the account history finds what was bought; the order's own id when absent. */
  reference?: string;
  /** Money that comes with it, in cents. */
  deposit?: number;
  /** Points that it brings. */
  earned?: number;
  items: readonly PurchaseItem[];
}

export const paid = (amount: number, inPoints = false): Payment => {
  const name = inPoints ? 'POINTS' : 'MONEY';
  return { amount, source: { id: name, name } };
};

/** A wager as it is sold, for money or for points. */
export const wagerItem = (wager: SentWager) => {
  const inPoints = wager.paymentType === 'POINTS';
  return { type: 'WAGER', price: (inPoints ? wager.paymentAmount : wager.price) ?? 0, inPoints, wager };
};

/** A subscription as the phone sends it. */
export interface SentSubscription {
  wager: SentWager;
  autoRenew?: boolean;
  name?: string;
  parentId?: string;
}

export const subscriptionItem = ({ wager, autoRenew, name, parentId }: SentSubscription): PurchaseItem => ({
  ...wagerItem(wager),
  type: 'SUBSCRIPTION',
  subscription: { autoRenew, name, parentId },
});

export const instantGameItem = (data: InstantGameWager): PurchaseItem => ({
  type: 'EINSTANT_WAGER',
  price: data.amount,
  description: data.revealName,
  data,
});

/** What the account history says of a payment. */
export const commentOn = ({ cartId, items }: Purchase) => {
  if (cartId || items.length > 1) return 'Basket payment';
  const names: Record<string, string | undefined> = { SUBSCRIPTION: 'Subscription', VOUCHER: 'Voucher' };
  return `${names[items[0]?.type ?? ''] ?? 'Wager'} payment`;
};

/** What a purchase costs, in cents or in points. */
export const priceOf = (items: readonly PurchaseItem[], inPoints: boolean) =>
  items
    .filter((item) => item.outcome !== 'FAILED' && Boolean(item.inPoints) === inPoints)
    .reduce((sum, { price }) => sum + price, 0);

/** Whatever is paid for with money earns points. */
export const pointsEarnedBy = (items: readonly PurchaseItem[]) => (priceOf(items, false) > 0 ? 100 : 0);
