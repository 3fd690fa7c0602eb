import { PrepaidCardModel } from 'site/externalServices/qb/js/models/PrepaidCardModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { outcomeOf } from 'site/game/common/utils/buying/Outcome';
import { EVENTS, messagebus, named } from 'site/js/utils/messages/MessageBus';
import { UserError } from 'site/js/utils/messages/UserError';
import { common } from 'site/nls/i18n';

/** The player's cards whose last try nobody has answered. */
let unanswered = new Set<string>();
const forgetCards = () => {
  unanswered = new Set();
};
messagebus.subscribe(EVENTS.SESSION_LOGOUT_COMPLETE, {}, named({ forgetCards }));

/** Adds what the card is worth. */
export const addCard = async (inputBarcode: string) => {
  // After a sign-out a late failure is not the next player's.
  const cards = unanswered;
  const wasUnanswered = cards.delete(inputBarcode);
  try {
    return await externalservicemanager.submitPrepaidCardNumber(new PrepaidCardModel({ inputBarcode }));
  } catch (error) {
    const outcome = outcomeOf(error);
    if (outcome.end === 'unknown') cards.add(inputBarcode);
    // That try may be the one that has used it.
    else if (!wasUnanswered || outcome.code !== 'TRANSACTION_ALREADY_PERFORMED') throw error;
    throw new UserError(common.paymentUnconfirmed);
  }
};
