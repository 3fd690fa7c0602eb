import { mobileconfig } from 'site/config/MobileConfig';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { whenPluginsAreThere } from 'site/js/native/native';
import { inBackground } from 'site/js/utils/common/inBackground';
import { store } from 'site/js/utils/common/store';
import { ask } from 'site/js/utils/messages/ask';
import { UserError } from 'site/js/utils/messages/UserError';
import {
  type Credentials,
  FingerprintScannerPlugin,
  offerKeys,
  ScanFailures,
} from 'site/js/utils/plugins/FingerprintScannerPlugin';
import { session } from 'site/js/utils/session/Session';
import { popupClosed } from './popupClosed';

const { appName } = mobileconfig;
const keys = {
  ...offerKeys,
  /** Whose sign-in was the last one. */
  player: `${appName}-fingerprintCredential`,
  rememberedName: `${appName}-rememberedUserName`,
  /** The last try failed: the next sign-in does not ask for a finger by itself. */
  hasFailed: `${appName}-failRecognizeFingerprint`,
  hasChanged: ScanFailures.changed,
};

/** Who has declined is asked again at the third sign-in after that. */
const signInsUntilNextOffer = 3;

const forgetOffer = () => {
  store.remove(keys.isPending);
  store.remove(keys.count);
};

const tell = (body: string) => popupClosed({ popupClass: 'alertLoginImprovements', data: { body } });

const switchTo = async (isOn: boolean) => {
  try {
    await externalservicemanager.setFingerprintLoginOption(isOn);
  } catch (error) {
    await tell(UserError.textOf(error));
    return;
  }
  FingerprintScannerPlugin.setEnabled(isOn);
  if (isOn) await tell(FingerprintScannerPlugin.texts().loginEnabled);
};

const keep = async (credentials: Credentials) => {
  store.set(keys.rememberedName, credentials.userName);
  externalservicemanager.setFingerprintCredentialsAfterNextLogin(false);
  try {
    await FingerprintScannerPlugin.setUserCredentials(credentials);
  } catch (reason) {
    if (reason === ScanFailures.cancelled) return;
    await popupClosed({ popupClass: 'alert', data: { body: FingerprintScannerPlugin.texts().savingPasswordError } });
    return;
  }
  await switchTo(true);
};

const offer = async (credentials: Credentials) => {
  store.set(keys.hasChanged, false);
  store.set(keys.isPending, false);
  const answer = await ask('biometricOffer', { type: FingerprintScannerPlugin.getType() });
  if (answer === 'yes') {
    store.remove(keys.count);
    store.set(keys.hasFailed, false);
    await keep(credentials);
  } else if (answer === 'no') {
    store.set(keys.count, 0);
    await switchTo(false);
  }
};

/** Another player at this phone has not been asked yet. */
const noteWho = () => {
  const player = session.playerMark();
  const last = store.get<string>(keys.player);
  if (last !== undefined && last !== player) forgetOffer();
  store.set(keys.player, player);
};

const countSignIn = () => {
  const count = store.get<number>(keys.count);
  if (!Number.isInteger(count)) return;
  const isDue = Number(count) + 1 === signInsUntilNextOffer;
  store.set(keys.count, isDue ? 0 : Number(count) + 1);
  if (isDue) store.set(keys.isPending, true);
};

/** The platform's list of phones says what holds here, and calls this one by its owner's name. */
const updateDevice = async (isInUse: boolean) => {
  const { model: device } = await externalservicemanager.getDeviceData(true);
  if (!device.id) return;
  if (device.get('authenticationEnabled') && !isInUse) await externalservicemanager.setFingerprintLoginOption(false);
  if (externalservicemanager.hasNiceName()) return;
  const { model: person } = await externalservicemanager.getPlayerPersonalInfo();
  await externalservicemanager.setNiceDeviceName(device, person.get('firstName') ?? '');
};

/** Offers to who has just signed in to do so with a finger or a face from now on; resolves when that is settled. */
export const offerBiometrics = async (credentials: Credentials) => {
  const isEnabled = FingerprintScannerPlugin.isEnabled();
  if (isEnabled) store.set(keys.hasFailed, false);
  noteWho();
  const { isAvailable } = await FingerprintScannerPlugin.isFeatureAvailable();
  inBackground('biometricOffer', updateDevice(isEnabled && isAvailable));
  if (!isAvailable) {
    forgetOffer();
    return;
  }
  countSignIn();
  if (store.get(keys.hasChanged) === true || store.get(keys.isPending) !== false) await offer(credentials);
  else if (!isEnabled && externalservicemanager.setFingerprintCredentialsAfterNextLogin()) await keep(credentials);
};

/** Whether the sign-in asks for a finger or a face by itself. */
export const asksForBiometrics = async () => {
  if (!FingerprintScannerPlugin.isEnabled() || store.get(keys.hasFailed) === true) return false;
  // The phone's plugins may come only after a link that asks for the sign-in.
  await new Promise<void>(whenPluginsAreThere);
  return (await FingerprintScannerPlugin.isFeatureAvailable()).isAvailable;
};

/** Nobody was recognised: the player types, until the next sign-in has succeeded. */
export const noteFailedScan = (reason: unknown) => {
  store.set(keys.hasFailed, true);
  if (reason === ScanFailures.changed) store.set(keys.hasChanged, true);
  if (reason === ScanFailures.unread) store.set(keys.isPending, false);
};

/** The platform does not take what the phone has kept. */
export const forgetBiometrics = () => {
  FingerprintScannerPlugin.setEnabled(false);
  forgetOffer();
};
