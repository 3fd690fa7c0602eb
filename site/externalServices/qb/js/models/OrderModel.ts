import { mobileconfig } from 'site/config/MobileConfig';
import { BaseModel } from 'site/js/models/BaseModel';
import { readRecords, withoutNulls } from 'site/js/utils/common/records';
import type { ItemReply } from './CartItemModel';
import { OrderItemModel } from './OrderItemModel';
import { type Payment, PaymentModel } from './PaymentModel';

/** Times in milliseconds. */
export interface OrderAttributes {
  id?: string;
  /** Of the cart that was checked out. */
  cartId?: string | null;
  /** "PENDING", "CREATED" and "UNKNOWN" while the platform works on it; "SUCCESS", "FAILED" and others are final. */
  status?: string;
  items?: OrderItemModel[];
  totals?: PaymentModel[];
  payments?: Payment[];
  timestampCreate?: number;
  timestampLastModified?: number;
  error?: object;
}

/** As the platform sends it. */
export interface OrderReply extends Omit<OrderAttributes, 'items' | 'totals'> {
  items?: ItemReply[];
  totals?: Payment[];
}

const underWay = ['PENDING', 'CREATED', 'UNKNOWN'];
const unsold = ['FAILED', 'CANCELLED', 'REFUNDED', 'VOIDED', 'TO_VOID'];

/** Of an order or one of its items: it was not bought, or is paid back. */
export const isUnsold = (status?: string | null) => unsold.includes(status ?? '');

/** Items of these types come with what is bought. */
const extras = ['DISCOUNT', 'FREE_WAGER'];
const isPaid = ({ type = '' }: { type?: string }) => !extras.includes(type);

/** Why nothing of an order was bought, or how all of it is paid back: as a whole, or item by item. */
export const unsoldStatusOf = (status: string | undefined, items: readonly { type?: string; status?: string }[]) => {
  if (isUnsold(status)) return status;
  const paid = items.filter(isPaid);
  return paid.every((item) => isUnsold(item.status)) ? paid[0]?.status : undefined;
};

/** What became of a cart that was checked out. */
export class OrderModel extends BaseModel<OrderAttributes> {
  override urlRoot() {
    return `${mobileconfig.playersServiceHost}/players/self/orders`;
  }

  /** The platform is done with it. An answer without a status says nothing. */
  isSettled() {
    const { cartId, status } = this.attributes;
    return Boolean(cartId && status) && !underWay.includes(status ?? '');
  }

  /** What the player has paid for. */
  getPaidItems() {
    return (this.get('items') ?? []).filter(({ attributes }) => isPaid(attributes));
  }

  isUnsold() {
    const items = (this.get('items') ?? []).map(({ attributes }) => attributes);
    return unsoldStatusOf(this.get('status'), items) !== undefined;
  }

  override parse({ items, totals, ...order }: OrderReply): Partial<OrderAttributes> {
    return {
      ...order,
      ...(items && {
        items: readRecords(withoutNulls(items)).map((item) => new OrderItemModel(item, { parse: true })),
      }),
      ...(totals && { totals: totals.map((total) => new PaymentModel(total as object, { parse: true })) }),
    };
  }

  override toJSON() {
    const { error, status, timestampCreate, ...json } = this.attributes;
    return json;
  }
}
