/*
 * Keeps the players' bank accounts and cards, and plays the payment provider through which new
 * ones are added. Adding takes three steps that share a token: init stores the request, the
 * provider's page adds a name made from the form, and complete books the money and keeps the
 * source if asked to. Transactions that have begun are held in memory for all players together,
 * while the sources belong to each player.
 */
import { credit } from 'site/externalServices/qb/js/mock/buying';
import { PlayerPart } from 'site/externalServices/qb/js/mock/DemoPlayers';
import { recordOf } from 'site/externalServices/qb/js/mock/records';
import type { PaymentSource } from 'site/externalServices/qb/js/models/PaymentSourceModel';
import type { PaymentOptionRequest } from 'site/externalServices/qb/js/models/ThreeStepInitPaymentOptionModel';
import { type InterceptedRequest, Refusal } from 'site/js/mock/Interception';
import { answer, bodyOf, failure } from 'site/js/mock/MockHandler';

interface Source extends PaymentSource {
  id: string;
}

const sourceOf = (source: Pick<Source, 'name' | 'type' | 'preferred' | 'verifiedTime'>): Source => ({
  id: crypto.randomUUID(),
  createdTime: Date.now(),
  ...source,
});

const sources = new PlayerPart<Source[]>('paymentSources', ({ profile }) =>
  ['Demo', 'LowBalanceUser'].includes(profile.userName)
    ? [
        sourceOf({ name: 'Bank Account', type: 'BANK_ACCOUNT', preferred: false, verifiedTime: Date.now() }),
        sourceOf({
          name: '411111******1111',
          type: 'CREDIT_DEBIT_ACCOUNT',
          preferred: true,
          verifiedTime: Date.now(),
        }),
      ]
    : [],
);

const named = (id?: string) => recordOf(sources.of(), id, 'ACCOUNT_NOT_FOUND');

/** One card is preferred; a bank account may be beside it. */
const prefer = (chosen: Source) => {
  // Only choosing a card clears the others, and only the cards among them; choosing a bank account
  // leaves the rest alone.
  for (const source of sources.of()) {
    if (chosen.type === 'CREDIT_DEBIT_ACCOUNT' && source.type === chosen.type) source.preferred = false;
  }
  // Has to follow the loop: a chosen card is in the list too and has just been switched off there.
  chosen.preferred = true;
};

const remove = ({ parameters: { id } }: InterceptedRequest) => {
  const removed = named(id);
  sources.put(sources.of().filter((source) => source !== removed));
  return {};
};

const change = (request: InterceptedRequest) => {
  const source = named(request.parameters.id);
  // A request that does not mention preferred counts as a wish to prefer the source; only an
  // explicit false switches it off.
  if (bodyOf<Partial<Source>>(request).preferred ?? true) prefer(source);
  else source.preferred = false;
  return { body: source };
};

const verify = (request: InterceptedRequest) => {
  const source = named(bodyOf<{ paymentSourceId?: string }>(request).paymentSourceId);
  source.verifiedTime = Date.now();
  return { body: source };
};

/** What has begun at the payment provider, by token. Of a number that was entered only the end is kept. */
const transactions = new Map<string, PaymentOptionRequest & { name?: string }>();

const open = (request: InterceptedRequest) => {
  const tokenId = crypto.randomUUID();
  transactions.set(tokenId, bodyOf<PaymentOptionRequest>(request));
  // Leads to the provider's path on the host of the request. The token reaches the app only as the
  // last part of this address; the transactionId beside it is not stored.
  const actionUrl = new URL(`/payment-provider/${tokenId}`, request.url).href;
  return { body: { actionUrl, transactionId: crypto.randomUUID() } };
};

const nameOf = (form: URLSearchParams) => {
  // A missing field gives undefined, not an empty ending.
  const endOf = (field: string) => form.get(field)?.slice(-4);
  const card = endOf('billing-cc-number');
  const account = endOf('billing-account-number');
  const kind = form.get('billing-account-type') === 'checking' ? 'Checking' : 'Savings';
  // A card number ending in 1111 gives "Visa ending with 1111", even if an account number was
  // entered too. With neither, there is no name, and completing is refused later.
  return card ? `Visa ending with ${card}` : account && `${kind} Account ending with ${account}`;
};

/** The provider's own page. */
const takeForm = ({ parameters, body }: InterceptedRequest) => {
  const transaction = transactions.get(parameters.token ?? '');
  // An unknown token changes nothing and gets the same answer.
  if (transaction) transaction.name = nameOf(new URLSearchParams(body));
  return { body: {} };
};

const complete = (request: InterceptedRequest) => {
  const { tokenId } = bodyOf<{ tokenId: string }>(request);
  const transaction = transactions.get(tokenId);
  // Removed before the check, so a token works once: completing again is refused, also after a
  // first refusal.
  transactions.delete(tokenId);
  // No name means that the form was not sent, or had no number in it.
  if (!transaction?.name) throw new Refusal('PROVIDER_ERROR');

  const { name, ach, amount, storePaymentOption, preferredOption } = transaction;
  // Money is booked before the question of storing, so a deposit also works with a source that is
  // not kept. Without an amount, or with 0, nothing is booked.
  if (amount) credit({ amount, type: 'VALUE LOAD', comment: 'Card deposit' });
  if (!storePaymentOption) return { body: {} };
  const type = ach ? 'BANK_ACCOUNT' : 'CREDIT_DEBIT_ACCOUNT';
  // A card counts as verified at once; a bank account has no time until verify sets it.
  const added = sourceOf({ name, type, preferred: false, verifiedTime: ach ? null : Date.now() });
  // Also true if there are sources of this type but none of them is preferred.
  const isFirst = !sources.of().some((source) => source.type === type && source.preferred);
  // Added before it is preferred, so that the player's list already holds it when the other cards
  // are cleared.
  sources.of().push(added);
  if (preferredOption || isFirst) prefer(added);
  return { body: added };
};

export const initialize = () => {
  const path = '/players/self/payment-sources';
  answer({ verb: 'GET', path, reply: () => ({ body: { paymentSources: sources.of() } }) });
  answer({ verb: 'DELETE', path: `${path}/:id`, status: 204, reply: remove });
  answer({ verb: 'PUT', path: '/payment-option/update/:id', reply: change });

  const microDeposit = '/payment-option/verify-micro-deposit';
  answer({ verb: 'POST', path: microDeposit, reply: verify });
  // This failure has a reply of its own, which refuses with a particular code.
  failure('verifyMicroDeposit', {
    verb: 'POST',
    path: microDeposit,
    reply: () => {
      throw new Refusal('INVALID_OPERATION');
    },
  });

  answer({ verb: 'POST', path: '/payment-option/three-step/init', reply: open });
  answer({ verb: 'POST', path: '/payment-provider/:token', reply: takeForm });
  answer({ verb: 'POST', path: '/payment-option/three-step/complete', reply: complete });
};
