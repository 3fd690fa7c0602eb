import type { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { DrawGamesVoucherServiceManager } from 'site/externalServices/qb/js/services/v2/draw-games/vouchers/DrawGamesVoucherServiceManager';
import { purchaseOf } from 'site/game/common/utils/buying/attempts';
import { sendOnce } from 'site/game/common/utils/buying/sendOnce';
import { UserError } from 'site/js/utils/messages/UserError';
import { messages } from 'site/nls/messages';

/** Buys a voucher for the wager and gives its code. Another try after one without a clear answer is the same purchase. */
export const buyVoucher = async (wager: WagerModel) => {
  const sent = wager.clone();
  sent.unset('requestId');
  const buy = () => DrawGamesVoucherServiceManager.buyVoucher(sent);
  const outcome = await sendOnce({ purchase: purchaseOf(sent, 'voucher'), kind: 'voucher' }, sent, buy);
  if (outcome.end === 'bought') return outcome.bought.model.get('voucherCode');
  if (outcome.end === 'refused') throw new UserError(outcome.text, outcome.title);
  // The code of such a failure has a text that does not say where to look.
  throw new UserError(messages['ERROR.KTS.DrawGames.Vouchers.buyVoucher']);
};
