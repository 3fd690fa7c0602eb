import { mobileconfig } from 'site/config/MobileConfig';
import { StoredVouchers } from 'site/externalServices/qb/js/services/v2/draw-games/vouchers/StoredVouchers';
import { session } from 'site/js/utils/session/Session';
import { ScanStoreNotifyManager } from 'site/packages/player/scanStoreNotify/utils/ScanStoreNotifyManager';
import { AnonymousUtils } from 'site/packages/venuo/anonymousVouchers/utils/AnonymousUtils';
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
  if (!session.isAuthenticated() || !session.anonymousVoucherLogin) return;
  if (Number(session.getPlayerData()?.balance ?? 0) >= mobileconfig.gameOverThreshold) return;
  const voucher = StoredVouchers.getGuestVoucher();
  if (voucher?.status !== 'active' || voucher.code !== AnonymousUtils.lastScannedCode()) return;
  if (await hasEnded()) StoredVouchers.markVoucherAsClosed(voucher.code);
};
