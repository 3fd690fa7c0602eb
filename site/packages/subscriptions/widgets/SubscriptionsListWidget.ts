/*
 * Reads the player's subscriptions and shows them in two tabs, or offers a new one when there are
 * none. load() puts up a waiting notice, reads the list and hands it to #show(), which filters it
 * into two groups for a TabWidget. A tab's callback renders its rows from the list as it was read,
 * so fresh data needs another load(). The TabWidget is kept in a field so that a reload or
 * remove() can take it down.
 */
import type { SubscriptionModel } from 'site/externalServices/qb/js/models/SubscriptionModel';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { setHtml } from 'site/js/utils/common/dom';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { TabWidget } from 'site/js/utils/tabs/TabWidget';
import { BaseSubView } from 'site/js/views/BaseSubView';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { common } from 'site/nls/i18n';
import {
  NewGameSubscriptionTmpl,
  SubscriptionRowsTmpl,
  SubscriptionsWaitingTmpl,
} from '../templates/SubscriptionRowsTmpl';
import { isActive, readSubscriptions } from '../utils/subscriptionList';

const ended = ['EXPIRED', 'CANCELED', 'TERMINATED', 'PENDING'];

interface ListOptions {
  el?: HTMLElement;
  /** A row leads to its subscription's page; else it opens over the list. */
  hasPages: boolean;
}

/** The player's subscriptions: those that run, and the others. */
export class SubscriptionsListWidget extends BaseSubView {
  readonly #hasPages: boolean;
  #tabs?: TabWidget;

  constructor({ el, hasPages }: ListOptions) {
    super({ el });
    this.#hasPages = hasPages;
  }

  override events() {
    return {
      'click [data-subscription]': this.openDetails,
      'click .newGameSubscription': this.subscribeToGame,
    };
  }

  /** Rejects when they cannot be read; the place is empty then. */
  async load() {
    this.renderTemplate(SubscriptionsWaitingTmpl());
    let subscriptions: readonly SubscriptionModel[];
    try {
      subscriptions = await readSubscriptions();
    } catch (error) {
      this.$el.empty();
      throw error;
    }
    // The view may have left the page during the read; nothing is drawn then.
    if (!this.el.isConnected) return;
    if (subscriptions.length) this.#show(subscriptions);
    else this.renderTemplate(NewGameSubscriptionTmpl());
  }

  openDetails({ currentTarget }: ViewEvent) {
    // The id stands URI-encoded in the attribute and is decoded for the popup; a malformed escape
    // would throw here.
    const id = decodeURIComponent(currentTarget.dataset.subscription ?? '');
    messagebus.publish(EVENTS.OPEN_POPUP, { popupClass: 'subscriptionDetails', id });
  }

  /** Begins a wager of its own. */
  subscribeToGame({ currentTarget }: ViewEvent) {
    // Both kept models go before the redirect, so that the new wager does not start from an
    // earlier one.
    wagermanager.deleteWagerModel();
    wagermanager.deleteSubscriptionModel();
    this.redirect(currentTarget.dataset.href ?? '#');
  }

  override remove() {
    // Tabs exist only once a list that is not empty has been shown, hence the optional call.
    this.#tabs?.remove();
    return super.remove();
  }

  #show(subscriptions: readonly SubscriptionModel[]) {
    const hasPages = this.#hasPages;
    const groups = [
      { name: common.active, shown: subscriptions.filter(isActive) },
      { name: common.inactive, shown: subscriptions.filter((one) => ended.includes(one.get('status') ?? '')) },
    ];
    // On a second load the earlier tabs are still held, and are removed before their place is
    // emptied.
    this.#tabs?.remove();
    const place = document.createElement('div');
    place.className = 'page__tabs';
    this.$el.empty().append(place);
    this.#tabs = new TabWidget(
      groups.map(({ name, shown }) => ({
        name,
        // Written as a method, not an arrow function: `this` is the object that the callback is
        // called on, which has the container. The widget is out of reach here, so hasPages was
        // copied to a local constant.
        callback() {
          setHtml(this.container, SubscriptionRowsTmpl(shown, { group: name, hasPages }));
        },
      })),
      place,
    ).render();
  }
}
