import $ from 'jquery';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { inBackground } from 'site/js/utils/common/inBackground';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { store } from 'site/js/utils/common/store';
import { quietly } from 'site/js/utils/loader/Loader';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import type { PopupRequest } from 'site/js/views/BasePopupView';
import { isPurchaseAwaited } from './beforeSignOut';
import { isInSpecialMode } from './isInSpecialMode';
import { session } from './Session';

const second = 1000;
const minute = 60 * second;
const hour = 60 * minute;
/** So long before the session's end its token is exchanged for the next one. */
const warningTime = 180 * second;
const longestSleep = 5 * second;

const limits = [
  'remainingSessionLimit',
  'remainingDailyLimit',
  'remainingWeeklyLimit',
  'remainingMonthlyLimit',
] as const;

const countedFrom = () => store.get<number>('loginTime') ?? Date.now();
const timePlayed = () => Date.now() - countedFrom();
const tokenTimeLeft = () => (session.getSessionExpirationTime() ?? 0) - Date.now();

/** How long a single session may last by the player's own choice. All that the platform allows is none. */
const ownLimit = () => {
  const { singleSessionLimit, maxSingleSessionLimit } = session.ownLimits;
  const limit = Number(singleSessionLimit);
  const isSet = limit >= minute && limit < Number(maxSingleSessionLimit ?? Number.POSITIVE_INFINITY);
  return isSet ? limit : Number.POSITIVE_INFINITY;
};

/** Keeps the session of every signed-in player alive, and ends it when its token or the play time runs out. */
class SessionTimer {
  #nextCheck: ReturnType<typeof setTimeout> | undefined;
  #ownLimit: ReturnType<typeof setTimeout> | undefined;
  #header: ReturnType<typeof setInterval> | undefined;
  #renewal: Promise<void> | undefined;
  /** Its token has run out: it ends, though a purchase that is under way gets another one. */
  #isOver = false;
  /** How a session has ended while there was no network. */
  #untold: PopupRequest | undefined;

  constructor() {
    messagebus.subscribe(EVENTS.SESSION_LOGIN_ALL_PROCESSES_COMPLETE, this, this.start);
    messagebus.subscribe(EVENTS.HEADER_UPDATE_SESSION_TIMER, this, this._startHeaderSessionTimer);
    messagebus.subscribe(EVENTS.NETWORK_NO_CONNECTION_MODE_OFF, this, this.tellLate);
  }

  start() {
    this.stop();
    this.#isOver = false;
    this._startHeaderSessionTimer();
    // The sign-in itself comes to its end first.
    this.#nextCheck = setTimeout(() => this._check());
    // So does the page after it: no limit is shorter than a minute.
    this.#ownLimit = setTimeout(() => this.#learnOwnLimit(), longestSleep);
  }

  stop() {
    clearTimeout(this.#nextCheck);
    clearTimeout(this.#ownLimit);
    this.#stopHeader();
  }

  /** How long the player may still play by one limit, in milliseconds; for ever where the platform does not say. */
  timeLeft(limit: (typeof limits)[number]) {
    const left = Number.parseInt(String(session.sessionCheck[limit]), 10);
    return Number.isNaN(left) ? Number.POSITIVE_INFINITY : left - timePlayed();
  }

  /** The session ends with the first limit that is used up. */
  get playTimeLeft() {
    return Math.min(ownLimit() - timePlayed(), ...limits.map((limit) => this.timeLeft(limit)));
  }

  /** Ends a session that has run out or, with a message, one that the platform has refused. */
  expireSession(message?: string) {
    // Of several refusals in a row the first one counts.
    if (!session.playerData) return;
    // A token that has run out is refused in any case: the player reads first how the purchase has ended.
    if (tokenTimeLeft() <= 0 && isPurchaseAwaited()) return;
    this.#signOut(message !== undefined);
    const createElTemplateParams = { message };
    this.#tell('#logout/expire', { popupClass: 'sessionExpiration', required: true, createElTemplateParams });
  }

  /** Where there is a network again, the player hears why nobody is signed in any more. */
  tellLate() {
    if (this.#untold) messagebus.publish(EVENTS.OPEN_POPUP, this.#untold);
    this.#untold = undefined;
  }

  /** Counts down in the header, where that has a place for it. */
  _startHeaderSessionTimer() {
    this.#stopHeader();
    const clock = $('#headerSessionTimer');
    const end = Date.now() + this.playTimeLeft;
    if (!clock.length || !Number.isFinite(end)) return;
    const wrapper = $('#headerSessionTimerWrapper');
    const tick = () => {
      const left = end - Date.now();
      const withHours = left > 0 && end - countedFrom() > hour;
      wrapper.toggleClass('is-showing-hours', withHours);
      clock.text(commonutils.formatTimeLeft(left, withHours ? '%H:%M:%S' : '%M:%S'));
      if (left <= 0) clearInterval(this.#header);
    };
    this.#header = setInterval(tick, second);
    tick();
    wrapper.parent().show();
  }

  /** Also when the app comes back to the screen. A visitor has no session, and a push id makes nobody a player. */
  _check() {
    clearTimeout(this.#nextCheck);
    if (!session.playerData || session.convenienceLogin) return this.stop();
    const isAwaited = isPurchaseAwaited();
    this.#isOver ||= tokenTimeLeft() <= 0;
    if (!isAwaited && this.playTimeLeft <= 0) return this.#endPlayTime();
    if (!isAwaited && this.#isOver) return this.expireSession();
    if (tokenTimeLeft() <= warningTime) this.#renew();
    const wait = isAwaited ? second : Math.min(longestSleep, tokenTimeLeft(), this.playTimeLeft);
    this.#nextCheck = setTimeout(() => this._check(), wait);
  }

  /** A platform that refuses to tell it accepts the player all the same. It is not asked about guests. */
  #learnOwnLimit() {
    if (!session.isAuthenticated() || session.anonymousVoucherLogin) return;
    const learned = quietly(() => session.loadOwnLimits({ mayBeRefused: true }));
    inBackground(
      'SessionTimer',
      learned.then(() => this._startHeaderSessionTimer()),
    );
  }

  #renew() {
    this.#renewal ??= this.#prolong()
      .catch(() => console.log('[SessionTimer] the session could not be prolonged'))
      .finally(() => {
        this.#renewal = undefined;
      });
  }

  async #prolong() {
    await session.refreshSessionTimeout();
    // Another phone may have changed it since, and an answer may have been lost.
    this.#learnOwnLimit();
    // The start may have come without an answer.
    if (!session.isAccessKnown) await quietly(() => session.loadAccessList());
  }

  #endPlayTime() {
    this.#signOut();
    this.#tell('#', { popupClass: 'sessionLimitsExceeded', required: true });
  }

  #tell(route: string, popup: PopupRequest) {
    if (isInSpecialMode()) {
      this.#untold = popup;
      return;
    }
    messagebus.publish(EVENTS.FORCE_CURRENT_POPUP_TO_CLOSE);
    navutils.redirect(route);
    messagebus.publish(EVENTS.OPEN_POPUP, popup);
  }

  #signOut(isRefused = false) {
    this.stop();
    inBackground(
      'SessionTimer',
      quietly(() => session.expire(isRefused)),
    );
  }

  #stopHeader() {
    clearInterval(this.#header);
    $('#headerSessionTimerWrapper').parent().hide();
  }
}

export const sessiontimer = new SessionTimer();
