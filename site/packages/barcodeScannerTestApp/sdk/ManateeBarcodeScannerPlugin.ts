/*
 * Adapts the callback-driven cmbScanner plugin to a single promise per scan. Callbacks are
 * registered first, then the scanner is loaded and connected; the connected state triggers the
 * setup of symbologies and commands, and only after that does scanning start. A result, the back
 * button or a failure in the setup settles the promise, and whichever comes first counts. For a
 * driver's licence the text that was read is also decoded into its data.
 */
import { native } from 'site/js/native/native';
import { isPhone } from 'site/js/native/platform';
import type { CmbReading, CmbScanner } from 'site/js/native/shell';
import { DriversLicenseParser } from 'site/js/utils/common/DriversLicenseParser';
import { ErrorCodes } from 'site/packages/barcodeScanner/sdk/ErrorCodes';
import { ScanError } from 'site/packages/barcodeScanner/sdk/ScanError';
import { ScanModes } from 'site/packages/barcodeScanner/sdk/ScanModes';
import type {
  ScannerSettings,
  ScanRequest,
  ScanResult,
  TestedAdapter,
} from 'site/packages/barcodeScanner/sdk/ScannerAdapter';
import { Symbology } from 'site/packages/barcodeScanner/sdk/Symbology';

interface ManateeSettings extends ScannerSettings {
  /** Only then does the scanner's own time-out apply. */
  showTimeoutProgressBar?: boolean;
  timeoutInSeconds?: number;
  i2of5MinLength?: number;
  i2of5MaxLength?: number;
}

type Done = () => void;

/**
 * All that the adapter ever switches on has to be listed here, or it would stay on for later scans
 * that did not ask for it.
 */
const everySymbology = ['DATAMATRIX', 'QR', 'C39', 'C128', 'I2O5', 'PDF417', 'MICROPDF417'];

/** The scanner's own names. It knows no UPC codes. */
const names: Partial<Record<Symbology, readonly string[]>> = {
  [Symbology.CODE39]: ['C39'],
  [Symbology.CODE128]: ['C128'],
  [Symbology.DATAMATRIX]: ['DATAMATRIX'],
  [Symbology.I2OF5]: ['I2O5'],
  [Symbology.PDF417]: ['MICROPDF417', 'PDF417'],
  [Symbology.QRCODE]: ['QR'],
};

/** Ends when the plugin has answered, whatever it says. */
const answered = (call: (done: Done, failed: Done) => void) => new Promise<void>((resolve) => call(resolve, resolve));

/**
 * Resolves when each name has been answered, even with a failure, so an unknown symbology does not
 * stop the scan.
 */
const switchSymbologies = (scanner: CmbScanner, symbologies: readonly string[], enabled: boolean) =>
  Promise.all(
    symbologies.map((name) =>
      answered((done, failed) => scanner.setSymbologyEnabled(`SYMBOL.${name}`, enabled, done, failed)),
    ),
  );

/**
 * With a time-out of 15 and lengths of 8 and 24, this gives SET DECODER.MAX-SCAN-TIMEOUT 15 and
 * SET I2O5.CODESIZE OFF 8 24. The second is sent only when I2OF5 is among the requested types.
 */
const commandsOf = (request: ScanRequest<ManateeSettings>, timeoutInSeconds: number) => {
  const { i2of5MinLength, i2of5MaxLength } = request.cmsConfig;
  const commands = [`SET DECODER.MAX-SCAN-TIMEOUT ${timeoutInSeconds}`];
  if (request.barcodeTypes.includes(Symbology.I2OF5)) {
    commands.push(`SET I2O5.CODESIZE OFF ${i2of5MinLength} ${i2of5MaxLength}`);
  }
  return commands;
};

/** A licence that cannot be read is one that says nothing. */
const resultOf = async (
  { readString: data, symbologyString: type }: CmbReading,
  scanMode: string,
): Promise<ScanResult> =>
  scanMode === ScanModes.DRIVERS_LICENSE
    ? { data, type, driversLicenseData: await DriversLicenseParser.decode(data).catch(() => ({})) }
    : { data, type };

class ManateeAdapter implements TestedAdapter {
  readonly id = 'manatee';
  readonly sdkVersion = 'Android 2.2.1/iOS 2.2.3';
  readonly pluginVersion = '2.2.3.1216';
  readonly hasMrzScanning = false;
  readonly hasDriversLicenseScanning = true;

  isPluginAvailable() {
    // Off the phone the answer is true without a look at the plugin; doScan makes its own check.
    return !isPhone() || native.cmbScanner !== undefined;
  }

  async doScan(request: ScanRequest<ManateeSettings>): Promise<ScanResult> {
    const scanner = native.cmbScanner;
    if (!scanner) throw new ScanError(ErrorCodes.INIT_FAILED);
    const { showTimeoutProgressBar, timeoutInSeconds = 0 } = request.cmsConfig;
    // Without the progress bar the time-out is 0 whatever number is configured, and a missed
    // reading then always counts as cancelled.
    const timeout = showTimeoutProgressBar ? timeoutInSeconds : 0;
    const reading = await this.#read(scanner, request, timeout);
    return resultOf(reading, request.scanMode);
  }

  #read(scanner: CmbScanner, request: ScanRequest<ManateeSettings>, timeout: number) {
    const { constants } = scanner;
    return new Promise<CmbReading>((resolve, reject) => {
      // Shared by start, which sets it, and the result callback, which measures from it.
      let startedAt = 0;
      const start = async () => {
        if (request.scanMode === ScanModes.DRIVERS_LICENSE) scanner.setParser(constants.parserAamva);
        // Everything goes off before the requested types go on, so nothing remains from an earlier
        // scan. The awaits keep the two steps apart; run together, a type could be switched off
        // after it was switched on.
        await switchSymbologies(scanner, everySymbology, false);
        // One type can stand for several names, as PDF417 does for MICROPDF417 and PDF417, or for
        // none, as UPCA does.
        await switchSymbologies(
          scanner,
          request.barcodeTypes.flatMap((type) => names[type] ?? []),
          true,
        );
        await Promise.all(
          commandsOf(request, timeout).map((command) =>
            answered((done, failed) => scanner.sendCommand(command, done, failed)),
          ),
        );
        // Taken after the setup, so the time spent on that does not count, and before
        // startScanning, whose answer may come at once.
        startedAt = Date.now();
        scanner.startScanning();
      };

      scanner.setCameraMode(0);
      // The constants are flags, so their sum asks for both options.
      scanner.setPreviewOptions(constants.previewWithCloseButton + constants.previewWithoutZoomButton);
      // The back button ends the scan just as a reading without a code does, with CANCELLED.
      scanner.onBackButton(() => reject(new ScanError(ErrorCodes.CANCELLED)));
      // Only the first reading is looked at, and a result without a list is treated like an empty
      // one.
      scanner.setResultCallback(({ readResults: [reading] = [] }) => {
        // With a time-out of 15, a missed reading 15000 ms after the start is a time-out, one
        // after 1000 ms a cancellation.
        const hasTimedOut = timeout > 0 && Date.now() - startedAt >= timeout * 1000;
        if (reading?.goodRead) resolve(reading);
        else if (!reading) reject(new ScanError(ErrorCodes.ERROR));
        else reject(new ScanError(hasTimedOut ? ErrorCodes.TIMEOUT : ErrorCodes.CANCELLED));
      });
      scanner.setConnectionStateDidChangeOfReaderCallback((state) => {
        // Other states are passed over. The callback does not wait for start, so its failure has
        // to be handed to reject, or the scan would never end.
        if (state === constants.connected) start().catch(reject);
      });
      // Comes last, because connect may report the connected state at once, and the callbacks
      // above must be in place by then.
      scanner.loadScanner('DEVICE_TYPE_MOBILE_DEVICE', () => {
        scanner.setPreviewContainerBelowStatusBar(true);
        scanner.setPreviewContainerFullScreen();
        scanner.connect();
      });
    });
  }
}

export const ManateeBarcodeScannerPlugin = new ManateeAdapter();
