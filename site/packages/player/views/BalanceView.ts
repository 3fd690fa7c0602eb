import { session } from 'site/js/utils/session/Session';
import { BaseView } from 'site/js/views/BaseView';
import { BalanceTmpl } from '../templates/BalanceTmpl';

export class BalanceView extends BaseView {
  override render() {
    this.renderPanels({ showNav: true });
    return this.renderTemplate(BalanceTmpl(session.getPlayerData()?.balance ?? 0));
  }
}
