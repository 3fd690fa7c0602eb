import { mobileconfig } from 'site/config/MobileConfig';
import { BaseModel } from 'site/js/models/BaseModel';
import type { CartReply } from './ShoppingCartModel';

/** Puts what another cart holds into the player's own, and becomes that one. */
export class CartsMergeModel extends BaseModel<CartReply & { fromCart?: { id: string } }> {
  override urlRoot() {
    return `${mobileconfig.serviceHost}v1/carts/merge`;
  }
}
