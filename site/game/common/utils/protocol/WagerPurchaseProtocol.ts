import type { OrderModel } from 'site/externalServices/qb/js/models/OrderModel';
import type { Outcome } from 'site/game/common/utils/buying/Outcome';
import type { CartTotals } from 'site/game/flows/shoppingCart/utils/cartEntries';

/** A way from a cart to its order. The three steps follow one another. */
export interface WagerPurchaseProtocol {
  /** Rejects when the player does not let it. */
  hasPermission(): Promise<void>;
  /** Rejects where the phone cannot buy this way. */
  initialize(): Promise<void>;
  /**
   * Buys the cart that the phone holds. What is bought alone comes into it by `fillCart`, called once, when all else is
   * ready. A cart that costs more than the player has `confirmed` is not bought. Never rejects.
   */
  doWagerPurchase(fillCart?: () => Promise<void>, confirmed?: CartTotals): Promise<Outcome<OrderModel>>;
}
