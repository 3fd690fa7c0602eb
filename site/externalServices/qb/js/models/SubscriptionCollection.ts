/*
 * Gathers SubscriptionModels under the address of the carts, for which the configured host has to
 * end in a slash.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { BaseCollection } from 'site/js/models/BaseCollection';
import { SubscriptionModel } from './SubscriptionModel';

/** The subscriptions of one cart. */
export class SubscriptionCollection extends BaseCollection<SubscriptionModel> {
  override get model() {
    return SubscriptionModel;
  }

  override url() {
    return `${mobileconfig.serviceHost}v1/carts`;
  }
}
