import { pushPlatform } from 'site/js/native/push';

/** What pushes need to know of this device. */
export const pushnotificationsmanagerhelper = {
  getPlatform: pushPlatform,

  /** How many devices of a player are sent pushes. */
  getMaxNumberOfDevices: () => 10,
};
