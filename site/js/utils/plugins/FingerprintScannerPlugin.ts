import { mobileconfig } from 'site/config/MobileConfig';
import { native } from 'site/js/native/native';
import { isAndroid, isIos, isPhone } from 'site/js/native/platform';
import type { FingerprintRequest } from 'site/js/native/shell';
import { store } from 'site/js/utils/common/store';
import { UserError } from 'site/js/utils/messages/UserError';
import { common } from 'site/nls/i18n';

export type BiometricType = 'touch' | 'face' | 'unknown';

export interface Credentials {
  userName: string;
  password: string;
}

/** Why nobody was recognised. A phone's own code may come instead. */
export const ScanFailures = {
  changed: 'fingerprintHasBeenChanged',
  cancelled: 'fingerprintHasBeenCancelled',
  unread: 'FINGERPRINT_ERROR',
  notSupported: 'notSupported',
} as const;

const prefix = 'FingerprintScanner';
const keys = {
  type: 'BiometricType',
  enabled: `${prefix}-Enabled`,
  userName: `${prefix}-Username`,
  token: `${prefix}-Token`,
  password: `${prefix}-Password`,
  changed: ScanFailures.changed,
};

/** When the sign-in offers to remember the player; the popup keeps them. */
export const offerKeys = {
  /** Any value but false: the offer is still to come. */
  isPending: `${mobileconfig.appName}-fingerprintFirstTime`,
  /** Sign-ins since the player declined. */
  count: `${mobileconfig.appName}-fingerprintCount`,
};

/** What Android's plugin says. */
const androidErrors = {
  cancelled: 'FINGERPRINT_CANCELLED',
  keyLost: 'INIT_CIPHER_FAILED',
  blockSize: 'ILLEGAL_BLOCK_SIZE_EXCEPTION',
};
const promptCancelled = -128;
const maxAttempts = 2;

/** What a phone's plugin answers; `missing` when the phone has none. */
const answerOf = <T>(call: ((done: (value: T) => void, failed: (reason?: unknown) => void) => void) | undefined) =>
  new Promise<T>((resolve, reject) => {
    if (call) call(resolve, reject);
    else reject(new Error('The phone has no such plugin.'));
  });

const clientId = () => `${mobileconfig.appName}-${prefix}`;

const requestFor = (username: string): FingerprintRequest => ({
  clientId: clientId(),
  username,
  disableBackup: !mobileconfig.enableFingerprintLoginBackup,
  userAuthRequired: !mobileconfig.enableFingerprintLoginBackup,
});

const deleteKey = (username: string) =>
  answerOf<void>(
    native.fingerprint &&
      ((done, failed) => native.fingerprint?.delete({ clientId: clientId(), username }, done, failed)),
  ).catch(() => undefined);

/** A finger that did not seal the password has kept nothing: only then is there something to sign in with. */
const seal = async ({ userName, password }: Credentials, attempt = 1): Promise<void> => {
  await deleteKey(userName);
  try {
    const { withFingerprint, token } = await answerOf<{ withFingerprint: boolean; token: string }>(
      native.fingerprint &&
        ((done, failed) => native.fingerprint?.encrypt({ ...requestFor(userName), password }, done, failed)),
    );
    if (!withFingerprint) throw new Error('The backup password was used.');
    store.set(keys.token, token);
    store.set(keys.userName, userName);
  } catch (reason) {
    if (reason === androidErrors.blockSize && attempt < maxAttempts) return seal({ userName, password }, attempt + 1);
    FingerprintScannerPlugin.setEnabled(false, userName);
    if (reason === androidErrors.cancelled) throw ScanFailures.cancelled;
    throw new UserError(FingerprintScannerPlugin.texts().scannerError);
  }
};

const unseal = async (): Promise<Credentials> => {
  const userName = store.get<string>(keys.userName) ?? '';
  const token = store.get<string>(keys.token) ?? '';
  try {
    const { password } = await answerOf<{ password: string }>(
      native.fingerprint &&
        ((done, failed) => native.fingerprint?.decrypt({ ...requestFor(userName), token, maxAttempts }, done, failed)),
    );
    return { userName, password };
  } catch (reason) {
    if (reason === androidErrors.keyLost) throw ScanFailures.changed;
    throw reason === androidErrors.cancelled ? ScanFailures.cancelled : reason;
  }
};

const readSecureStorage = async (): Promise<Credentials> => {
  const plugin = native.biometrics;
  if (!(await FingerprintScannerPlugin.isFeatureAvailable()).isAvailable) throw ScanFailures.unread;
  const hasChanged =
    store.get(keys.changed) === true ||
    (await answerOf<boolean>((done, failed) => plugin?.didFingerprintDatabaseChange(done, failed)));
  store.set(keys.changed, hasChanged);
  if (hasChanged) throw ScanFailures.changed;
  try {
    await answerOf<void>((done, failed) => plugin?.verify(' ', done, failed));
  } catch (reason) {
    throw (reason as { code?: number } | undefined)?.code === promptCancelled ? ScanFailures.cancelled : reason;
  }
  const storage = native.secureStorage?.(clientId());
  const password = await answerOf<string>(storage && ((done, failed) => storage.get(keys.password, done, failed)));
  return { userName: store.get<string>(keys.userName) ?? '', password };
};

/** Keeps a player's credentials on the phone, behind a finger or a face. Nothing of them is ever logged. */
export const FingerprintScannerPlugin = {
  isEnabled: () => store.get(keys.enabled) === true,

  /** Switched off for a player, the key to that player's password goes as well. */
  setEnabled(isEnabled: boolean, userName?: string) {
    if (!isEnabled && userName !== undefined && isAndroid()) void deleteKey(userName);
    store.set(keys.enabled, isEnabled);
  },

  getType: () => store.get<BiometricType>(keys.type) ?? 'unknown',

  /** The words for what this phone has. */
  texts: () => common[FingerprintScannerPlugin.getType()],

  /** Never rejects. */
  async isFeatureAvailable(): Promise<{ isAvailable: boolean; type?: BiometricType }> {
    if (!isPhone() || !mobileconfig.enableFingerprint) return { isAvailable: false };
    try {
      const type = isIos() ? await iosType() : await androidType();
      if (!type) return { isAvailable: false };
      store.set(keys.type, type);
      return { isAvailable: true, type };
    } catch {
      return { isAvailable: false };
    }
  },

  /** Rejects with the text for the player, or with `ScanFailures.cancelled`. */
  async setUserCredentials(credentials: Credentials) {
    if (isAndroid()) return seal(credentials);
    store.set(keys.userName, credentials.userName);
    const storage = native.secureStorage?.(clientId());
    try {
      await answerOf<void>(
        storage && ((done, failed) => storage.set(keys.password, credentials.password, done, failed)),
      );
    } catch {
      throw new UserError(FingerprintScannerPlugin.texts().scannerError);
    }
  },

  /** Asks for a finger or a face once; rejects with one of `ScanFailures` or the phone's own reason. */
  async doScan(): Promise<Credentials> {
    if (!isPhone()) throw new UserError(FingerprintScannerPlugin.texts().notSupported);
    return isIos() ? readSecureStorage() : unseal();
  },
};

const iosType = () =>
  answerOf<'touch' | 'face'>(native.biometrics && ((done, failed) => native.biometrics?.isAvailable(done, failed)));

const androidType = async () => {
  const plugin = native.fingerprint;
  const answer = await answerOf<{ isAvailable: boolean; hasEnrolledFingerprints: boolean }>(
    plugin && ((done, failed) => plugin.isAvailable(done, failed)),
  );
  return answer.isAvailable && answer.hasEnrolledFingerprints ? 'touch' : undefined;
};
