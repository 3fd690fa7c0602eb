import { ServiceError } from 'site/externalServices/qb/js/utils/Reply';
import { UserError } from 'site/js/utils/messages/UserError';

/**
 * How a purchase ends. A refusal costs nothing and has a text for the player. Of an unknown end nobody may say that it
 * was bought, nor that it was not: the same purchase can be sent again, and is bought once. `cartId` names a cart that a
 * terminal may still have, or whose order may still come.
 */
export type Outcome<Bought> =
  | { end: 'bought'; bought: Bought }
  | { end: 'refused'; text: string; code: string; title?: string; cartId?: string }
  | { end: 'unknown'; status: number; cartId?: string };

export type Refused = Extract<Outcome<never>, { end: 'refused' }>;

/** Whether it may still turn out to be bought: who tries again sends the same, and not another one like it. */
export const isUnsettled = (outcome: Outcome<unknown>): outcome is Exclude<Outcome<never>, { end: 'bought' }> =>
  outcome.end === 'unknown' || (outcome.end === 'refused' && outcome.cartId !== undefined);

/** Reasons of the player's own, which the platform may also give with a status that tells of its own trouble. */
const refusals =
  /FINANCIAL_LIMIT_REACHED|PLAYER_AUTHORIZATION_FAILED|LIMITS?_EXCEEDED|PLAYER_IS_SELF_EXCLUDED|INVALID_ROLE|GEO_COMPLIANCE|LIABILITYLIMIT/;

/** The player has less than it costs. */
export const isForLackOfFunds = (outcome: Outcome<unknown>) =>
  outcome.end === 'refused' && /NOT_ENOUGH_FUNDS|INSUFFICIENT_BALANCE/.test(outcome.code);

const codeOf = (error: unknown) => (error instanceof ServiceError ? error.code : '');

/** Of a failure before anything was sent to payment. */
export const refusalOf = (error: unknown): Refused => ({
  end: 'refused',
  text: UserError.textOf(error),
  title: error instanceof UserError ? error.title : undefined,
  code: codeOf(error),
});

/** What a failure says of a purchase that was sent. A good reply can refuse too; a fault of the phone says nothing. */
export const outcomeOf = (error: unknown): Exclude<Outcome<never>, { end: 'bought' }> => {
  if (!(error instanceof ServiceError)) return { end: 'unknown', status: 0 };
  const { status = 0 } = error.request;
  const code = codeOf(error);
  // Where a good reply refuses, the failure has the code alone.
  const isRefusal = error.isRefusal || refusals.test(code) || (code && !status);
  return isRefusal ? refusalOf(error) : { end: 'unknown', status };
};
