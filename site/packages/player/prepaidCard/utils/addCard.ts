import { PrepaidCardModel } from 'site/externalServices/qb/js/models/PrepaidCardModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { outcomeOf } from 'site/game/common/utils/buying/Outcome';
import { UserError } from 'site/js/utils/messages/UserError';
import { common } from 'site/nls/i18n';

/** The last card to which nobody has answered. */
let unanswered: string | undefined;

/** Adds what the card is worth. */
export const addCard = async (inputBarcode: string) => {
  try {
    return await externalservicemanager.submitPrepaidCardNumber(new PrepaidCardModel({ inputBarcode }));
  } catch (error) {
    const outcome = outcomeOf(error);
    if (outcome.end === 'unknown') unanswered = inputBarcode;
    // That try may be the one that has used it.
    else if (inputBarcode !== unanswered || outcome.code !== 'TRANSACTION_ALREADY_PERFORMED') throw error;
    throw new UserError(common.paymentUnconfirmed);
  }
};
