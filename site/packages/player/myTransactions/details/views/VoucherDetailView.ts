/*
 * Fills the entry page for a voucher, which is looked up by its code and not by a transaction's
 * id. The plain attributes of the model, not the model itself, go to the template.
 */
import type { DrawGamesVoucher } from 'site/externalServices/qb/js/models/DrawGamesVoucherModel';
import { DrawGamesVoucherServiceManager } from 'site/externalServices/qb/js/services/v2/draw-games/vouchers/DrawGamesVoucherServiceManager';
import { common } from 'site/nls/i18n';
import { VoucherDetailTmpl } from '../templates/VoucherDetailTmpl';
import { EntryView } from './EntryView';

/** The voucher that was paid for with points. */
export class VoucherDetailView extends EntryView<DrawGamesVoucher> {
  override readonly title = common.myTransactions.transactionDetailsTitle;
  override readonly backUrl = '#player/mytransactions';
  override readonly getTemplate = VoucherDetailTmpl;

  override async read(code: string) {
    const { model } = await DrawGamesVoucherServiceManager.getVoucher(code);
    return model.attributes as DrawGamesVoucher;
  }

  /**
   * The error is ignored: the player reads the same text whether the voucher is unknown or the
   * request failed.
   */
  override textOf() {
    return common.historyDataNotFound;
  }
}
