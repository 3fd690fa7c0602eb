import { platform } from 'site/js/native/platform';

/** What pushes need to know of this device. */
export const pushnotificationsmanagerhelper = {
  /** "IOS", "ANDROID", or empty in a browser. */
  getPlatform: () => platform().toUpperCase(),

  /** How many devices of a player are sent pushes. */
  getMaxNumberOfDevices: () => 10,
};
