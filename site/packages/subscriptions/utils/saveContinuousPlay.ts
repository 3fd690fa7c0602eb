import type { SubscriptionModel } from 'site/externalServices/qb/js/models/SubscriptionModel';
import { setContinuousPlay } from './subscriptionList';

/** The switch is locked while it is saved, and goes back when it cannot be. */
export const saveContinuousPlay = async (control: HTMLInputElement, subscription: SubscriptionModel) => {
  control.disabled = true;
  try {
    await setContinuousPlay(subscription, control.checked);
  } catch (error) {
    control.checked = !control.checked;
    throw error;
  } finally {
    control.disabled = false;
  }
};
