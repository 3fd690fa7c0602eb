import { mobileconfig } from 'site/config/MobileConfig';
import { platform } from 'site/js/native/platform';
import { store } from 'site/js/utils/common/store';

/** What pushes need to know of this device. */
export const pushnotificationsmanagerhelper = {
  /** By which the platform reaches the device, as it was told last. */
  getPushId: () => store.get<string>(`${mobileconfig.appName}_PUSH_lastDeviceID`) ?? null,

  /** "IOS", "ANDROID", or empty in a browser. */
  getPlatform: () => platform().toUpperCase(),

  /** How many devices of a player are sent pushes. */
  getMaxNumberOfDevices: () => 10,
};
