import type { Deployment } from './Deployment';
import { deployment as offline } from './offline';

/** As offline, with push messages from a simulated service, and the tools for testers. */
export const deployment: Deployment = {
  ...offline,
  settings: {
    ...offline.settings,
    allowPushNotifications: true,
    pushNotificationsMockEnabled: true,
    debugMode: true,
  },
};
