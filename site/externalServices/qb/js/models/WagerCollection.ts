/*
 * Binds the cart address to `WagerModel`, so that records put into the collection become wagers
 * with plays and boards.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { BaseCollection } from 'site/js/models/BaseCollection';
import { WagerModel } from './WagerModel';

/** The wagers of one cart. */
export class WagerCollection extends BaseCollection<WagerModel> {
  override get model() {
    return WagerModel;
  }

  override url() {
    return `${mobileconfig.serviceHost}v1/carts`;
  }
}
