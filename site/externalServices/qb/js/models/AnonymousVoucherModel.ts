import { mobileconfig } from 'site/config/MobileConfig';
import { BaseModel } from 'site/js/models/BaseModel';

type VoucherState = 'ACTIVE' | 'VALIDATED' | 'CONFIRMED' | 'EXPIRED' | 'NOT_PAID' | 'DELETED' | 'CANCELLED' | 'NULL';

interface AnonymousVoucher {
  code: string;
  voucherCode?: string;
  /** Either may carry the state. */
  state?: VoucherState;
  voucherState?: VoucherState;
}

/** A paper voucher with which somebody signs in and plays. */
export class AnonymousVoucherModel extends BaseModel<AnonymousVoucher> {
  override get idAttribute() {
    return 'code';
  }

  override urlRoot() {
    return `${mobileconfig.playersServiceHost}/vouchers`;
  }

  /** One that is known already is validated; else its code is looked up. */
  override url() {
    const { code, state } = this.attributes;
    return code && state ? `${this.urlRoot()}/login` : `${this.urlRoot()}/${encodeURIComponent(code ?? '')}/login`;
  }

  isActive() {
    return this.#isIn('ACTIVE');
  }

  isValidated() {
    return this.#isIn('VALIDATED', 'CONFIRMED');
  }

  #isIn(...states: VoucherState[]) {
    const { state, voucherState } = this.attributes;
    return states.some((one) => one === state || one === voucherState);
  }
}
