/*
 * Runs the shared `BarcodeScanner` with its adapters against a fake phone, and checks what a scan
 * gives back, how it fails and what analytics hears of it. The content service is faked by
 * `documents`, and the phone's scanner by a function on `native` that answers at once. Adapter,
 * documents and reports outlive a test, so they are set anew before each one; the scanner on
 * `native` is not, and each test puts its own there.
 */
import { SiteAnalyticsManager } from 'site/js/analytics/SiteAnalyticsManager';
import { native } from 'site/js/native/native';
import { externalcontentmanager } from 'site/packages/cms/js/ExternalContentManager';
import { beforeEach, expect, it, vi } from 'vitest';
import { BarcodeScanner } from './BarcodeScanner';
import { HoneywellBarcodeScannerPlugin } from './HoneywellBarcodeScannerPlugin';
import { ScanbotBarcodeScannerPlugin } from './ScanbotBarcodeScannerPlugin';
import { ScanModes } from './ScanModes';
import { Symbology } from './Symbology';

/** What the content service answers, by a part of the document's address. */
let documents: Record<string, unknown>;
/**
 * Only the `result` of each report, in the order of the calls.
 */
const reports: unknown[] = [];
/**
 * Called with the settings whenever the camera would open, so it also proves that it stayed shut.
 */
const open = vi.fn();

/** The phone's scanner, which answers every scan with `answer`. */
const scanner = (answer: object, start: 'done' | 'failed' = 'done') => ({
  initializeSdk: (done: () => void, failed: () => void) => (start === 'done' ? done() : failed()),
  UI: Object.fromEntries(
    ['startBarcodeScanner', 'startBatchBarcodeScanner', 'startMrzScanner'].map((name) => [
      name,
      (done: (answer: object) => void, failed: (reason: object) => void, { uiConfigs }: { uiConfigs: object }) => {
        open(uiConfigs);
        // Only an answer with a `message` takes the way of failure. A cancelled scan arrives as a
        // success and is told by its `status`.
        if ('message' in answer) failed(answer);
        else done(answer);
      },
    ]),
  ) as never,
});

beforeEach(() => {
  documents = {
    device: { devices: [] },
    barcodescanner: { config: { scanbot: { overlayText: 'Center ticket code' }, honeywell: {} } },
  };
  // The first name found in the address in lower case decides. An address that matches none fails,
  // which is how a test takes a document away.
  vi.spyOn(externalcontentmanager, 'getContent').mockImplementation(async (source, read) => {
    const url = typeof source === 'string' ? source : source.url;
    const found = Object.entries(documents).find(([name]) => url.toLowerCase().includes(name));
    if (!found) throw new Error('No such document.');
    // The reader gets a list, because the scanner's own reader takes the first document out of
    // one.
    return read([found[1] as Record<string, unknown>]);
  });
  // Without a device nothing is reported, and `reports` would stay empty.
  native.device = { platform: 'Android', version: '14', model: 'Pixel' };
  reports.length = 0;
  open.mockClear();
  vi.spyOn(SiteAnalyticsManager, 'execute').mockImplementation((_, data) => {
    reports.push((data as { result: string }).result);
  });
  // Kept on the adapter itself, so a start that worked in one test would still count in the next.
  ScanbotBarcodeScannerPlugin.isSDKInitialized = false;
  // The last tests bind the other adapter to the same object.
  BarcodeScanner.init(ScanbotBarcodeScannerPlugin);
});

const ticket = { text: '97', type: 'ITF' };

// The last column shows the count of reports: one for each code, so two for the batch of two, and
// one for a passport, whose result has no `barcodes`.
it.each([
  ['one code', {}, { status: 'OK', barcodes: [ticket] }, { data: '97', type: 'ITF' }, ['success']],
  [
    'several codes',
    { scanMode: ScanModes.BATCH_BARCODE },
    { status: 'OK', barcodes: [ticket, ticket] },
    { barcodes: [{ data: '97' }, { data: '97' }] },
    ['success', 'success'],
  ],
  [
    'a passport',
    { scanMode: ScanModes.MRZ },
    {
      status: 'OK',
      mrzResult: {
        fields: [
          { name: 'DateOfBirth', value: '800101' },
          { name: 'Line', value: '' },
        ],
      },
    },
    { mrzData: { dob: '800101' } },
    ['success'],
  ],
])('reads %s', async (_, options, answer, result, reported) => {
  native.ScanbotSdk = scanner(answer);
  expect(await BarcodeScanner.scan(options)).toMatchObject(result);
  expect(reports).toEqual(reported);
});

// The same timeout ends in two ways: a scan for one code reports `timeout`, a batch reports
// `cancel`.
it.each([
  ['the player closes it', {}, { status: 'CANCELED' }, 'SCAN_CANCELLED', 'cancel'],
  ['it gives up', {}, { status: 'CANCELED', canceledDueToTimeout: true }, 'SCAN_TIMEOUT', 'timeout'],
  [
    'a scan of several gives up',
    { scanMode: ScanModes.BATCH_BARCODE },
    { status: 'CANCELED', canceledDueToTimeout: true },
    'SCAN_CANCELLED',
    'cancel',
  ],
  ['it says what is wrong', {}, { message: 'No <b>light</b>' }, 'No <b>light</b>', 'error'],
  [
    'a ticket is held out for a licence',
    { scanMode: ScanModes.DRIVERS_LICENSE },
    { status: 'OK', barcodes: [ticket] },
    'SCAN_DRIVERS_LICENSE_PARSE_ERROR',
    'error',
  ],
])('tells when %s', async (_, options, answer, code, reported) => {
  native.ScanbotSdk = scanner(answer);
  // Turns the rejection into a value, so that its code, its message and the reports can all be
  // looked at.
  const reason = await BarcodeScanner.scan(options).catch((error: unknown) => error);
  expect(reason).toMatchObject({ code });
  // The code keeps the scanner's words as they came, tags included; the message must not.
  expect(String((reason as Error).message)).not.toContain('<b>');
  expect(reports).toEqual([reported]);
});

it('does not open the camera where it must not or cannot', async () => {
  native.ScanbotSdk = scanner({ status: 'OK', barcodes: [ticket] }, 'failed');
  await expect(BarcodeScanner.scan()).rejects.toMatchObject({ code: 'SCAN_INIT_FAILED' });
  native.permissions = { requestPermissions: (_, done) => done({ hasPermission: false }) };
  await expect(BarcodeScanner.scan()).rejects.toMatchObject({ code: 'You need to grant Camera permission' });
  // The refusal would otherwise end the next scans before they reach the documents.
  native.permissions = undefined;
  // Settings that cannot be read give the same code as a scanner that does not start.
  documents = { device: { devices: [] } };
  await expect(BarcodeScanner.scan()).rejects.toMatchObject({ code: 'SCAN_INIT_FAILED' });
  // With no list of devices to read, the device counts as not supported.
  documents = {};
  await expect(BarcodeScanner.scan()).rejects.toMatchObject({ code: 'SCAN_DEVICE_NOT_SUPPORTED' });
  expect(open).not.toHaveBeenCalled();
});

it('tries to start again, and takes other texts for one scan only', async () => {
  const answer = { status: 'OK', barcodes: [ticket] };
  native.ScanbotSdk = scanner(answer, 'failed');
  // The failure is expected here; what matters is that the next scan starts the scanner anew.
  await BarcodeScanner.scan().catch(() => undefined);
  native.ScanbotSdk = scanner(answer);
  const overrides = { overlayText: 'Place your DL in the middle of the screen.' };
  // Asked for in the other order, yet the formats reach the scanner with `ITF` first.
  await BarcodeScanner.scan({ barcodeTypes: [Symbology.PDF417, Symbology.I2OF5], overrides });
  // An empty list means the default types, and without overrides the hint is that of the settings
  // again.
  await BarcodeScanner.scan({ barcodeTypes: [] });
  expect(open.mock.calls.map(([settings]) => [settings.finderTextHint, settings.barcodeFormats])).toEqual([
    [overrides.overlayText, ['ITF', 'PDF_417']],
    ['Center ticket code', ['ITF', 'PDF_417']],
  ]);
});

// This scanner sends everything through the one callback, as a bare string or an object, so the
// words for a cancelled or timed-out scan must be told from a code and become errors.
it.each([
  ['97', { data: '97' }],
  [{ data: '97' }, { data: '97' }],
  ['Scan Cancelled', { code: 'SCAN_CANCELLED' }],
  ['timeout', { code: 'SCAN_TIMEOUT' }],
])('understands the older scanner when it says %j', async (answer, outcome) => {
  BarcodeScanner.init(HoneywellBarcodeScannerPlugin);
  native.honeywellScanner = {
    getCameraStatus: (done) => done('granted'),
    init: (done) => done(),
    scan: (done) => done(answer),
  };
  expect(await BarcodeScanner.scan().catch((error: unknown) => error)).toMatchObject(outcome);
});
