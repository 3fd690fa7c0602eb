/*
 * Moves money into and out of the signed-in player's account, by prepaid card or by transfer, and
 * hands out a token for the cashier. Both ways of moving money end in credit, where a negative
 * amount takes money out. Their checks come before the booking, so a refused request leaves the
 * account as it was.
 */
import { credit } from 'site/externalServices/qb/js/mock/buying';
import { PlayerPart, signedIn } from 'site/externalServices/qb/js/mock/DemoPlayers';
import { ledger } from 'site/externalServices/qb/js/mock/ledger';
import { limitReached } from 'site/externalServices/qb/js/mock/limitReached';
import type { TransferBalance } from 'site/externalServices/qb/js/models/TransferBalanceModel';
import { type InterceptedRequest, Refusal } from 'site/js/mock/Interception';
import { answer, bodyOf, failure } from 'site/js/mock/MockHandler';

const prepaidCards = ['358', '738264917305'];
const prepaidAmount = 2500;
const cardComment = 'Prepaid card';

/**
 * Earlier cards are recognized by the comment that topUp books them with, so both have to use the
 * same constant. Transfers carry another comment and do not count here.
 */
const earlierCards = () =>
  ledger
    .of()
    .bookings.filter(({ comment }) => comment === cardComment)
    .map(({ transactionDate: time, amount }) => ({ time, amount }));

/** The prepaid cards that a player has used. */
const used = new PlayerPart<string[]>('prepaidCards', () => []);

const topUp = (request: InterceptedRequest) => {
  const { inputBarcode: code } = bodyOf<{ inputBarcode?: string }>(request);
  if (!code) throw new Refusal('MISSING_BARCODE');
  if (!prepaidCards.includes(code)) throw new Refusal('BARCODE_NOT_FOUND');
  if (used.of().includes(code)) throw new Refusal('TRANSACTION_ALREADY_PERFORMED');
  if (limitReached('deposit', prepaidAmount, earlierCards())) throw new Refusal('DEPOSIT_LIMITS_EXCEEDED');
  // The card is marked as used after the limit check, so one that was refused for the limit can be
  // tried again later.
  used.of().push(code);
  credit({ amount: prepaidAmount, type: 'VALUE LOAD', comment: cardComment });
  return { body: { amount: prepaidAmount } };
};

const transfer = (request: InterceptedRequest) => {
  const sent = bodyOf<TransferBalance>(request);
  const comment = 'Transfer of funds';
  if (sent.direction === 'TO_GAMING_ACCOUNT') credit({ amount: sent.amount, type: 'VALUE LOAD', comment });
  else {
    // Taking out exactly the whole balance is allowed; one cent more is refused.
    if (sent.amount > signedIn().account.balances.default.balance) throw new Refusal('NOT_ENOUGH_FUNDS');
    credit({ amount: -sent.amount, type: 'ADJUSTMENTS', comment });
  }
  return { body: sent };
};

export const initialize = () => {
  answer({ verb: 'POST', path: '/wallet/topup', reply: topUp });
  answer({ verb: 'POST', path: '/players/self/account/transfers', reply: transfer });

  const cashierToken = '/players/self/integration-token/KELVRA';
  answer({ verb: 'GET', path: cashierToken, reply: () => ({ body: { token: crypto.randomUUID() } }) });
  // Stands for the same address as the answer above, under a name of its own, and refuses the
  // token with a 401.
  failure('cashierTokenRefused', {
    verb: 'GET',
    path: cashierToken,
    reply: () => {
      throw new Refusal('TOKEN_NOT_AUTHORIZED', 401);
    },
  });
};
