import { mobileconfig } from 'site/config/MobileConfig';
import { BaseModel } from 'site/js/models/BaseModel';
import { withoutNulls } from 'site/js/utils/common/records';

/** "NOT_PAID" and "CONFIRMED" wait for the receiver's answer; "VALIDATED" is accepted, "DELETED" rejected. */
export type GiftState = 'ACTIVE' | 'NOT_PAID' | 'CONFIRMED' | 'VALIDATED' | 'DELETED' | 'CANCELLED' | 'EXPIRED';

interface GiftReceiver {
  /** The name and the message are percent-encoded. */
  name?: string | null;
  email?: string | null;
  phoneNumber?: string | null;
  message?: string | null;
}

export interface GavrelVoucher {
  /** Whoever has it can have the money: it stands in no log and in no route. */
  code?: string;
  type: 'GIFT_VOUCHER';
  state: GiftState | null;
  /** In cents. */
  voucherValue: { value?: number | null; valueType?: 'MONEY' };
  voucherPayment: { paymentType?: 'MONEY' };
  /** Who gives it, as the platform calls that player. */
  gift: { creator?: string };
  giftReceiver: GiftReceiver;
  issueTime?: number;
}

/** Money that one player sends to another. */
export class GavrelVoucherModel extends BaseModel<GavrelVoucher> {
  override get idAttribute() {
    return 'code';
  }

  override defaults(): GavrelVoucher {
    return { type: 'GIFT_VOUCHER', state: null, voucherValue: {}, voucherPayment: {}, gift: {}, giftReceiver: {} };
  }

  override parse(reply: GavrelVoucher) {
    return withoutNulls(reply);
  }

  override urlRoot() {
    return `${this.vouchersURL()}/gift`;
  }

  vouchersURL() {
    return `${mobileconfig.playersServiceHost}/vouchers`;
  }

  getVoucherURL() {
    const code = this.get('code');
    return code && `${this.vouchersURL()}/${encodeURIComponent(code)}/gift`;
  }

  getVerifyURL() {
    const url = this.getVoucherURL();
    return url && `${url}/verify`;
  }
}
