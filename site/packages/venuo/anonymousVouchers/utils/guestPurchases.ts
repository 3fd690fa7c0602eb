import { mobileconfig } from 'site/config/MobileConfig';
import { StoredVouchers } from 'site/externalServices/qb/js/services/v2/draw-games/vouchers/StoredVouchers';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';
import { common } from 'site/nls/i18n';

export const isGuest = () => session.isAuthenticated() && session.anonymousVoucherLogin;
/** Too little is left to play on. */
export const isGameOver = () => Number(session.getPlayerData()?.balance ?? 0) < mobileconfig.gameOverThreshold;

/** Tells a guest what the voucher's money does not suffice for. Nobody else: players are led to where they add some. */
export const tellGuestOfShortfall = (): boolean => {
  if (!isGuest()) return false;
  if (isGameOver()) messagebus.publish(EVENTS.OPEN_POPUP, { popupClass: 'gameOver', isWithoutFunds: true });
  else globalmessagenotifier.showAlert(common.notEnoughFunds, common.alertCallbackGenericTitle);
  return true;
};

/** Notes until when a guest's voucher is still in a draw, and closes it when it is used up and nothing can win any more. */
const settleVoucher = async () => {
  const voucher = StoredVouchers.getGuestVoucher();
  if (!voucher) return;
  // Only a guest's purchase needs it.
  const { AnonymousVoucherServiceManager } = await import(
    'site/externalServices/qb/js/services/v2/draw-games/vouchers/AnonymousVoucherServiceManager'
  );
  const upcomingDrawDate = await AnonymousVoucherServiceManager.getMaxPendingDraws();
  if (upcomingDrawDate > 0) StoredVouchers.updateStoredVoucher(voucher.code, { upcomingDrawDate });
  if (!isGameOver()) return;
  const { mayStillWin } = await import('./mayStillWin');
  const mayWin = await mayStillWin().catch(() => true);
  if (!mayWin && isGuest()) StoredVouchers.markVoucherAsClosed(voucher.code);
};

/** After a purchase: whether it has left a guest too little to play on. It never fails, and does nothing for others. */
export const settleGuestPurchase = async (): Promise<boolean> => {
  if (!isGuest()) return false;
  try {
    await session.loadPlayerAccount();
    await settleVoucher();
  } catch (error) {
    globalmessagenotifier.showError(error);
  }
  return isGuest() && isGameOver();
};
