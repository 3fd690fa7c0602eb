import type { DriversLicense } from 'site/js/utils/common/DriversLicenseParser';
import type { ScanMode, ScanModes } from './ScanModes';
import type { Symbology } from './Symbology';

export interface Barcode {
  data: string;
  /** Its kind, as the phone's scanner names it. */
  type: string;
}

/** What a scan resolves with, by its mode. */
export interface ScanResults extends Record<ScanMode, object> {
  BARCODE: Barcode;
  BATCH_BARCODE: { barcodes: Barcode[] };
  DRIVERS_LICENSE: Barcode & { driversLicenseData: Partial<DriversLicense> };
  MRZ: { mrzData: MrzData };
}

export type MrzData = Partial<Record<'firstName' | 'lastName' | 'dob' | 'gender' | 'country', string>>;

export interface ScanOptions<M extends ScanMode = typeof ScanModes.BARCODE> {
  /** Without any, draw tickets (I2OF5) and scratchers (PDF417) are read. */
  barcodeTypes?: readonly Symbology[];
  /** A single barcode, when it is left out. */
  scanMode?: M;
  /** Texts on the camera's picture, for this scan alone. */
  overrides?: { overlayText?: string; cancelButtonTitle?: string };
}

/** How every feature reads a code with the phone's camera. */
export interface Scanner {
  /** Whether the player should first be told about the permissions that the phone is going to ask for. */
  initialPermissionRequests(): Promise<boolean>;
  /** Rejects with a `ScanError`. A scan that names a `feature` fails on devices that must not use it. */
  scan<M extends ScanMode = typeof ScanModes.BARCODE>(
    options?: ScanOptions<M>,
    feature?: string,
  ): Promise<ScanResults[M]>;
}
