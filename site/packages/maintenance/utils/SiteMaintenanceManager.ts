import { mobileconfig } from 'site/config/MobileConfig';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { type FailedRequest, ServiceError } from 'site/externalServices/qb/js/utils/Reply';
import { ResponseParser } from 'site/externalServices/qb/js/utils/ResponseParser';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { silenceAlerts } from 'site/js/utils/messages/MessageNotifier';
import { session } from 'site/js/utils/session/Session';

declare module 'site/js/utils/messages/MessageBus' {
  interface Messages {
    /** The error key of the operation that was refused. */
    'maintenanceMode:on': string | undefined;
  }
}

type Answer = 'maintenance' | 'open' | 'unknown';

/** What a failed request says: a platform that is overloaded or does not answer may still be under maintenance. */
const answerOf = (request: FailedRequest): Answer => {
  if (ResponseParser.getReasonCode(request) === 'MAINTENANCE_MODE') return 'maintenance';
  const { status = 0 } = request;
  return status === 0 || status >= 500 ? 'unknown' : 'open';
};

/** Takes the player off all pages while the platform is under maintenance. */
class MaintenanceManager {
  readonly maintenancePageUrl = '#maintenance';
  isMaintenanceMode = false;
  #timer: ReturnType<typeof setTimeout> | undefined;
  #polls = {};

  constructor() {
    messagebus.subscribe(EVENTS.NETWORK_MAINTENANCE_MODE_ON, this, this.onMaintenance);
  }

  onMaintenance(operation?: string) {
    // Where only the sign-in is down, it says so itself, and everybody else plays on.
    if (operation?.startsWith('ERROR.KTS.OAuth.')) void this.poll();
    else this.#switchOn();
  }

  isMaintenanceModeInProgress(): boolean {
    return this.isMaintenanceMode || navutils.getCurrentRoute() === this.maintenancePageUrl;
  }

  /** Asks now, and again after each pause while the maintenance lasts. */
  async poll(): Promise<void> {
    this.#stopPolling();
    const polls = this.#polls;
    const answer = await this.#ask();
    if (polls !== this.#polls) return;
    if (answer === 'maintenance') this.#switchOn();
    if (answer === 'open') this.#switchOff();
    if (this.isMaintenanceModeInProgress()) {
      this.#timer = setTimeout(() => void this.poll(), mobileconfig.maintenanceModePollingTime);
    }
  }

  /** Without network the other mode takes over. */
  async #ask(): Promise<Answer> {
    if (!commonutils.hasNetworkAccess()) return 'open';
    try {
      await externalservicemanager.getDrawInfo({ nextDraws: 1, previousDraws: 4, skipCache: true });
      return 'open';
    } catch (error) {
      return error instanceof ServiceError ? answerOf(error.request) : 'unknown';
    }
  }

  #switchOn() {
    if (this.isMaintenanceMode) return;
    this.isMaintenanceMode = true;
    silenceAlerts('maintenance', true);
    if (session.isAuthenticated()) void session.logout();
    messagebus.publish(EVENTS.FORCE_CURRENT_POPUP_TO_CLOSE);
    navutils.redirect(this.maintenancePageUrl);
  }

  /** Also leads away from the maintenance page after a reload there. */
  #switchOff() {
    if (!this.isMaintenanceModeInProgress()) return;
    this.#stopPolling();
    this.isMaintenanceMode = false;
    silenceAlerts('maintenance', false);
    messagebus.publish(EVENTS.NETWORK_MAINTENANCE_MODE_OFF);
    navutils.redirect('#', { replace: true });
  }

  #stopPolling() {
    this.#polls = {};
    clearTimeout(this.#timer);
  }
}

export const SiteMaintenanceManager = new MaintenanceManager();
