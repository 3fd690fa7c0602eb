import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { TabWidget } from 'site/js/utils/tabs/TabWidget';
import type { BaseSubView } from 'site/js/views/BaseSubView';
import { BaseView } from 'site/js/views/BaseView';
import { common } from 'site/nls/i18n';
import { InviteFriendTmpl } from '../templates/InviteFriendTmpl';
import { InvitationFormTab } from '../widgets/InvitationFormTab';
import { InvitationHistoryTab } from '../widgets/InvitationHistoryTab';

type Tab = BaseSubView & { show(): Promise<void> };

/** Asks friends to register, and tells what became of earlier invitations. */
export class InviteFriendView extends BaseView {
  #tabs?: TabWidget;
  #tab?: Tab;

  override render() {
    navmanager.backButtonUrl = '#player/rewards';
    this.renderPanels({ backUrl: navmanager.backButtonUrl });
    this.renderTemplate(InviteFriendTmpl());
    this.#endTabs();
    const tabs = [
      { name: common.inviteFriend, callback: () => this.#show(new InvitationFormTab(this)) },
      { name: common.invitationHistory, callback: () => this.#show(new InvitationHistoryTab()) },
    ];
    this.#tabs = new TabWidget(tabs, this.$('[data-qb="tabs"]')[0]).render();
    return this;
  }

  override onViewRemove() {
    super.onViewRemove();
    this.#endTabs();
  }

  /** Each tab starts anew. */
  #show(tab: Tab) {
    this.#tab?.remove();
    this.#tab = tab;
    this.$('[data-qb-tab="container"]').append(tab.el);
    void tab.show();
  }

  #endTabs() {
    this.#tab?.remove();
    this.#tabs?.remove();
    this.#tab = undefined;
    this.#tabs = undefined;
  }
}
