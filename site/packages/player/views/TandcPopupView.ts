/*
 * Asks the player to accept changed terms and offers three ways on. The link leaves the popup for
 * the terms page, accepting saves the acceptance and opens the page that was held back, and
 * declining signs the player out.
 */
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';
import { BasePopupView, type PopupOptions } from 'site/js/views/BasePopupView';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { common } from 'site/nls/i18n';
import { TandcPopupTmpl } from 'site/packages/player/templates/TandcPopupTmpl';
import { openHeldPage, saveAcceptance } from 'site/packages/player/utils/acceptance';

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    termsAndConditions: PopupOptions;
  }
}

declare module 'site/js/utils/messages/MessageBus' {
  interface Messages {
    'popup:openTermsAndConditionsPopup': PopupOptions | undefined;
  }
}

/** The terms have changed: the player accepts them or is signed out. */
export class TandcPopupView extends BasePopupView {
  override popupType = 'centered';
  override popupName = 'termsAndConditions';

  override events() {
    return {
      'click #termsLink': this.openTerms,
      'click #acceptButton': this.accept,
      'click #declineButton': this.decline,
    };
  }

  override getTemplate() {
    return TandcPopupTmpl();
  }

  openTerms(event: ViewEvent) {
    event.preventDefault();
    // Noted before the redirect, while the current route is still the page the player came from;
    // afterwards it would be the terms page itself.
    navmanager.backButtonUrl = navutils.getCurrentRoute();
    this.close();
    navutils.redirect('#player/tandc');
  }

  async accept() {
    // It is accepted with the terms, and so has to be shown first.
    if (session.hasPolicyChanged()) {
      this.close();
      messagebus.publish(EVENTS.OPEN_POPUP, { popupClass: 'privacyPolicy' });
      return;
    }
    // Both buttons are locked, so that neither a second accept nor a decline can start while the
    // saving runs.
    this.disableButton(this.$('#acceptButton, #declineButton'));
    try {
      await saveAcceptance();
    } catch (error) {
      // The popup stays open after a failure, so the buttons have to work again for another try.
      this.enableButton(this.$('#acceptButton, #declineButton'));
      this.showError(error);
      return;
    }
    this.close();
    openHeldPage();
  }

  async decline() {
    this.disableButton(this.$('#acceptButton, #declineButton'));
    await session.logout();
    // Closed only after the logout has finished; until then the popup stays with both buttons
    // locked.
    this.close();
    messagebus.publish(EVENTS.DRAW_GAME_REFRESH_PAGE);
    this.showAlert(common.tandcPopupDeclineAlert, common.failureCallbackGenericTitle);
    navutils.redirect('#logout/tandcdecline');
  }
}
