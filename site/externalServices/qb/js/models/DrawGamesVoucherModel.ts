import { mobileconfig } from 'site/config/MobileConfig';
import { BaseModel } from 'site/js/models/BaseModel';
import type { WagerAttributes } from './WagerModel';

/** Pays for a wager in a shop. Times in milliseconds. */
export interface DrawGamesVoucher {
  voucherCode: string;
  /** Points or, `voucherValueType` "MONEY", cents. */
  voucherValue: number | null;
  voucherValueType: 'LOYALTY' | 'MONEY';
  voucherType?: string;
  voucherPaymentType?: string;
  /** "ACTIVE", "EXPIRED", "CONFIRMED", "NOT_PAID" or "VALIDATED". */
  voucherState?: string;
  issueDate?: number;
  expirationDate?: number;
  voucherDetail: { wager?: Partial<WagerAttributes> } | null;
}

export class DrawGamesVoucherModel extends BaseModel<DrawGamesVoucher> {
  override get idAttribute() {
    return 'voucherCode';
  }

  /** What a voucher that is bought or confirmed here is sent with, in this order. */
  override defaults(): Partial<DrawGamesVoucher> {
    return {
      voucherType: 'FIXED_GAME_VOUCHER',
      voucherValueType: 'LOYALTY',
      voucherPaymentType: 'LOYALTY',
      voucherValue: null,
      voucherDetail: null,
    };
  }

  override urlRoot() {
    return `${mobileconfig.drawGamesServiceHost}/draw-games/vouchers`;
  }
}
