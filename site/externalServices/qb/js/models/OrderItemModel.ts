import { BaseModel } from 'site/js/models/BaseModel';
import { contentsOf, type ItemContents, type ItemReply } from './CartItemModel';

export interface OrderItemAttributes extends ItemContents {
  id: string;
  /** As in the cart; also "FREE_WAGER" and "DISCOUNT". */
  type: string;
  /** What was bought, as JSON. */
  data?: string;
  /** "SUCCESS", "FAILED", "REFUNDED" and others. */
  status?: string;
  description?: string;
}

export class OrderItemModel extends BaseModel<OrderItemAttributes> {
  override parse(reply: ItemReply): Partial<OrderItemAttributes> {
    const { wager, subscription, payment, ...item } = reply;
    return { ...item, ...contentsOf(reply) };
  }

  override toJSON() {
    const { status, ...json } = this.attributes;
    return json;
  }
}
