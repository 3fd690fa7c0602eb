import { session } from 'site/js/utils/session/Session';
import { BaseView } from 'site/js/views/BaseView';
import { WalletBalanceTmpl } from '../templates/WalletBalanceTmpl';

/** What can be played with, and what can be paid out. */
export class WalletBalanceView extends BaseView {
  override render() {
    this.renderPanels({ showNav: true, showShoppingCart: true });
    return this.renderTemplate(WalletBalanceTmpl(session.getPlayerData() ?? undefined));
  }
}
