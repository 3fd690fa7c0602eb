import type { SubscriptionModel } from 'site/externalServices/qb/js/models/SubscriptionModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';

/** Whether it goes on at its end. The switch is locked while that is saved, and goes back when it cannot be. */
export const saveContinuousPlay = async (control: HTMLInputElement, subscription: SubscriptionModel) => {
  const before = subscription.get('autoRenew') ?? false;
  subscription.set('autoRenew', control.checked);
  control.disabled = true;
  try {
    await externalservicemanager.updateSubscription(subscription);
  } catch (error) {
    subscription.set('autoRenew', before);
    control.checked = before;
    throw error;
  } finally {
    control.disabled = false;
  }
};
