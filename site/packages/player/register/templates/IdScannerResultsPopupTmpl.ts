/*
 * Lists for the player what was read from a driving licence. The licence may be partial, so
 * factsOf pairs each label with its value and drops the pairs without one before the template
 * turns the rest into a definition list.
 */
import type { DriversLicense } from 'site/js/utils/common/DriversLicenseParser';
import { html, t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { image } from 'site/skin/images';

/** Whatever the licence says of it. */
const factsOf = ({ name, address, city, postal_code, state, sex, birthday }: Partial<DriversLicense>) =>
  [
    [common.firstname, name?.first],
    [common.lastname, name?.last],
    [common.addressLabel, address],
    [common.city, city],
    [common.postalCode, postal_code],
    [common.state, state],
    [common.gender, sex],
    [common.dateOfBirth, birthday?.replace(/^(\d{4})(\d{2})(\d{2})$/, common.dateOfBirthRegexpFormat)],
  ].filter(([, value]) => value);

/**
 * A birthday of eight digits is regrouped by the localized format: 19900131 is split into 1990, 01
 * and 31. Any other shape is shown as it came. If nothing was read, the list is empty.
 */
export const IdScannerResultsPopupTmpl = (license: Partial<DriversLicense>) => html`
  <div id="ticketScannerPopup" class="popup__dialog">
    <img class="popup__picture" src="${image('qvs_header_logo')}" alt="qvs logo">
    <p class="popup__text">${t(common.scannedData)}</p>
    <dl class="facts">${factsOf(license).map(([label, value]) => html`<div><dt>${label}:</dt><dd>${value}</dd></div>`)}</dl>
    <div class="popup__actions"><button type="button" id="closeButton" class="btn btn--primary btn--block">${common.okThanks}</button></div>
  </div>`;
