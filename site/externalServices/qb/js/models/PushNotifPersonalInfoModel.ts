/*
 * Keeps the push devices as a record under keys such as `PUSH_CLIENT_1` and finds them by their
 * token. The methods change the model only; saving is left to the caller. `#devices` reads a
 * missing or null record as an empty list.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { BaseModel } from 'site/js/models/BaseModel';
import type { PersonalInfo, PushClient } from './PersonalInfoModel';

/** The player's personal information, with the devices that push messages go to. */
export class PushNotifPersonalInfoModel extends BaseModel<PersonalInfo> {
  readonly maxPushClients = 10;

  override url() {
    return `${mobileconfig.serviceHost}v1/players/self/personal-info`;
  }

  override parse(reply: PersonalInfo): PersonalInfo {
    // A hint without an answer gets an object with a null `answer`, so that code can read into it.
    // Without a list of hints the reply's field stays as it came.
    const passwordHints = reply?.passwordHints?.map((hint) => ({
      ...hint,
      securityAnswer: hint.securityAnswer ?? { answer: null },
    }));
    return { ...reply, ...(passwordHints && { passwordHints }) };
  }

  addDevice(token: string, type: string) {
    const devices = this.get('pushClients') ?? {};
    // Takes the lowest free number: with 1 and 3 in use it is 2. The count plus one would be 3 and
    // overwrite a device.
    let number = 1;
    while (`PUSH_CLIENT_${number}` in devices) number += 1;
    const id = `PUSH_CLIENT_${number}`;
    this.set('pushClients', { ...devices, [id]: { id, type, name: type, externalClientId: token } });
  }

  getNumberOfDevices() {
    return this.#devices.length;
  }

  /** Nothing when it cannot be told: no token, or no record of devices. */
  isDeviceSubscribed(token?: string) {
    if (!token || !this.get('pushClients')) return undefined;
    return this.#devices.some(([, device]) => device.externalClientId === token);
  }

  /** Gives the devices that are left, null when there is none. */
  removeDevice(token?: string) {
    // False means that nothing was tried, while null means that no device is left. An unknown
    // token gives all devices back.
    if (!token || !this.get('pushClients')) return false;
    const left = this.#devices.filter(([, device]) => device.externalClientId !== token);
    const devices = left.length ? Object.fromEntries(left) : null;
    this.set('pushClients', devices);
    return devices;
  }

  updateDevice(oldToken: string, newToken: string) {
    const device = this.#devices.find(([, { externalClientId }]) => externalClientId === oldToken)?.[1];
    // Changes the stored device in place, so its key and name stay; an unknown old token changes
    // nothing.
    if (device) device.externalClientId = newToken;
  }

  get #devices(): [string, PushClient][] {
    return Object.entries(this.get('pushClients') ?? {});
  }
}
