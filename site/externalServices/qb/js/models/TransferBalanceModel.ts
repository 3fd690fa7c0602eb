/*
 * Describes a transfer of money into or out of the gaming account, and where it is sent.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { BaseModel } from 'site/js/models/BaseModel';

export interface TransferBalance {
  /** Cents. */
  amount: number;
  direction: '' | 'TO_GAMING_ACCOUNT' | 'FROM_GAMING_ACCOUNT';
  method: string;
  paymentSourceId: string;
}

export class TransferBalanceModel extends BaseModel<TransferBalance> {
  /**
   * The amount is in cents, so $12.50 has to be set as 1250.
   */
  override defaults(): TransferBalance {
    return { amount: 0, direction: '', method: '', paymentSourceId: '' };
  }

  override urlRoot() {
    return `${mobileconfig.playersServiceHost}/players/self/account/transfers`;
  }
}
