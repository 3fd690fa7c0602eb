import { mobileconfig } from 'site/config/MobileConfig';
import { SiteAnalyticsManager } from 'site/js/analytics/SiteAnalyticsManager';
import { native } from 'site/js/native/native';
import { appVersion, isIos } from 'site/js/native/platform';
import { store } from 'site/js/utils/common/store';
import { common } from 'site/nls/i18n';

const key = 'appRateFeatureData';

interface RatingData {
  lastShownForAppVersion: string;
  currentAppVersion: string;
  /** Since the player was asked last. */
  scannedWinTktCount: number;
}

const numbersOf = (version: string) => version.split('.').map((part) => Number.parseInt(part, 10) || 0);

/** By their numbers: "2.10" and "2.10.0" are the same. */
const isNewer = (version: string, other: string) => {
  const others = numbersOf(other);
  const differences = [0, 1, 2].map((index) => (numbersOf(version)[index] ?? 0) - (others[index] ?? 0));
  return (differences.find((difference) => difference !== 0) ?? 0) > 0;
};

const readData = () =>
  store.get<RatingData>(key) ?? {
    lastShownForAppVersion: '0',
    currentAppVersion: appVersion(),
    scannedWinTktCount: 0,
  };

const report = (action: string) => SiteAnalyticsManager.execute('scanner-apprating', { action });

const hasSystemReview = () => isIos() && !isNewer('10.3', native.device?.version ?? '0');

/** By the number of the button in the plugin's dialog. */
const onButton = (button: number) => {
  if (button === 1) {
    report('RateNow');
  } else if (button === 2) {
    // The next scan asks again.
    const scannedWinTktCount = mobileconfig.appRatePopupWinsValue;
    store.set(key, { ...readData(), lastShownForAppVersion: '0', scannedWinTktCount });
    report('RemindLater');
  } else {
    report('Cancel');
  }
};

/** Asks the player to rate the app: after a few scanned tickets, and once for each of its versions. */
export const AppRatingManager = {
  /** Counts a scan, and asks when it is time. */
  showAppRatePopup() {
    const data = readData();
    const scannedWinTktCount = data.scannedWinTktCount + 1;
    const version = appVersion();
    if (!isNewer(version, data.lastShownForAppVersion) || scannedWinTktCount < mobileconfig.appRatePopupWinsValue) {
      store.set(key, { ...data, scannedWinTktCount });
      return;
    }
    store.set(key, { ...data, lastShownForAppVersion: version, scannedWinTktCount: 0 });
    if (hasSystemReview()) AppRatingManager.showiOSInAppRatePopup();
    else AppRatingManager.showCustomAppRatePopup();
  },

  showiOSInAppRatePopup() {
    const log = (result: string) => (reason?: unknown) => console.log(`[AppRatingManager] review ${result}`, reason);
    try {
      native.appReview?.requestReview(log('requested'), log('refused'));
    } catch (error) {
      log('failed')(error);
    }
  },

  showCustomAppRatePopup() {
    // The plugin keeps this itself while it counts the app's starts.
    if (store.get<{ countdown?: number }>('counter')?.countdown === 1) return;
    const { displayAppName, iosURL, androidURL, ...texts } = common.rateApp;
    const settings = {
      displayAppName,
      usesUntilPrompt: 0,
      promptAgainForEachNewVersion: false,
      storeAppURL: { ios: iosURL, android: androidURL },
      customLocale: texts,
      callbacks: { onButtonClicked: onButton },
    };
    native.appRating?.promptForRating(settings, false);
  },
};
