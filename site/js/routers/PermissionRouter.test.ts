/*
 * Drives the route guard through Backbone's own history and compares what the player would see. A
 * small router has handlers that write their page's name into one shared list, and the popup
 * messages write there too, so the list also tells their order. A refused route that redirects
 * goes through the same router again, which is why the page it leads to appears in the list. The
 * player, the terms, maintenance and the network are set on shared objects before a route is
 * opened.
 */
import Backbone from 'backbone';
import { mobileconfig } from 'site/config/MobileConfig';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';
import { SiteMaintenanceManager } from 'site/packages/maintenance/utils/SiteMaintenanceManager';
import { NetworkConnectionManager } from 'site/packages/networkConnection/utils/NetworkConnectionManager';
import { signIn } from 'tests/player';
import { afterEach, beforeEach, describe, expect, it } from 'vitest';
import { PermissionRouter } from './PermissionRouter';

/** What the player sees happen: pages shown and popups asked for. */
let seen: string[] = [];

class TestRouter extends PermissionRouter {
  /**
   * Backbone hands the query string to a handler last, as null when there is none. So "open" gets
   * null and adds its bare name, while "edit/7" gets "7" and adds "edit 7".
   */
  override routes() {
    const show = (page: string) => (id: string | null) => {
      seen.push(id ? `${page} ${id}` : page);
    };
    return {
      '': show('home'),
      open: show('open'),
      'edit/:id': show('edit'),
      logged: show('logged'),
      full: show('full'),
      'player/tandc': show('terms'),
      maintenance: show('maintenance'),
      networkConnection: show('no network'),
    };
  }
  override permissions() {
    return { 'edit/:id': 'Edit', logged: 'Logged', full: 'full', open: 'View' };
  }
  override network() {
    return { open: 'offline' } as const;
  }
}

const go = (route: string) => {
  // A new list for each navigation. The handlers and popup subscriptions read the variable when
  // they run, so they write to the new list, not to the one of the last call.
  seen = [];
  Backbone.history.navigate(route, { trigger: true });
  return seen;
};

beforeEach(() => {
  const popups = {
    [EVENTS.OPEN_LOGIN_POPUP]: 'sign-in popup',
    [EVENTS.OPEN_UPGRADE_ACCOUNT_POPUP]: 'upgrade popup',
    [EVENTS.OPEN_TERMS_AND_CONDITIONS_POPUP]: 'terms popup',
  };
  for (const [topic, popup] of Object.entries(popups)) messagebus.subscribe(topic, seen, () => seen.push(popup));
  new TestRouter({ panels: [] });
  // Silent, so that the address left by the test before doesn't run a route at the start.
  Backbone.history.start({ silent: true });
});

// These outlive a test: a flag left on would lead the next test's routes to another page.
afterEach(() => {
  SiteMaintenanceManager.isMaintenanceMode = false;
  NetworkConnectionManager.hasNetworkAccess = false;
  navmanager.reset();
});

describe('the route guard', () => {
  it('shows a signed-out visitor what is open, and asks for the sign-in where that helps', () => {
    expect(go('open')).toEqual(['open']);
    expect(go('edit/7')).toEqual(['home']);
    expect(go('logged')).toEqual(['sign-in popup', 'home']);
    // The guard notes the address before it redirects to the home page, so this is the refused
    // route and not "#".
    expect(navmanager.loginSuccessfulUrl).toBe('#logged');
    expect(go('full')).toEqual(['home']);
  });

  it('offers a player of a lower level the upgrade', () => {
    signIn({ registrationLevelName: 'light' });
    expect(go('edit/7')).toEqual(['edit 7']);
    expect(go('logged')).toEqual(['logged']);
    expect(go('full')).toEqual(['upgrade popup', 'home']);
    signIn({ registrationLevelName: 'full' });
    expect(go('full')).toEqual(['full']);
  });

  it('holds a player back until the current terms are accepted, but lets them be read', () => {
    signIn({ acceptedTermsAndConditionsDate: 1000 });
    mobileapp.tAndC = { lastUpdate: 2000 };
    expect(go('player/tandc')).toEqual(['terms']);
    expect(go('open')).toEqual(['terms popup']);
    session.updateTermsAndConditionsDate({ termsAndConditionsId: 2000 });
    // Another route than "open" on purpose: the terms popup came without a redirect, so the
    // address is still "open", and Backbone ignores a navigation to the address it is on.
    expect(go('logged')).toEqual(['logged']);
  });

  it('leads everywhere to the maintenance page while the platform is under maintenance', () => {
    SiteMaintenanceManager.isMaintenanceMode = true;
    expect(go('open')).toEqual(['maintenance']);
    expect(navutils.getCurrentRoute()).toBe('#maintenance');
  });

  it('leads to the no-network page, but for routes that work offline', () => {
    mobileconfig.disableAppWhenNoNetworkConnection = true;
    // The guard asks network() about a route while this is true, so here it stands for the state
    // without network.
    NetworkConnectionManager.hasNetworkAccess = true;
    expect(go('open')).toEqual(['open']);
    messagebus.publish(EVENTS.NETWORK_NO_CONNECTION_MODE_ON);
    // "open" is marked as offline, so the message leaves the player on it and adds nothing to the
    // list.
    expect(seen).toEqual(['open']);
    expect(go('logged')).toEqual(['no network']);
  });
});
