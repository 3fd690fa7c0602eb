import { mobileconfig } from 'site/config/MobileConfig';
import { native } from 'site/js/native/native';
import { isAndroid, isIos, isPhone } from 'site/js/native/platform';
import type { InAppBrowser, OverlayEvent } from 'site/js/native/shell';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';

export type OverlayCallback = (event: OverlayEvent | 'error' | 'notavailable', reason?: unknown) => void;

/** From this version on iOS shares the player's cookies with the system's browser. */
const firstIos = 11;

/** The page that lies over the app. The system's browser has no `browser` of ours. */
let shown: { url: string; browser?: InAppBrowser } | undefined;

const originOf = (address: string) => Object.assign(document.createElement('a'), { href: address }).origin;

const openInApp = (url: string, callback: OverlayCallback, options = 'location=no') => {
  const browser = native.inAppBrowser?.open(url, '_blank', options);
  if (!browser) return callback('notavailable');
  const page = { url, browser };
  shown = page;
  const onClosed = () => {
    if (shown !== page) return;
    shown = undefined;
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

const openInSystem = (url: string, callback: OverlayCallback) => {
  const page = { url };
  shown = page;
  const forget = () => {
    if (shown === page) shown = undefined;
  };
  native.browserView?.show(
    page,
    ({ event }) => {
      if (event === 'closed') forget();
      callback(event);
    },
    (reason) => {
      console.log('KO: ', reason);
      forget();
      callback('error', reason);
    },
  );
};

/** Shows web pages over the app: in the system's browser where it can, else in one inside the app. */
export const BrowserOverlayPlugin = {
  open(url: string, callback: OverlayCallback = () => undefined) {
    const view = native.browserView;
    if (!view) return callback('notavailable');
    const isRecent = isAndroid() || (isIos() && Number.parseInt(native.device?.version ?? '', 10) >= firstIos);
    view.isAvailable(
      (available) => {
        if (available && isRecent) openInSystem(url, callback);
        else openInApp(url, callback);
      },
      () => openInApp(url, callback),
    );
  },

  /** Inside the app also where the system's browser could, with the page's address in sight. */
  openInApp(url: string, callback: OverlayCallback) {
    openInApp(url, callback, 'location=yes');
  },

  /** What lies over the app was opened at the address's own site; it may have led on since. */
  showsSiteOf: (address: string) => shown !== undefined && originOf(shown.url) === originOf(address),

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
      const browser = shown?.browser;
      if (browser) {
        browser.addEventListener('exit', () => resolve());
        browser.close();
        return;
      }
      shown = undefined;
      if (native.browserView) native.browserView.hide(resolve, resolve);
      else resolve();
    });
  },
};

/** Opens a window that cannot lead the app's own elsewhere. */
export const openWindow = (url: string) => {
  const opened = window.open(url, '_blank', 'location=yes');
  if (opened) opened.opener = null;
};

/** Opens a page that is not the app's: over the app on a phone, which tells when it has closed, else in a tab of its own. */
export const openOutside = (url: string, onClosed: () => void = () => undefined) => {
  if (!isPhone()) openWindow(url);
  else {
    BrowserOverlayPlugin.open(url, (event) => {
      if (event === 'closed') onClosed();
      if (event === 'notavailable' || event === 'error') openWindow(url);
    });
  }
};
