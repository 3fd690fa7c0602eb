import { mobileconfig } from 'site/config/MobileConfig';
import { BaseModel } from 'site/js/models/BaseModel';

/** A play of an instant game on its way into a cart of the platform. Money in cents. */
export interface CartEinstantWager {
  amount: number;
  channel: string;
  currency: string;
  organizationName: string;
  productId: number | null;
  revealId: number;
  revealName: string;
  revealVersionId: number;
  spots?: number | null;
  subChannel: string;
  wagerType: 'TRY' | 'BUY';
  clientWagerId: string;
}

export class EinstantsWagerModel extends BaseModel<CartEinstantWager> {
  #cartId = '';

  setCartId(cartId: string) {
    this.#cartId = cartId;
  }

  override url() {
    return `${mobileconfig.serviceHostExact}/api/v2/carts/${this.#cartId}/einstant-games/wagers`;
  }
}
