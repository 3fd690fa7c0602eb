import type { PushNotificationsManager } from 'site/packages/pushnotifications/js/utils/PushNotificationsManager';

/** A phone that is sent pushes as the token "this-phone"; `changes` tell what is different on it. */
export const pushManager = (changes: Partial<PushNotificationsManager> = {}): PushNotificationsManager => ({
  ErrorCode: { NONE: 0 },
  USER_SUBSCRIBE: 200,
  USER_UNSUBSCRIBE: 300,
  getState: () => 'resolved',
  getLastError: () => 0,
  getDeviceSubscriptionStatus: (player) => (player?.isDeviceSubscribed('this-phone') ? 'SUBSCRIBED' : 'UNSUBSCRIBED'),
  getRetrievedExternalClientId: () => 'this-phone',
  updateStoredAction: () => undefined,
  tellOfSharedDevice: async () => undefined,
  ...changes,
});
