import { mobileconfig } from 'site/config/MobileConfig';
import { BaseModel } from 'site/js/models/BaseModel';
import { CartItemModel, type Cost, type ItemReply } from './CartItemModel';
import { type Payment, PaymentModel } from './PaymentModel';
import type { WagerBoard } from './WagerModel';

export interface CartAttributes {
  id?: string;
  cartType: string;
  items: CartItemModel[];
  /** By payment source; the first is money. */
  totals: PaymentModel[];
  /** Free plays that the cart has earned; they still need numbers. */
  cartPromotion?: { wagers?: { gameName: string; boards: WagerBoard[] }[] };
  /** By which a retailer's terminal knows the cart. */
  externalRequestId?: string;
}

/** In cents and in points. */
export interface CartTotals {
  money: number;
  points: number;
}

/** As the platform sends it. What the items are about is read one by one. */
export interface CartReply extends Omit<CartAttributes, 'items' | 'totals'> {
  items?: ItemReply[];
  totals?: Payment[];
}

const itemOf = ({ id, type, description, payment }: ItemReply) => {
  const title = type === 'EINSTANT_WAGER' && { description };
  return new CartItemModel({ id, type, amount: payment?.amount, ...title }, { parse: true });
};

const costOf = ({ attributes: { amount, source } }: PaymentModel): Cost => ({
  price: amount,
  inPoints: source?.get('name') === 'POINTS',
});

/** The cart that the platform keeps. */
export class ShoppingCartModel extends BaseModel<CartAttributes> {
  override defaults(): CartAttributes {
    return { cartType: '', items: [], totals: [] };
  }

  override urlRoot() {
    return `${mobileconfig.serviceHost}v2/carts`;
  }

  /** What the platform takes for it all, discounts included; where it names no total, what the items cost. */
  getTotals(): CartTotals {
    const totals = this.get('totals').map(costOf);
    const costs = this.get('items').map((item) => item.getCost());
    const hasTotals = totals.some(({ price }) => price);
    const sum = (inPoints: boolean) => {
      const isPaidSo = (cost: Cost) => cost.inPoints === inPoints;
      const named = hasTotals && totals.some(isPaidSo) ? totals : costs;
      return named.filter(isPaidSo).reduce((total, { price }) => total + price, 0);
    };
    return { money: sum(false), points: sum(true) };
  }

  /** Than the player has confirmed. */
  costsMoreThan({ money = 0, points = 0 }: Partial<CartTotals>) {
    const asked = this.getTotals();
    return asked.money > money || asked.points > points;
  }

  /** A player without a cart gets an empty reply. */
  override parse(reply?: CartReply): Partial<CartAttributes> {
    if (!reply) return {};
    const totals = (reply.totals ?? []).map((total) => new PaymentModel(total as object, { parse: true }));
    return { ...reply, items: (reply.items ?? []).map(itemOf), totals };
  }
}
