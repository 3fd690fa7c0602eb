import type { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { ServiceError } from 'site/externalServices/qb/js/utils/Reply';
import { isInPoints } from 'site/game/flows/shoppingCart/utils/ShoppingCartManager';
import { UserError } from 'site/js/utils/messages/UserError';
import { session } from 'site/js/utils/session/Session';
import { common } from 'site/nls/i18n';
import { type Attempt, attempts } from './attempts';
import { type Outcome, outcomeOf, refusalOf } from './Outcome';

/**
 * Sends a purchase under the request id of its wager, or the one that it had when it was sent before and nobody answered:
 * so it is bought once.
 */
export const sendOnce = async <Bought>(
  { purchase, kind }: Pick<Attempt, 'purchase' | 'kind'>,
  wager: WagerModel,
  send: () => Promise<Bought>,
): Promise<Outcome<Bought>> => {
  const player = session.playerMark();
  const earlier = attempts.find(purchase, wager);
  if (earlier) wager.set('requestId', earlier.id);
  try {
    await externalservicemanager.identify(wager);
    // The next player must not pay for it.
    if (session.playerMark() !== player) return refusalOf(new UserError(common.sessionTimeout));
    const inPoints = isInPoints(wager);
    const isPaidAsBefore = !earlier || earlier.inPoints === inPoints;
    attempts.keep({
      purchase,
      kind,
      id: wager.get('requestId'),
      time: earlier?.time,
      inPoints: isPaidAsBefore ? inPoints : undefined,
    });
    const bought = await send();
    // Who has left meanwhile hears of it at the next sign-in.
    if (session.playerMark() === player) attempts.forget(purchase);
    return { end: 'bought', bought };
  } catch (error) {
    // Without a request id it has never left the phone, or the platform has refused it.
    const outcome = wager.get('requestId') ? outcomeOf(error) : refusalOf(error);
    // Without a valid sign-in the platform has not looked at it, and an earlier try may stand.
    const isJudged = !(error instanceof ServiceError && error.request.status === 401);
    if (outcome.end === 'refused' && isJudged) attempts.forget(purchase);
    return outcome;
  }
};
