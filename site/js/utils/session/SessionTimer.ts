import $ from 'jquery';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { store } from 'site/js/utils/common/store';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { isInSpecialMode } from './isInSpecialMode';
import { session } from './Session';

const hour = 3_600_000;
/** So long before the session's end its token is exchanged for the next one. */
const warningTime = 180_000;
const longestSleep = 5000;

/** How long the player may still play, in milliseconds from the sign-in, written as decimal texts. */
interface RemainingLimits {
  remainingSessionLimit?: string | number;
  remainingDailyLimit?: string | number;
  remainingWeeklyLimit?: string | number;
  remainingMonthlyLimit?: string | number;
}

const smallest = (limits: RemainingLimits) =>
  Math.min(
    ...[
      limits.remainingSessionLimit,
      limits.remainingDailyLimit,
      limits.remainingWeeklyLimit,
      limits.remainingMonthlyLimit,
    ]
      .map((limit) => Number.parseInt(String(limit), 10))
      .filter((limit) => !Number.isNaN(limit)),
  );

/** Keeps a session alive while the player may play, and ends it when its token or the play time runs out. */
class SessionTimer {
  /** Read at the first check after a start. */
  sessionLimits: RemainingLimits | undefined;
  #nextCheck: ReturnType<typeof setTimeout> | undefined;
  #header: ReturnType<typeof setInterval> | undefined;
  /** The check that the next one follows; a later one takes its place. */
  #check = {};

  start() {
    this.stop();
    messagebus.subscribe(EVENTS.HEADER_UPDATE_SESSION_TIMER, this, this._startHeaderSessionTimer);
    void this._check();
  }

  stop() {
    this.#check = {};
    this.sessionLimits = undefined;
    clearTimeout(this.#nextCheck);
    this.#stopHeader();
  }

  /** Ends a session that the platform no longer accepts. Of several refusals in a row the first one counts. */
  async expireSession(message?: string): Promise<void> {
    if (!session.playerData) return;
    this.stop();
    await session.logout(true);
    if (isInSpecialMode()) return;
    messagebus.publish(EVENTS.FORCE_CURRENT_POPUP_TO_CLOSE);
    navutils.redirect('#logout/expire');
    messagebus.publish(EVENTS.OPEN_POPUP, {
      popupClass: 'sessionExpiration',
      createElTemplateParams: { message },
    });
  }

  /** The player has set new limits of play time: it counts from now. */
  setSessionLimitsBasedOnInputs() {
    store.set('loginTime', Date.now());
    this._startHeaderSessionTimer();
  }

  /** When the session ends: with its token, or with the play time when that ends first. */
  _getSessionExpirationTime(): Date | undefined {
    const ends = [session.getSessionExpirationTime() ?? Number.POSITIVE_INFINITY];
    if (this.sessionLimits) ends.push(signedInAt() + smallest(this.sessionLimits));
    const end = Math.min(...ends);
    return Number.isFinite(end) ? new Date(end) : undefined;
  }

  /** Counts down in the header, where that has a place for it. */
  _startHeaderSessionTimer() {
    this.#stopHeader();
    const clock = $('#headerSessionTimer');
    const end = this._getSessionExpirationTime()?.getTime();
    if (!clock.length || end === undefined) return;
    const wrapper = $('#headerSessionTimerWrapper');
    const tick = () => {
      const left = end - Date.now();
      const withHours = left > 0 && end - signedInAt() > hour;
      wrapper.toggleClass('is-showing-hours', withHours);
      clock.text(commonutils.formatTimeLeft(left, withHours ? '%H:%M:%S' : '%M:%S'));
      if (left <= 0) clearInterval(this.#header);
    };
    this.#header = setInterval(tick, 1000);
    tick();
    wrapper.parent().show();
  }

  #stopHeader() {
    clearInterval(this.#header);
    $('#headerSessionTimerWrapper').parent().hide();
  }

  async _check(): Promise<void> {
    clearTimeout(this.#nextCheck);
    const check = {};
    this.#check = check;
    if (!session.playerData) return this.stop();
    if (!this.sessionLimits) {
      const limits = (await externalservicemanager.getRemainingSessionLimits())?.model.attributes;
      if (check !== this.#check) return;
      session.ACLConfigurations = limits?.acl ?? session.ACLConfigurations;
      this.sessionLimits = limits ?? {};
      this._startHeaderSessionTimer();
    }
    if (this.#playTimeLeft() <= 0) return this.#endPlayTime();
    const left = sessionTimeLeft();
    if (left <= 0) return this.expireSession();
    if (left <= warningTime) {
      await session
        .refreshSessionTimeout()
        .catch(() => console.log('[SessionTimer] the session could not be prolonged'));
      if (check !== this.#check) return;
    }
    const wait = Math.max(0, Math.min(longestSleep, sessionTimeLeft(), this.#playTimeLeft()));
    this.#nextCheck = setTimeout(() => void this._check(), wait);
  }

  #playTimeLeft() {
    return this.sessionLimits ? signedInAt() + smallest(this.sessionLimits) - Date.now() : Number.POSITIVE_INFINITY;
  }

  async #endPlayTime() {
    this.stop();
    await session.logout(true);
    if (isInSpecialMode()) return;
    if (!navutils.isHomePage()) navutils.redirect('#');
    messagebus.publish(EVENTS.OPEN_POPUP, { popupClass: 'sessionLimitsExceeded' });
  }
}

const signedInAt = () => store.get<number>('loginTime') ?? Date.now();
const sessionTimeLeft = () => (session.getSessionExpirationTime() ?? 0) - Date.now();

export const sessiontimer = new SessionTimer();
