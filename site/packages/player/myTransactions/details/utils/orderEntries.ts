import type { EinstantWager } from 'site/externalServices/qb/js/models/EinstantWagerModel';
import type { OrderItemModel } from 'site/externalServices/qb/js/models/OrderItemModel';
import { isUnsold, type OrderModel } from 'site/externalServices/qb/js/models/OrderModel';
import type { SubscriptionModel } from 'site/externalServices/qb/js/models/SubscriptionModel';
import { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import type { GameConfig } from 'site/game/common/GameConfig';
import { boughtIn } from 'site/game/common/utils/buying/orders';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';

/** What the platform gave with a wager, or took off its price. */
export interface Promotion {
  prizeType?: string;
  description?: string;
  prize?: {
    couponPrize?: { coupounNumber?: string };
    voucherPrize?: { voucherNbr?: string };
    /** In dollars. */
    discountPrize?: { amount?: number };
  };
  freeTickets?: Partial<WagerModel['attributes']>;
  freeTicketRequest?: unknown;
}

export interface PlayEntry {
  /** Of the order's item. */
  id: string;
  status: string;
  wager: WagerModel;
  /** Nothing for a game that the app does not know. */
  game?: GameConfig;
  /** What was paid: cents or, by the wager's payment type, points. */
  price: number;
  promotion?: Promotion;
  /** It came with a wager, and cannot be bought by itself. */
  isFree?: boolean;
  /** Given for subscriptions, and only for them. */
  subscription?: { id: string; autoRenew: boolean };
}

export interface InstantEntry {
  id: string;
  status?: string;
  instantGame: Partial<EinstantWager>;
}

/** A gift, or anything else that the app knows no more of. */
export interface OtherEntry {
  id: string;
  status?: string;
  type: string;
  description: string;
  /** Cents, or points; negative for a discount. */
  price: number;
  inPoints: boolean;
}

export type OrderEntry = PlayEntry | InstantEntry | OtherEntry;

/** It was not bought, or is paid back. */
export const isFailed = ({ status }: OrderEntry) => isUnsold(status);

const idOf = ({ id }: { id?: unknown }) => String(id ?? '');

/** Until the platform has given it up it goes on trying to sell a wager. */
const statusOf = ({ attributes: { status = '' } }: OrderItemModel) =>
  status === 'SUCCESS' || isUnsold(status) ? status : 'RETRYING';

const playOf = (attributes: object) => {
  const wager = new WagerModel(attributes).populateRowsFromBoards();
  return { wager, game: gameconfigmanager.getGameConfiguration(wager.get('gameName')) };
};

const wagerEntries = (item: OrderItemModel, data: object): PlayEntry[] => {
  const id = idOf(item);
  const play = playOf(data);
  const price = play.wager.get('price') ?? 0;
  const promotion = play.wager.get('promotion') as Promotion | undefined;
  const entry = {
    id,
    ...play,
    status: statusOf(item),
    price: item.get('payment')?.get('amount') || price,
  };
  if (promotion?.prizeType === 'FREE_TICKET' && promotion.freeTickets) {
    const free = playOf(promotion.freeTickets);
    const { status, promotion: own } = free.wager.attributes;
    const freeStatus = isFailed(entry) ? entry.status : (status ?? '');
    return [{ id, ...free, status: freeStatus, price: 0, promotion: own, isFree: true }, entry];
  }
  const discount = promotion?.prizeType === 'DISCOUNT' && promotion.prize?.discountPrize?.amount;
  return [{ ...entry, promotion, ...(discount && { price: price - 100 * discount }) }];
};

const subscriptionEntry = (item: OrderItemModel, data: Partial<SubscriptionModel['attributes']>): PlayEntry => ({
  id: idOf(item),
  ...playOf(data.wager ?? {}),
  status: statusOf(item),
  price: item.get('payment')?.get('amount') ?? 0,
  subscription: { id: data.id ?? '', autoRenew: data.autoRenew ?? false },
});

const otherEntry = ({
  id,
  attributes: { status, type = '', description = '', payment },
}: OrderItemModel): OtherEntry => ({
  id: idOf({ id }),
  status,
  type,
  description,
  price: payment?.get('amount') ?? 0,
  inPoints: payment?.get('source')?.get('name') === 'POINTS',
});

const entriesIn = (item: OrderItemModel): OrderEntry[] => {
  const data = boughtIn(item);
  if (!data) return [otherEntry(item)];
  switch (item.get('type')) {
    case 'WAGER':
      return wagerEntries(item, data);
    case 'SUBSCRIPTION':
      return [subscriptionEntry(item, data as object)];
    case 'EINSTANT_WAGER':
      return [{ id: idOf(item), status: item.get('status'), instantGame: data as object }];
    // It has its place among the games, and with the wager that brought it.
    case 'FREE_WAGER':
      return [];
    default:
      return [otherEntry(item)];
  }
};

/** What was bought with an order, free plays before the wagers that they came with. */
export const orderEntries = (order: OrderModel): OrderEntry[] => {
  const { items = [], status = '' } = order.attributes;
  const entries = items.flatMap(entriesIn);
  // What is paid back as a whole may leave its items as they were.
  return order.isUnsold() ? entries.map((entry) => (isFailed(entry) ? entry : { ...entry, status })) : entries;
};
