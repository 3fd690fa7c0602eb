import { mobileapp } from 'site/js/bootstrap/namespace';
import { elementFrom } from 'site/js/utils/common/dom';
import { clean, html, type Markup } from 'site/js/utils/common/html';
import { removeAfterMotion } from 'site/js/utils/common/motion';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import type { ConfirmOptions } from 'site/js/views/BaseConfirmPopupView';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import { EVENTS, messagebus } from './MessageBus';
import { UserError } from './UserError';

declare module 'site/js/bootstrap/namespace' {
  interface MobileApp {
    /** While the maintenance or the no-network page is on screen, failures of requests open no alerts over it. */
    suppressAlertNotifications?: boolean;
  }
}

const silentModes = new Set<string>();

/** Alerts are heard again when the last mode that silences them has ended. */
export const silenceAlerts = (mode: string, on: boolean) => {
  if (on) silentModes.add(mode);
  else silentModes.delete(mode);
  mobileapp.suppressAlertNotifications = silentModes.size > 0;
};

/** Text of our bundles may hold markup; what comes from elsewhere is escaped by who hands it in. */
export type Message = string | Markup;

export interface InlineMessage {
  message: Message;
  classes?: string;
}

type AlertClass = 'alert' | 'info' | 'alertLoginImprovements';

/**
 * Leads on at once where no page is on screen, as after a link: another popup may take the alert's place, and then nobody
 * closes it. Gives what is left for its end.
 */
const leadToPage = (route?: string) => {
  if (!route || mobileapp.callbacks.prev || route === navutils.getCurrentRoute()) return route;
  navutils.redirect(route, { replace: true });
  return undefined;
};

/** Tells the player things: in a bar on the page, or in a popup. */
export class MessageNotifier {
  /** The bar is looked up when it is needed: the page may not be there yet. */
  constructor(readonly selector: string) {}

  get container() {
    return document.querySelector(this.selector);
  }

  show(record?: InlineMessage) {
    if (!record) return;
    const message = elementFrom(html`
      <div class="alert in ${record.classes}">
        <div class="alert__text">${clean(record.message)}</div>
        <button type="button" class="alert__close" aria-label="Close message">${icon('x')}</button>
      </div>`);
    message.querySelector('.alert__close')?.addEventListener('click', () => {
      message.classList.remove('in');
      void removeAfterMotion(message);
    });
    this.container?.append(message);
  }

  /** Slides a toast in; its "#messageNotifierClose" slides it out again, as does a link in it. */
  showNotification<M>(message: M | undefined, template: (parameters: { message: M }) => Markup) {
    if (message) this.showToast(template({ message }));
  }

  showAlert(message: Message, title?: Message, redirectUrl?: string, callback?: () => void) {
    this.#openAlert('alert', message, title, redirectUrl, callback);
  }

  /** Tells the player that something failed, and why where that is known. */
  showError(error: unknown, redirectUrl?: string) {
    const title = error instanceof UserError ? error.title : undefined;
    this.showAlert(UserError.textOf(error), title ?? common.failureCallbackGenericTitle, redirectUrl);
  }

  showInfo(message: Message, title?: Message, redirectUrl?: string, callback?: () => void) {
    this.#openAlert('info', message, title, redirectUrl, callback);
  }

  showAlertLoginImprovements(message: Message, title?: Message, redirectUrl?: string, callback?: () => void) {
    this.#openAlert('alertLoginImprovements', message, title, redirectUrl, callback);
  }

  showTooltip(message: Message, title?: Message) {
    messagebus.publish(EVENTS.OPEN_POPUP, { popupClass: 'infoTooltip', data: { header: title, body: message } });
  }

  showConfirmPopup(options: ConfirmOptions) {
    messagebus.publish(EVENTS.OPEN_POPUP, { popupClass: 'confirm', ...options });
  }

  protected showToast(markup: Markup, onClose?: () => void) {
    const toast = elementFrom(markup);
    toast.classList.add('slide-in-down');
    const close = () => {
      toast.classList.replace('slide-in-down', 'slide-out-up');
      void removeAfterMotion(toast);
      onClose?.();
    };
    for (const control of toast.querySelectorAll('#messageNotifierClose, a')) control.addEventListener('click', close);
    this.container?.append(toast);
    return toast;
  }

  #openAlert(popupClass: AlertClass, body: Message, header?: Message, redirectUrl?: string, callback?: () => void) {
    if (mobileapp.suppressAlertNotifications) {
      console.log('alerts suppressed');
      return;
    }
    const wayOn = leadToPage(redirectUrl);
    const page = navutils.getCurrentRoute();
    let isClosedByHand = false;
    const closeCallback = () => {
      isClosedByHand = true;
      navutils.redirect(wayOn);
      callback?.();
    };
    // Another popup may take its place, or keep it from opening. Whatever else ends it leads on by itself, at once.
    const leadOnUnread = () => {
      if (isClosedByHand || wayOn === page || navutils.getCurrentRoute() !== page) return;
      navutils.redirect(wayOn, { replace: true });
    };
    const cancelCallback = () => queueMicrotask(leadOnUnread);
    messagebus.publish(EVENTS.OPEN_POPUP, { popupClass, data: { header, body }, closeCallback, cancelCallback });
  }
}
