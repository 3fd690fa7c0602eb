/*
 * Describes a payment source and answers from its attributes whether it is verified and which kind
 * of bank account it is. Fields are null until they are filled, and the methods cope with that.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { BaseModel } from 'site/js/models/BaseModel';

export type PaymentSourceType = 'BANK_ACCOUNT' | 'CREDIT_DEBIT_ACCOUNT';

/** A bank account or card; times in milliseconds. */
export interface PaymentSource {
  id: string | null;
  /** A bank account's tells its kind. */
  name: string | null;
  type: PaymentSourceType | null;
  preferred: boolean | null;
  createdTime: number | null;
  verifiedTime: number | null;
}

export class PaymentSourceModel extends BaseModel<PaymentSource> {
  override defaults(): PaymentSource {
    return { id: null, name: null, type: null, preferred: null, createdTime: null, verifiedTime: null };
  }

  override urlRoot() {
    return `${mobileconfig.playersServiceHost}/players/self/payment-sources`;
  }

  isVerified() {
    // Null becomes 0 and a missing time NaN; neither is above 0, so both count as unverified.
    return Number(this.get('verifiedTime')) > 0;
  }

  getVerifyAccountType() {
    // The kind is found in the name, whatever its case: "My Checking" gives CHECKING, "Savings 2"
    // gives SAVINGS, and a name with neither word gives null. Checking is tested first and wins if
    // both occur.
    const name = this.get('name')?.toLowerCase() ?? '';
    if (name.includes('checking')) return 'CHECKING';
    return name.includes('saving') ? 'SAVINGS' : null;
  }

  getAccountName() {
    return this.get('name');
  }

  getName() {
    // Unlike getAccountName(), this turns an empty name into null.
    return this.get('name') || null;
  }
}
