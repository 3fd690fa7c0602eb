/*
 * Renders a page with two tabs and leaves their content to the tab classes, which the tab widget
 * gets as factories. The widget is kept in a field because it has to be removed both before
 * another render and when the view goes.
 */
import { html } from 'site/js/utils/common/html';
import { TabWidget } from 'site/js/utils/tabs/TabWidget';
import { BaseView } from 'site/js/views/BaseView';
import { common } from 'site/nls/i18n';
import { AdvancedNotificationTab } from '../widgets/AdvancedNotificationTab';
import { MessagePreferencesTab } from '../widgets/MessagePreferencesTab';

/** How the lottery reaches the player, and with what. */
export class NotificationPreferencesView extends BaseView {
  #tabs?: TabWidget;

  override render() {
    this.renderPanels({ showNav: true, showShoppingCart: true });
    this.renderTemplate(html`
      <div class="page">
        <h1 class="page__title">${common.myNotificationsPreference}</h1>
        <div class="page__tabs" data-qb-selector="TabWidgetContainer"></div>
      </div>`);
    const tabs = [
      { name: common.messagePreferences, create: () => new MessagePreferencesTab() },
      {
        name: common.advancedNotificationSettings,
        // Lets the tab draw the whole page again, which it asks for after a device has been
        // switched.
        create: () => new AdvancedNotificationTab(() => this.render()),
      },
    ];
    // On a repeated render the former widget is still there and must go before its successor is
    // built.
    this.#tabs?.remove();
    this.#tabs = new TabWidget(tabs, this.$('[data-qb-selector="TabWidgetContainer"]')[0]).render();
    return this;
  }

  override onViewRemove() {
    super.onViewRemove();
    this.#tabs?.remove();
  }
}
