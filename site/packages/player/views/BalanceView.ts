/*
 * Shows the balance from the player data that the session holds, and draws it again when a refresh
 * is announced on the message bus. Nothing is requested here.
 */
import { EVENTS } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';
import { BaseView } from 'site/js/views/BaseView';
import { on } from 'site/js/views/CommonBaseView';
import { BalanceTmpl } from '../templates/BalanceTmpl';

export class BalanceView extends BaseView {
  /** What was just paid may be counted a moment later. */
  override messageBusEventHandlers() {
    return [on(EVENTS.DRAW_GAME_REFRESH_PAGE, this.render)];
  }

  override render() {
    this.renderPanels({ showNav: true });
    // Without player data the page shows 0.
    return this.renderTemplate(BalanceTmpl(session.getPlayerData()?.balance ?? 0));
  }
}
