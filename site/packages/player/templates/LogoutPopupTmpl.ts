/*
 * Renders the notice about a logout with a single button to confirm it, which carries no handler,
 * only the `data-qb-selector` by which it can be found.
 */
import { html, t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';

export const LogoutPopupTmpl = () => html`
  <div id="logoutPopup" class="popup__dialog">
    <span class="popup__icon">${icon('info')}</span>
    <h3 class="popup__title">${t(common.logoutPopupMessage)}</h3>
    <div class="popup__actions">
      <button type="button" class="btn btn--primary btn--block" data-qb-selector="popupContainerDismiss">${common.ok}</button>
    </div>
  </div>`;
