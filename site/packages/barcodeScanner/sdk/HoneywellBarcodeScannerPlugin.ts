/*
 * Runs a single scan on the Honeywell plugin and turns its callbacks into a promise. The request's
 * settings are laid over the defaults and handed to `init` for every scan, and the plugin's answer
 * is either a code or a word that stands for a failure. For a driver's licence the code then goes
 * through `readLicense`, which adds the parsed data.
 */
import { native } from 'site/js/native/native';
import { isIos } from 'site/js/native/platform';
import type { HoneywellScanner } from 'site/js/native/shell';
import { type DeviceRule, RuleSetFilter } from 'site/js/utils/common/RuleSetFilter';
import { checkCamera } from './checkCamera';
import { ErrorCodes } from './ErrorCodes';
import { readLicense } from './readLicense';
import { ScanError } from './ScanError';
import { ScanModes } from './ScanModes';
import type { ScannerAdapter, ScannerSettings, ScanRequest } from './ScannerAdapter';
import { Symbology } from './Symbology';

interface HoneywellSettings extends ScannerSettings {
  focusModes?: (DeviceRule & { focusMode: string })[];
}

/** What the scanner document leaves out. */
const defaults = {
  enableSound: true,
  enableAimer: true,
  aimerColor: { r: 255, g: 163, b: 0 },
  overlayText: 'CENTER TICKET CODE',
  overlayTextColor: { r: 255, g: 255, b: 255 },
  timeoutInSeconds: 15,
  androidHelpToastDelayInSeconds: 6,
  androidHelpToastMessage: 'Adjust the distance between your phone and ticket between 4 and 8 inches',
};

/** What the plugin answers in place of a code. */
const withoutCode: Record<string, string | undefined> = {
  'Scan Cancelled': ErrorCodes.CANCELLED,
  timeout: ErrorCodes.TIMEOUT,
};

const configurationOf = ({ focusModes, ...settings }: HoneywellSettings, barcodeTypes: readonly Symbology[]) => {
  // The `focusModes` list is split off from the settings, so the plugin is given at most the one
  // `focusMode` of the rule that the filter picks.
  const rule = focusModes && new RuleSetFilter({ rules: focusModes }).filter();
  return {
    ...defaults,
    ...settings,
    ...(rule && { focusMode: rule.focusMode }),
    // The plugin looks for one kind of code, or for all that it knows.
    ...(barcodeTypes.length === 1 && { types: barcodeTypes }),
  };
};

/**
 * The scan starts inside the success callback of `init`, so a failed initialisation rejects
 * without `scan` being called.
 */
const scan = (scanner: HoneywellScanner, configuration: object) =>
  new Promise<string>((resolve, reject) => {
    // An empty or missing reason becomes `SCAN_ERROR`; any other reason is kept as the error's
    // code.
    const failed = (reason?: string) => reject(new ScanError(reason || ErrorCodes.ERROR));
    const done = (answer: string | { data: string }) => resolve(typeof answer === 'string' ? answer : answer.data);
    scanner.init(() => scanner.scan(done, failed), failed, configuration);
  });

export const HoneywellBarcodeScannerPlugin = {
  id: 'honeywell',

  async doScan({ barcodeTypes, scanMode, cmsConfig }: ScanRequest<HoneywellSettings>) {
    const scanner = native.honeywellScanner;
    if (!scanner) throw new ScanError(ErrorCodes.INIT_FAILED);
    if (isIos()) await checkCamera(scanner, ErrorCodes.CANCELLED);

    const isLicense = scanMode === ScanModes.DRIVERS_LICENSE;
    // A licence scan ignores the requested types. Its single PDF417 entry makes `configurationOf`
    // set `types`, while a request for both I25 and PDF417 would leave `types` out.
    const types = isLicense ? [Symbology.PDF417] : barcodeTypes;
    const data = await scan(scanner, configurationOf(cmsConfig, types));
    // Cancelling and running out of time arrive through the success callback, so they are sorted
    // out before the text counts as a barcode: 'timeout' becomes `SCAN_TIMEOUT`.
    const failure = withoutCode[data];
    if (failure) throw new ScanError(failure);
    // It does not tell what kind of code it has read.
    const barcode = { data, type: types.length === 1 ? String(types[0]) : '' };
    return isLicense ? readLicense(barcode) : barcode;
  },
} satisfies ScannerAdapter;
