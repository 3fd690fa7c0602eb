/*
 * Builds the dialog that offers sign-in by finger or face. The kind of sensor selects both the
 * group of texts and the icon, and the buttons carry the answer only as `data-answer`, yes or no,
 * with no handler attached here.
 */
import { html } from 'site/js/utils/common/html';
import type { BiometricType } from 'site/js/utils/plugins/FingerprintScannerPlugin';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';

export const EnableFingerprintLoginPopupTmpl = (type: BiometricType) => {
  // Each `BiometricType` needs its own group in the translations with these three texts.
  const { enableOnThisDevice, usedToLoginInQVLottery, enableTermsAndConditions } = common[type];
  return html`
    <div class="popup__dialog">
      <p class="popup__text">${icon(type === 'touch' ? 'fingerprint' : 'scan-face')}</p>
      <h2 class="popup__title">${enableOnThisDevice}</h2>
      <p class="popup__text">${usedToLoginInQVLottery}</p>
      <p class="popup__text">${enableTermsAndConditions}</p>
      <div class="popup__actions">
        <button type="button" class="btn btn--primary btn--block" data-answer="yes">${common.yes}</button>
        <button type="button" class="btn btn--light btn--block" data-answer="no">${common.no}</button>
      </div>
    </div>`;
};
