/*
 * Looks up the device's position every two minutes while monitoring runs and keeps the latest one
 * found. Callers get the kept position at once; when there is none they share the lookup in
 * progress or start one. Monitoring begins by asking for the permission, then each check starts a
 * lookup and sets the timer for the next.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { isPhone } from 'site/js/native/platform';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { DevicePermissionsPlugin } from 'site/js/utils/plugins/DevicePermissionsPlugin';

const sleepTime = 120_000;
const timeout = 30_000;

/** Keeps the last known position fresh, so that a request hardly ever waits for one. */
export class GeoLocationService {
  /** Unset until the first lookup succeeds. */
  currentPosition?: GeolocationPosition;
  #lookup?: Promise<GeolocationPosition>;
  #timer = 0;
  #isRunning = false;
  #mayRetry = true;

  async start() {
    console.log('Starting location monitoring.');
    this.#isRunning = true;
    try {
      await DevicePermissionsPlugin.requestPermissions('position');
    } catch (reason) {
      console.log('[GeoLocationService] error starting location service, error = ', reason);
      return;
    }
    // Not awaited: the background permission is asked for without waiting for the first position.
    this.#check();
    if (!mobileconfig.androidAccessBackgroundLocation) return;
    await DevicePermissionsPlugin.requestPermissions('positionInBackground');
  }

  stop() {
    console.log('Stopping location monitoring.');
    this.#isRunning = false;
    clearTimeout(this.#timer);
  }

  /** The known position, or else the outcome of a lookup. `currentPosition` answers without waiting. */
  async findLocation(): Promise<GeolocationPosition> {
    return this.currentPosition ?? this.#find();
  }

  #check() {
    // stop() may have been called while start() was still waiting for the permission.
    if (!this.#isRunning) return;
    // A second start() replaces the timer instead of adding a second chain of checks.
    clearTimeout(this.#timer);
    console.log('checking geo location...');
    this.#find().catch((reason) => console.log(`Can't get your current position!: ${reason.message}`));
    this.#timer = window.setTimeout(() => this.#check(), sleepTime);
  }

  /** Who asks while a lookup runs gets its outcome. */
  #find() {
    // The slot is emptied after a failure too, so the next call begins a fresh lookup.
    this.#lookup ??= this.#lookUp().finally(() => {
      this.#lookup = undefined;
    });
    return this.#lookup;
  }

  async #lookUp(): Promise<GeolocationPosition> {
    // Thrown outside the `try`, so it does not use up the retry.
    if (!commonutils.hasNetworkAccess() || !navigator.geolocation) throw new Error('There is no way to look it up.');
    try {
      this.currentPosition = await new Promise<GeolocationPosition>((resolve, reject) => {
        navigator.geolocation.getCurrentPosition(resolve, reject, {
          enableHighAccuracy: isPhone(),
          timeout,
          maximumAge: 0,
        });
      });
      console.log('position lookup successful');
      return this.currentPosition;
    } catch (reason) {
      if (this.currentPosition) return this.currentPosition;
      if (!this.#mayRetry) throw reason;
      // Never set back: an instance tries again once in its life, then passes the error on.
      this.#mayRetry = false;
      return this.#lookUp();
    }
  }
}

export const locationservice = new GeoLocationService();
