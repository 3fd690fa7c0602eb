import { BaseModel } from 'site/js/models/BaseModel';
import { type PaymentSource, PaymentSourceModel } from './PaymentSourceModel';

export interface PaymentAttributes {
  source: PaymentSourceModel | null;
  /** Cents, or points. */
  amount: number;
}

/** As the platform sends it. */
export interface Payment {
  source?: Partial<PaymentSource>;
  amount?: number;
}

/** How much comes from one source. */
export class PaymentModel extends BaseModel<PaymentAttributes> {
  override defaults(): PaymentAttributes {
    return { source: null, amount: 0 };
  }

  override parse(reply: Payment): Partial<PaymentAttributes> {
    return { ...reply, source: new PaymentSourceModel(reply.source) };
  }
}
