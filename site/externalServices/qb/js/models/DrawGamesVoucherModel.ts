import { mobileconfig } from 'site/config/MobileConfig';
import { BaseModel } from 'site/js/models/BaseModel';
import type { WagerAttributes } from './WagerModel';

/** Pays for a wager in a shop. Times in milliseconds. */
export interface DrawGamesVoucher {
  voucherCode: string;
  /** Points or, `voucherValueType` "MONEY", cents. */
  voucherValue: number | null;
  voucherValueType: 'LOYALTY' | 'MONEY';
  issueDate?: number;
  voucherDetail: { wager?: Partial<WagerAttributes> } | null;
}

export class DrawGamesVoucherModel extends BaseModel<DrawGamesVoucher> {
  override get idAttribute() {
    return 'voucherCode';
  }

  override urlRoot() {
    return `${mobileconfig.drawGamesServiceHost}/draw-games/vouchers`;
  }
}
