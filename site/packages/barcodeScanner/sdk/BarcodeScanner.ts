/*
 * Takes a scan through its checks in a fixed order: the device, the camera permission, the
 * settings from the content service and, on iOS, the state of the camera. Each check throws, so
 * the adapter is called only when all have passed. The adapter's result or failure is then
 * reported to analytics and handed on; a scan that a check has stopped is not reported. The
 * adapter is state of the one exported object, so whoever binds another changes it for every user.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { SiteAnalyticsManager } from 'site/js/analytics/SiteAnalyticsManager';
import { native } from 'site/js/native/native';
import { isIos, platform } from 'site/js/native/platform';
import { readRecord } from 'site/js/utils/common/records';
import { loader } from 'site/js/utils/loader/Loader';
import { UserError } from 'site/js/utils/messages/UserError';
import { DeviceBlackList } from 'site/js/utils/plugins/DeviceBlackList';
import { DevicePermissionsPlugin } from 'site/js/utils/plugins/DevicePermissionsPlugin';
import { externalcontentmanager } from 'site/packages/cms/js/ExternalContentManager';
import { checkCamera } from './checkCamera';
import { ErrorCodes } from './ErrorCodes';
import { ScanbotBarcodeScannerPlugin } from './ScanbotBarcodeScannerPlugin';
import { ScanError } from './ScanError';
import { type ScanMode, ScanModes } from './ScanModes';
import type { ScannerAdapter, ScannerSettings, ScanRequest } from './ScannerAdapter';
import { Symbology } from './Symbology';
import type { Scanner, ScanOptions, ScanResults } from './scanner';

const checkDevice = async (feature: string) => {
  // A lookup that fails counts as a no.
  const isAvailable = await DeviceBlackList.isFeatureAvailableForDevice(feature).catch(() => false);
  if (!isAvailable) throw new ScanError(ErrorCodes.DEVICE_NOT_SUPPORTED);
};

const checkPermission = async () => {
  try {
    await DevicePermissionsPlugin.requestPermissions('camera');
  } catch (reason) {
    // Wrapped so that callers get a `ScanError` here as well, with the reason's own text as its
    // code.
    throw new ScanError(UserError.textOf(reason));
  }
};

/**
 * Each adapter has its own part of `config`, found by its id. Any failure to read it becomes
 * `INIT_FAILED`.
 */
const readSettings = async (id: string) => {
  const endpoint = mobileconfig.cms.endPoints.barcodeScanner;
  const reading = externalcontentmanager.getContent(endpoint, ([{ config }]) =>
    readRecord<ScannerSettings>(readRecord<Record<string, unknown>>(config)[id]),
  );
  return reading.catch(() => {
    throw new ScanError(ErrorCodes.INIT_FAILED);
  });
};

/**
 * An empty list of types means the same as none: I2OF5 and PDF417. An empty override likewise
 * falls back to the settings, because of `||`. The texts go into a new object, so they hold for
 * this request only.
 */
const requestOf = (
  { barcodeTypes = [], scanMode = ScanModes.BARCODE, overrides }: ScanOptions<ScanMode>,
  settings: ScannerSettings,
): ScanRequest => ({
  barcodeTypes: barcodeTypes.length ? barcodeTypes : [Symbology.I2OF5, Symbology.PDF417],
  scanMode,
  cmsConfig: {
    ...settings,
    overlayText: overrides?.overlayText || settings.overlayText,
    cancelButtonTitle: overrides?.cancelButtonTitle || settings.cancelButtonTitle,
  },
});

const outcomeOf = (reason: unknown) => {
  // For any other error this is `false`, which equals neither code and so ends as `error`.
  const code = reason instanceof ScanError && reason.code;
  if (code === ErrorCodes.CANCELLED) return 'cancel';
  return code === ErrorCodes.TIMEOUT ? 'timeout' : 'error';
};

const report = (result: string) => {
  if (!native.device) return;
  const { version: os, model } = native.device;
  SiteAnalyticsManager.execute('scanner-result', { os, model, platform: platform(), result });
};

/** Checks what every scan needs, and leaves the scan itself to the adapter that it is bound to. */
class ScannerOfPhone implements Scanner {
  sdk: ScannerAdapter = ScanbotBarcodeScannerPlugin;

  /**
   * Not to be called during a scan: `scan` reads `sdk` once for the settings and again for the
   * scan itself, with waits between, and the two must be the same adapter.
   */
  init(adapter: ScannerAdapter) {
    this.sdk = adapter;
    return this;
  }

  async initialPermissionRequests() {
    return false;
  }

  async scan<M extends ScanMode = typeof ScanModes.BARCODE>(options: ScanOptions<M> = {}, feature = '') {
    loader('show');
    try {
      await checkDevice(feature);
      await checkPermission();
      const settings = await readSettings(this.sdk.id);
      if (isIos()) await checkCamera(native.cameraStatus);
      // The `await` keeps the loader up until the adapter is done; without it `finally` would hide
      // the loader at once.
      return (await this.#doScan(requestOf(options, settings))) as ScanResults[M];
    } finally {
      loader('hide');
    }
  }

  async #doScan(request: ScanRequest) {
    try {
      const result = await this.sdk.doScan(request);
      // A result without `barcodes` counts as one success, a batch of three as three, and an empty
      // batch as none.
      const barcodes = 'barcodes' in result ? result.barcodes : [result];
      for (const _ of barcodes) report('success');
      return result;
    } catch (reason) {
      report(outcomeOf(reason));
      // Reporting changes nothing for the caller, who still gets the adapter's own error.
      throw reason;
    }
  }
}

export const BarcodeScanner = new ScannerOfPhone();
