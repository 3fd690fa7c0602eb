import { isAndroid, isIos } from 'site/js/native/platform';
import { html } from 'site/js/utils/common/html';
import { BrowserOverlayPlugin } from 'site/js/utils/plugins/BrowserOverlayPlugin';
import { BasePopupView, type PopupOptions } from 'site/js/views/BasePopupView';
import { format } from 'site/nls/format';
import { common } from 'site/nls/i18n';
import { image } from 'site/skin/images';
import { type DownloadProgress, updatemanager } from '../utils/UpdateManager';

interface UpdateOptions extends PopupOptions {
  version: string;
  appUrl: string;
  /** The app installs the new version itself; else a page of a store or of the lottery does. */
  installs: boolean;
  /** The player may go on with this version. */
  canWait: boolean;
}

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    update: UpdateOptions;
  }
}

export class UpdatePopupView extends BasePopupView<UpdateOptions> {
  override popupType = 'centered';
  override required = !this.options.canWait;

  override get hasCloseButton() {
    return false;
  }

  override events() {
    return { 'click #updateNow': this.update, 'click #updateLater': this.closePopup };
  }

  override getTemplate() {
    const { version, installs, canWait } = this.options;
    return html`
      <div id="updatePopup" class="popup__dialog">
        <img class="popup__picture" src="${image('qvs_header_logo')}" alt="${common.appIconName}">
        <p id="updateStatus" class="popup__text" role="status"></p>
        <form id="updateForm">
          <h3 class="popup__title">${format(common.updatePopupTitle, version)}</h3>
          <p class="popup__text">${installs ? common.updatePopupInstallAndUpdateInfo : common.updatePopupOpenWebpageInfo}</p>
          <div class="popup__actions">
            <button type="button" id="updateNow" class="btn btn--primary btn--block">${common.updateButton}</button>
            ${canWait && html`<button type="button" id="updateLater" class="btn btn--light btn--block">${common.updateLater}</button>`}
          </div>
        </form>
      </div>`;
  }

  update() {
    if (this.options.installs) void this.#install();
    else if (isIos()) BrowserOverlayPlugin.open(this.options.appUrl);
    else window.open(this.options.appUrl, isAndroid() ? '_system' : '_blank');
  }

  async #install() {
    this.$('#updateForm').hide();
    try {
      await updatemanager.downloadAndInstallUpdate((progress) => this.#showProgress(progress));
    } catch {
      this.$('#updateStatus').text(common.updateErrorMessage);
      this.$('#updateForm').show();
    }
  }

  #showProgress({ lengthComputable, loaded, total }: DownloadProgress) {
    const status = this.$('#updateStatus');
    if (lengthComputable) status.text(`${Math.floor((loaded * 100) / total)}${common.updatePopupStatusLoaded}`);
    else status.text(`${status.text() || common.updatePopupStatusLoading}.`);
  }
}
