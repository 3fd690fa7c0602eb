import $ from 'jquery';
import { html } from 'site/js/utils/common/html';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import type { PopupRequest } from 'site/js/views/BasePopupView';
import { BaseView } from 'site/js/views/BaseView';
import { beforeEach, expect, it, onTestFinished, vi } from 'vitest';
import { popupviewmanager } from './PopupViewManager';
import { transitionmanager } from './TransitionManager';

const open = (header: string, options: object = {}) =>
  messagebus.publish(EVENTS.OPEN_POPUP, { popupClass: 'alert', data: { header }, ...options });
const shown = () =>
  $('[data-qb-selector=popupContainer] h3')
    .toArray()
    .map((title) => title.textContent);
const press = (key: string) => document.body.dispatchEvent(new KeyboardEvent('keydown', { key, bubbles: true }));

beforeEach(() => {
  vi.spyOn(console, 'error').mockReturnValue();
  popupviewmanager.registerEvents();
});

it('shows one popup at a time, the last one asked for', async () => {
  const cancelCallback = vi.fn();
  open('first', { cancelCallback });
  expect(shown()).toEqual(['first']);
  open('second');
  expect(cancelCallback).toHaveBeenCalledOnce();
  await vi.waitFor(() => expect(shown()).toEqual(['second']));
  open('patient', { forceClose: false });
  expect(shown()).toEqual(['second']);
  $('#closeButton').trigger('click');
  await vi.waitFor(() => expect(shown()).toEqual(['patient']));
});

it('waits for the page that comes, and drops what else is asked for meanwhile', async () => {
  transitionmanager.startPageTransition();
  open('first');
  open('second');
  expect(shown()).toEqual([]);
  transitionmanager.endPageTransition();
  await vi.waitFor(() => expect(shown()).toEqual(['first']));
  messagebus.publish(EVENTS.FORCE_CURRENT_POPUP_TO_CLOSE, { skipPopupId: 'updatePopup' });
  expect(shown()).toEqual(['first']);
});

it.each(['', 'Android'])('holds the focus while it is open and gives it back (%s)', (platform) => {
  document.documentElement.dataset.platform = platform;
  onTestFinished(() => {
    delete document.documentElement.dataset.platform;
  });
  const button = $('<button>').appendTo('#pageContent').trigger('focus')[0];
  open('title');
  expect(document.activeElement?.textContent).toBe('title');
  button?.focus();
  expect(document.activeElement).not.toBe(button);
  press('Escape');
  expect(shown()).toEqual([]);
  expect(document.activeElement).toBe(button);
});

it('gives up a question at Escape, also without a close control', () => {
  open('Are you sure?', { popupClass: 'confirm', createElTemplateParams: { showPopupContainerCloseButton: false } });
  expect(shown()).toEqual(['Are you sure?']);
  press('Escape');
  expect(shown()).toEqual([]);
});

it('has a question without a title read out', () => {
  open('', { popupClass: 'confirm', data: { body: 'Log out?' } });
  expect(document.activeElement?.textContent).toBe('Log out?');
});

it('leaves the focus on the page that came while it was open', () => {
  const opener = $('<button>').appendTo('#pageContent').trigger('focus');
  open('title');
  opener.remove();
  const page = new (class extends BaseView {
    override render() {
      return this.renderTemplate(html`<p>Next page</p>`);
    }
  })();
  void page.changePage();
  press('Escape');
  expect(document.activeElement?.textContent).toBe('Next page');
});

it('lets nothing take the place of a required update', async () => {
  const update = { version: '9.0', appUrl: '', installs: false, canWait: false };
  messagebus.publish(EVENTS.OPEN_POPUP, { popupClass: 'update', ...update });
  await vi.waitFor(() => expect(shown()).toHaveLength(1));
  open('other');
  press('Escape');
  messagebus.publish(EVENTS.FORCE_CURRENT_POPUP_TO_CLOSE);
  expect(shown()).toEqual(['New version 9.0 is available!']);
});

it('tells the player when the popup of a feature cannot be opened', async () => {
  const broken = { popupClass: 'playerUpgradeToken' } as PopupRequest;
  messagebus.publish(EVENTS.OPEN_POPUP, broken);
  await vi.waitFor(() => expect(shown()).toEqual(['Error']));
});

it('opens the next popup after one that failed', async () => {
  const template = () => {
    throw new Error('broken');
  };
  open('broken', { template });
  await vi.waitFor(() => expect(console.error).toHaveBeenCalled());
  open('next');
  expect(shown()).toEqual(['next']);
});

it('answers a question once, and stays a moment', () => {
  vi.useFakeTimers();
  const confirmCallback = vi.fn();
  messagebus.publish(EVENTS.OPEN_POPUP, { popupClass: 'confirm', data: { header: 'Sure?' }, confirmCallback });
  $('#confirmButton').trigger('click').trigger('click');
  expect(confirmCallback).toHaveBeenCalledOnce();
  expect(shown()).toEqual(['Sure?']);
  vi.advanceTimersByTime(1000);
  expect(shown()).toEqual([]);
});
