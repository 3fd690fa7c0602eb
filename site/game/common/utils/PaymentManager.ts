import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { shoppingcartmanager } from 'site/game/flows/shoppingCart/utils/ShoppingCartManager';
import { session } from 'site/js/utils/session/Session';

/** What a cart is paid from, or why nothing can pay it. */
export type PaymentSourceChoice =
  | 'FULL_AMOUNT_ON_EWALLET'
  | 'FULL_AMOUNT_COVERED'
  | 'USE_PREFERRED_PAYMENT_CARD'
  | 'ERROR_LOADING_PAYMENT_CARDS'
  | 'NO_PREFERRED_PAYMENT_CARD_FOUND'
  | 'NO_PAYMENT_CARDS_FOUND'
  | 'SHOPPING_CART_MONEY_DEPOSIT_NEEDED';

export const PaymentManager = {
  /** The wallet when it covers the amount, else a card. `missing` is what neither wallet nor deposits cover; all in cents. */
  async setShoppingCartPaymentSource(amount: number, missing: number): Promise<PaymentSourceChoice> {
    // Where it is not known, the platform says what is missing.
    if ((session.getPlayerData()?.balance ?? amount) >= amount) {
      shoppingcartmanager.paymentSourceId = undefined;
      return 'FULL_AMOUNT_ON_EWALLET';
    }
    const covered = (choice: PaymentSourceChoice) => (missing > 0 ? 'SHOPPING_CART_MONEY_DEPOSIT_NEEDED' : choice);
    if (shoppingcartmanager.paymentSourceId) return covered('FULL_AMOUNT_COVERED');
    const player = session.playerMark();
    try {
      const { model: cards } = await externalservicemanager.getPSPlayerCards();
      if (!cards.length) return 'NO_PAYMENT_CARDS_FOUND';
      const preferred = cards.models.filter((card) => card.get('preferred')).at(-1);
      if (!preferred) return 'NO_PREFERRED_PAYMENT_CARD_FOUND';
      // The next player must not pay with it.
      if (session.playerMark() === player) shoppingcartmanager.paymentSourceId = String(preferred.id);
      return covered('USE_PREFERRED_PAYMENT_CARD');
    } catch {
      return 'ERROR_LOADING_PAYMENT_CARDS';
    }
  },
};
