/*
 * Checks how the app-wide notifier shares out the bar and the popups. Toasts and page messages are
 * read from the bar as plain text, while popup requests are caught from the message bus in a list,
 * where a test ends an alert by calling the callback that came with it. The notifier is one shared
 * object with queues and a count of its own, so a toast left open or a count left standing would
 * change what a later step shows.
 */
import Backbone from 'backbone';
import $ from 'jquery';
import { mobileapp } from 'site/js/bootstrap/namespace';
import type { PopupRequest } from 'site/js/views/BasePopupView';
import { BaseView } from 'site/js/views/BaseView';
import { beforeEach, expect, it, vi } from 'vitest';
import { globalmessagenotifier } from './GlobalMessageNotifier';
import { EVENTS, messagebus } from './MessageBus';
import { silenceAlerts } from './MessageNotifier';

class Page extends BaseView {}

const bar = () => $('#globalMessageBar').text().replace(/\s+/g, ' ').trim();
const close = () => $('#messageNotifierClose').trigger('click');
let popups: PopupRequest[] = [];

beforeEach(() => {
  popups = [];
  messagebus.subscribe(EVENTS.OPEN_POPUP, popups, (request) => popups.push(request));
});

it('shows push messages one at a time, in their order, and nothing of them as markup', async () => {
  globalmessagenotifier.queueMessage({ title: 'You won', body: '<img src=x>' });
  globalmessagenotifier.queueMessage({ title: 'Jackpot', body: 'grows' });
  globalmessagenotifier.showToastChainedNotification();
  globalmessagenotifier.showToastChainedNotification();
  // Had the body been parsed as markup, the image would add no text and only the title would be
  // read. The second call above changed nothing, because a toast was already open.
  expect(bar()).toBe('You won<img src=x>');
  // A page that shows its own messages takes none of them.
  globalmessagenotifier.clearMessages();
  globalmessagenotifier.showQueueMessages();
  globalmessagenotifier.clearQueueMessages();
  close();
  // The closed toast may still be sliding out beside its successor, so the bar's text settles only
  // after a while.
  await vi.waitFor(() => expect(bar()).toBe('Jackpotgrows'));
  close();
  await vi.waitFor(() => expect(bar()).toBe(''));
  expect(popups).toEqual([]);
});

it('counts the notifications since the player closed the last count', () => {
  for (let push = 0; push < 3; push += 1) globalmessagenotifier.showPushToast();
  expect(bar()).toBe('You have 3 pending notifications. View now');
  close();
  globalmessagenotifier.showPushToast();
  // Closing set the count from 3 back to 0. A new count removes the old toast outright, even one
  // that is still sliding out, so there is nothing to wait for.
  expect(bar()).toBe('You have 1 pending notification. View now');
  // The DOM's own click is needed here: jQuery's trigger does not call it on links, and the toast
  // listens through addEventListener.
  $('#globalMessageBar a')[0]?.click();
  globalmessagenotifier.showPushToast();
  expect(bar()).toBe('You have 1 pending notification. View now');
  close();
});

it('loses no push message to the count of pending notifications, nor the count to a message', async () => {
  globalmessagenotifier.queueMessage({ title: 'You won', body: '' });
  globalmessagenotifier.showToastChainedNotification();
  // The count rises to 1 but gets no toast yet, as the push message holds the bar; closing that
  // message brings the count up.
  globalmessagenotifier.showPushToast();
  expect(bar()).toBe('You won');
  close();
  await vi.waitFor(() => expect(bar()).toBe('You have 1 pending notification. View now'));
  globalmessagenotifier.queueMessage({ title: 'Jackpot', body: '' });
  globalmessagenotifier.showToastChainedNotification();
  close();
  await vi.waitFor(() => expect(bar()).toBe('Jackpot'));
  close();
  await vi.waitFor(() => expect(bar()).toBe(''));
});

it("shows a page's queued messages in the bar or as alerts", () => {
  globalmessagenotifier.queueMessage({ type: 'page', message: 'Saved' });
  globalmessagenotifier.queueMessage({ type: 'alert', message: 'Signed out', title: 'Success' });
  globalmessagenotifier.queueMessage({ type: 'alert', message: 'Come back soon' });
  globalmessagenotifier.showQueueMessages();
  // Emptying the queue does not cut off the second alert: the chain of alerts works on its own
  // filtered list.
  globalmessagenotifier.clearQueueMessages();
  expect(bar()).toContain('Saved');
  expect(popups).toMatchObject([{ popupClass: 'alert', data: { header: 'Success', body: 'Signed out' } }]);
  // Only one popup is open at a time: the next alert waits for its turn.
  const [first] = popups;
  if (first?.popupClass === 'alert') first.closeCallback?.();
  expect(popups[1]).toMatchObject({ data: { body: 'Come back soon' } });
  $('.alert__close').trigger('click');
});

it('goes on when an alert is closed, first to the route, then to the callback; without a page at once', async () => {
  Backbone.history.start({ silent: true });
  // Checking the hash inside the callback proves the order: the route has changed before the
  // callback runs.
  const callback = vi.fn(() => expect(location.hash).toBe('#cart'));
  const closeAlert = () => {
    const alert = popups.pop();
    if (alert?.popupClass === 'alert') alert.closeCallback?.();
  };
  await new Page().changePage();
  globalmessagenotifier.showAlert('Bought', 'Thanks', '#cart', callback);
  expect(location.hash).toBe('');
  closeAlert();
  expect(callback).toHaveBeenCalledOnce();

  // Without a previous page to return to, the route is taken as soon as the alert is requested,
  // and nothing is left for its end.
  mobileapp.callbacks.prev = undefined;
  globalmessagenotifier.showAlert('Failed', 'Alert', '#menu');
  expect(location.hash).toBe('#menu');
  // Moving on before the alert is closed shows that closing it does not lead back to the menu.
  Backbone.history.navigate('faq');
  closeAlert();
  expect(location.hash).toBe('#faq');
});

it('keeps alerts back until the last mode that silences them has ended, but never a question', () => {
  silenceAlerts('maintenance', true);
  silenceAlerts('noNetwork', true);
  silenceAlerts('maintenance', false);
  // One mode is still on, so this alert is dropped, not postponed: it is missing from the list
  // even after the silence ends. The question gets through because confirm popups do not look at
  // the flag.
  globalmessagenotifier.showAlert('Failed');
  globalmessagenotifier.showConfirmPopup({ data: { body: 'Sure?' } });
  silenceAlerts('noNetwork', false);
  expect(mobileapp.suppressAlertNotifications).toBe(false);
  globalmessagenotifier.showInfo('Back again');
  expect(popups.map(({ popupClass }) => popupClass)).toEqual(['confirm', 'info']);
});
