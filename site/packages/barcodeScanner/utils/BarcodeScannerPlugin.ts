/*
 * Chooses the scanner once, when the module loads: on a phone the adapter that the configuration
 * names, elsewhere the mock. Any setting other than 'SCANBOT' gives Honeywell, and changing it
 * later has no effect.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { isPhone } from 'site/js/native/platform';
import { BarcodeScanner } from '../sdk/BarcodeScanner';
import { HoneywellBarcodeScannerPlugin } from '../sdk/HoneywellBarcodeScannerPlugin';
import { MockBarcodeScanner } from '../sdk/MockBarcodeScanner';
import { ScanbotBarcodeScannerPlugin } from '../sdk/ScanbotBarcodeScannerPlugin';
import type { Scanner } from '../sdk/scanner';

const adapter = () =>
  mobileconfig.barcodeScannerSDK === 'SCANBOT' ? ScanbotBarcodeScannerPlugin : HoneywellBarcodeScannerPlugin;

/** The scanner that every feature uses. */
export const BarcodeScannerPlugin: Scanner = isPhone() ? BarcodeScanner.init(adapter()) : MockBarcodeScanner;
