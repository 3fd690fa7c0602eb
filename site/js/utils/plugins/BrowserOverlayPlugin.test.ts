/*
 * Checks which browser a page opens in and what the caller hears, against fakes that `phoneWith`
 * puts on the shared `native` object. The fakes and `hear` both write to `seen`, so one array
 * holds openings and events in order. The fake `isAvailable` answers at once, which lets a test
 * look at the result straight after `open`.
 */
import { native } from 'site/js/native/native';
import type { InAppBrowser } from 'site/js/native/shell';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { beforeEach, expect, it, vi } from 'vitest';
import { BrowserOverlayPlugin, type OverlayCallback, openOutside } from './BrowserOverlayPlugin';

const url = 'https://partner.example/';
/** What was opened and what the caller heard, in order. */
let seen: string[];
const hear: OverlayCallback = (event) => seen.push(event);

class FakeInAppBrowser extends EventTarget {
  tell(event: string, address = url) {
    this.dispatchEvent(Object.assign(new Event(event), { url: address }));
  }

  /** Like the phone's, it is gone only after the call has returned. */
  close() {
    queueMicrotask(() => this.tell('exit'));
  }
}

const phoneWith = ({ systemBrowser }: { systemBrowser: boolean }) => {
  const browser = new FakeInAppBrowser();
  native.inAppBrowser = {
    open() {
      seen.push('in-app browser');
      return browser as unknown as InAppBrowser;
    },
  };
  native.browserView = {
    isAvailable: (answer) => answer(systemBrowser),
    show: () => seen.push('system browser'),
    hide: (done) => done?.(),
  };
  return browser;
};

beforeEach(() => {
  seen = [];
  // Vitest runs the returned function after the test, so no platform leaks into the next one.
  return () => delete document.documentElement.dataset.platform;
});

// On iOS only the major number counts: '10.3' parses to 10, below the 11 that the system browser
// needs, while Android is not held to a version.
it.each([
  ['iOS', '10.3', true, 'in-app browser'],
  ['iOS', '11.0', true, 'system browser'],
  ['Android', '8', true, 'system browser'],
  ['Android', '8', false, 'in-app browser'],
])('on %s %s, with the system browser available: %s, it opens the %s', (platform, version, isAvailable, expected) => {
  document.documentElement.dataset.platform = platform;
  native.device = { platform, version, model: '' };
  phoneWith({ systemBrowser: isAvailable });
  BrowserOverlayPlugin.open(url, hear);
  expect(seen).toEqual([expected]);
});

it('says so where there is nothing to open a page with', async () => {
  BrowserOverlayPlugin.open(url, hear);
  expect(seen).toEqual(['notavailable']);
  // The plugin still holds the page that the last case above opened. Closing it here clears that,
  // and its late 'closed' event comes after the check on `seen`.
  await BrowserOverlayPlugin.close();
});

it('opens a page outside in a window where the phone has no plugin for it', () => {
  document.documentElement.dataset.platform = 'iOS';
  const openWindow = vi.spyOn(window, 'open').mockReturnValue(null);
  openOutside(url);
  expect(openWindow.mock.calls).toMatchObject([[url, '_blank', 'location=yes']]);
});

it('opens a page outside in a window where the system browser fails to show it', () => {
  document.documentElement.dataset.platform = 'Android';
  phoneWith({ systemBrowser: true });
  // The third argument is the failure callback; the 'error' event it leads to makes `openOutside`
  // fall back to a window.
  Object.assign(native.browserView ?? {}, { show: (_page: object, _done: () => void, failed: () => void) => failed() });
  const openWindow = vi.spyOn(window, 'open').mockReturnValue(null);
  openOutside(url);
  expect(openWindow).toHaveBeenCalledOnce();
});

it('leaves the partner for the rewards page, and tells once that it has closed', async () => {
  const browser = phoneWith({ systemBrowser: false });
  const links: string[] = [];
  messagebus.subscribe(EVENTS.CLOSE_CASHIER_APP, links, (link) => links.push(link));
  BrowserOverlayPlugin.open(url, hear);
  browser.tell('customscheme', 'app://Something Else');
  browser.tell('customscheme', 'app://My Rewards');
  // The rewards link has already closed the page, so this call only hides the system view. The
  // browser's own 'exit' comes before the await ends and finds the page forgotten, so 'closed' is
  // not told twice.
  await BrowserOverlayPlugin.close();
  expect(seen).toEqual(['in-app browser', 'closed']);
  expect(links).toEqual(['app://My Rewards']);
});

it('is closed when the browser has gone', async () => {
  phoneWith({ systemBrowser: false });
  BrowserOverlayPlugin.open(url, hear);
  await BrowserOverlayPlugin.close();
  expect(seen).toEqual(['in-app browser', 'closed']);
});

// Depends on `mobileconfig.useCustomViewTab` being on, as `warmUp` does nothing otherwise.
it('starts the system browser beforehand, once it is connected', () => {
  phoneWith({ systemBrowser: true });
  Object.assign(native.browserView ?? {}, {
    connectToService: (done: () => void) => {
      seen.push('connected');
      done();
    },
    warmUp: () => seen.push('warm'),
  } satisfies Partial<typeof native.browserView>);
  BrowserOverlayPlugin.warmUp();
  expect(seen).toEqual(['connected', 'warm']);
});
