import Backbone, { type Model } from 'backbone';
import $ from 'jquery';
import { mobileconfig } from 'site/config/MobileConfig';
import { native } from 'site/js/native/native';
import { setHtml } from 'site/js/utils/common/dom';
import type { Markup } from 'site/js/utils/common/html';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { EVENTS, type Messages, messagebus } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';
import { common } from 'site/nls/i18n';

declare module 'site/js/utils/messages/MessageBus' {
  interface Messages {
    /** Names of features whose availability on this device is asked for. */
    GET_FEATURES: string[];
    FEATURE_AVAILABILITY: { name: string; isAvailable: boolean };
  }
}

export type AppType = 'default' | 'convenience' | 'venuo';

/** A topic that a view hears while it is shown; the handler runs with the view as `this`. */
export interface BusHandler {
  event: string;
  // biome-ignore lint/suspicious/noExplicitAny: a list holds handlers of several topics; `on` checks each
  handler: (params: any) => void;
}

/** A checked entry of `messageBusEventHandlers`. */
export const on = <T extends string>(
  event: T,
  handler: (params: T extends keyof Messages ? Messages[T] : undefined) => void,
): BusHandler => ({ event, handler });

export const appType = (): AppType =>
  mobileconfig.convenience ? 'convenience' : mobileconfig.venuo ? 'venuo' : 'default';

const lists = (element: Element, attribute: string, name: string) =>
  (element.getAttribute(attribute) ?? '').split(/\s+/).includes(name);

/** Removes what is not meant for the app type it runs as. */
export const checkAppTypeAccess = (root: JQuery) => {
  root.find('[data-qb-apptype]:not([data-qb-apptype=""])').each((_, element) => {
    if (!lists(element, 'data-qb-apptype', appType())) $(element).remove();
  });
};

/** Removes what is not meant for the signed-in player's registration level; who is not signed in sees everything. */
export const checkRegistrationLevel = (root: JQuery) => {
  if (!session.isAuthenticated()) return;
  const level = session.getPlayerData()?.registrationLevelName ?? '';
  root.find('[data-qb-levels]:not([data-qb-levels=""])').each((_, element) => {
    if (!lists(element, 'data-qb-levels', level)) $(element).remove();
  });
};

/** What pages, panels, parts of pages and popups have in common. */
export class CommonBaseView<
  // biome-ignore lint/suspicious/noExplicitAny: a view takes any model
  M extends Model<any> | undefined = undefined,
> extends Backbone.View<M> {
  #heard: BusHandler[] = [];
  #hearsFeatures = false;
  readonly #found = new Map<string, JQuery>();

  /** Topics heard from the showing of the view to its leaving. */
  messageBusEventHandlers(): BusHandler[] {
    return [];
  }

  /** Selectors inside the view by short names, for `$get`. */
  domCache(): Record<string, string> {
    return {};
  }

  /** Looked up once while it stays on the page. */
  $get(name: string): JQuery {
    const known = this.#found.get(name);
    if (known?.[0]?.isConnected) return known;
    const selector = this.domCache()[name];
    const found = selector ? this.$(selector) : $();
    if (found.length) this.#found.set(name, found);
    else console.warn(`[BaseView] $get Cannot find DOM element: ${name} [${selector}]`);
    return found;
  }

  $clear() {
    this.#found.clear();
  }

  subscribeMessageBusEvents() {
    this.unsubscribeMessageBusEvents();
    this.#heard = this.messageBusEventHandlers();
    for (const { event, handler } of this.#heard) messagebus.subscribe(event, this, handler);
  }

  unsubscribeMessageBusEvents() {
    for (const { event, handler } of this.#heard) messagebus.unsubscribe(event, handler, this);
    this.#heard = [];
    if (this.#hearsFeatures) messagebus.unsubscribe(EVENTS.FEATURE_AVAILABILITY, this.onFeatureAvailability, this);
    this.#hearsFeatures = false;
  }

  override delegateEvents(): this {
    this.beforeDelegate();
    super.delegateEvents();
    this.afterDelegate();
    return this;
  }

  beforeDelegate() {}

  /** Marks the view as live and asks which of the features it offers this device must not use. */
  afterDelegate() {
    this.$el.addClass('view-events-bound');
    const features = this.$('[data-feature-name]')
      .toArray()
      .map((element) => element.dataset.featureName ?? '');
    if (!features.length) return;
    messagebus.subscribe(EVENTS.FEATURE_AVAILABILITY, this, this.onFeatureAvailability);
    this.#hearsFeatures = true;
    messagebus.publish(EVENTS.GET_FEATURES, features);
  }

  onFeatureAvailability({ name, isAvailable }: { name: string; isAvailable: boolean }) {
    if (isAvailable) return;
    this.$('[data-feature-name]')
      .filter((_, element) => element.dataset.featureName === name)
      .off('.blacklist')
      .on('click.blacklist', (event) => {
        event.preventDefault();
        event.stopImmediatePropagation();
        console.log('This feature is blacklisted');
        this.showAlert(common.thisFeatureIsNotSupported, common.failureCallbackGenericTitle);
      });
  }

  checkAppTypeAccess(root: JQuery) {
    checkAppTypeAccess(root);
  }

  /** Fills the view's own element. */
  renderTemplate(markup: Markup): this {
    setHtml(this.el, markup);
    this.checkAppTypeAccess(this.$el);
    return this;
  }

  showAlert(message: string | Markup, title?: string, redirectUrl?: string, callback?: () => void) {
    globalmessagenotifier.showAlert(message, title, redirectUrl, callback);
  }

  redirect(route: string) {
    navutils.redirect(route);
  }

  disableButton(elements: JQuery) {
    setDisabled(elements, true);
  }

  enableButton(elements: JQuery) {
    setDisabled(elements, false);
  }

  /** The form no longer leaves the page; submitting it calls back. */
  formSubmit(form: string | JQuery, callback: () => void) {
    const element = typeof form === 'string' ? this.$(form) : form;
    element.off('submit.view').on('submit.view', (event) => {
      event.preventDefault();
      callback.call(this);
    });
  }

  /** Marks the page when a screen reader runs. */
  protected noticeScreenReader() {
    native.screenReader?.isRunning((running) => $(document.body).toggleClass('screen-reader-on', running));
  }
}

const setDisabled = (elements: JQuery, disabled: boolean) => {
  elements.filter('button, input').prop('disabled', disabled);
  elements.not('button, input').toggleClass('ui-disabled', disabled).attr('aria-disabled', String(disabled));
};
