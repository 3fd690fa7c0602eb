/*
 * Loads gift vouchers from the players service and unwraps their list. Entries are read by `code`,
 * because the voucher model uses it as its id and builds its addresses from it.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { BaseCollection } from 'site/js/models/BaseCollection';
import { readRecords } from 'site/js/utils/common/records';
import { type GavrelVoucher, GavrelVoucherModel } from './GavrelVoucherModel';

export class GavrelVouchersCollection extends BaseCollection<GavrelVoucherModel> {
  override get model() {
    return GavrelVoucherModel;
  }

  override url() {
    return `${mobileconfig.playersServiceHost}/vouchers/gift`;
  }

  override parse(reply: { vouchers?: GavrelVoucher[] }) {
    return readRecords<GavrelVoucher>(reply.vouchers, 'code');
  }
}
