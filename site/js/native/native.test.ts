/*
 * Checks that `native` reads the shell's record afresh at each use, and that a value set by the
 * app hides the shell's.
 */
import { expect, it, onTestFinished } from 'vitest';
import { native } from './native';
import type { NativePlugins } from './shell';

class Shell implements NativePlugins {
  /**
   * A private field can be read only on a real `Shell`: a getter or method called with another
   * `this` would throw.
   */
  #type = 'wifi';

  get connection() {
    return { type: this.#type };
  }

  secureStorage(clientId: string) {
    return { get: (key: string, done: (value: string) => void) => done(`${clientId} ${key} ${this.#type}`), set() {} };
  }

  loseNetwork() {
    this.#type = 'none';
  }
}

it('finds the plugins of a shell as they are now, and what the app has set before them', () => {
  const shell = new Shell();
  globalThis.nativePlugins = shell;
  onTestFinished(() => {
    globalThis.nativePlugins = undefined;
  });
  document.dispatchEvent(new Event('deviceready'));
  expect(native.connection?.type).toBe('wifi');
  shell.loseNetwork();
  expect(native.connection?.type).toBe('none');
  let stored = '';
  native.secureStorage?.('app').get(
    'key',
    (value) => (stored = value),
    () => undefined,
  );
  expect(stored).toBe('app key none');

  globalThis.nativePlugins.device = { platform: 'iOS', version: '17', model: 'late' };
  expect(native.device?.model).toBe('late');
  // Undefined counts as set: the property exists on `native` itself, so the shell's "late" device
  // stays hidden.
  native.device = undefined;
  expect(native.device).toBeUndefined();
});
