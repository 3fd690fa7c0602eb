import { MicroDepositModel } from 'site/externalServices/qb/js/models/MicroDepositModel';
import { write } from 'site/externalServices/qb/js/utils/request';

export const VerifyMicroDepositServiceManager = {
  /** With the amounts that have arrived in the account. */
  verifyBankAccount: (deposits: Record<string, unknown>) =>
    write(new MicroDepositModel(deposits), 'ERROR.KTS.Player.PaymentSources.VerifyBankAccount', { type: 'POST' }),
};
