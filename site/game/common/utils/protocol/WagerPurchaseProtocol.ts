import type { OrderModel } from 'site/externalServices/qb/js/models/OrderModel';
import type { ShoppingCartModel } from 'site/externalServices/qb/js/models/ShoppingCartModel';
import type { Outcome } from 'site/game/common/utils/buying/Outcome';

/** A way from a cart to its order. The three steps follow one another. */
export interface WagerPurchaseProtocol {
  /** Rejects when the player does not let it. */
  hasPermission(): Promise<void>;
  /** Rejects where the phone cannot buy this way. */
  initialize(): Promise<void>;
  /**
   * Buys the cart that the phone holds. What is bought alone comes into it by `fillCart`, called once, when all else is
   * ready. A cart that holds or costs more than the player has `confirmed` is not bought. Never rejects.
   */
  doWagerPurchase(fillCart?: () => Promise<void>, confirmed?: ShoppingCartModel): Promise<Outcome<OrderModel>>;
}
