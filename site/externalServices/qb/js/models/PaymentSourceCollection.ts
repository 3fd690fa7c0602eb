/*
 * Loads the player's payment sources and picks out subsets by type or verification. The getters
 * work on the models in memory, so the fetch must come first. Each returns a new collection, which
 * allows chaining, such as the verified ones among the bank accounts.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { BaseCollection } from 'site/js/models/BaseCollection';
import { readRecords } from 'site/js/utils/common/records';
import { type PaymentSource, PaymentSourceModel, type PaymentSourceType } from './PaymentSourceModel';

export class PaymentSourceCollection extends BaseCollection<PaymentSourceModel> {
  override get model() {
    return PaymentSourceModel;
  }

  override url() {
    return `${mobileconfig.playersServiceHost}/players/self/payment-sources`;
  }

  override parse(reply: { paymentSources?: PaymentSource[] }) {
    return readRecords<PaymentSource>(reply.paymentSources, 'id');
  }

  getPayementSourcesByType(type: PaymentSourceType) {
    // The new collection has the same model instances, but it does not gain sources that are added
    // here later.
    return new PaymentSourceCollection(this.models.filter((source) => source.get('type') === type));
  }

  getBankAccounts() {
    return this.getPayementSourcesByType('BANK_ACCOUNT');
  }

  getDebitCards() {
    return this.getPayementSourcesByType('CREDIT_DEBIT_ACCOUNT');
  }

  getVerifiedPayementSources() {
    return new PaymentSourceCollection(this.models.filter((source) => source.isVerified()));
  }
}
