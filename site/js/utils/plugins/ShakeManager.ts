import { mobileconfig } from 'site/config/MobileConfig';
import { native } from 'site/js/native/native';

declare module 'site/js/native/native' {
  interface Native {
    shake?: {
      /** A new watch takes the place of the one before. */
      startWatch(onShake: () => void, sensitivity: number, onError: (reason?: unknown) => void): void;
      stopWatch(): void;
    };
  }
}

export const shakemanager = {
  start(onShake: () => void, onError: () => void) {
    native.shake?.startWatch(onShake, mobileconfig.shakeSensitivity, onError);
  },
  stop() {
    native.shake?.stopWatch();
  },
};
