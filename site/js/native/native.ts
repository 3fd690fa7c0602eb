import type { Bluetooth } from './bluetooth';
import { isPhone } from './platform';
import type { PushService } from './push';
import type { NativePlugins } from './shell';

/** The phone's plugins, and what stands in for some of them. */
interface Native extends NativePlugins {
  bluetooth?: Bluetooth;
  push?: PushService;
}

/**
 * The one door to the phone. Everything in it is optional: in a browser the record is empty and everything still works
 * (`native.statusBar?.hide()`).
 */
export const native: Native = globalThis.nativePlugins ?? {};

let areAwaited = isPhone() && Object.keys(native).length === 0;

const onDeviceReady = () => {
  Object.assign(native, globalThis.nativePlugins);
  areAwaited = false;
};
document.addEventListener('deviceready', onDeviceReady, { once: true });

/** For what a start does with plugins: it is done at once, unless the shell is still to bring them. */
export const whenPluginsAreThere = (action: () => void) => {
  if (areAwaited) document.addEventListener('deviceready', action, { once: true });
  else action();
};
