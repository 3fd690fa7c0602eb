import Backbone from 'backbone';
import { mobileapp } from 'site/js/bootstrap/namespace';
import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { ACCESS, session } from 'site/js/utils/session/Session';
import { SiteMaintenanceManager } from 'site/packages/maintenance/utils/SiteMaintenanceManager';
import { NetworkConnectionManager } from 'site/packages/networkConnection/utils/NetworkConnectionManager';

// biome-ignore lint/suspicious/noExplicitAny: each handler has the parameters of its pattern
type RouteHandler = (...parameters: any[]) => void;

/** Open to players who have not accepted the current terms, or the current privacy policy. */
const openWithoutTerms = 'player/tandc';

/** Routes that run only when the app and the player may go there. Handlers are named by reference, with the router as `this`. */
export class PermissionRouter extends Backbone.Router {
  readonly options: StartOptions;

  constructor(options: StartOptions) {
    super();
    this.options = options;
  }

  /** What a pattern asks of the player: names of permissions or registration levels, any of which suffices. */
  permissions(): Record<string, string> {
    return {};
  }

  /** Patterns that work without network ("offline"); all others lead to the no-network page then. */
  network(): Record<string, 'online' | 'offline'> {
    return {};
  }

  /** What follows a refusal. */
  permissionDenied() {
    navutils.permissionDeniedRedirect();
  }

  override route(pattern: string, handler: RouteHandler): this {
    return super.route(pattern, (...parameters: unknown[]) => {
      // All three, whatever the first found: changed terms are shown on the no-network page too.
      const held = [this.#checkMaintenance(pattern), this.#checkNetwork(pattern), this.#checkTerms(pattern)];
      if (held.includes(true) || this.#checkPolicy(pattern) || !this.#checkPermission(pattern)) return;
      mobileapp.callbacks.prev?.endWaits();
      handler.apply(this, parameters);
    });
  }

  #checkMaintenance(pattern: string): boolean {
    const page = SiteMaintenanceManager.maintenancePageUrl;
    if (!SiteMaintenanceManager.isMaintenanceModeInProgress() || `#${pattern}` === page) return false;
    console.log('[PermissionRouter] maintenance mode is on');
    navutils.redirect(page, { replace: true });
    return true;
  }

  #checkNetwork(pattern: string): boolean {
    const page = NetworkConnectionManager.noNetworkConnectionPageUrl;
    if (!NetworkConnectionManager.hasNetworkAccess || `#${pattern}` === page) return false;
    const worksOffline = this.network()[pattern] === 'offline';
    NetworkConnectionManager.redirectCurrentRouteOnOffline(!worksOffline);
    if (worksOffline) return false;
    navutils.redirect(page, { replace: true });
    return true;
  }

  #checkTerms(pattern: string): boolean {
    if (!session.isAuthenticated() || pattern === openWithoutTerms || !session.haveTermsChanged()) return false;
    session.askForTerms();
    mobileapp.disablePageDiv.hide();
    return true;
  }

  #checkPolicy(pattern: string): boolean {
    if (!session.isAuthenticated() || pattern === openWithoutTerms || !session.hasPolicyChanged()) return false;
    if (mobileapp.currentPopup?.popupName !== 'privacyPolicy') {
      messagebus.publish(EVENTS.OPEN_POPUP, { popupClass: 'privacyPolicy' });
    }
    mobileapp.disablePageDiv.hide();
    return true;
  }

  #checkPermission(pattern: string): boolean {
    const access = session.hasPermission(this.permissions()[pattern]);
    if (access === ACCESS.granted) return true;
    if (access === ACCESS.signInNeeded) {
      const loginSuccessfulUrl = navutils.getCurrentRoute();
      navmanager.loginSuccessfulUrl = loginSuccessfulUrl;
      messagebus.publish(EVENTS.OPEN_LOGIN_POPUP, { loginSuccessfulUrl });
    }
    if (access === ACCESS.upgradeNeeded) {
      messagebus.publish(EVENTS.OPEN_UPGRADE_ACCOUNT_POPUP);
      navmanager.reset();
    }
    this.permissionDenied();
    return false;
  }
}
