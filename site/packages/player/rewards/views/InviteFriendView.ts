/*
 * Draws the invitation page and hands its content to two tabs, one with the form and one with the
 * history. The view owns the TabWidget and removes it when drawing again or leaving.
 */
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { TabWidget } from 'site/js/utils/tabs/TabWidget';
import { BaseView } from 'site/js/views/BaseView';
import { common } from 'site/nls/i18n';
import { InviteFriendTmpl } from '../templates/InviteFriendTmpl';
import { InvitationFormTab } from '../widgets/InvitationFormTab';
import { InvitationHistoryTab } from '../widgets/InvitationHistoryTab';

/** Asks friends to register, and tells what became of earlier invitations. */
export class InviteFriendView extends BaseView {
  #tabs?: TabWidget;

  override render() {
    navmanager.backButtonUrl = '#player/rewards';
    this.renderPanels({ backUrl: navmanager.backButtonUrl });
    this.renderTemplate(InviteFriendTmpl());
    // Each tab comes as a function, so TabWidget decides when it is built. Only the form gets this
    // view.
    const tabs = [
      { name: common.inviteFriend, create: () => new InvitationFormTab(this) },
      { name: common.invitationHistory, create: () => new InvitationHistoryTab() },
    ];
    // The tabs of an earlier render are removed before the field is overwritten, as nothing else
    // here refers to them.
    this.#tabs?.remove();
    this.#tabs = new TabWidget(tabs, this.$('[data-qb="tabs"]')[0]).render();
    return this;
  }

  override onViewRemove() {
    super.onViewRemove();
    this.#tabs?.remove();
  }
}
