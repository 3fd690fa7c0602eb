/*
 * Describes a deposit and builds its address from a cart's id. That id is no attribute, so
 * setUrl() must be called before the model is saved.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { BaseModel } from 'site/js/models/BaseModel';

export interface MoneyDeposit {
  id?: string;
  direction: string | null;
  method: string | null;
  /** Cents. */
  amount: number;
  paymentSourceId: string | null;
}

/** Money from a payment source, for what a cart holds. */
export class MoneyDepositModel extends BaseModel<MoneyDeposit> {
  /**
   * While this is unset, the address reads "carts/undefined/deposits".
   */
  #cartId?: string;

  override defaults(): MoneyDeposit {
    return { direction: null, method: null, amount: 0, paymentSourceId: null };
  }

  override urlRoot() {
    return `${mobileconfig.serviceHost}v1/carts/${this.#cartId}/deposits`;
  }

  setUrl(cartId: string) {
    this.#cartId = cartId;
  }
}
