/*
 * Gives a phone a lasting uid and a readable name, and answers with its record. The uid and two
 * flags sit in the store, while the choice about credentials is a module variable. `getDeviceData`
 * takes the uid from `getDeviceUID`, and the methods that change a record pass it to
 * `updateAuthorizedDevice`, which answers with the record it was given. Only removing a device
 * goes through `send`.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import configuration from 'site/externalServices/qb/js/mock/api/v2/players/self/biometric-devices/configuration.json';
import { type AuthorizedDevice, AuthorizedDeviceModel } from 'site/externalServices/qb/js/models/AuthorizedDeviceModel';
import { AuthorizedDevicesCollection } from 'site/externalServices/qb/js/models/AuthorizedDevicesCollection';
import { AuthorizedDevicesConfigurationModel } from 'site/externalServices/qb/js/models/AuthorizedDevicesConfigurationModel';
import { localReply, send } from 'site/externalServices/qb/js/utils/request';
import { isAndroid, isIos, isPhone } from 'site/js/native/platform';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { store } from 'site/js/utils/common/store';
import { common } from 'site/nls/i18n';

const keys = {
  uid: `${mobileconfig.appName}AuthorizedDevices-UID`,
  hasNewUid: `${mobileconfig.appName}AuthorizedDevice-HasNewUID`,
  hasNiceName: `${mobileconfig.appName}AuthorizedDevice-HasNiceName`,
};
/**
 * Compared with the body's width in CSS pixels; exactly 700 counts as a tablet.
 */
const tabletWidth = 700;

/**
 * Held in memory only, so it is false again after a reload.
 */
let setCredentials = false;

/**
 * Setter and getter in one: it writes only when given a boolean, so false is stored too. A key
 * that was never set reads as false.
 */
const flag = (key: string, value?: boolean) => {
  if (typeof value === 'boolean') store.set(key, value);
  return store.get(key) === true;
};

const kindOfDevice = () => {
  const isTablet = document.body.clientWidth >= tabletWidth;
  if (isAndroid()) return isTablet ? common.androidTablet : common.androidPhone;
  if (isIos()) return isTablet ? common.iPad : common.iPhone;
  return common.desktop;
};

/**
 * A final s in either case takes a bare apostrophe: "James" gives "James'", "Anna" gives "Anna's".
 * An empty name gives the general word instead.
 */
const ownerOf = (firstName: string) => {
  if (!firstName) return common.users;
  return /s$/i.test(firstName) ? `${firstName}'` : `${firstName}'s`;
};

/** The phones on which a player signs in. The platform keeps no list of them yet: it is answered here, empty. */
export const AuthorizedDevicesServiceManager = {
  /** Names this phone for good. A uid that iOS kept from an earlier version of the app is replaced once. */
  getDeviceUID(): string {
    // On iOS a stored uid counts only once the flag for a new one is set; elsewhere it is taken as
    // found. So an old uid on iOS is passed over on the first call, and the second call returns
    // the one made then.
    const kept = isIos() && !AuthorizedDevicesServiceManager.hasNewUID() ? undefined : store.get<string>(keys.uid);
    if (kept) return kept;
    const uid = commonutils.generateUUID();
    store.set(keys.uid, uid);
    AuthorizedDevicesServiceManager.hasNewUID(true);
    // With a new uid the device counts as unnamed until `setNiceDeviceName` has run again.
    AuthorizedDevicesServiceManager.hasNiceName(false);
    return uid;
  },

  /** This phone's record; with `withList` the one that the platform keeps, if there is one. */
  async getDeviceData(withList = false) {
    const name = commonutils.getDeviceModel() || common.yourDevice;
    // Nothing is stored off a phone, so each call there makes another uid.
    if (!isPhone()) {
      return localReply(new AuthorizedDeviceModel({ name, uid: commonutils.generateUUID() }));
    }
    const uid = AuthorizedDevicesServiceManager.getDeviceUID();
    const listed = withList ? (await AuthorizedDevicesServiceManager.getAuthorizedDevices()).model.models : [];
    // The uid alone decides the match. An empty list, or one without this uid, leads to a fresh
    // record.
    return localReply(listed.find((device) => device.get('uid') === uid) ?? new AuthorizedDeviceModel({ name, uid }));
  },

  getAuthorizedDevices: () => localReply(new AuthorizedDevicesCollection()),

  updateAuthorizedDevice: (
    device: AuthorizedDeviceModel,
    _changes: Partial<Pick<AuthorizedDevice, 'name' | 'authenticationEnabled'>>,
  ) => localReply(device),

  // `destroy` belongs to a model, so one is built from the id alone, without reading the record
  // first.
  removeAuthorizedDevice: (id: string) =>
    send<AuthorizedDeviceModel>('ERROR.KTS.Player.AuthorizedDevices.RemoveDevice', {}, (options) =>
      new AuthorizedDeviceModel({ id }).destroy(options),
    ),

  getConfiguration: () => localReply(new AuthorizedDevicesConfigurationModel(configuration)),

  async setFingerprintLoginOption(authenticationEnabled: boolean) {
    const { model } = await AuthorizedDevicesServiceManager.getDeviceData(true);
    return AuthorizedDevicesServiceManager.updateAuthorizedDevice(model, { authenticationEnabled });
  },

  /** Whether the next sign-in is to be kept for finger or face; without a value only tells. */
  setFingerprintCredentialsAfterNextLogin(value?: boolean) {
    if (typeof value === 'boolean') setCredentials = value;
    return setCredentials;
  },

  /** "Anna's iPhone" */
  async setNiceDeviceName(device: AuthorizedDeviceModel, firstName: string) {
    const name = `${ownerOf(firstName)} ${kindOfDevice()}`;
    const reply = await AuthorizedDevicesServiceManager.updateAuthorizedDevice(device, { name });
    // Set only after the update was answered, so a rejected one leaves the flag as it was.
    AuthorizedDevicesServiceManager.hasNiceName(true);
    return reply;
  },

  hasNiceName: (value?: boolean) => flag(keys.hasNiceName, value),
  hasNewUID: (value?: boolean) => flag(keys.hasNewUid, value),
};
