/*
 * Shows the player's subscriptions through a list widget that this view creates, loads and
 * removes. Rendering puts the widget into an empty place in the page; a page change then loads it.
 */
import { html } from 'site/js/utils/common/html';
import { BaseView } from 'site/js/views/BaseView';
import { common } from 'site/nls/i18n';
import { SubscriptionsListWidget } from '../widgets/SubscriptionsListWidget';

/** The player's subscriptions; each opens over the list. */
export class MySubscriptionsView extends BaseView {
  #list?: SubscriptionsListWidget;

  async handlePageChange() {
    await this.changePage();
    try {
      // The widget exists only once render() has run; without it there is nothing to wait for.
      await this.during(this.#list?.load() ?? Promise.resolve());
    } catch (error) {
      this.showError(error, '#player/managepersonalinfo');
    }
  }

  override render() {
    // Rendering can happen again, and the former widget would otherwise outlive its element.
    this.#list?.remove();
    this.renderPanels({ showNav: true });
    this.renderTemplate(html`
      <div class="page">
        <h1 class="page__title">${common.mySubscriptions}</h1>
        <p>${common.subscriptionViewDetails}</p>
        <div data-qb="subscriptions"></div>
      </div>`);
    this.#list = new SubscriptionsListWidget({ el: this.$('[data-qb="subscriptions"]')[0], hasPages: false });
    return this;
  }

  override onViewRemove() {
    super.onViewRemove();
    this.#list?.remove();
    this.#list = undefined;
  }
}
