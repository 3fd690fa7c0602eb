/*
 * Shows the account menu and keeps it in step with the session: it is drawn again when the login
 * processes are complete, as the expiring points come from the player's account. The status bar is
 * hidden on arrival and again when a popup that asks for it has closed.
 */
import { mobileapp } from 'site/js/bootstrap/namespace';
import { native } from 'site/js/native/native';
import { EVENTS, named } from 'site/js/utils/messages/MessageBus';
import { BrowserOverlayPlugin } from 'site/js/utils/plugins/BrowserOverlayPlugin';
import { session } from 'site/js/utils/session/Session';
import { on } from 'site/js/views/CommonBaseView';
import { MenuBaseView } from 'site/packages/layout/menu/views/MenuBaseView';
import { MyAccountTmpl } from '../templates/MyAccountTmpl';

/** What belongs to the player, as a menu. */
export class MyAccountView extends MenuBaseView {
  override messageBusEventHandlers() {
    return [
      on(EVENTS.SESSION_LOGIN_ALL_PROCESSES_COMPLETE, this.render),
      on(EVENTS.POPUP_HAS_CLOSED, named({ hideStatusBar: () => native.statusBar?.hide() })),
    ];
  }

  /** Several of its entries lead to partners' pages. */
  async handlePageChange() {
    await this.changePage();
    native.statusBar?.hide();
    BrowserOverlayPlugin.warmUp();
  }

  override render() {
    // A return address left in backToMenu goes before the usual submenu.
    const backUrl = mobileapp.backToMenu ?? '#menu/submenu/PlayerClubTmpl';
    this.renderPanels({ ...this.headerSettings, showNav: true, backUrl });
    // Any part of this chain may be missing; the template then shows 0 points.
    return this.renderTemplate(MyAccountTmpl(session.getPlayerData()?.accountModel?.ExpiringPoints));
  }

  override onViewRemove() {
    super.onViewRemove();
    // The return address holds for one visit; kept, it would send the next one back to a menu the
    // player did not come from.
    mobileapp.backToMenu = undefined;
  }
}
