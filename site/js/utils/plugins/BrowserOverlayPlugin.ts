import { mobileconfig } from 'site/config/MobileConfig';
import { native } from 'site/js/native/native';
import { isAndroid, isIos, isPhone } from 'site/js/native/platform';
import type { InAppBrowser, OverlayEvent } from 'site/js/native/shell';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';

export type OverlayCallback = (event: OverlayEvent | 'error' | 'notavailable', reason?: unknown) => void;

/** From this version on iOS shares the player's cookies with the system's browser. */
const firstIos = 11;

let inAppBrowser: InAppBrowser | undefined;

const openInApp = (url: string, callback: OverlayCallback) => {
  const browser = native.inAppBrowser?.open(url, '_blank', 'location=no');
  if (!browser) return callback('notavailable');
  inAppBrowser = browser;
  const onClosed = () => {
    if (inAppBrowser !== browser) return;
    inAppBrowser = undefined;
    callback('closed');
  };
  browser.addEventListener('exit', onClosed);
  browser.addEventListener('loadstart', () => callback('opened'));
  browser.addEventListener('loadstop', () => callback('loaded'));
  browser.addEventListener('customscheme', (event) => {
    if (!event.url.includes('My Rewards')) return;
    browser.close();
    onClosed();
    messagebus.publish(EVENTS.CLOSE_CASHIER_APP, event.url);
  });
};

/** Shows web pages over the app: in the system's browser where it can, else in one inside the app. */
export const BrowserOverlayPlugin = {
  open(url: string, callback: OverlayCallback = () => undefined) {
    const view = native.browserView;
    if (!view) return callback('notavailable');
    const isRecent = isAndroid() || (isIos() && Number.parseInt(native.device?.version ?? '', 10) >= firstIos);
    view.isAvailable(
      (available) => {
        if (!available || !isRecent) return openInApp(url, callback);
        view.show(
          { url },
          ({ event }) => callback(event),
          (reason) => {
            console.log('KO: ', reason);
            callback('error', reason);
          },
        );
      },
      () => openInApp(url, callback),
    );
  },

  /** The system's browser starts now, so that the next page opens at once. */
  warmUp() {
    const view = native.browserView;
    if (!mobileconfig.useCustomViewTab || !view) return;
    const log = (outcome: unknown = 'ready') => console.log('[BrowserOverlayPlugin] warm-up:', outcome);
    view.connectToService?.(() => view.warmUp?.(log, log), log);
  },

  /** Resolves when nothing lies over the app any more. */
  close(): Promise<void> {
    return new Promise((resolve) => {
      if (inAppBrowser) {
        inAppBrowser.addEventListener('exit', () => resolve());
        inAppBrowser.close();
      } else if (native.browserView) native.browserView.hide(resolve, resolve);
      else resolve();
    });
  },
};

/** Opens a page that is not the app's: over the app on a phone, which tells when it has closed, else in a tab of its own. */
export const openOutside = (url: string, onClosed: () => void = () => undefined) => {
  const openWindow = () => window.open(url, '_blank', 'location=yes');
  if (!isPhone()) openWindow();
  else {
    BrowserOverlayPlugin.open(url, (event) => {
      if (event === 'closed') onClosed();
      if (event === 'notavailable' || event === 'error') openWindow();
    });
  }
};
