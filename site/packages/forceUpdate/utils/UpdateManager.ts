import { mobileconfig } from 'site/config/MobileConfig';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { native } from 'site/js/native/native';
import { appVersion, isAndroid } from 'site/js/native/platform';
import type { DownloadProgress } from 'site/js/native/shell';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';

const isSafe = (address: string) => /^https:\/\/\w/.test(address);

const popupDelay = 100;
const exitDelay = 1000;

/** Offers the newest version of the app, or insists on it. */
class UpdateManager {
  #appUrl = '';

  /** Rejects when the version document cannot be read. A version that is nowhere to be had is not offered. */
  async checkForUpdate() {
    const { android, ios } = mobileconfig.update;
    const { versionUrl } = isAndroid() ? android : ios;
    const { model } = await externalservicemanager.getUpdateVersion(versionUrl);
    const { version, appUrl, action } = model.attributes;
    this.#appUrl = appUrl;
    if (commonutils._compareVersion(version, appVersion()) !== 1 || !isSafe(appUrl)) return;
    setTimeout(() => {
      messagebus.publish(EVENTS.OPEN_POPUP, {
        popupClass: 'update',
        version,
        appUrl,
        installs: action.endsWith('DOWNLOAD_AND_INSTALL'),
        required: !action.startsWith('OPTIONAL'),
      });
    }, popupDelay);
  }

  /** The app ends when the installer has taken over. */
  async downloadAndInstallUpdate(onProgress: (progress: DownloadProgress) => void) {
    const installer = native.packageInstaller;
    if (!installer || !isSafe(this.#appUrl)) {
      throw new Error('There is nothing safe to install.');
    }
    await installer.install(await installer.download(this.#appUrl, onProgress));
    setTimeout(() => native.app?.exitApp(), exitDelay);
  }
}

export const updatemanager = new UpdateManager();
