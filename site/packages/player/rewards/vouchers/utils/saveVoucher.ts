import { DrawGamesVoucherModel } from 'site/externalServices/qb/js/models/DrawGamesVoucherModel';
import { UserError } from 'site/js/utils/messages/UserError';
import { DevicePermissionsPlugin } from 'site/js/utils/plugins/DevicePermissionsPlugin';
import { FileDownloadPlugin } from 'site/js/utils/plugins/FileDownloadPlugin';
import { session } from 'site/js/utils/session/Session';
import { common } from 'site/nls/i18n';

/** Puts the voucher as a document on the phone. Its address holds the code, which is worth money: neither is logged. */
export const saveVoucher = async (voucherCode: string) => {
  const url = `${new DrawGamesVoucherModel().urlRoot()}/${encodeURIComponent(voucherCode)}`;
  const token = session.getPlayerData()?.oAuthToken;
  try {
    if (!token) throw new Error('noToken');
    await DevicePermissionsPlugin.requestPermissions('files');
    await FileDownloadPlugin.save(url, `voucher-${voucherCode}.pdf`, {
      Authorization: `OAuth ${token}`,
      Accept: 'application/pdf',
    });
  } catch {
    console.log('[saveVoucher] the document was not saved');
    throw new UserError(common.rewards.cannotDownloadVoucher);
  }
};
