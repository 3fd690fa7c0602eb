import $ from 'jquery';
import { PushNotificationToastTmpl } from 'site/js/templates/PushNotificationToastTmpl';
import { PushToastTmpl } from 'site/js/templates/PushToastTmpl';
import { html } from 'site/js/utils/common/html';
import { type InlineMessage, MessageNotifier } from './MessageNotifier';

/** Waits for the page that calls `showQueueMessages`: "page" stands in its bar, anything else is an alert. */
interface PageMessage extends InlineMessage {
  type?: 'page' | 'alert';
  title?: string;
  redirectUrl?: string;
}

/** Waits for its turn as a toast; the texts come from outside. */
interface PushMessage {
  title: string;
  body: string;
}

const isPush = (record: PageMessage | PushMessage): record is PushMessage => 'body' in record;

/** The notifier of the whole app, on the bar at the top of the page. */
class GlobalMessageNotifier extends MessageNotifier {
  #pages: PageMessage[] = [];
  #pushes: PushMessage[] = [];
  #pendingNotifications = 0;
  #pendingToast?: Element;

  queueMessage(record: PageMessage | PushMessage) {
    if (isPush(record)) this.#pushes.push(record);
    else this.#pages.push(record);
  }

  /** Empties the bar for the next page. Push toasts stay until the player has closed them. */
  clearMessages() {
    $(this.selector).children(':not([data-qb-selector="pushToast"])').remove();
  }

  clearQueueMessages() {
    this.#pages = [];
  }

  showQueueMessages() {
    for (const record of this.#pages) if (record.type === 'page') this.show(record);
    this.#showAlerts(this.#pages.filter(({ type }) => type !== 'page'));
  }

  /** One push toast at a time: closing it shows the next, and last how many notifications are pending. */
  showToastChainedNotification() {
    if (this.container?.querySelector('[data-qb-selector="pushToast"]:not(.slide-out-up)')) return;
    const next = this.#pushes.shift();
    if (next) this.showToast(PushNotificationToastTmpl(next), () => this.showToastChainedNotification());
    else if (this.#pendingNotifications) this.#showPendingNotifications();
  }

  /** Counts the notifications that came since the player last closed their number. */
  showPushToast() {
    this.#pendingNotifications += 1;
    this.#pendingToast?.remove();
    this.showToastChainedNotification();
  }

  #showPendingNotifications() {
    const count = this.#pendingNotifications;
    const message = html`You have <b>${count}</b> pending ${count === 1 ? 'notification' : 'notifications'}. <br><a href="#myTickets">View now</a>`;
    this.#pendingToast = this.showToast(PushToastTmpl({ message }), () => {
      this.#pendingNotifications = 0;
      this.showToastChainedNotification();
    });
  }

  /** One after another, as only one popup is open at a time. */
  #showAlerts([next, ...others]: PageMessage[]) {
    if (next) this.showAlert(next.message, next.title, next.redirectUrl, () => this.#showAlerts(others));
  }
}

export const globalmessagenotifier = new GlobalMessageNotifier('#globalMessageBar');
