/*
 * Runs the adapter against a scripted cmbScanner and checks both the outcome of a scan and the
 * commands sent before it. The fake answers as soon as scanning starts and moves the faked clock
 * on by the given seconds, so time-outs are tested without waiting.
 */
import { native } from 'site/js/native/native';
import { ScanModes } from 'site/packages/barcodeScanner/sdk/ScanModes';
import { Symbology } from 'site/packages/barcodeScanner/sdk/Symbology';
import { expect, it, vi } from 'vitest';
import { ManateeBarcodeScannerPlugin } from './ManateeBarcodeScannerPlugin';

/**
 * The types are taken from the native declaration, so the fake cannot drift from its shape
 * unnoticed.
 */
type Answer = Parameters<NonNullable<typeof native.cmbScanner>['setResultCallback']>[0];
type Results = Parameters<Answer>[0]['readResults'];

/** Answers a scan with one result, some seconds after its start, and tells what it was set to. */
const scanner = (seconds: number, readResults: Results) => {
  const calls: string[] = [];
  let answer: Answer;
  let changed: (state: number) => void;
  // Stands for a plugin call that succeeds at once; its first argument does not matter.
  const done = (_: unknown, ok: () => void) => ok();
  native.cmbScanner = {
    constants: { previewWithCloseButton: 4, previewWithoutZoomButton: 2, parserAamva: 1, connected: 2 },
    setCameraMode: () => undefined,
    setPreviewOptions: () => undefined,
    onBackButton: () => undefined,
    setParser: () => undefined,
    setPreviewContainerBelowStatusBar: () => undefined,
    setPreviewContainerFullScreen: () => undefined,
    loadScanner: done,
    setResultCallback: (callback: Answer) => {
      answer = callback;
    },
    setConnectionStateDidChangeOfReaderCallback: (callback: (state: number) => void) => {
      changed = callback;
    },
    connect: () => {
      // State 1 comes first to show that only the connected state, 2 here, starts the scan.
      for (const state of [1, 2]) changed(state);
    },
    // One that does not know a code still answers.
    setSymbologyEnabled: (name, enabled, _, failed) => {
      // Only names that are switched on are noted, so the earlier switching off of everything
      // leaves no trace in the list.
      if (enabled) calls.push(name);
      failed();
    },
    sendCommand: (command, ok) => {
      calls.push(command);
      ok();
    },
    startScanning: () => {
      // The clock moves before the answer, so the adapter sees exactly this many seconds since its
      // start.
      vi.setSystemTime(Date.now() + seconds * 1000);
      answer({ readResults });
    },
  };
  return calls;
};

const request = {
  barcodeTypes: [Symbology.I2OF5, Symbology.UPCA] as Symbology[],
  scanMode: ScanModes.BARCODE,
  cmsConfig: { showTimeoutProgressBar: true, timeoutInSeconds: 15, i2of5MinLength: 8, i2of5MaxLength: 24 },
};
const read = { goodRead: true, readString: '97', symbologyString: 'I2O5' };
const missed = { goodRead: false, readString: '', symbologyString: '' };

// A missed reading is a cancellation after 1 second and a time-out at exactly 15, so the limit
// itself counts as reached. An empty list is an error whatever the time.
it.each([
  [1, [read], { data: '97', type: 'I2O5' }],
  [1, [missed], { code: 'SCAN_CANCELLED' }],
  [15, [missed], { code: 'SCAN_TIMEOUT' }],
  [1, [], { code: 'SCAN_ERROR' }],
])('after %s seconds takes %j for %j', async (seconds, results, outcome) => {
  // Only Date is faked; promises and timers keep running as usual.
  vi.useFakeTimers({ toFake: ['Date'] });
  const calls = scanner(seconds, results);
  expect(await ManateeBarcodeScannerPlugin.doScan(request).catch((error: unknown) => error)).toMatchObject(outcome);
  // UPCA was requested too but has no name in this scanner, so only I2O5 is switched on. The
  // time-out comes before the code size.
  expect(calls).toEqual(['SYMBOL.I2O5', 'SET DECODER.MAX-SCAN-TIMEOUT 15', 'SET I2O5.CODESIZE OFF 8 24']);
});
