/*
 * Shows the player's messages under one tab per channel and fills the list of the active tab.
 * Which tabs there are depends on the session. Filling goes in two steps: placeholders at once,
 * then the rows or a failure text in the same place when the request has settled. The "try again"
 * button of a failure runs the same filling once more.
 */
import { FailedTmpl } from 'site/js/templates/FailedTmpl';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { setHtml } from 'site/js/utils/common/dom';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { UserError } from 'site/js/utils/messages/UserError';
import { session } from 'site/js/utils/session/Session';
import { TabsView } from 'site/js/views/TabsView';
import { common } from 'site/nls/i18n';
import { MessageRowsTmpl, MessagesTmpl, MessagesWaitingTmpl } from '../templates/MessagesTmpl';
import { MessageTab } from '../utils/MessageTab';

const { EMAIL_CHANNEL, PLAYER_PORTAL_CHANNEL, PUSH_CHANNEL } = common.messageChannels;

/** What the lottery has sent to the player, by channel. */
export class MessagesView extends TabsView<MessageTab> {
  /** Who plays with a voucher has no e-mail address. */
  override get InitConfig() {
    // The order matters: the slice drops exactly the first entry, so an anonymous voucher login is
    // left with portal and push.
    const Tabs = [
      new MessageTab('email', EMAIL_CHANNEL, 'EMAIL_CHANNEL'),
      new MessageTab('portal', PLAYER_PORTAL_CHANNEL, 'PLAYER_PORTAL_CHANNEL'),
      new MessageTab('push', PUSH_CHANNEL, 'PUSH_CHANNEL'),
    ].slice(session.anonymousVoucherLogin ? 1 : 0);
    return { TabsPane: { Tabs }, Template: MessagesTmpl };
  }

  override events() {
    return { 'click [data-qb-selector="tryAgain"]': this.renderItems };
  }

  override handlePageChange(tabId?: string | null) {
    this.resetTabs();
    return super.handlePageChange(tabId);
  }

  override render() {
    this.renderPanels({ showNav: true, title: common.messages });
    return super.render();
  }

  override async renderItems() {
    const tab = this.getActiveTab();
    if (!tab) return;
    const place = this.$('[data-qb="messages"]');
    setHtml(place, MessagesWaitingTmpl());
    // Both outcomes become markup, so a failed request does not reject but takes the place of the
    // placeholders.
    const rows = tab.getMessages().then(
      (messages) => MessageRowsTmpl(messages, tab.tabId),
      (error: unknown) => FailedTmpl(UserError.textOf(error)),
    );
    const shown = await this.during(rows);
    // An answer that comes after the player has changed tabs must not overwrite the list of the
    // tab now open.
    if (tab === this.getActiveTab()) setHtml(place, shown);
  }

  override onTabClick(tab: { clickedTabId: string }) {
    // The missing network is only announced; the click still goes on to the base class.
    if (!commonutils.hasNetworkAccess()) messagebus.publish(EVENTS.NETWORK_NO_CONNECTION_MODE_ON);
    super.onTabClick(tab);
  }
}
