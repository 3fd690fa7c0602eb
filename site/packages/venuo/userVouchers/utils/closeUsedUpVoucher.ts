import { StoredVouchers } from 'site/externalServices/qb/js/services/v2/draw-games/vouchers/StoredVouchers';
import { ScanStoreNotifyManager } from 'site/packages/player/scanStoreNotify/utils/ScanStoreNotifyManager';
import { AnonymousUtils } from 'site/packages/venuo/anonymousVouchers/utils/AnonymousUtils';
import { isGameOver, isGuest } from 'site/packages/venuo/anonymousVouchers/utils/guestPurchases';
import { hasGamesToPlay } from 'site/packages/venuo/anonymousVouchers/utils/hasGamesToPlay';

/** Nothing that was played with it can still win or be played. */
const hasEnded = async () => {
  const { upcomingWagers } = ScanStoreNotifyManager.getParsedUpcomingAndPastWagers(
    await ScanStoreNotifyManager.getTickets(),
  );
  return !upcomingWagers.length && !(await hasGamesToPlay());
};

/** Closes the guest's own voucher when its money is spent and all is over that was played with it. Else it stays. */
export const closeUsedUpVoucher = async () => {
  if (!isGuest() || !isGameOver()) return;
  const voucher = StoredVouchers.getGuestVoucher();
  if (voucher?.status !== 'active' || voucher.code !== AnonymousUtils.lastScannedCode()) return;
  if (await hasEnded()) StoredVouchers.markVoucherAsClosed(voucher.code);
};
