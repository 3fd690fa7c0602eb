import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { WizardHeaderTmpl } from 'site/game/flows/wizard/drawBasedGames/templates/WizardHeaderTmpl';
import { config } from 'site/game/keno/config';
import { KenoDrawCache } from 'site/game/keno/utils/KenoDrawCache';
import { loadKenoDraws } from 'site/game/keno/utils/loadKenoDraws';
import { lastSales, timeToNextEvent } from 'site/game/keno/utils/timeToNextEvent';
import { FailedTmpl } from 'site/js/templates/FailedTmpl';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { countDown } from 'site/js/utils/common/countDown';
import { setHtml } from 'site/js/utils/common/dom';
import { frameDrawn } from 'site/js/utils/common/motion';
import { UserError } from 'site/js/utils/messages/UserError';
import { common } from 'site/nls/i18n';
import { LastDrawTmpl } from '../templates/WagerWizardStepZeroTmpl';

/**
 * The top of keno's pages: counts down to the next draw, and then to the one after it, until it is ended. Where the page
 * has a place for them, it shows the numbers that were drawn last.
 */
export class WizardHeaderView {
  readonly #visit = new AbortController();
  #nextCheck?: number;

  /** On a page without a place for it, it only counts. */
  constructor(
    readonly page: JQuery,
    readonly step: number,
  ) {}

  render() {
    const steps = [common.keno.playOptions, common.drawOptions].map((text, index) => ({
      text,
      state: commonutils.getStepClass(index + 1, this.step),
    }));
    const gameConfig = gameconfigmanager.gameNamed(config.classname);
    setHtml(this.#find('fixed-transition-part'), WizardHeaderTmpl({ gameConfig, steps }));
    // The page is on screen before its draws are asked for.
    void frameDrawn().then(() => this.checkForAnUpcomingDraw());
    return this;
  }

  async checkForAnUpcomingDraw() {
    const { signal } = this.#visit;
    if (signal.aborted) return;
    const lastDraw = this.#find('balls');
    try {
      const { previousDraw } = await loadKenoDraws(signal);
      setHtml(lastDraw, LastDrawTmpl(previousDraw));
    } catch (error) {
      // No time is shown until the next visit.
      return setHtml(lastDraw, FailedTmpl(UserError.textOf(error)));
    }
    if (KenoDrawCache.getTimeToNextDraw() > 0) this.#countDown(timeToNextEvent(lastSales));
  }

  /** Ends it with its page. */
  clearTimeouts() {
    this.#visit.abort();
    clearTimeout(this.#nextCheck);
  }

  #countDown(left: number) {
    const [clock] = this.#find('kenoTimer');
    if (!clock) return;
    const label = this.#find('jackpotDate').text(`${common.keno.next}:`);
    const format = commonutils.clockFormat(left);
    countDown(clock, left, {
      onTick: (rest) => {
        clock.textContent = commonutils.formatTimeLeft(rest, format);
      },
      onEnd: () => {
        clock.textContent = '';
        label.text('');
        this.#nextCheck = window.setTimeout(() => this.checkForAnUpcomingDraw(), config.getResultsAdditionalTimeout);
      },
    });
  }

  #find(selector: string) {
    return this.page.find(`[data-qb-selector="${selector}"]`);
  }
}
