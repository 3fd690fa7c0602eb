import { navutils } from 'site/js/utils/common/NavigationUtils';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { session } from './Session';

/** Does it now or after the sign-in; forgotten when the player gives that up. */
export const whenSignedIn = (action: () => void) => {
  if (session.isAuthenticated()) action();
  else
    messagebus.publish(EVENTS.OPEN_LOGIN_POPUP, { createElTemplateParams: { displayPopupWhenLoginComplete: action } });
};

/** Opens a page that belongs to a player, now or after the sign-in. */
export const redirectSignedIn = (route: string) => {
  if (session.isAuthenticated()) navutils.redirect(route);
  else messagebus.publish(EVENTS.OPEN_LOGIN_POPUP, { loginSuccessfulUrl: route });
};
