import { EVENTS } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';
import { BaseView } from 'site/js/views/BaseView';
import { on } from 'site/js/views/CommonBaseView';
import { WalletBalanceTmpl } from '../templates/WalletBalanceTmpl';

/** What can be played with, and what can be paid out. */
export class WalletBalanceView extends BaseView {
  /** What was just paid may be counted a moment later. */
  override messageBusEventHandlers() {
    return [on(EVENTS.DRAW_GAME_REFRESH_PAGE, this.render)];
  }

  override render() {
    this.renderPanels({ showNav: true, showShoppingCart: true });
    return this.renderTemplate(WalletBalanceTmpl(session.getPlayerData() ?? undefined));
  }
}
