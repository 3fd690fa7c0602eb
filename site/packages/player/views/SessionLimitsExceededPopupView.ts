/*
 * Shows an alert about the used-up session limit and, once it is closed, resets the navigation and
 * leads to the home page.
 */
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { BaseAlertPopupView } from 'site/js/views/BaseAlertPopupView';
import { common } from 'site/nls/i18n';
import { SessionEndedTmpl } from 'site/packages/player/templates/SessionEndedTmpl';

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    sessionLimitsExceeded: PopupOptions;
  }
}

/** Tells the player that the play time is used up. */
export class SessionLimitsExceededPopupView extends BaseAlertPopupView {
  override popupType = 'centered';

  override getTemplate() {
    return SessionEndedTmpl({ id: 'sessionLimitExceedPopup', text: common.sessionLimitExceeded });
  }

  override closePopup() {
    super.closePopup();
    navmanager.reset();
    messagebus.publish(EVENTS.DRAW_GAME_REFRESH_PAGE);
    // A player who is already on the home page stays there; the refresh message above has gone out
    // in either case.
    if (!navutils.isHomePage()) navutils.redirect('#');
  }
}
