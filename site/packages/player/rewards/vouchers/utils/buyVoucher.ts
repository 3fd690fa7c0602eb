import type { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { DrawGamesVoucherServiceManager } from 'site/externalServices/qb/js/services/v2/draw-games/vouchers/DrawGamesVoucherServiceManager';
import { outcomeOf } from 'site/game/common/utils/buying/Outcome';
import { UserError } from 'site/js/utils/messages/UserError';
import { session } from 'site/js/utils/session/Session';
import { messages } from 'site/nls/messages';

/** A purchase of which nobody knows whether it stands. */
let unanswered: { what: string; requestId?: string } | undefined;

/** Whose purchase it is, and of what. */
const whatOf = (wager: WagerModel) => JSON.stringify([session.playerMark(), wager.toJSON()]);

/**
 * Buys a voucher for the wager and gives its code. Another try after one without a clear answer is the same purchase,
 * for as long as the wager is the same.
 */
export const buyVoucher = async (wager: WagerModel) => {
  const sent = wager.clone();
  sent.unset('requestId');
  const what = whatOf(sent);
  if (unanswered?.what === what) sent.set('requestId', unanswered.requestId);
  try {
    const { model } = await DrawGamesVoucherServiceManager.buyVoucher(sent);
    unanswered = undefined;
    return model.get('voucherCode');
  } catch (error) {
    const isOpen = outcomeOf(error).end === 'unknown' && sent.get('requestId');
    unanswered = isOpen ? { what, requestId: sent.get('requestId') } : undefined;
    // The code of such a failure has a text that does not say where to look.
    throw isOpen ? new UserError(messages['ERROR.KTS.DrawGames.Vouchers.buyVoucher']) : error;
  }
};
