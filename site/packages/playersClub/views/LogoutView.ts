import { mobileconfig } from 'site/config/MobileConfig';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';
import { common } from 'site/nls/i18n';
import { EmbeddedIFrameView } from 'site/packages/embeddedContent/views/EmbeddedIFrameView';

/** Signs the player out, here and on the lottery's web site, whose own page does that in the frame. */
export class LogoutView extends EmbeddedIFrameView {
  override bodyClass = 'header-no-userbar';

  /** With a reason the player has been told already why the session has ended. */
  async handlePageChange(reason?: string) {
    const signedOut = session.logout();
    await this.changePage();
    await this.during(signedOut);
    if (reason === undefined) this.#tell();
    navutils.redirect('#', { replace: true });
  }

  override render() {
    this.renderPanels({ showNav: true });
    return super.render(mobileconfig.logoutURL, 'Logout');
  }

  /** The home page shows what is queued. */
  #tell() {
    messagebus.publish(EVENTS.FORCE_CURRENT_POPUP_TO_CLOSE);
    globalmessagenotifier.queueMessage({
      type: 'alert',
      message: common.logoutSuccessful,
      title: common.successCallbackGenericTitle,
    });
  }
}
