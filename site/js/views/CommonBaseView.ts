import Backbone, { type Model } from 'backbone';
import $ from 'jquery';
import { setHtml } from 'site/js/utils/common/dom';
import type { Markup } from 'site/js/utils/common/html';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { EVENTS, type MessageHandler, messagebus } from 'site/js/utils/messages/MessageBus';
import { common } from 'site/nls/i18n';
import { checkAppTypeAccess } from './accessFilters';

declare module 'site/js/utils/messages/MessageBus' {
  interface Messages {
    /** Names of features whose availability on this device is asked for. */
    GET_FEATURES: string[];
    FEATURE_AVAILABILITY: { name: string; isAvailable: boolean };
  }
}

/** A tap, a key or a change; `currentTarget` is the element that the view's `events` name. */
export interface ViewEvent {
  readonly currentTarget: HTMLElement;
  preventDefault(): void;
}

/** A topic that a view hears while it is shown; the handler runs with the view as `this`. */
export interface BusHandler {
  event: string;
  // biome-ignore lint/suspicious/noExplicitAny: a list holds handlers of several topics; `on` checks each
  handler: (params: any) => void;
}

/** A checked entry of `messageBusEventHandlers`. */
export const on = <T extends string>(event: T, handler: MessageHandler<T>): BusHandler => ({ event, handler });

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

  /** Also asks which of the features that the view offers this device must not use. */
  override delegateEvents(): this {
    super.delegateEvents();
    const features = this.$('[data-feature-name]')
      .toArray()
      .map((element) => element.dataset.featureName ?? '');
    if (features.length) {
      messagebus.subscribe(EVENTS.FEATURE_AVAILABILITY, this, this.onFeatureAvailability);
      this.#hearsFeatures = true;
      messagebus.publish(EVENTS.GET_FEATURES, features);
    }
    return this;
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

  /** Fills the view's own element. */
  renderTemplate(markup: Markup): this {
    setHtml(this.el, markup);
    checkAppTypeAccess(this.$el);
    return this;
  }

  showAlert(message: string | Markup, title?: string, redirectUrl?: string, callback?: () => void) {
    globalmessagenotifier.showAlert(message, title, redirectUrl, callback);
  }

  showError(error: unknown, redirectUrl?: string) {
    globalmessagenotifier.showError(error, redirectUrl);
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
}

const setDisabled = (elements: JQuery, disabled: boolean) => {
  elements.filter('button, input').prop('disabled', disabled);
  elements.not('button, input').toggleClass('ui-disabled', disabled).attr('aria-disabled', String(disabled));
};
