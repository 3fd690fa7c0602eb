/*
 * Reads a player's payment sources and deletes single ones. The three list methods share
 * `sourcesOf`, which asks for the whole collection and picks the type afterwards; they differ in
 * type and error text. `getPlayerCards` reads a model of its own instead.
 */
import { PaymentSourceCollection } from 'site/externalServices/qb/js/models/PaymentSourceCollection';
import { PaymentSourceModel, type PaymentSourceType } from 'site/externalServices/qb/js/models/PaymentSourceModel';
import { PlayerCardsModel } from 'site/externalServices/qb/js/models/PlayerCardsModel';
import { read, send } from 'site/externalServices/qb/js/utils/request';
import type { ErrorKey } from 'site/nls/messages';

const keys = {
  any: 'ERROR.KTS.Player.PaymentSources.GetPaymentSources',
  banks: 'ERROR.KTS.Player.PaymentSources.GetPaymentSources.BankAccount',
  cards: 'ERROR.KTS.Player.PaymentSources.GetPaymentSources.CreditDebitAccount',
} as const;

const sourcesOf = async (type: PaymentSourceType | undefined, errorKey: ErrorKey) => {
  const reply = await read(new PaymentSourceCollection(), errorKey);
  // Only `model` is narrowed: `response` still holds the sources of all types. Without a type the
  // reply is passed on as it is.
  return type ? { ...reply, model: reply.model.getPayementSourcesByType(type) } : reply;
};

/** Bank accounts and cards. */
export const PaymentSourcesServiceManager = {
  // A failure gives the general text even when a type is named, unlike the two methods below.
  getPaymentSources: (type?: PaymentSourceType) => sourcesOf(type, keys.any),
  getPSBankAccounts: () => sourcesOf('BANK_ACCOUNT', keys.banks),
  getPSPlayerCards: () => sourcesOf('CREDIT_DEBIT_ACCOUNT', keys.cards),

  /** All of them, as one record. */
  getPlayerCards: () => read(new PlayerCardsModel(), keys.cards),

  /** Also a card. */
  deleteBank: (id: string) =>
    send<PaymentSourceModel>('ERROR.KTS.Player.PaymentSources.DeletePaymentSources', {}, (options) =>
      new PaymentSourceModel({ id }).destroy(options),
    ),
};
