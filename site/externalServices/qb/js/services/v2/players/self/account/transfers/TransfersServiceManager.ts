/*
 * Sends a transfer that the caller has filled in; no `type` is given, so `write` decides on the
 * method.
 */
import type { TransferBalanceModel } from 'site/externalServices/qb/js/models/TransferBalanceModel';
import { write } from 'site/externalServices/qb/js/utils/request';

export const TransfersServiceManager = {
  /** Between the account and a payment source. */
  transferFunds: (transfer: TransferBalanceModel) =>
    write(transfer, 'ERROR.KTS.Player.Account.TransferMoney.FromGamingAccount'),
};
