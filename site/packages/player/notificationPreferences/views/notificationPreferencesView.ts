import { html } from 'site/js/utils/common/html';
import { TabWidget } from 'site/js/utils/tabs/TabWidget';
import type { BaseSubView } from 'site/js/views/BaseSubView';
import { BaseView } from 'site/js/views/BaseView';
import { common } from 'site/nls/i18n';
import { AdvancedNotificationTab } from '../widgets/AdvancedNotificationTab';
import { MessagePreferencesTab } from '../widgets/MessagePreferencesTab';

type Tab = BaseSubView & { show(): Promise<void> };

/** How the lottery reaches the player, and with what. */
export class NotificationPreferencesView extends BaseView {
  #tab?: Tab;
  #widget?: TabWidget;

  override render() {
    this.renderPanels({ showNav: true, showShoppingCart: true });
    this.renderTemplate(html`
      <div class="page">
        <h1 class="page__title">${common.myNotificationsPreference}</h1>
        <div class="page__tabs" data-qb-selector="TabWidgetContainer"></div>
      </div>`);
    this.#endTabs();
    const tabs = [
      { name: common.messagePreferences, callback: () => this.#show(new MessagePreferencesTab()) },
      {
        name: common.advancedNotificationSettings,
        callback: () => this.#show(new AdvancedNotificationTab(() => this.render())),
      },
    ];
    this.#widget = new TabWidget(tabs, this.$('[data-qb-selector="TabWidgetContainer"]')[0]).render();
    return this;
  }

  override onViewRemove() {
    super.onViewRemove();
    this.#endTabs();
  }

  #show(tab: Tab) {
    this.#tab?.remove();
    this.#tab = tab;
    this.$('[data-qb-tab="container"]').append(tab.el);
    void tab.show();
  }

  #endTabs() {
    this.#tab?.remove();
    this.#widget?.remove();
    this.#tab = undefined;
    this.#widget = undefined;
  }
}
