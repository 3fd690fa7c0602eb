import { mobileconfig } from 'site/config/MobileConfig';
import { StoredVouchers } from 'site/externalServices/qb/js/services/v2/draw-games/vouchers/StoredVouchers';
import { EinstantGamesServiceManager } from 'site/externalServices/qb/js/services/v2/einstants/EinstantGamesServiceManager';
import { session } from 'site/js/utils/session/Session';
import { ScanStoreNotifyManager } from 'site/packages/player/scanStoreNotify/utils/ScanStoreNotifyManager';
import { AnonymousUtils } from 'site/packages/venuo/anonymousVouchers/utils/AnonymousUtils';

/** Nothing that was played with it can still win or be played. */
const hasEnded = async () => {
  const { upcomingWagers } = ScanStoreNotifyManager.getParsedUpcomingAndPastWagers(
    await ScanStoreNotifyManager.getTickets(),
  );
  if (upcomingWagers.length) return false;
  const { model: unfinished } = await EinstantGamesServiceManager.getEinstanceUnfinishedWagers();
  if (unfinished.length) return false;
  const { model: unattempted } = await EinstantGamesServiceManager.getEinstanceUnattemptedWagers();
  return !unattempted.length;
};

/** Closes the guest's own voucher when its money is spent and all is over that was played with it. Else it stays. */
export const closeUsedUpVoucher = async () => {
  if (!session.isAuthenticated() || !session.anonymousVoucherLogin) return;
  if (Number(session.getPlayerData()?.balance ?? 0) >= mobileconfig.gameOverThreshold) return;
  const voucher = StoredVouchers.getGuestVoucher();
  if (voucher?.status !== 'active' || voucher.code !== AnonymousUtils.lastScannedCode()) return;
  if (await hasEnded()) StoredVouchers.markVoucherAsClosed(voucher.code);
};
