import { native } from 'site/js/native/native';
import { platform } from 'site/js/native/platform';
import 'site/js/native/push';

/** What pushes need to know of this device. */
export const pushnotificationsmanagerhelper = {
  /** "IOS", "ANDROID", or empty in a browser. */
  getPlatform: () => native.push?.platform ?? platform().toUpperCase(),

  /** How many devices of a player are sent pushes. */
  getMaxNumberOfDevices: () => 10,
};
