/*
 * Reads the vouchers from the `vouchers` field of the reply, using the address that the single
 * model defines, so that it is written only once.
 */
import { BaseCollection } from 'site/js/models/BaseCollection';
import { listIn, readRecords } from 'site/js/utils/common/records';
import { type DrawGamesVoucher, DrawGamesVoucherModel } from './DrawGamesVoucherModel';

export class DrawGamesVouchersCollection extends BaseCollection<DrawGamesVoucherModel> {
  override get model() {
    return DrawGamesVoucherModel;
  }

  override url() {
    return new DrawGamesVoucherModel().urlRoot();
  }

  override parse(reply: { vouchers?: DrawGamesVoucher[] }) {
    // The code is the field that the model has as its id.
    return readRecords<DrawGamesVoucher>(listIn(reply, 'vouchers'), 'voucherCode');
  }
}
