/*
 * Shows the fields read from a licence, with a button to close. RegisterView.scanId opens it once
 * those fields are in the form, and passes the licence as createElTemplateParams.data, which goes
 * to the template as it is.
 */
import type { DriversLicense } from 'site/js/utils/common/DriversLicenseParser';
import { BasePopupView, type PopupOptionsWith } from 'site/js/views/BasePopupView';
import { IdScannerResultsPopupTmpl } from '../templates/IdScannerResultsPopupTmpl';

type ResultsOptions = PopupOptionsWith<{ data: Partial<DriversLicense> }>;

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    scannedIdentity: ResultsOptions;
  }
}

/** Shows what was taken from a driver's licence. */
export class IdScannerResultsPopupView extends BasePopupView<ResultsOptions> {
  override popupType = 'centered';

  override events() {
    return { 'click #closeButton': this.closePopup };
  }

  override getTemplate() {
    return IdScannerResultsPopupTmpl(this.options.createElTemplateParams.data);
  }
}
