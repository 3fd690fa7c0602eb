import { navutils } from 'site/js/utils/common/NavigationUtils';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { session } from './Session';

/**
 * Does it now or after the sign-in, but not before the player has accepted the current terms; forgotten when the player
 * gives the sign-in up.
 */
export const whenSignedIn = (action: () => void) => {
  if (!session.isAuthenticated()) {
    messagebus.publish(EVENTS.OPEN_LOGIN_POPUP, { createElTemplateParams: { displayPopupWhenLoginComplete: action } });
  } else if (session.haveTermsChanged()) {
    void session.termsAccepted().then(action);
  } else {
    action();
  }
};

/** Opens a page that belongs to a player, now or after the sign-in. */
export const redirectSignedIn = (route: string) => {
  if (session.isAuthenticated()) navutils.redirect(route);
  else messagebus.publish(EVENTS.OPEN_LOGIN_POPUP, { loginSuccessfulUrl: route });
};
