import { mobileconfig } from 'site/config/MobileConfig';
import { BaseModel } from 'site/js/models/BaseModel';

/** A free play that a cart has earned. It is made of a list of one, as a wager writes itself. */
export class PromotionWagerModel extends BaseModel<{ '0': object }> {
  #cartId?: string;

  setCartId(cartId: string) {
    this.#cartId = cartId;
  }

  override urlRoot() {
    return `${mobileconfig.serviceHost}v1/carts/${this.#cartId}/draw-games/promotion-wagers`;
  }

  override toJSON() {
    return [this.get('0')];
  }
}
