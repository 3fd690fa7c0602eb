/*
 * Shows the offer of a newer version and carries out the player's choice. It either has the update
 * manager download and install the package, with a status line in place of the form, or it opens
 * the address and leaves the rest to that page or store. A failed installation brings the form
 * back with an error, so the player can try again.
 */
import { isAndroid } from 'site/js/native/platform';
import type { DownloadProgress } from 'site/js/native/shell';
import { openOutside } from 'site/js/utils/plugins/BrowserOverlayPlugin';
import { BasePopupView, type PopupOptions } from 'site/js/views/BasePopupView';
import { common } from 'site/nls/i18n';
import { UpdatePopupTmpl } from 'site/packages/forceUpdate/templates/UpdatePopupTmpl';
import { updatemanager } from 'site/packages/forceUpdate/utils/UpdateManager';

interface UpdateOptions extends PopupOptions {
  version: string;
  appUrl: string;
  /** The app installs the new version itself; else a page of a store or of the lottery does. */
  installs: boolean;
}

/**
 * Merges `update` into the known popup classes, which ties that name to these options for the type
 * checker.
 */
declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    update: UpdateOptions;
  }
}

export class UpdatePopupView extends BasePopupView<UpdateOptions> {
  override popupType = 'centered';

  /**
   * The later button is the way out, and a required update comes without it.
   */
  override get hasCloseButton() {
    return false;
  }

  override events() {
    return { 'click #updateNow': this.update, 'click #updateLater': this.closePopup };
  }

  override getTemplate() {
    return UpdatePopupTmpl(this.options);
  }

  update() {
    const { installs, appUrl } = this.options;
    if (installs) void this.#install();
    // Only the system can open a store.
    else if (isAndroid() || !appUrl.startsWith('https:')) window.open(appUrl, '_system');
    else openOutside(appUrl);
  }

  async #install() {
    this.$('#updateForm').hide();
    this.$('#updateStatus').text('');
    try {
      await updatemanager.downloadAndInstallUpdate((progress) => this.#showProgress(progress));
    } catch {
      this.$('#updateStatus').text(common.updateErrorMessage);
      this.$('#updateForm').show();
    }
  }

  /**
   * Percents are rounded down: 199 of 200 gives 99. Without a known total, each report adds one
   * dot to the text already there.
   */
  #showProgress({ lengthComputable, loaded, total }: DownloadProgress) {
    const status = this.$('#updateStatus');
    if (lengthComputable) status.text(`${Math.floor((loaded * 100) / total)}${common.updatePopupStatusLoaded}`);
    else status.text(`${status.text() || common.updatePopupStatusLoading}.`);
  }
}
