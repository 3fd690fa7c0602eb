import type { Bluetooth } from './bluetooth';
import { isPhone } from './platform';
import type { PushService } from './push';
import type { NativePlugins } from './shell';

/** The phone's plugins, and what stands in for some of them. */
interface Native extends NativePlugins {
  bluetooth?: Bluetooth;
  push?: PushService;
}

/** As the shell's record gives it now. That record has to be the `this` of its getters and methods. */
const pluginOf = (name: string | symbol) => {
  const shell = globalThis.nativePlugins ?? {};
  const plugin = Reflect.get(shell, name);
  // The only plugin that is a method itself.
  return name === 'secureStorage' ? plugin?.bind(shell) : plugin;
};

/**
 * The one door to the phone. Everything in it is optional: in a browser the record is empty and everything still works
 * (`native.statusBar?.hide()`). What the app itself has set in it goes before the shell's.
 */
export const native = new Proxy<Native>(
  {},
  { get: (own, name) => (Object.hasOwn(own, name) ? Reflect.get(own, name) : pluginOf(name)) },
);

let areAwaited = isPhone() && Object.keys(globalThis.nativePlugins ?? {}).length === 0;

const onDeviceReady = () => {
  areAwaited = false;
};
document.addEventListener('deviceready', onDeviceReady, { once: true });

/** For what a start does with plugins: it is done at once, unless the shell is still to bring them. */
export const whenPluginsAreThere = (action: () => void) => {
  if (areAwaited) document.addEventListener('deviceready', action, { once: true });
  else action();
};
