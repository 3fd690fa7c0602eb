import { outcomeOf } from 'site/game/common/utils/buying/Outcome';
import { inBackground } from 'site/js/utils/common/inBackground';
import { quietly } from 'site/js/utils/loader/Loader';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { UserError } from 'site/js/utils/messages/UserError';
import { beforeSignOut } from 'site/js/utils/session/beforeSignOut';
import { session } from 'site/js/utils/session/Session';
import { common } from 'site/nls/i18n';
import { refreshBalance } from './refreshBalance';

/** What to tell of a payment that has failed: without a clear answer nobody can say more than where to look. */
export const paymentError = (error: unknown) =>
  outcomeOf(error).end === 'unknown' ? new UserError(common.paymentUnconfirmed) : error;

/**
 * Brings what moves the player's money to its end, on whatever page the player is by then, and reads the balance anew.
 * Gives what came of it; nothing where it failed and the player has been told, nor after a sign-out: it is nobody else's.
 */
export const moveMoney = async <T extends object | number>(
  work: () => Promise<T>,
  errorTitle = common.failureCallbackGenericTitle,
): Promise<T | undefined> => {
  const player = session.playerMark();
  const isHere = () => session.playerMark() === player;
  try {
    const done = await beforeSignOut(work);
    return isHere() ? done : undefined;
  } catch (error) {
    if (isHere()) globalmessagenotifier.showAlert(UserError.textOf(error), errorTitle);
    return undefined;
  } finally {
    if (isHere()) inBackground('moveMoney', quietly(refreshBalance));
  }
};
