import { native } from './native';
import { platform } from './platform';

/** What a push message brings. On iOS some of it stands in `additionalData`. */
export interface PushPayload {
  title?: string;
  message?: string;
  badge?: number;
  /** It was opened from the phone's own list, not received by the running app. */
  wasTapped?: boolean;
  /** A route without its "#". */
  SNS_redirectURL?: string;
  payload?: { SNS_redirectURL?: string };
  additionalData?: { SNS_redirectURL?: string; title?: string };
}

/** The phone's push service. */
export interface PushService {
  /** "ANDROID" or "IOS": the platform sends to each its own way. */
  readonly platform: string;
  /** By which the platform reaches this device; empty when there is none. */
  getToken(): Promise<string>;
  onNotification(handler: (payload: PushPayload) => void): void;
  setBadge?(count: number): void;
}

interface IosRegistration {
  on(event: 'registration', handler: (answer?: { registrationId?: string }) => void): void;
  on(event: 'notification', handler: (payload: PushPayload) => void): void;
  on(event: 'error', handler: (reason: unknown) => void): void;
}

declare module './native' {
  interface Native {
    /** Set by whoever stands in for a phone. */
    push?: PushService;
    /** The plugins themselves. */
    androidPush?: {
      getToken(answer: (answer?: { registrationId?: string }) => void): void;
      onNotification(handler: (payload: PushPayload) => void): void;
    };
    iosPush?: {
      init(options: { ios: object }): IosRegistration;
      setApplicationIconBadgeNumber(done: () => void, failed: () => void, count: number): void;
    };
  }
}

/** "IOS", "ANDROID", or empty in a browser. */
export const pushPlatform = () => native.push?.platform ?? platform().toUpperCase();

const onAndroid = (plugin: NonNullable<typeof native.androidPush>): PushService => ({
  platform: 'ANDROID',
  getToken: () => new Promise((resolve) => plugin.getToken((answer) => resolve(answer?.registrationId ?? ''))),
  onNotification: (handler) => plugin.onNotification(handler),
});

const onIos = (plugin: NonNullable<typeof native.iosPush>, options: object): PushService => {
  const registration = plugin.init({ ios: options });
  return {
    platform: 'IOS',
    getToken: () =>
      new Promise((resolve, reject) => {
        registration.on('registration', (answer) => resolve(answer?.registrationId ?? ''));
        registration.on('error', reject);
      }),
    onNotification: (handler) => registration.on('notification', handler),
    setBadge: (count) =>
      plugin.setApplicationIconBadgeNumber(
        () => undefined,
        () => undefined,
        count,
      ),
  };
};

/** The one that the phone has; `iosOptions` tell how messages show on an iPhone. */
export const pushService = (iosOptions: object): PushService | undefined => {
  const { push, androidPush, iosPush } = native;
  if (push) return push;
  if (androidPush) return onAndroid(androidPush);
  return iosPush && onIos(iosPush, iosOptions);
};
