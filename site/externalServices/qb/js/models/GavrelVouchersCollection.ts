import { mobileconfig } from 'site/config/MobileConfig';
import { BaseCollection } from 'site/js/models/BaseCollection';
import { readRecords } from 'site/js/utils/common/records';
import { type GavrelVoucher, GavrelVoucherModel } from './GavrelVoucherModel';

export interface GavrelVouchersPage {
  vouchers?: GavrelVoucher[];
  nextPageUrl?: string | null;
}

export class GavrelVouchersCollection extends BaseCollection<GavrelVoucherModel> {
  override get model() {
    return GavrelVoucherModel;
  }

  override url() {
    return `${mobileconfig.playersServiceHost}/vouchers/gift`;
  }

  override parse(reply: GavrelVouchersPage) {
    return readRecords<GavrelVoucher>(reply.vouchers, 'code');
  }
}
