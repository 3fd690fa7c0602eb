/*
 * Checks when a newer version is offered, what the popup does then, and how the offer shares the
 * screen with other popups. A fake server answers the request for the version document. Requests
 * for popups are collected, and they are also drawn once a test registers the popup manager. The
 * update manager is one object for all the tests and remembers an open offer, so each test has to
 * end by cancelling its popups.
 */
import $ from 'jquery';
import { native } from 'site/js/native/native';
import { popupviewmanager } from 'site/js/utils/managers/PopupViewManager';
import { transitionmanager } from 'site/js/utils/managers/TransitionManager';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import type { PopupRequest } from 'site/js/views/BasePopupView';
import { format } from 'site/nls/format';
import { common } from 'site/nls/i18n';
import { fakeServer } from 'tests/fakeServer';
import { askedPopups } from 'tests/popups';
import { beforeEach, describe, expect, it, onTestFinished, vi } from 'vitest';
import { updatemanager } from './UpdateManager';
import 'site/packages/forceUpdate/views/UpdatePopupView';

const appUrl = 'https://lottery.example/app.apk';
let popups: PopupRequest[];

beforeEach(() => {
  popups = askedPopups();
  document.documentElement.dataset.appVersion = '2.9.0';
  onTestFinished(() => {
    delete document.documentElement.dataset.appVersion;
    // Tells the update manager that the offer is over; otherwise the next optional one would be
    // held back as a repeat.
    for (const { cancelCallback } of popups) cancelCallback?.();
  });
});

// Each row gives the version, the action, the popups expected and, if need be, another address.
// '2.10.0' is newer than the installed 2.9.0 although it sorts lower as text, and 'soon' is no
// version to offer. A missing or unknown action makes the update required, without an
// installation. A store address will do for opening but not for installing, and other schemes than
// https and the two stores are turned down.
it.each([
  ['2.9.0', undefined, []],
  ['2.8.12', undefined, []],
  ['soon', undefined, []],
  ['2.10.0', undefined, [{ installs: false, required: true }]],
  ['2.9.1', 'SOMETHING_ELSE', [{ installs: false, required: true }]],
  ['3.0', 'OPTIONAL_OPEN_WEBPAGE', [{ installs: false, required: false }]],
  ['3.0', 'REQUIRED_DOWNLOAD_AND_INSTALL', [{ installs: true, required: true }]],
  ['3.0', 'REQUIRED_OPEN_WEBPAGE', [], ''],
  ['3.0', 'REQUIRED_OPEN_WEBPAGE', [], 'http://lottery.example/'],
  ['3.0', 'REQUIRED_OPEN_WEBPAGE', [{ installs: false }], 'market://details?id=app'],
  ['3.0', 'OPTIONAL_OPEN_WEBPAGE', [{ installs: false }], 'itms-apps://apps.example/app'],
  ['3.0', 'OPTIONAL_OPEN_WEBPAGE', [], 'intent://details#Intent;end'],
  ['3.0', 'REQUIRED_OPEN_WEBPAGE', [], 'javascript:alert()//https://'],
  ['3.0', 'REQUIRED_DOWNLOAD_AND_INSTALL', [], 'market://details?id=app'],
])('for version %s and the action %s it asks for %o', async (version, action, expected, address = appUrl) => {
  vi.useFakeTimers();
  fakeServer({ 'GET ': { body: { version, appUrl: address, action } } });
  const checked = updatemanager.checkForUpdate();
  // `checkForUpdate` does not wait for the offer it starts, so the clock has to pass the 100ms
  // pause before the popups are read.
  await vi.advanceTimersByTimeAsync(1000);
  await checked;
  expect(popups).toMatchObject(expected);
});

it('keeps a required update on screen, also when it cannot be installed at first', async () => {
  // Fails at the first attempt and succeeds at the second, so one test covers both the error and
  // the retry.
  const install = vi.fn(async () => undefined).mockRejectedValueOnce(new Error('no space left'));
  native.packageInstaller = {
    async download(url, onProgress) {
      expect(url).toBe(appUrl);
      // 30 of 40 makes the 75 percent expected at the end.
      onProgress({ lengthComputable: true, loaded: 30, total: 40 });
      return 'file';
    },
    install,
  };
  fakeServer({ 'GET ': { body: { version: '3.0', appUrl, action: 'REQUIRED_DOWNLOAD_AND_INSTALL' } } });
  popupviewmanager.registerEvents();
  await updatemanager.checkForUpdate();
  await vi.waitFor(() => expect($('#updateNow:visible')).toHaveLength(1));
  // Markup in the texts has to be drawn as markup, so no tag may be left among the words.
  expect($('#updateForm').text()).not.toMatch(/<\/?\w/);

  // Neither Escape nor another popup may push a required update aside; the click below needs its
  // button still in place.
  document.body.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape', bubbles: true }));
  messagebus.publish(EVENTS.OPEN_POPUP, { popupClass: 'alert', data: { header: 'Other' } });
  expect($('#updateLater')).toHaveLength(0);

  $('#updateNow').trigger('click');
  await vi.waitFor(() => expect($('#updateStatus').text()).toBe(common.updateErrorMessage));
  // The form is hidden during an attempt and returns after the failure, so the button can be seen
  // again.
  $('#updateNow:visible').trigger('click');
  await vi.waitFor(() => expect(install).toHaveBeenCalledTimes(2));
  expect($('#updateStatus').text()).toBe(`75${common.updatePopupStatusLoaded}`);
});

it('leaves a store to the system', async () => {
  document.documentElement.dataset.platform = 'iOS';
  onTestFinished(() => {
    delete document.documentElement.dataset.platform;
  });
  const openWindow = vi.spyOn(window, 'open').mockReturnValue(null);
  const store = 'itms-apps://apps.example/app';
  fakeServer({ 'GET ': { body: { version: '3.0', appUrl: store, action: 'OPTIONAL_OPEN_WEBPAGE' } } });
  popupviewmanager.registerEvents();
  await updatemanager.checkForUpdate();
  await vi.waitFor(() => expect($('#updateNow:visible')).toHaveLength(1));
  $('#updateNow').trigger('click');
  // An https page would go to the overlay on iOS, but an address with another scheme goes to
  // `window.open`.
  expect(openWindow.mock.calls).toEqual([[store, '_system']]);
});

// An alert is open from the start of each test. Optional offers have to wait for it and then for
// 2000ms of calm, which fake timers make quick.
describe('while another popup is open', () => {
  const checkFor = async (action: string) => {
    fakeServer({ 'GET ': { body: { version: '3.0', appUrl, action } } });
    const checked = updatemanager.checkForUpdate();
    await vi.advanceTimersByTimeAsync(1000);
    await checked;
  };
  const tell = (header: string) => messagebus.publish(EVENTS.OPEN_POPUP, { popupClass: 'alert', data: { header } });
  // Reads the title of the popup that is not hidden from screen readers, or gives an empty text
  // when none is open.
  const shown = () => $('.popup:not([aria-hidden]) h3').text();
  const offer = format(common.updatePopupTitle, '3.0');

  beforeEach(() => {
    vi.useFakeTimers();
    popupviewmanager.registerEvents();
    tell('Your last order');
  });

  it('offers a newer version once all is read, and once', async () => {
    await checkFor('OPTIONAL_OPEN_WEBPAGE');
    // Two offers now wait for the alert, and just one of them may lead to a popup.
    await checkFor('OPTIONAL_OPEN_WEBPAGE');
    expect(shown()).toBe('Your last order');
    $('#closeButton').trigger('click');
    // Half of the calm, so the next alert arrives in time to make the offer wait again.
    await vi.advanceTimersByTimeAsync(1000);
    tell('Something else');
    // Far longer than the calm: the offer waits for the popup to close, not for time to pass.
    await vi.advanceTimersByTimeAsync(10_000);
    expect(shown()).toBe('Something else');
    $('#closeButton').trigger('click');
    await vi.waitFor(() => expect(shown()).toBe(offer));

    // The offer on screen has no answer yet, so this check must not queue a second one behind it.
    await checkFor('OPTIONAL_OPEN_WEBPAGE');
    $('#updateLater').trigger('click');
    await vi.advanceTimersByTimeAsync(10_000);
    expect(shown()).toBe('');
  });

  it('offers it once, also when the app looks again while a popup is on its way', async () => {
    $('#closeButton').trigger('click');
    // The running transition keeps the next alert from being drawn, so both checks below happen
    // while it is on its way.
    transitionmanager.startPageTransition();
    tell('Something else');
    await checkFor('OPTIONAL_OPEN_WEBPAGE');
    await checkFor('OPTIONAL_OPEN_WEBPAGE');
    transitionmanager.endPageTransition();
    await vi.waitFor(() => expect(shown()).toBe('Something else'));
    $('#closeButton').trigger('click');
    await vi.waitFor(() => expect(shown()).toBe(offer));
    $('#updateLater').trigger('click');
    // Gives the view of a second popup time to load, so that a repeated offer would be noticed.
    await vi.dynamicImportSettled();
    expect(shown()).toBe('');
  });

  it('insists on a required one at once', async () => {
    await checkFor('REQUIRED_OPEN_WEBPAGE');
    // Nobody closes the alert here; a required offer skips the wait and lands on top of it.
    await vi.waitFor(() => expect(shown()).toBe(offer));
  });
});

it('installs nothing that came over an open line', async () => {
  const download = vi.fn();
  native.packageInstaller = { download, install: vi.fn() };
  // Version 1.0 is older, so no popup is asked for, yet the document is noted all the same. Its
  // http address is what the download has to refuse.
  fakeServer({ 'GET ': { body: { version: '1.0', appUrl: appUrl.replace('https', 'http') } } });
  await updatemanager.checkForUpdate();
  await expect(updatemanager.downloadAndInstallUpdate(() => undefined)).rejects.toThrow();
  expect(download).not.toHaveBeenCalled();
});
