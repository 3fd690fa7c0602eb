import { mobileconfig } from 'site/config/MobileConfig';
import { BaseModel } from 'site/js/models/BaseModel';
import { readRecords } from 'site/js/utils/common/records';
import type { PaymentSource } from './PaymentSourceModel';

/** The player's payment sources as one record, by their places in the list. */
export class PlayerCardsModel extends BaseModel<Record<number, PaymentSource>> {
  override urlRoot() {
    return `${mobileconfig.playersServiceHost}/players/self/payment-sources`;
  }

  override parse(reply: { paymentSources?: PaymentSource[] }) {
    return { ...readRecords<PaymentSource>(reply.paymentSources) };
  }
}
