/*
 * Shows the session limits with running countdowns of what is left of each, and saves or resets
 * them. The inherited show() calls read(), renders the markup it returns and then calls start(),
 * which needs that markup to find the form and the countdown places. Saving goes through the form
 * and the fields object made in read(); resetting bypasses both and draws the tab anew.
 */
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { countDown } from 'site/js/utils/common/countDown';
import { ask } from 'site/js/utils/messages/ask';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { UserError } from 'site/js/utils/messages/UserError';
import { FormWidget } from 'site/js/widgets/FormWidget';
import { common } from 'site/nls/i18n';
import { savedShown } from 'site/packages/player/utils/savedShown';
import { SessionLimitsTmpl } from '../templates/SessionLimitsTmpl';
import { PlayTimeFields } from '../utils/PlayTimeFields';
import { atMaximum, changePlayTimes, daysLabel, playTimesLeft, readPlayTimes } from '../utils/playTimes';
import { LimitsTab } from './LimitsTab';

const { sessionLimitsHoursLabel, sessionLimitsMinutesLabel } = common.sessionLimits;
const clock = () => '%H:%M:%S';
const hours = () => `%H ${sessionLimitsHoursLabel} %M ${sessionLimitsMinutesLabel}`;
/**
 * The label depends on the time, as one day is worded differently from several.
 */
const days = (time: number) => `%d ${daysLabel(time)} ${hours()}`;

/** How long the player may play. */
export class ManageSessionLimitsTab extends LimitsTab {
  #fields?: PlayTimeFields;
  #form?: FormWidget;

  override events() {
    return { ...super.events(), 'click [data-qb-selector="resetLimits"]': this.resetLimits };
  }

  override async read() {
    const limits = await readPlayTimes();
    // Made anew at each read, so that the fields start from the limits that are about to be shown.
    this.#fields = new PlayTimeFields(this.$el, limits);
    return SessionLimitsTmpl(limits);
  }

  override start() {
    this.#startCountdowns();
    this.#form = new FormWidget(this.$('form'), {
      armedBy: 'input',
      send: () => this.updateSessionLimits(),
      onFailure: (error) =>
        globalmessagenotifier.showAlert(UserError.textOf(error), common.failureCallbackGenericTitle),
    });
  }

  async updateSessionLimits() {
    // A refused question ends here, with the form still armed and nothing saved.
    if (!(await ask('confirm', { data: { body: common.updateSessionLimits } }))) return;
    // If saving throws, the steps below are skipped: the countdowns go on as they were and the
    // form stays armed for another try.
    await this.#fields?.save();
    this.#startCountdowns();
    this.#form?.disarm();
    await savedShown(common.sessionLimits.updateSuccess);
  }

  /** All that the platform allows, at once. */
  async resetLimits() {
    // The click comes here directly and not through the form, so its onFailure does not cover this
    // call.
    try {
      await changePlayTimes(atMaximum);
    } catch {
      globalmessagenotifier.showAlert(common.resetProblemMessage, common.failureCallbackGenericTitle);
      return;
    }
    globalmessagenotifier.showInfo(common.resetSessionLimitsSuccessMessage, common.successCallbackGenericTitle);
    // Reads the limits again and redraws the fields, which still hold the old values.
    await this.show();
  }

  /**
   * The session's time is shown twice, once as a clock and once in words. Only the weekly and
   * monthly patterns have a place for days.
   */
  #startCountdowns() {
    const { singleSessionLimit, dailyLimit, weeklyLimit, monthlyLimit } = playTimesLeft();
    this.#count('[data-qb-selector="globalSessionCountDown"]', singleSessionLimit, clock);
    this.#count('[data-left="singleSessionLimit"]', singleSessionLimit, hours);
    this.#count('[data-left="dailyLimit"]', dailyLimit, hours);
    this.#count('[data-left="weeklyLimit"]', weeklyLimit, days);
    this.#count('[data-left="monthlyLimit"]', monthlyLimit, days);
  }

  #count(selector: string, left: number, patternFor: (time: number) => string) {
    const place = this.$(selector)[0];
    // Without an element there is nowhere to write, and a time that is not finite could not be
    // counted down; the place then keeps what the template put there.
    if (!place || !Number.isFinite(left)) return;
    // The pattern is chosen at each tick, since the day label changes when the time falls from two
    // days to one.
    const show = (time: number) => {
      place.textContent = commonutils.formatTimeLeft(time, patternFor(time));
    };
    countDown(place, left, { onTick: show, onEnd: () => show(0) });
  }
}
