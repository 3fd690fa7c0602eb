/*
 * Builds the age dialog: a disclaimer with a link to the terms, and buttons to continue or cancel.
 * It attaches no handlers, so the code that shows it must find the controls, for instance by their
 * ids.
 */
import { html, t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';

export const AgeVerificationPopupTmpl = () => html`
  <div id="ageVerificationPopup" class="popup__dialog">
    <h3 class="popup__title">${common.ageVerification}</h3>
    <p class="popup__text">${t(common.ageVerificationDisclaimer)} <a id="termsLink" href="#player/tandc">${t(common.termsAndConditions)}</a></p>
    <div class="popup__actions">
      <button type="button" id="continueButton" class="btn btn--primary btn--block">${common.continue}</button>
      <button type="button" id="cancelButton" class="btn btn--light btn--block">${common.cancel}</button>
    </div>
  </div>`;
