import { native } from './native';
import { platform } from './platform';
import type { NativePlugins, PushPayload } from './shell';

/** The phone's push service. */
export interface PushService {
  /** "ANDROID" or "IOS": the platform sends to each its own way. */
  readonly platform: string;
  /** By which the platform reaches this device; empty when there is none. */
  getToken(): Promise<string>;
  onNotification(handler: (payload: PushPayload) => void): void;
  setBadge?(count: number): void;
}

/** "IOS", "ANDROID", or empty in a browser. */
export const pushPlatform = () => native.push?.platform ?? platform().toUpperCase();

const onAndroid = (plugin: NonNullable<NativePlugins['androidPush']>): PushService => ({
  platform: 'ANDROID',
  getToken: () =>
    new Promise((resolve) =>
      plugin.getToken((answer) => resolve((typeof answer === 'string' ? answer : answer?.registrationId) ?? '')),
    ),
  onNotification: (handler) => plugin.onNotification(handler),
});

const onIos = (plugin: NonNullable<NativePlugins['iosPush']>, options: object): PushService => {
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
