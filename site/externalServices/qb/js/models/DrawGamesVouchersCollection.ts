import { BaseCollection } from 'site/js/models/BaseCollection';
import { type DrawGamesVoucher, DrawGamesVoucherModel } from './DrawGamesVoucherModel';

export class DrawGamesVouchersCollection extends BaseCollection<DrawGamesVoucherModel> {
  override get model() {
    return DrawGamesVoucherModel;
  }

  override url() {
    return new DrawGamesVoucherModel().urlRoot();
  }

  override parse({ vouchers = [] }: { vouchers?: DrawGamesVoucher[] }) {
    return vouchers;
  }
}
