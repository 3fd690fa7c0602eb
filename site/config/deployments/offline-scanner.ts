import type { Deployment } from './Deployment';
import { deployment as offline } from './offline';

/** As offline, but the app compares the barcode scanners of the phone that it runs on. */
export const deployment: Deployment = { ...offline, settings: { appMode: 'barcodeScanner' } };
