import { mobileconfig } from 'site/config/MobileConfig';
import { BaseCollection } from 'site/js/models/BaseCollection';
import { BaseModel } from 'site/js/models/BaseModel';
import type { NextPage } from 'site/js/utils/common/pages';
import { readRecords } from 'site/js/utils/common/records';

/** A movement of money or points. */
export interface AccountTransaction {
  id: number;
  /** The purchase or the win behind it. */
  parentId: string | null;
  externalId: string;
  /** Cents, or points where `originator` is "LOYALTY"; negative when taken. */
  amount: number;
  /** "INTERNET PAYMENT", "VALUE LOAD", "EARNED" and others. */
  type: string;
  originator: string | null;
  currency: string | null;
  transactionDate: number;
  /** "VOUCHER" for one. */
  product: string | null;
  comment: string;
}

/** One page of them. */
export interface AccountTransactions extends NextPage {
  transactions?: AccountTransaction[];
}

/** The movements on a player's account, newest first. */
export class PlayerTransactionsCollection extends BaseCollection<BaseModel<AccountTransaction>> {
  override get model() {
    return BaseModel<AccountTransaction>;
  }

  override url() {
    return `${mobileconfig.playersServiceHost}/players/self/account/transactions`;
  }

  override parse({ transactions }: AccountTransactions) {
    return readRecords<AccountTransaction>(transactions).sort(
      (one, other) => other.transactionDate - one.transactionDate,
    );
  }
}
