/*
 * Scans the PDF417 barcode of a driver's licence and hands what it says to the opener, such as
 * RegisterView.scanId through ask. The module declarations type the popup's options and its answer
 * under the one key identityScanner. Permissions are requested before the popup opens, and the
 * scan itself waits for the button. Success answers and closes; failure keeps the popup open for
 * another try.
 */
import type { DriversLicense } from 'site/js/utils/common/DriversLicenseParser';
import { UserError } from 'site/js/utils/messages/UserError';
import { BasePopupView, type PopupOptions } from 'site/js/views/BasePopupView';
import { common } from 'site/nls/i18n';
import { ScanModes } from 'site/packages/barcodeScanner/sdk/ScanModes';
import { Symbology } from 'site/packages/barcodeScanner/sdk/Symbology';
import { BarcodeScannerPlugin } from 'site/packages/barcodeScanner/utils/BarcodeScannerPlugin';
import { IdScannerPopupTmpl } from '../templates/IdScannerPopupTmpl';

/**
 * Fields may be absent, so whoever takes the answer has to cope with gaps.
 */
type License = Partial<DriversLicense>;

interface IdScannerOptions extends PopupOptions {
  onAnswer?: (license: License) => void;
}

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    identityScanner: IdScannerOptions;
  }
}
declare module 'site/js/utils/messages/ask' {
  interface PopupAnswers {
    identityScanner: License;
  }
}

const settings = {
  barcodeTypes: [Symbology.PDF417],
  scanMode: ScanModes.DRIVERS_LICENSE,
  overrides: { overlayText: 'Place your DL in the middle of the screen.' },
};

/** Reads a driver's licence, so that the player need not type what it says. */
export class IdScannerPopupView extends BasePopupView<IdScannerOptions> {
  override popupType = 'ticket-scanner';

  override events() {
    return { 'click #scanBarcode': this.scan };
  }

  override beforeOpen() {
    return BarcodeScannerPlugin.initialPermissionRequests();
  }

  override getTemplate() {
    return IdScannerPopupTmpl();
  }

  async scan() {
    const button = this.$('#scanBarcode');
    this.clearNotifications();
    // Keeps a second tap from starting another scan; the catch enables the button again, while
    // success closes the popup.
    this.disableButton(button);
    try {
      const { driversLicenseData } = await BarcodeScannerPlugin.scan(settings);
      // Thrown so that a scan without licence data ends in the catch below, just like a scan that
      // fails.
      if (!driversLicenseData) throw new UserError(common.parseError);
      this.options.onAnswer?.(driversLicenseData);
      this.close();
    } catch (error) {
      // An alert would take the popup's place.
      this.addNotification(UserError.textOf(error), 'E');
      this.enableButton(button);
    }
  }
}
