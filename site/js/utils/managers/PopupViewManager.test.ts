/*
 * Drives the popup manager from outside: requests go over the message bus, keys and clicks go to
 * the document, and the titles on screen tell the outcome. The tests cover which popup wins when
 * several are asked for, what a page change does to one on its way, where the focus goes, and how
 * failures are reported. An expectation without `waitFor` is deliberate where a popup must open or
 * close synchronously.
 */
import Backbone from 'backbone';
import $ from 'jquery';
import { html } from 'site/js/utils/common/html';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import type { PopupRequest } from 'site/js/views/BasePopupView';
import { BaseView } from 'site/js/views/BaseView';
import { beforeEach, describe, expect, it, onTestFinished, vi } from 'vitest';
import { popupviewmanager } from './PopupViewManager';
import { transitionmanager } from './TransitionManager';
import 'site/packages/player/views/PlayerUpgradeTokenPopupView';

const open = (header: string, options: object = {}) =>
  messagebus.publish(EVENTS.OPEN_POPUP, { popupClass: 'alert', data: { header }, ...options });
/**
 * Reads all titles, so two popups on screen at once would show up as two entries.
 */
const shown = () =>
  $('[data-qb-selector=popupContainer] h3')
    .toArray()
    .map((title) => title.textContent);
const press = (key: string) => document.body.dispatchEvent(new KeyboardEvent('keydown', { key, bubbles: true }));

beforeEach(() => {
  // Silences the report of a popup that cannot be opened, and lets a test wait for it.
  vi.spyOn(console, 'error').mockReturnValue();
  popupviewmanager.registerEvents();
});

it('shows one popup at a time, the last one asked for', async () => {
  const cancelCallback = vi.fn();
  open('first', { cancelCallback });
  expect(shown()).toEqual(['first']);
  open('second');
  // The first popup is told at once that it is closed, while the second waits until it has been
  // removed.
  expect(cancelCallback).toHaveBeenCalledOnce();
  await vi.waitFor(() => expect(shown()).toEqual(['second']));
  // With `forceClose: false` the request closes nothing and waits for the current popup to be
  // removed.
  open('patient', { forceClose: false });
  expect(shown()).toEqual(['second']);
  $('#closeButton').trigger('click');
  await vi.waitFor(() => expect(shown()).toEqual(['patient']));
});

it('lets every other popup go before one that waits, also while that is on its way', async () => {
  transitionmanager.startPageTransition();
  // The page transition holds this one before it reaches the screen, so the next request can
  // overtake it. It then asks again, and waits behind each popup that it finds there.
  open('patient', { forceClose: false });
  open('first');
  transitionmanager.endPageTransition();
  await vi.waitFor(() => expect(shown()).toEqual(['first']));
  open('second');
  await vi.waitFor(() => expect(shown()).toEqual(['second']));
  $('#closeButton').trigger('click');
  await vi.waitFor(() => expect(shown()).toEqual(['patient']));
});

it.each([
  ['takes the place of', ['alert', 'newer version']],
  ['keeps back', ['newer version', 'alert']],
])('leads on from a page that has failed when another popup %s its alert', async (_, order) => {
  Backbone.history.start({ silent: true });
  // The fragment has to differ from '#menu', or the check below would pass without any navigation.
  navutils.redirect('#failing');
  await new (class extends BaseView {})().changePage();
  for (const name of order) {
    // Whether the alert is closed by the required popup or never gets on screen, its request ends
    // and the app moves on to '#menu'.
    if (name === 'alert') globalmessagenotifier.showError(new Error('no answer'), '#menu');
    else open(name, { required: true });
  }
  await vi.waitFor(() => expect(location.hash).toBe('#menu'));
  expect(shown()).toEqual(['newer version']);
});

it('waits for the page that comes, and drops what else is asked for meanwhile', async () => {
  const cancelCallback = vi.fn();
  transitionmanager.startPageTransition();
  open('first');
  open('second', { cancelCallback });
  // Dropped at once, not when the transition ends, so its caller is not left waiting.
  expect(cancelCallback).toHaveBeenCalledOnce();
  expect(shown()).toEqual([]);
  transitionmanager.endPageTransition();
  await vi.waitFor(() => expect(shown()).toEqual(['first']));
  // The alert is not required, so it stays only because it holds an element with this id.
  messagebus.publish(EVENTS.FORCE_CURRENT_POPUP_TO_CLOSE, { skipPopupId: 'updatePopup' });
  expect(shown()).toEqual(['first']);
});

it('lets a required popup wait for its turn', async () => {
  transitionmanager.startPageTransition();
  open('first');
  open('required', { required: true });
  // Both required requests wait for the first to finish opening. The earlier one then takes its
  // place, and the later one waits until that is removed.
  open('required too', { required: true });
  transitionmanager.endPageTransition();
  await vi.waitFor(() => expect(shown()).toEqual(['required']));
  $('#closeButton').trigger('click');
  await vi.waitFor(() => expect(shown()).toEqual(['required too']));
});

describe('while a popup is on its way', () => {
  // Shared by the tests of this block, hence cleared before each.
  const cancelCallback = vi.fn();

  beforeEach(() => {
    cancelCallback.mockClear();
    Backbone.history.start({ silent: true });
    navutils.redirect('#asking');
    transitionmanager.startPageTransition();
  });

  it('gives it up when the player leaves the page, and makes room for the next one', async () => {
    open('first', { cancelCallback });
    // The pending popup belongs to '#asking', so this change of fragment frees its place for the
    // second.
    navutils.redirect('#next');
    open('second');
    transitionmanager.endPageTransition();
    await vi.waitFor(() => expect(shown()).toEqual(['second']));
    expect(cancelCallback).toHaveBeenCalledOnce();
  });

  it.each([
    ['a page that only led on', {}, { replace: true }],
    ['any page, when it is required', { required: true }, {}],
  ])('opens it over the page behind %s', async (_, request, way) => {
    open('first', request);
    // With `replace` the pending popup is handed on to the new fragment; a required one needs no
    // such help.
    navutils.redirect('#next', way);
    transitionmanager.endPageTransition();
    await vi.waitFor(() => expect(shown()).toEqual(['first']));
  });
});

it.each(['', 'Android'])('holds the focus while it is open and gives it back (%s)', (platform) => {
  document.documentElement.dataset.platform = platform;
  // The attribute sits on the document and would otherwise carry over into later tests.
  onTestFinished(() => {
    delete document.documentElement.dataset.platform;
  });
  const button = $('<button>').appendTo('#pageContent').trigger('focus')[0];
  open('title');
  expect(document.activeElement?.textContent).toBe('title');
  // The page behind must not be able to take the focus while the popup is open.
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
  // With an empty title the focus goes to the body text, so that a screen reader still has
  // something to read.
  expect(document.activeElement?.textContent).toBe('Log out?');
});

it('leaves the focus on the page that came while it was open', () => {
  const opener = $('<button>').appendTo('#pageContent').trigger('focus');
  open('title');
  // With its opener gone the popup has nothing to give the focus back to, and must not take it
  // from the new page.
  opener.remove();
  const page = new (class extends BaseView {
    override render() {
      return this.renderTemplate(html`<h1>Next page</h1>`);
    }
  })();
  void page.changePage();
  press('Escape');
  expect(document.activeElement?.textContent).toBe('Next page');
});

it('lets nothing take the place of a required popup', () => {
  open('required', { required: true });
  // Three ways to get rid of it are tried: another request, the Escape key and a forced close.
  open('other');
  press('Escape');
  messagebus.publish(EVENTS.FORCE_CURRENT_POPUP_TO_CLOSE);
  expect(shown()).toEqual(['required']);
});

it('tells the player when the popup of a feature cannot be opened', async () => {
  const cancelCallback = vi.fn();
  // The cast hides that the request carries no data for its popup, which makes the opening fail.
  const broken = { popupClass: 'playerUpgradeToken', cancelCallback } as unknown as PopupRequest;
  messagebus.publish(EVENTS.OPEN_POPUP, broken);
  await vi.waitFor(() => expect(shown()).toEqual(['Error']));
  expect(cancelCallback).toHaveBeenCalledOnce();
});

it('opens the next popup after one that failed', async () => {
  const template = () => {
    throw new Error('broken');
  };
  open('broken', { template });
  await vi.waitFor(() => expect(console.error).toHaveBeenCalled());
  // Opens synchronously, which shows that the failed popup has left its place free.
  open('next');
  expect(shown()).toEqual(['next']);
});

it('answers a question once, and stays a moment', () => {
  vi.useFakeTimers();
  const confirmCallback = vi.fn();
  messagebus.publish(EVENTS.OPEN_POPUP, { popupClass: 'confirm', data: { header: 'Sure?' }, confirmCallback });
  // The second click falls into the moment in which the popup is still visible but already
  // answered.
  $('#confirmButton').trigger('click').trigger('click');
  expect(confirmCallback).toHaveBeenCalledOnce();
  expect(shown()).toEqual(['Sure?']);
  vi.advanceTimersByTime(1000);
  expect(shown()).toEqual([]);
});

it('leaves as it came, and is out of reach at once', async () => {
  $('<style>').text('.popup { opacity: 0; transition: opacity 50ms } .popup.in { opacity: 1 }').appendTo('body');
  open('leaving');
  // The fade-in has to be over first, so that closing starts from a fully visible popup.
  await vi.waitFor(() => expect($('.popup').css('opacity')).toBe('1'));
  press('Escape');
  // It no longer counts as open while its fade-out still runs.
  expect(popupviewmanager.isPopupOpen()).toBe(false);
  expect($('.popup:not(.in)').children().prop('inert')).toBe(true);
  // Until then it keeps a second tap from the page.
  expect($(document.elementFromPoint(9, 9) ?? []).is('.popup')).toBe(true);
  await vi.waitFor(() => expect(shown()).toEqual([]));
});
