import { mobileconfig } from 'site/config/MobileConfig';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { native } from 'site/js/native/native';
import { isAndroid } from 'site/js/native/platform';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';

export type UpdateAction =
  'REQUIRED_DOWNLOAD_AND_INSTALL' | 'OPTIONAL_DOWNLOAD_AND_INSTALL' | 'REQUIRED_OPEN_WEBPAGE' | 'OPTIONAL_OPEN_WEBPAGE';

/** What the lottery publishes of the newest version. */
export interface VersionDocument {
  version: string;
  /** The package to install, or the page to open. */
  appUrl: string;
  action?: UpdateAction;
}

export interface DownloadProgress {
  lengthComputable: boolean;
  loaded: number;
  total: number;
}

declare module 'site/js/native/native' {
  interface Native {
    /** Downloads an Android package and hands it to the system's installer. */
    packageInstaller?: {
      download(url: string, onProgress: (progress: DownloadProgress) => void): Promise<string>;
      install(file: string): Promise<void>;
    };
  }
}

const popupDelay = 100;
const exitDelay = 1000;

/** Offers the newest version of the app, or insists on it. */
class UpdateManager {
  #document: VersionDocument | undefined;

  /** Rejects when the version document cannot be read. */
  async checkForUpdate() {
    const { android, ios } = mobileconfig.update;
    const { versionUrl } = isAndroid() ? android : ios;
    const { response } = await externalservicemanager.getUpdateVersion(versionUrl);
    this.#document = response as VersionDocument;
    if (commonutils._compareVersion(this.#document.version, commonutils.getAppVersion()) !== 1) return;
    setTimeout(() => this.#openPopup(), popupDelay);
  }

  /** The app ends when the installer has taken over. */
  async downloadAndInstallUpdate(onProgress: (progress: DownloadProgress) => void) {
    const url = this.#document?.appUrl ?? '';
    if (!native.packageInstaller || new URL(url).protocol !== 'https:')
      throw new Error('There is nothing safe to install.');
    await native.packageInstaller.install(await native.packageInstaller.download(url, onProgress));
    setTimeout(() => native.app?.exitApp(), exitDelay);
  }

  #openPopup() {
    if (!this.#document) return;
    const { version, appUrl, action = 'REQUIRED_OPEN_WEBPAGE' } = this.#document;
    messagebus.publish(EVENTS.OPEN_POPUP, {
      popupClass: 'update',
      version,
      appUrl,
      installs: action.endsWith('DOWNLOAD_AND_INSTALL'),
      canWait: action.startsWith('OPTIONAL'),
    });
  }
}

export const updatemanager = new UpdateManager();
