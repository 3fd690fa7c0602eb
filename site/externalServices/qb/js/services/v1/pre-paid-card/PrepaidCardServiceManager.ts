import type { PrepaidCardModel } from 'site/externalServices/qb/js/models/PrepaidCardModel';
import { write } from 'site/externalServices/qb/js/utils/request';

export const PrepaidCardServiceManager = {
  /** Puts what the card is worth into the wallet. */
  submitPrepaidCardNumber: (card: PrepaidCardModel) =>
    write(card, 'ERROR.KTS.TOPUP', { contentType: 'application/json; charset=utf-8' }),
};
