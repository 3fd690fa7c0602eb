import Backbone from 'backbone';
import { mobileconfig } from 'site/config/MobileConfig';
import type { GavrelVoucherModel } from 'site/externalServices/qb/js/models/GavrelVoucherModel';
import { GavrelVoucherServiceManager } from 'site/externalServices/qb/js/services/v2/vouchers/gift/GavrelVoucherServiceManager';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { dclick } from 'site/js/utils/common/taps';
import { ask } from 'site/js/utils/messages/ask';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { UserError } from 'site/js/utils/messages/UserError';
import { session } from 'site/js/utils/session/Session';
import { whenSignedIn } from 'site/js/utils/session/whenSignedIn';
import { common } from 'site/nls/i18n';
import { moveMoney, paymentError } from 'site/packages/player/mobilePayment/utils/moveMoney';
import { thankYouText } from './thankYouText';

/** The gifts' page is for full accounts; others find on this one what they were given. */
const lobby = () =>
  session.hasRegistrationLevelName(mobileconfig.registrationLevels.FULL) ? '#gavrels' : '#player/balance';

/** What it shows is read anew, also where it is on screen. */
const openLobby = () => {
  const route = lobby();
  if (navutils.getCurrentRoute() === route) Backbone.history.loadUrl();
  else navutils.redirect(route);
};

/** A visitor sees the gift; a player who enters its code makes it their own. */
export const readGift = (code: string) =>
  session.isAuthenticated()
    ? GavrelVoucherServiceManager.assignVoucher(code)
    : GavrelVoucherServiceManager.getVoucher(code);

/** Without a clear answer the gift itself tells whether the player has its money. */
const accept = async (gift: GavrelVoucherModel, message: string) => {
  try {
    return await GavrelVoucherServiceManager.acceptVoucher(gift, message);
  } catch (error) {
    const now = await GavrelVoucherServiceManager.getVoucher(String(gift.id)).catch(() => undefined);
    if (now?.get('state') === 'VALIDATED') return now;
    throw paymentError(error);
  }
};

/** Accepts the gift with the player's choice of a thank-you, and gives it when the player has its money. One at a time. */
export const acceptGift = dclick(async (gift: GavrelVoucherModel) => {
  const isThankful = await ask('giftThankYou', { gift });
  if (isThankful === undefined) return undefined;
  return moveMoney(() => accept(gift, isThankful ? String(thankYouText(gift)) : ''));
});

/** For good, and without a question; tells how it went. */
export const rejectGift = async (code: string, errorTitle?: string) => {
  try {
    await GavrelVoucherServiceManager.rejectVoucher(code);
    globalmessagenotifier.showInfo(common.giftRejected, common.successCallbackGenericTitle, undefined, openLobby);
  } catch (error) {
    globalmessagenotifier.showAlert(UserError.textOf(error), errorTitle, undefined, openLobby);
  }
};

/** Shows a gift, and does with it what the player answers. */
export const offerGift = async (code: string, gift: GavrelVoucherModel) => {
  const answer = await ask('receivedGift', { gift });
  if (answer === 'login') whenSignedIn(() => void receiveGift(code));
  if (answer === 'reject') await rejectGift(code, common.failureCallbackGenericTitle);
  if (answer === 'accept' && (await acceptGift(gift))) openLobby();
};

/** Offers the gift of a code from outside the page that is on screen. */
export const receiveGift = async (code: string) => {
  try {
    void offerGift(code, await readGift(code));
  } catch (error) {
    globalmessagenotifier.showError(error, lobby());
  }
};
