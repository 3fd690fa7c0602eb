import { StoredVouchers } from 'site/externalServices/qb/js/services/v2/draw-games/vouchers/StoredVouchers';
import { AnonymousUtils } from 'site/packages/venuo/anonymousVouchers/utils/AnonymousUtils';
import { isGameOver, isGuest } from 'site/packages/venuo/anonymousVouchers/utils/guestPurchases';
import { mayStillWin } from 'site/packages/venuo/anonymousVouchers/utils/mayStillWin';

/** Closes the guest's own voucher when its money is spent and all is over that was played with it. Else it stays. */
export const closeUsedUpVoucher = async () => {
  if (!isGuest() || !isGameOver()) return;
  const voucher = StoredVouchers.getGuestVoucher();
  if (voucher?.status !== 'active' || voucher.code !== AnonymousUtils.lastScannedCode()) return;
  if (!(await mayStillWin())) StoredVouchers.markVoucherAsClosed(voucher.code);
};
