import Backbone from 'backbone';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';

/** Reads and changes the route on screen. Routes are fragments with their "#"; home is "#". */
export const navutils = {
  getCurrentRoute(): string {
    const fragment = location.hash;
    if (fragment.includes('undefined')) {
      // The route itself may hold an id from a link, which stays out of the log.
      console.log('Route is invalid');
      return '#';
    }
    return fragment || '#';
  },

  isHomePage: () => navutils.getCurrentRoute() === '#',

  /**
   * Opens a route; the one on screen is left as it is, but home is drawn anew.
   * `replace` keeps the browser's back button from a route that would only lead here again.
   */
  redirect(route: string | undefined, { replace = false } = {}) {
    if (!route) return;
    const current = navutils.getCurrentRoute();
    if (route !== current) Backbone.history.navigate(route, { trigger: true, replace });
    else if (route === '#') Backbone.history.loadUrl();
  },

  /** Leaves a route that the player may not open. */
  permissionDeniedRedirect() {
    console.log('permission denied');
    messagebus.publish(EVENTS.NAVIGATION_PERMISSION_DENIED);
    navutils.redirect('#', { replace: true });
  },
};
