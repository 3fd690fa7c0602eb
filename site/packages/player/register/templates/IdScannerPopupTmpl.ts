/*
 * Builds the popup that offers to scan a driving licence, with an initially empty message area;
 * its alert role makes screen readers announce text put there later.
 */
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import 'site/skin/registration.css';

export const IdScannerPopupTmpl = () => html`
  <div id="ticketScannerPopup" class="popup__dialog identity-scanner">
    <h3 class="popup__title">${common.scanDrivingLicensePopupDescription}</h3>
    <div id="message" role="alert"></div>
    <button type="button" id="scanBarcode" class="identity-scanner__button">${icon('id-card')}<span>${common.scanDrivingLicensePopopBtnLabel}</span></button>
  </div>`;
