import { navutils } from 'site/js/utils/common/NavigationUtils';
import { session } from 'site/js/utils/session/Session';
import { BasePopupView, type PopupOptions } from 'site/js/views/BasePopupView';
import { UpgradeProfilePopupTmpl } from 'site/packages/player/register/templates/UpgradeProfilePopupTmpl';

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    upgradeProfile: PopupOptions;
  }
}

declare module 'site/js/utils/messages/MessageBus' {
  interface Messages {
    'popup:openUpgradeAccountPopup': PopupOptions | undefined;
  }
}

/** Offers the full registration to a player whose level is too low for a page. */
export class UpgradeProfilePopupView extends BasePopupView {
  override popupType = 'centered';

  override events() {
    return { 'click #upgradeProfileBtn': this.upgrade, 'click #cancelBtn': this.closePopup };
  }

  override getTemplate() {
    return UpgradeProfilePopupTmpl();
  }

  /** Leaves without the opener's cancel callback: the player said yes. */
  upgrade() {
    this.close(false);
    const withVoucher = session.isAuthenticated() && session.anonymousVoucherLogin;
    navutils.redirect(withVoucher ? '#player/newVoucherUpgrade' : '#player/newUpgrade');
  }
}
