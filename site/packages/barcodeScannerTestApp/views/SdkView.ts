/*
 * Runs the page of one scanner. The route's name picks the adapter, which is made the app's
 * scanner before the page is drawn. Both buttons read through the same private method, which turns
 * a ScanError into a value: setTest keeps a good result as the expected one, and scan compares
 * with it, or just shows the result when no test is set. The test record is shared by drawing and
 * counting, so a redraw shows the current counts.
 */
import { html } from 'site/js/utils/common/html';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { ask } from 'site/js/utils/messages/ask';
import { BaseView } from 'site/js/views/BaseView';
import { BarcodeScanner } from 'site/packages/barcodeScanner/sdk/BarcodeScanner';
import { ErrorCodes } from 'site/packages/barcodeScanner/sdk/ErrorCodes';
import { ScanError } from 'site/packages/barcodeScanner/sdk/ScanError';
import type { TestedAdapter } from 'site/packages/barcodeScanner/sdk/ScannerAdapter';
import type { Symbology } from 'site/packages/barcodeScanner/sdk/Symbology';
import type { Barcode } from 'site/packages/barcodeScanner/sdk/scanner';
import { BarcodeScannerPlugin } from 'site/packages/barcodeScanner/utils/BarcodeScannerPlugin';
import { i18n } from '../nls/i18n';
import { SdkTmpl } from '../templates/SdkTmpl';
import { BarcodeScannerSdkManager, type Counter, type ScanTest } from '../utils/BarcodeScannerSdkManager';
import { panels } from '../utils/panels';
import { sdkRoute } from '../utils/sdkRoute';

/** Failures that say nothing of how well a scanner reads. */
const counterOf: Record<string, Counter | undefined> = {
  [ErrorCodes.CANCELLED]: 'cancels',
  [ErrorCodes.TIMEOUT]: 'timeouts',
};

/**
 * Only an exact true counts as consent; any other answer leaves the test as it is.
 */
const isConfirmed = async (header: string, body: string) => (await ask('confirm', { data: { header, body } })) === true;

/** Tries one scanner: after a first scan it counts how often the same code is read again. */
export class SdkView extends BaseView {
  #sdk?: TestedAdapter;
  /**
   * Kept here so that a redraw, as after setTest, ticks the same boxes again.
   */
  enabledSymbologyArray: Symbology[] = [];
  expectedResults?: ScanTest;

  override events() {
    return {
      'change [data-qb="symbologies"]': this.chooseSymbologies,
      'click [data-qb="setTest"]': this.setTest,
      'click [data-qb="scan"]': this.scan,
      'click [data-qb="exit"]': this.exit,
    };
  }

  handleChangePage(name: string) {
    const sdk = BarcodeScannerSdkManager.getSdk(name);
    if (!sdk) {
      // An unknown id leaves the scanner in use untouched.
      this.redirect('#');
      return;
    }
    this.#sdk = sdk;
    // From now on the whole app scans with it.
    BarcodeScanner.init(sdk);
    // Leads the cancel button back to this page.
    navmanager.cancelButtonUrl = sdkRoute(name);
    void this.changePage();
  }

  override render() {
    this.renderPanels(panels);
    const [sdk, selected, test] = [this.#sdk, this.enabledSymbologyArray, this.expectedResults];
    // Before a scanner is chosen there is nothing to draw.
    return sdk ? this.renderTemplate(SdkTmpl({ sdk, selected, test })) : this;
  }

  chooseSymbologies() {
    const chosen = this.$('[data-qb="symbologies"] :checked').toArray();
    this.enabledSymbologyArray = chosen.map((box) => (box as HTMLInputElement).value as Symbology);
  }

  async setTest() {
    // Asks only when a running test, with its counts, would be lost.
    if (this.expectedResults && !(await isConfirmed(i18n.setNewTest, i18n.setNewTestBody))) return;
    const result = await this.#read();
    // A failed scan has no code to expect, so an earlier test stays with its counts.
    if (result instanceof ScanError) {
      this.showAlert(result.code);
      return;
    }
    this.expectedResults = BarcodeScannerSdkManager.setNewTest(result);
    this.render();
  }

  async scan() {
    const result = await this.#read();
    // During a test errors are results too: they are counted, not shown as alerts.
    if (this.expectedResults) this.#compare(result, this.expectedResults);
    else if (result instanceof ScanError) this.showAlert(result.code);
    else {
      const { type, data } = result;
      this.showAlert(html`<b>${i18n.type}</b> ${type}<br><b>${i18n.scannedCode}</b> ${data}`);
    }
  }

  async exit() {
    if (this.expectedResults && !(await isConfirmed(i18n.quitTest, i18n.quitTestBody))) return;
    // Without this the view would still hold the test and ask again at the next exit.
    this.expectedResults = undefined;
    this.redirect('#');
  }

  #compare(result: Barcode | ScanError, test: ScanTest) {
    const value = result instanceof ScanError ? result.code : result.data;
    // Only the data is compared, not the barcode type. With 'A' expected, reading 'A' is a
    // success, 'B' a failure, and the code TIMEOUT a timeout.
    const counter = value === test.data ? 'successes' : (counterOf[value] ?? 'failures');
    // Changes the view's own record, so the page and the record stay equal.
    test[counter] += 1;
    this.$(`[data-qb="${counter}"]`).text(test[counter]);
    // The row is hidden until the first comparison.
    this.$('[data-qb="currentResult"]').prop('hidden', false).find('dd').text(value);
  }

  /** The code, or why there is none. */
  #read(): Promise<Barcode | ScanError> {
    return this.during(
      BarcodeScannerPlugin.scan({ barcodeTypes: this.enabledSymbologyArray }).catch((reason: unknown) => {
        // Anything but a ScanError is no scan result and still rejects.
        if (reason instanceof ScanError) return reason;
        throw reason;
      }),
    );
  }
}
