import { mobileconfig } from 'site/config/MobileConfig';
import { BaseModel } from 'site/js/models/BaseModel';
import { readRecords } from 'site/js/utils/common/records';
import type { ItemReply } from './CartItemModel';
import { OrderItemModel } from './OrderItemModel';
import { type Payment, PaymentModel } from './PaymentModel';

/** Times in milliseconds. */
export interface OrderAttributes {
  id?: string;
  /** Of the cart that was checked out. */
  cartId?: string | null;
  /** "PENDING" and "CREATED" while the platform works on it; "SUCCESS", "FAILED" and others are final. */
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

/** What became of a cart that was checked out. */
export class OrderModel extends BaseModel<OrderAttributes> {
  override urlRoot() {
    return `${mobileconfig.playersServiceHost}/players/self/orders`;
  }

  /** The platform is done with it. An answer without a status says nothing. */
  isSettled() {
    const { cartId, status } = this.attributes;
    return Boolean(cartId && status) && status !== 'PENDING' && status !== 'CREATED';
  }

  override parse({ items, totals, ...order }: OrderReply): Partial<OrderAttributes> {
    return {
      ...order,
      ...(items && { items: readRecords(items).map((item) => new OrderItemModel(item, { parse: true })) }),
      ...(totals && { totals: totals.map((total) => new PaymentModel(total as object, { parse: true })) }),
    };
  }

  override toJSON() {
    const { error, status, timestampCreate, ...json } = this.attributes;
    return json;
  }
}
