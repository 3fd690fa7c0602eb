/*
 * Loads the player's subscriptions and picks them out by status. When fetched, each record passes
 * through SubscriptionModel.parse(), which makes its wager a WagerModel.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { BaseCollection } from 'site/js/models/BaseCollection';
import { readRecords } from 'site/js/utils/common/records';
import { SubscriptionModel } from './SubscriptionModel';

export class SubscriptionsCollection extends BaseCollection<SubscriptionModel> {
  override get model() {
    return SubscriptionModel;
  }

  override url() {
    return `${mobileconfig.drawGamesServiceHost}/draw-games/subscriptions`;
  }

  override parse(reply: { subscriptions?: object[] }) {
    return readRecords<{ id: string }>(reply.subscriptions, 'id');
  }

  getSubscriptionModels(statuses: readonly string[]) {
    // Keeps the order of the collection; an empty list of statuses matches nothing.
    return this.models.filter((subscription) => statuses.includes(subscription.get('status') ?? ''));
  }
}
