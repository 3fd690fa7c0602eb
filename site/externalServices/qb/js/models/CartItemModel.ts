import { mobileconfig } from 'site/config/MobileConfig';
import { BaseModel } from 'site/js/models/BaseModel';
import { type Payment, PaymentModel } from './PaymentModel';
import { SubscriptionModel } from './SubscriptionModel';
import { WagerModel } from './WagerModel';

/** What an item is about: one of the two. */
export interface ItemContents {
  wager?: WagerModel;
  subscription?: SubscriptionModel;
  payment?: PaymentModel;
}

export interface ItemReply {
  id?: string;
  type?: string;
  wager?: object;
  subscription?: object;
  payment?: Payment;
  description?: string;
  /** Of an order's: what was bought, as JSON. */
  data?: string;
  status?: string;
}

/** The records within an item of a cart or an order, each as its own model. */
export const contentsOf = ({ wager, subscription, payment }: ItemReply): ItemContents => ({
  ...(wager && { wager: new WagerModel(wager, { parse: true }).populateRowsFromBoards() }),
  ...(!wager && subscription && { subscription: new SubscriptionModel(subscription, { parse: true }) }),
  payment: new PaymentModel({ ...payment } as object, { parse: true }),
});

export interface CartItemAttributes extends ItemContents {
  id: string;
  /** "WAGER", "SUBSCRIPTION" or "EINSTANT_WAGER". */
  type: string;
  /** The title of an instant game. */
  description?: string;
  /** What the platform asks for it, where it says so: cents or points. */
  amount?: number;
}

export interface Cost {
  /** Cents or, `inPoints`, points. */
  price: number;
  inPoints: boolean;
}

export class CartItemModel extends BaseModel<CartItemAttributes> {
  #cartId?: string;

  override urlRoot() {
    return `${mobileconfig.drawGamesServiceHost}/carts/${this.#cartId}/items`;
  }

  setCartUrl(cartId: unknown) {
    if (typeof cartId === 'string') this.#cartId = cartId;
  }

  /** By the platform or, where it names no price, by the wager itself. */
  getCost(): Cost {
    const { subscription, wager = subscription?.get('wager'), amount } = this.attributes;
    const { price, paymentType, paymentAmount } = wager?.attributes ?? {};
    // A subscription is always paid in money.
    const inPoints = paymentType === 'POINTS' && !subscription;
    return { price: amount || (inPoints ? paymentAmount : price) || 0, inPoints };
  }

  override parse(reply: ItemReply): Partial<CartItemAttributes> {
    const { wager, subscription, payment, ...item } = reply;
    return { ...item, ...contentsOf(reply) };
  }

  override toJSON() {
    const { wager, payment = null, ...item } = this.attributes;
    return { ...item, ...(wager && { wager: wager.toJSON()[0] }), payment };
  }
}
