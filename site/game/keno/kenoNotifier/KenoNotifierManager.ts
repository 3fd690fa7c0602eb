/*
 * Keeps a cycle going from draw to draw: it loads the draws, waits until shortly before the open
 * one starts, asks for the player's tickets and shows a notice with a countdown. A second wait,
 * set at the same time, loads the draws again after the start and so begins the next round. Both
 * waits and the running load belong to the manager, and each new check stops the old ones first,
 * so that two rounds do not run side by side.
 */
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { countDown } from 'site/js/utils/common/countDown';
import { clockFormat, formatTimeLeft } from 'site/js/utils/common/dates';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { waitByClock } from 'site/js/utils/common/waitByClock';
import { quietly } from 'site/js/utils/loader/Loader';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';
import { common } from 'site/nls/i18n';
import { config } from '../config';
import { KenoDrawCache } from '../utils/KenoDrawCache';
import { loadKenoDraws } from '../utils/loadKenoDraws';
import { lastSales, timeToNextEvent } from '../utils/timeToNextEvent';
import { kenoNextDrawTmpl } from './templates/kenoNextDrawTmpl';

declare module 'site/js/utils/messages/MessageBus' {
  interface Messages {
    /** Milliseconds until a draw for which the player has a ticket. */
    KENO_MENU_UPCOMING_EVENT: number;
  }
}

/** Tells players who have a ticket for the next draw that it is about to start, wherever in the app they are. */
class KenoNotifierManager {
  #load = new AbortController();
  #stopWaits: (() => void)[] = [];

  /** From now on each sign-in starts it; a second call changes nothing. */
  initialize() {
    messagebus.subscribe(EVENTS.SESSION_LOGIN_ALL_PROCESSES_COMPLETE, this, this.checkForAnUpcomingDraw);
    messagebus.subscribe(EVENTS.KENO_UPCOMING_EVENT, this, this.checkForAnUpcomingDraw);
  }

  async checkForAnUpcomingDraw() {
    this.clearTimeouts();
    if (!gameconfigmanager.getGameConfiguration(config.classname)) return;
    try {
      const { openDraw } = await loadKenoDraws(this.#load.signal);
      // Without an open draw, or after a failed load, no wait is set. The cycle then rests until a
      // sign-in or the event starts it again.
      if (openDraw && KenoDrawCache.getTimeToNextDraw() > 0) this.checkForShowOpening(openDraw.id);
    } catch {
      console.log('[KenoNotifierManager] the draws cannot be loaded');
    }
  }

  checkForShowOpening(drawNumber: string) {
    const left = timeToNextEvent(lastSales);
    // With 68 seconds left and a notice time of 20, the tickets are asked for after 48 seconds,
    // and the draws again after 73.
    const untilNotice = left - config.nextEventDuration;
    // A fixed moment rather than a duration, so the time left can be worked out later, however
    // long the waits and the loading take.
    const end = Date.now() + left;
    const untilResults = left + config.getResultsAdditionalTimeout;
    this.#stopWaits = [waitByClock(untilResults, () => this.checkForAnUpcomingDraw())];
    // When the notice time has already begun, this draw gets no notice, and only the reload is
    // waited for.
    if (untilNotice > 0) this.#stopWaits.push(waitByClock(untilNotice, () => this.getMyTickets(drawNumber, end)));
  }

  /** Only tickets that play this draw count, not those that begin later. */
  async getMyTickets(drawNumber: string, end: number) {
    // Asked when the notice is due and not when the wait is set, since the player may have signed
    // out in between.
    if (!session.isAuthenticated()) return;
    try {
      const { model } = await quietly(() => externalservicemanager.getKenoWagersByDrawId(drawNumber));
      // The rest is taken after the reply, so the time spent on loading is not shown as still
      // left.
      if (model.length) this.showNotification(end - Date.now());
    } catch {
      console.log('[KenoNotifierManager] the tickets cannot be loaded');
    }
  }

  /** The side menu has a countdown of its own. */
  showNotification(left: number) {
    // Published before the route is looked at, so the menu hears of the draw on its own page too.
    messagebus.publish(EVENTS.KENO_MENU_UPCOMING_EVENT, left);
    if (navutils.getCurrentRoute() === '#menu') return;
    globalmessagenotifier.clearMessages();
    const message = { messageStart: common.keno.nextDraw, messageLink: common.keno.nextDrawMessage };
    globalmessagenotifier.showNotification(message, kenoNextDrawTmpl);
    this.#countDown(left);
  }

  clearTimeouts() {
    this.#load.abort();
    // An aborted controller stays aborted, so the next load needs a new one.
    this.#load = new AbortController();
    for (const stop of this.#stopWaits) stop();
    return this;
  }

  #countDown(left: number) {
    const clock = globalmessagenotifier.container?.querySelector('#KenoTimer');
    const notice = clock?.closest('.toast');
    if (!clock || !notice) return;
    // Chosen once from the full time, so the pattern of the clock stays the same down to zero.
    const format = clockFormat(left);
    countDown(clock, left, {
      onTick: (rest) => {
        clock.textContent = formatTimeLeft(rest, format);
      },
      onEnd: () => notice.remove(),
    });
  }
}

export const kenonotifiermanager = new KenoNotifierManager();
