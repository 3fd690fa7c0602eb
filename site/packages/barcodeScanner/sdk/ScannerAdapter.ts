import type { ScanMode } from './ScanModes';
import type { Symbology } from './Symbology';
import type { ScanResults } from './scanner';

/** Texts that every adapter's section of the scanner document may hold. */
export interface ScannerSettings {
  overlayText?: string;
  cancelButtonTitle?: string;
}

/** A scan with nothing left open. */
export interface ScanRequest<Settings extends ScannerSettings = ScannerSettings> {
  barcodeTypes: readonly Symbology[];
  scanMode: ScanMode;
  cmsConfig: Settings;
}

export type ScanResult = ScanResults[ScanMode];

/** Turns a scan into calls of one of the phone's scanner plugins. */
export interface ScannerAdapter {
  /** Also the name of its section in the scanner document. */
  id: string;
  /** Rejects with a `ScanError`. */
  doScan(request: ScanRequest): Promise<ScanResult>;
}

/** An adapter that can be compared with others. */
export interface TestedAdapter extends ScannerAdapter {
  sdkVersion: string;
  pluginVersion: string;
  hasMrzScanning: boolean;
  hasDriversLicenseScanning: boolean;
  /** In a browser every adapter counts as there. */
  isPluginAvailable(): boolean;
}
