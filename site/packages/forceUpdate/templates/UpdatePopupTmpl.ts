/*
 * Builds the popup that offers a newer version. The status line stands outside the form, so the
 * view can hide the form during an installation and still report progress. A required update gets
 * no button for later.
 */
import { html, t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { image } from 'site/skin/images';

interface Update {
  version: string;
  /**
   * Picks the explanation above the buttons: the app installs the version itself, or a web page is
   * opened.
   */
  installs: boolean;
  /** The player cannot go on with this version. */
  required?: boolean;
}

export const UpdatePopupTmpl = ({ version, installs, required }: Update) => html`
  <div id="updatePopup" class="popup__dialog">
    <img class="popup__picture" src="${image('qvs_header_logo')}" alt="${common.appIconName}">
    <p id="updateStatus" class="popup__text" role="status"></p>
    <form id="updateForm">
      <h3 class="popup__title">${t(common.updatePopupTitle, version)}</h3>
      <p class="popup__text">${t(installs ? common.updatePopupInstallAndUpdateInfo : common.updatePopupOpenWebpageInfo)}</p>
      <div class="popup__actions">
        <button type="button" id="updateNow" class="btn btn--primary btn--block">${common.updateButton}</button>
        ${!required && html`<button type="button" id="updateLater" class="btn btn--light btn--block">${common.updateLater}</button>`}
      </div>
    </form>
  </div>`;
