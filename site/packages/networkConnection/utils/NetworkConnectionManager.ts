import { mobileconfig } from 'site/config/MobileConfig';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { silenceAlerts } from 'site/js/utils/messages/MessageNotifier';
import { session } from 'site/js/utils/session/Session';

/** The phone's plugin may know of a change later than the web view. */
const pluginDelay = 1000;

/** Takes the player to the no-network page while the phone is offline; some routes may stay. */
class ConnectionManager {
  readonly noNetworkConnectionPageUrl = '#networkConnection';
  /** The no-network mode is on. For the route guard; all others ask `isNoNetworkConnectionModeInProgress`. */
  hasNetworkAccess = false;
  #leavesRoute = true;
  #timer: ReturnType<typeof setTimeout> | undefined;

  constructor() {
    messagebus.subscribe(EVENTS.NETWORK_NO_CONNECTION_MODE_ON, this, this.switchOn);
    window.addEventListener('offline', () => this.#onChange());
    window.addEventListener('online', () => this.#onChange());
  }

  isNoNetworkConnectionModeInProgress(): boolean {
    return this.hasNetworkAccess || navutils.getCurrentRoute() === this.noNetworkConnectionPageUrl;
  }

  /** Looks now, and again after each pause while there is no network. */
  poll() {
    clearTimeout(this.#timer);
    if (this.#check()) return;
    this.#timer = setTimeout(() => this.poll(), mobileconfig.noNetworkConnectionModePollingTime);
  }

  /** Whether the player has to leave the route on screen; the leave to stay ends with the mode. */
  redirectCurrentRouteOnOffline(leaves: boolean) {
    this.#leavesRoute = leaves;
  }

  #onChange() {
    this.#check();
    setTimeout(() => {
      const isModeRight = this.hasNetworkAccess !== commonutils.hasNetworkAccess();
      if (!isModeRight) this.#check();
    }, pluginDelay);
  }

  #check(): boolean {
    const online = commonutils.hasNetworkAccess();
    if (online) this.#switchOff();
    else this.switchOn();
    return online;
  }

  switchOn() {
    this.hasNetworkAccess = true;
    if (mobileconfig.disableAppWhenNoNetworkConnection && !mobileconfig.disableNoNetworkOnTestPage) {
      silenceAlerts('noNetwork', true);
      messagebus.publish(EVENTS.FORCE_CURRENT_POPUP_TO_CLOSE);
    }
    if (this.#leavesRoute) navutils.redirect(this.noNetworkConnectionPageUrl);
  }

  /** Also leads away from the no-network page after a reload there. */
  #switchOff() {
    if (!this.isNoNetworkConnectionModeInProgress()) return;
    clearTimeout(this.#timer);
    this.hasNetworkAccess = false;
    this.#leavesRoute = true;
    silenceAlerts('noNetwork', false);
    messagebus.publish(EVENTS.NETWORK_NO_CONNECTION_MODE_OFF);
    if (!navutils.isHomePage()) navutils.redirect('#', { replace: true });
    messagebus.publish(EVENTS.DRAW_GAME_REFRESH_PAGE);
    if (session.isAuthenticated()) messagebus.publish(EVENTS.HEADER_UPDATE_SESSION_TIMER);
  }
}

export const NetworkConnectionManager = new ConnectionManager();
