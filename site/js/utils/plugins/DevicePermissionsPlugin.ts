import { native } from 'site/js/native/native';
import type { NativePlugins } from 'site/js/native/shell';
import { loader } from 'site/js/utils/loader/Loader';
import { UserError } from 'site/js/utils/messages/UserError';
import { common } from 'site/nls/i18n';

type Plugin = NonNullable<NativePlugins['permissions']>;
type Answer = Parameters<Plugin['requestPermissions']>[1];
type Feature = 'position' | 'positionInBackground' | 'bluetooth' | 'push' | 'files' | 'camera';

const approximate = 'ACCESS_COARSE_LOCATION';
const position = [approximate, 'ACCESS_FINE_LOCATION'];

/** What a feature needs, by the version of Android. */
const permissions: Record<Feature, (version: number) => string[]> = {
  position: () => position,
  // Never together with the others, which would be refused with it. Later versions lead away to their settings.
  positionInBackground: (version) => (version === 10 ? ['ACCESS_BACKGROUND_LOCATION'] : []),
  bluetooth: (version) => (version >= 12 ? ['BLUETOOTH_SCAN', 'BLUETOOTH_CONNECT', 'BLUETOOTH_ADVERTISE'] : position),
  push: (version) => (version >= 13 ? ['POST_NOTIFICATIONS'] : []),
  files: (version) => (version >= 13 ? [] : ['WRITE_EXTERNAL_STORAGE']),
  camera: () => ['CAMERA'],
};

const nameOf = (permission: string) => `android.permission.${permission}`;

const isGranted = (ask: (answer: Answer, failed: () => void) => void) =>
  new Promise<boolean>((resolve) =>
    ask(
      ({ hasPermission }) => resolve(hasPermission),
      () => resolve(false),
    ),
  );

/** Since Android 12 the player may allow that one alone, which counts as a refusal of both. */
const mayKnowApproximatePosition = (plugin: Plugin) =>
  isGranted((answer, failed) => {
    const name = nameOf(approximate);
    if (plugin.checkPermission) plugin.checkPermission(name, answer, failed);
    else plugin.requestPermissions([name], answer, failed);
  });

/** Asks Android for what a feature needs; elsewhere the system asks by itself. */
export const DevicePermissionsPlugin = {
  /** Rejects with the text for the player when it is refused. */
  async requestPermissions(feature: Feature) {
    const plugin = native.permissions;
    // An unknown version is taken for the newest.
    const version = Number.parseInt(native.device?.version ?? '', 10) || Number.POSITIVE_INFINITY;
    const names = permissions[feature](version).map(nameOf);
    if (!plugin || !names.length) return;
    loader('show');
    const isAllowed =
      (await isGranted((answer, failed) => plugin.requestPermissions(names, answer, failed))) ||
      (feature === 'position' && version >= 12 && (await mayKnowApproximatePosition(plugin)));
    loader('hide');
    if (!isAllowed) {
      const texts: Partial<Record<Feature, string>> = common.refusedPermissions;
      throw new UserError(texts[feature] ?? common.pleaseGrantPermissions);
    }
  },
};
