/*
 * Holds the scanners to compare and makes the record that a test counts in. A page finds its
 * scanner here by id, then has a first scan turned into a record with all counters at zero, which
 * it increments itself.
 */
import { ScanbotBarcodeScannerPlugin } from 'site/packages/barcodeScanner/sdk/ScanbotBarcodeScannerPlugin';
import type { TestedAdapter } from 'site/packages/barcodeScanner/sdk/ScannerAdapter';
import type { Barcode } from 'site/packages/barcodeScanner/sdk/scanner';
import { ManateeBarcodeScannerPlugin } from '../sdk/ManateeBarcodeScannerPlugin';

/**
 * This order is also the order on the page. A further name needs a start value in setNewTest and a
 * label in i18n.
 */
export const counters = ['successes', 'failures', 'timeouts', 'cancels'] as const;
export type Counter = (typeof counters)[number];

/** A scan whose result every later one should have, and how those went. */
export type ScanTest = Barcode & Record<Counter, number>;

/** The scanners that can be compared. */
export const BarcodeScannerSdkManager = {
  SDK: [ManateeBarcodeScannerPlugin, ScanbotBarcodeScannerPlugin] as readonly TestedAdapter[],

  getList: () => BarcodeScannerSdkManager.SDK,

  getSdk: (id: string) => BarcodeScannerSdkManager.SDK.find((sdk) => sdk.id === id),

  setNewTest: ({ type, data }: Barcode): ScanTest => ({
    type,
    data,
    successes: 0,
    failures: 0,
    timeouts: 0,
    cancels: 0,
  }),
};
