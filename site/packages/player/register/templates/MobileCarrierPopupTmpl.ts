/*
 * Builds a notice about mobile carriers with a single close button, whose id is the hook for
 * closing it, as no handler is attached here.
 */
import { html, t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';

export const MobileCarrierPopupTmpl = () => html`
  <div id="mobileCarrierPopup" class="popup__dialog">
    <h3 class="popup__title">${common.attention}</h3>
    <p class="popup__text">${t(common.mobileCarrierLocaidAlertFAQExcerpt)}</p>
    <div class="popup__actions">
      <button type="button" id="mobileCarrierPopupCloseButton" class="btn btn--primary btn--block">${common.closeButton}</button>
    </div>
  </div>`;
