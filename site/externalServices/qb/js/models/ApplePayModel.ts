import { BaseModel } from 'site/js/models/BaseModel';

/** How a payment with the phone's wallet has ended, for the cashier; all but the token as the cashier's link had it. */
export interface ApplePayment {
  transactionId?: string;
  txAmount?: string;
  sessionHash?: string;
  PKPaymentToken: unknown;
  responseCode: string;
  responseMessage: '';
}

export class ApplePayModel extends BaseModel<ApplePayment> {
  readonly #redirector: string;

  constructor(redirector: string, payment: ApplePayment) {
    super(payment);
    this.#redirector = redirector;
  }

  override url() {
    return `${this.#redirector}/ApplePay/completeApplePay.jsp`;
  }
}
