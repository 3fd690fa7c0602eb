import { mobileconfig } from 'site/config/MobileConfig';
import { store } from 'site/js/utils/common/store';

/** What this device knows of a player's pushes. */
export interface DeviceRecord {
  /** The token last known to be sent pushes for the player. */
  eid?: string;
  /** The player's last choice. */
  action?: number;
  /** The player knows that others use the device. */
  sharedDeviceMsg?: boolean;
}

const usersKey = `${mobileconfig.appName}_users`;
const recordKey = (userName: string) => `${mobileconfig.appName}_pushnotifications_${userName}`;

/** Records go by the full user name: a shortened one may stand for two players. */
export const deviceRecords = {
  get: (userName: string) => store.get<DeviceRecord>(recordKey(userName)),
  put: (userName: string, record: DeviceRecord) => store.set(recordKey(userName), record),
  remove: (userName: string) => store.remove(recordKey(userName)),
};

/** Notes who has signed in on this device; gives whether that is the only player so far. */
export const noteUser = (userName: string) => {
  const users = store.get<string[]>(usersKey) ?? [];
  const known = users.includes(userName) ? users : [...users, userName];
  if (known !== users) store.set(usersKey, known);
  return known.length === 1;
};
