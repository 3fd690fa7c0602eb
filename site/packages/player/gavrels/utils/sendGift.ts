import type { GavrelVoucherModel } from 'site/externalServices/qb/js/models/GavrelVoucherModel';
import type { GavrelVouchersCollection } from 'site/externalServices/qb/js/models/GavrelVouchersCollection';
import { GavrelVoucherServiceManager } from 'site/externalServices/qb/js/services/v2/vouchers/gift/GavrelVoucherServiceManager';
import { UserBalanceManager } from 'site/game/common/managers/UserBalanceManager';
import { outcomeOf } from 'site/game/common/utils/buying/Outcome';
import { shortfallOf } from 'site/game/common/utils/buying/shortfallOf';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { dclick } from 'site/js/utils/common/taps';
import { showWork } from 'site/js/utils/loader/Loader';
import { ask } from 'site/js/utils/messages/ask';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { UserError } from 'site/js/utils/messages/UserError';
import { whilePlayerStays } from 'site/js/utils/session/whilePlayerStays';
import { common } from 'site/nls/i18n';
import { messages } from 'site/nls/messages';
import { moveMoney } from 'site/packages/player/mobilePayment/utils/moveMoney';

/** What tells one gift from another, beside its code. */
const contentOf = ({ attributes: { giftReceiver, voucherValue } }: GavrelVoucherModel) =>
  JSON.stringify([
    giftReceiver.email || null,
    giftReceiver.phoneNumber || null,
    giftReceiver.message || null,
    voucherValue.value,
  ]);

/** For a gift whose sending had no clear answer, those that had been sent before. */
const unanswered = new WeakMap<GavrelVoucherModel, readonly (string | undefined)[]>();

/** It was taken back, and its money with it. */
const isCancelled = (gift: GavrelVoucherModel) => gift.get('state') === 'CANCELLED';

/** Pays once, also when the platform's answer is lost. Gives the gift when it is sent. */
const pay = async (gift: GavrelVoucherModel) => {
  const before = await whilePlayerStays(() => GavrelVoucherServiceManager.getSentVouchers());
  const known = unanswered.get(gift) ?? before.models.map((one) => one.get('code'));
  const isAmong = ({ models }: GavrelVouchersCollection) =>
    models.some((one) => !known.includes(one.get('code')) && contentOf(one) === contentOf(gift) && !isCancelled(one));

  if (isAmong(before)) return gift;
  try {
    const { model: sent } = await GavrelVoucherServiceManager.createVoucher(gift.attributes);
    if (!isCancelled(sent)) return gift;
  } catch (error) {
    if (outcomeOf(error).end !== 'unknown') throw error;
    unanswered.set(gift, known);
    const after = await GavrelVoucherServiceManager.getSentVouchers().catch(() => undefined);
    if (after && isAmong(after)) return gift;
    throw new UserError(common.paymentUnconfirmed);
  }
  throw new UserError(messages['ERROR.KTS.Vouchers.Gift.CreateVoucher']);
};

const send = dclick(async (gift: GavrelVoucherModel) => {
  const missing = await shortfallOf({ money: gift.get('voucherValue').value ?? 0 });
  if (!missing) return;
  if (missing.money > 0) return UserBalanceManager.navigateToDepositAmountPage(missing.money);
  const sent = await moveMoney(() =>
    showWork(async () => {
      // The network may be gone by the time that it is needed.
      await import('../views/SentGiftConfirmationPopupView');
      return pay(gift);
    }),
  );
  if (!sent) return;
  // However it closes, the page of the gift that was sent is left.
  const cancelCallback = () => navutils.redirect('#gavrels', { replace: true });
  messagebus.publish(EVENTS.OPEN_POPUP, { popupClass: 'giftSent', cancelCallback });
});

/** Shows the gift once more, and sends it when the player says so. */
export const reviewGift = async (gift: GavrelVoucherModel) => {
  if (await ask('giftReview', { gift })) await send(gift);
};
