import { mobileconfig } from 'site/config/MobileConfig';
import { pushPlatform } from 'site/js/native/push';
import { store } from 'site/js/utils/common/store';

const key = `${mobileconfig.appName}_PUSH_lastDeviceID`;

/** Under which the phone gets push messages; nothing before it has registered for them. */
export const pushId = () => store.get<string>(key);
export const setPushId = (token: string) => store.set(key, token);

/** Which phone asks, by its push id; none before it has one. */
export const pushHeaders = (): Record<string, string> => {
  const id = pushId();
  return id ? { 'X-CLIENT-DEVICE-ID': id, 'X-CLIENT-DEVICE-TYPE': pushPlatform() } : {};
};
