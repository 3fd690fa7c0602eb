/*
 * Runs scans on the Scanbot plugin: the adapter initialises the SDK before its first scan, then
 * opens the plugin's screen for the scan mode. `open` turns that screen's callbacks into a
 * promise, and a function for each kind of scan reads the answer. An answer can arrive through the
 * success callback and still hold no result, so these functions check it and throw a `ScanError`
 * instead. The exported adapter is a single shared instance, which is why it can remember that the
 * SDK is ready.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { native } from 'site/js/native/native';
import { isPhone } from 'site/js/native/platform';
import type { ScanbotAnswer, ScanbotFailed, ScanbotSdk } from 'site/js/native/shell';
import { ErrorCodes } from './ErrorCodes';
import { readLicense } from './readLicense';
import { ScanError } from './ScanError';
import { ScanModes } from './ScanModes';
import type { ScannerSettings, ScanRequest, ScanResult, TestedAdapter } from './ScannerAdapter';
import { Symbology } from './Symbology';
import type { Barcode, MrzData } from './scanner';

interface ScanbotSettings extends ScannerSettings {
  finderLineColor?: string;
  finderTextHintColor?: string;
  flashButtonInactiveColor?: string;
  flashEnabled?: boolean;
  successBeepEnabled?: boolean;
  topBarBackgroundColor?: string;
  topBarButtonsColor?: string;
  autoCancelTimeoutInSeconds?: number;
}

/** In the order in which the plugin is given them. */
const formats: [Symbology, string][] = [
  [Symbology.CODE39, 'CODE_39'],
  [Symbology.CODE128, 'CODE_128'],
  [Symbology.DATAMATRIX, 'DATA_MATRIX'],
  [Symbology.I2OF5, 'ITF'],
  [Symbology.PDF417, 'PDF_417'],
  [Symbology.QRCODE, 'QR_CODE'],
  [Symbology.UPCA, 'UPC_A'],
  [Symbology.UPCE, 'UPC_E'],
];

const mrzFields: Record<string, keyof MrzData | undefined> = {
  FirstName: 'firstName',
  LastName: 'lastName',
  DateOfBirth: 'dob',
  Gender: 'gender',
  Nationality: 'country',
};

/**
 * The formats come out in the order of `formats`, not of the request: PDF417 followed by I2OF5
 * gives 'ITF', 'PDF_417'. Types that are missing from that table would be dropped silently.
 */
const uiConfigsOf = (settings: ScanbotSettings, barcodeTypes: readonly Symbology[]) => ({
  barcodeFormats: formats.filter(([symbology]) => barcodeTypes.includes(symbology)).map(([, format]) => format),
  cancelButtonTitle: settings.cancelButtonTitle,
  finderLineColor: settings.finderLineColor,
  finderTextHintColor: settings.finderTextHintColor,
  finderTextHint: settings.overlayText,
  flashButtonInactiveColor: settings.flashButtonInactiveColor,
  flashEnabled: settings.flashEnabled,
  successBeepEnabled: settings.successBeepEnabled,
  topBarBackgroundColor: settings.topBarBackgroundColor,
  topBarButtonsColor: settings.topBarButtonsColor,
  orientationLockMode: 'PORTRAIT',
  useButtonsAllCaps: false,
  autoCancelTimeout: settings.autoCancelTimeoutInSeconds ?? 0,
});

const mrzDataOf = (fields: { name: string; value: string }[]) => {
  const mrzData: MrzData = {};
  for (const { name, value } of fields) {
    // Fields without an entry in `mrzFields` are skipped, and if a name occurs twice the later
    // value wins. A field 'DateOfBirth' ends up as `dob`.
    const field = mrzFields[name];
    if (field) mrzData[field] = value;
  }
  return mrzData;
};

/**
 * A missing plugin and a failed start both reject with `INIT_FAILED`; the plugin's own reason is
 * not passed on.
 */
const initialize = () =>
  new Promise<void>((resolve, reject) => {
    const failed = () => reject(new ScanError(ErrorCodes.INIT_FAILED));
    if (!native.ScanbotSdk) failed();
    else native.ScanbotSdk.initializeSdk(resolve, failed, { loggingEnabled: mobileconfig.debugMode });
  });

/**
 * Call this only after `initialize` has resolved. Without the plugin the optional call does
 * nothing, neither callback runs, and the promise would stay pending. An MRZ scan passes no types,
 * so its list of formats is empty.
 */
const open = (scan: keyof ScanbotSdk['UI'], settings: ScanbotSettings, barcodeTypes: readonly Symbology[] = []) =>
  new Promise<ScanbotAnswer>((resolve, reject) => {
    const failed: ScanbotFailed = (reason) => reject(new ScanError(reason?.message || ErrorCodes.ERROR));
    native.ScanbotSdk?.UI[scan](resolve, failed, { uiConfigs: uiConfigsOf(settings, barcodeTypes) });
  });

/**
 * Tells the two ways of ending without a result apart by the answer's timeout flag; without the
 * flag it counts as cancelled.
 */
const withoutResult = ({ canceledDueToTimeout }: ScanbotAnswer) =>
  new ScanError(canceledDueToTimeout ? ErrorCodes.TIMEOUT : ErrorCodes.CANCELLED);

/**
 * Any status other than 'OK' gives an empty list, even if barcodes came with it, so callers need
 * only test for emptiness.
 */
const barcodesOf = ({ status, barcodes = [] }: ScanbotAnswer): Barcode[] =>
  status === 'OK' ? barcodes.map(({ text, type }) => ({ data: text, type })) : [];

const scanOne = async (settings: ScanbotSettings, barcodeTypes: readonly Symbology[]) => {
  const answer = await open('startBarcodeScanner', settings, barcodeTypes);
  // Only the first barcode counts; further ones in the answer are ignored.
  const [barcode] = barcodesOf(answer);
  if (!barcode) throw withoutResult(answer);
  return barcode;
};

const scanBatch = async (settings: ScanbotSettings, barcodeTypes: readonly Symbology[]) => {
  const barcodes = barcodesOf(await open('startBatchBarcodeScanner', settings, barcodeTypes));
  // Whatever ended the batch, an empty one is reported as cancelled.
  if (!barcodes.length) throw new ScanError(ErrorCodes.CANCELLED);
  return { barcodes };
};

const scanMrz = async (settings: ScanbotSettings) => {
  const answer = await open('startMrzScanner', settings);
  // A status of 'OK' is not enough: without fields there is nothing to map, so that also counts as
  // no result.
  if (answer.status !== 'OK' || !answer.mrzResult?.fields) throw withoutResult(answer);
  return { mrzData: mrzDataOf(answer.mrzResult.fields) };
};

class ScanbotAdapter implements TestedAdapter {
  readonly id = 'scanbot';
  readonly sdkVersion = '4.6.0';
  readonly pluginVersion = '4.6.0';
  readonly hasMrzScanning = false;
  readonly hasDriversLicenseScanning = true;
  isSDKInitialized = false;

  isPluginAvailable() {
    return !isPhone() || native.ScanbotSdk !== undefined;
  }

  async doScan({ barcodeTypes, scanMode, cmsConfig }: ScanRequest<ScanbotSettings>): Promise<ScanResult> {
    if (!this.isSDKInitialized) await initialize();
    // Reached only when `initialize` has resolved, so after a failed attempt the next scan tries
    // again.
    this.isSDKInitialized = true;
    switch (scanMode) {
      case ScanModes.MRZ:
        return scanMrz(cmsConfig);
      case ScanModes.DRIVERS_LICENSE:
        // The requested types play no part here, because the licence is read from a PDF417 code.
        // `readLicense` turns a decoding failure into its own error code.
        return readLicense(await scanOne(cmsConfig, [Symbology.PDF417]));
      case ScanModes.BATCH_BARCODE:
        return scanBatch(cmsConfig, barcodeTypes);
      default:
        return scanOne(cmsConfig, barcodeTypes);
    }
  }
}

export const ScanbotBarcodeScannerPlugin = new ScanbotAdapter();
