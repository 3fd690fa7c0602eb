/*
 * Hands shake watching to the phone's plugin; without one, both calls do nothing and `onError`
 * stays silent.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { native } from 'site/js/native/native';

export const shakemanager = {
  start(onShake: () => void, onError: () => void) {
    native.shake?.startWatch(onShake, mobileconfig.shakeSensitivity, onError);
  },
  stop() {
    native.shake?.stopWatch();
  },
};
