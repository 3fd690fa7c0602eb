import { mobileconfig } from 'site/config/MobileConfig';
import type { VersionDocument } from 'site/externalServices/qb/js/models/UpdateVersionModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { native } from 'site/js/native/native';
import { appVersion, isAndroid } from 'site/js/native/platform';
import type { DownloadProgress } from 'site/js/native/shell';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';

const isSecure = (address: string) => /^https:\/\/\w/.test(address);
const isInStore = (address: string) => /^(market|itms-apps):\/\/\w/.test(address);

const popupDelay = 100;
const exitDelay = 1000;
/** Popups may follow each other, as after a sign-in. */
const calm = 2000;

const pause = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

/** Offers the newest version of the app, or insists on it. */
class UpdateManager {
  #newest: VersionDocument | undefined;
  /** The player has not answered yet, or not even seen it. */
  #isOffered = false;

  /** Rejects when the version document cannot be read. A version that is nowhere to be had is not offered. */
  async checkForUpdate() {
    const { android, ios } = mobileconfig.update;
    const { versionUrl } = isAndroid() ? android : ios;
    const { model } = await externalservicemanager.getUpdateVersion(versionUrl);
    const newest = model.attributes;
    this.#newest = newest;
    if (commonutils._compareVersion(newest.version, appVersion()) === 1) void this.#offer(newest);
  }

  /** The app ends when the installer has taken over. */
  async downloadAndInstallUpdate(onProgress: (progress: DownloadProgress) => void) {
    const installer = native.packageInstaller;
    const { appUrl = '' } = this.#newest ?? {};
    if (!installer || !isSecure(appUrl)) {
      throw new Error('There is nothing safe to install.');
    }
    await installer.install(await installer.download(appUrl, onProgress));
    setTimeout(() => native.app?.exitApp(), exitDelay);
  }

  /** What the player may put off waits until all popups are done with. */
  async #offer(newest: VersionDocument) {
    const { version, appUrl, action } = newest;
    const installs = action.endsWith('DOWNLOAD_AND_INSTALL');
    const required = !action.startsWith('OPTIONAL');
    if (!isSecure(appUrl) && (installs || !isInStore(appUrl))) return;
    await pause(popupDelay);
    while (!required && !this.#isOffered && mobileapp.currentPopup) {
      await mobileapp.currentPopup.popupRemoved;
      await pause(calm);
    }
    // The app may have looked again meanwhile.
    if (newest !== this.#newest || (this.#isOffered && !required)) return;
    this.#isOffered = true;
    messagebus.publish(EVENTS.OPEN_POPUP, {
      popupClass: 'update',
      version,
      appUrl,
      installs,
      required,
      forceClose: required,
      cancelCallback: () => {
        this.#isOffered = false;
      },
    });
  }
}

export const updatemanager = new UpdateManager();
