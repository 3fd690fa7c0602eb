import Backbone from 'backbone';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';

declare module 'site/js/utils/messages/MessageBus' {
  interface Messages {
    /** The route that is about to take the place of one that only leads on. */
    'navigation:leadsOn': string;
  }
}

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

  /** The browser has gone to another address, whose page is not shown yet. */
  isLeavingPage: () => Backbone.history.getFragment() !== Backbone.history.fragment,

  /**
   * Opens a route; a page that is on screen is left as it is, but home is drawn anew.
   * `replace` keeps the browser's back button from a route that would only lead here again.
   */
  redirect(route: string | undefined, { replace = false } = {}) {
    if (!route) return;
    if (replace) messagebus.publish(EVENTS.NAVIGATION_LEADS_ON, route);
    // As it stands: a broken address counts as home, and still has to be left for it.
    if (route !== (location.hash || '#')) Backbone.history.navigate(route, { trigger: true, replace });
    // Another page may stand at its address: its code did not load, or the player could not go there yet.
    else if (route === '#' || route !== mobileapp.callbacks.prev?.route) Backbone.history.loadUrl();
  },

  /** The browser does nothing at a tap on a link to the address that it shows. */
  followLink(event: Event) {
    const route = (event.target as Element).closest('a[href^="#"]')?.getAttribute('href');
    if (!event.defaultPrevented && route === navutils.getCurrentRoute()) navutils.redirect(route);
  },

  /** Leaves a route that the player may not open. */
  permissionDeniedRedirect() {
    console.log('permission denied');
    messagebus.publish(EVENTS.NAVIGATION_PERMISSION_DENIED);
    navutils.redirect('#', { replace: true });
  },
};
