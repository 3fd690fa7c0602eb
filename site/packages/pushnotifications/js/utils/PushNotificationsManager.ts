import type { PushNotifPersonalInfoModel } from 'site/externalServices/qb/js/models/PushNotifPersonalInfoModel';

/** How the app stands with the phone's push messages. */
export interface PushNotificationsManager {
  readonly ErrorCode: { readonly NONE: number };
  /** "resolved" once the device is registered. */
  getState(): string;
  getLastError(): number;
  /** Whether pushes for the player come to this device; "UNDEFINED" where that cannot be told. */
  getDeviceSubscriptionStatus(player?: PushNotifPersonalInfoModel): 'SUBSCRIBED' | 'UNSUBSCRIBED' | 'UNDEFINED';
  readonly USER_SUBSCRIBE: number;
  readonly USER_UNSUBSCRIBE: number;
  /** By which the platform reaches this device. */
  getRetrievedExternalClientId(): string | undefined;
  /** What the player has chosen for this device; heeded at the next sign-in. */
  updateStoredAction(userName: string, token: string, action: number): void;
  /** Tells a player, once, that others have used this device too. Resolves when that was read. */
  tellOfSharedDevice(): Promise<void>;
}

declare module 'site/js/bootstrap/namespace' {
  interface AppUtils {
    /** Only where push messages were switched on at the start. */
    PushNotificationsManager?: PushNotificationsManager;
  }
  interface MobileApp {
    utils?: AppUtils;
  }
}
