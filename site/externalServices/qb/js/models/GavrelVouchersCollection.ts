import { mobileconfig } from 'site/config/MobileConfig';
import { BaseCollection } from 'site/js/models/BaseCollection';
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

  override parse({ vouchers = [] }: GavrelVouchersPage) {
    return vouchers;
  }
}
