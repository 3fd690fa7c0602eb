/*
 * Lets a player change the limits of play time or set them back to the maximum, and shows how much
 * of each is left. The page is drawn twice: first without limits, as a waiting page, then with the
 * form once they have been read. Both ways of changing ask for confirmation, save, and end in the
 * same message.
 */
import type { SessionLimits } from 'site/externalServices/qb/js/models/SessionLimitsModel';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { countDown } from 'site/js/utils/common/countDown';
import { ask } from 'site/js/utils/messages/ask';
import { UserError } from 'site/js/utils/messages/UserError';
import { sessiontimer } from 'site/js/utils/session/SessionTimer';
import { BaseView } from 'site/js/views/BaseView';
import { FormWidget } from 'site/js/widgets/FormWidget';
import { common } from 'site/nls/i18n';
import { PlayTimeFields } from 'site/packages/player/manageLimits/utils/PlayTimeFields';
import {
  atMaximum,
  changePlayTimes,
  daysLabel,
  playTimes,
  playTimesLeft,
  readPlayTimes,
} from 'site/packages/player/manageLimits/utils/playTimes';
import { EditSessionLimitsTmpl } from '../templates/EditSessionLimitsTmpl';

const day = 86_400_000;
const hour = 3_600_000;

/**
 * Drops the parts that would be zero: 90,000,000 ms is shown with days, 3,600,000 ms with hours,
 * and 3,599,000 ms as 59:59.
 */
const patternFor = (left: number) => {
  if (left >= day) return `%d ${daysLabel(left)} %H:%M:%S`;
  return left >= hour ? '%H:%M:%S' : '%M:%S';
};

/** The limits of play time on a page of their own; a change counts the play time afresh. */
export class EditSessionLimitsView extends BaseView {
  /** As read; none while they are on their way. */
  #limits?: SessionLimits;
  #fields?: PlayTimeFields;

  override events() {
    return { 'click [data-qb="reset"]': this.reset };
  }

  async handlePageChange() {
    // Limits from an earlier visit must go first, or the page would show them while the new ones
    // are being read. Until then reset() does nothing.
    this.#limits = undefined;
    void this.changePage();
    try {
      this.#limits = await this.during(readPlayTimes());
      // The fields get the view's element and not the form, which only comes with the next
      // render().
      this.#fields = new PlayTimeFields(this.$el, this.#limits);
      this.render();
    } catch (error) {
      this.showError(error, '#');
    }
  }

  override render() {
    this.renderPanels({ showNav: true });
    this.renderTemplate(EditSessionLimitsTmpl(this.#limits));
    // The waiting page has neither a form nor places for countdowns.
    if (!this.#limits) return this;
    this.#startCountdowns();
    new FormWidget(this.$('form'), {
      send: () => this.during(this.update()),
      onFailure: (error) => this.showAlert(UserError.textOf(error), common.failureCallbackGenericTitle),
    });
    return this;
  }

  /**
   * A failed save is not caught here: it rejects through send and is told by onFailure. Declining
   * the question resolves without saving, so it is not reported as a failure.
   */
  async update() {
    const { doYouWantToUpdateYourSessionLimitsHeader: header, doYouWantToUpdateYourSessionLimits: body } = common;
    if (!this.#fields || !(await this.during(ask('confirm', { data: { header, body } })))) return;
    await this.during(this.#fields.save());
    this.#tellSaved();
  }

  async reset() {
    const { doYouWantToUpdateYourSessionLimitsHeader: header, doYouWantToResetYourSessionLimitsHeader: body } = common;
    if (!this.#limits || !(await this.during(ask('confirm', { data: { header, body } })))) return;
    // This runs from a click and not through the form's widget, so it has to tell of a failure
    // itself.
    try {
      await this.during(changePlayTimes(atMaximum));
      this.#tellSaved();
    } catch (error) {
      this.showAlert(UserError.textOf(error), common.failureCallbackGenericTitle);
    }
  }

  #tellSaved() {
    this.showInfo(common.sessionLimitsUpdated, common.successCallbackGenericTitle, '#player/managepersonalinfo');
  }

  #startCountdowns() {
    const timesLeft = playTimesLeft();
    for (const { limit } of playTimes) {
      const place = this.$(`[data-left="${limit}"]`)[0];
      const left = timesLeft[limit];
      // A limit without a place on the page, or without a finite time left, gets no countdown.
      if (!place || !Number.isFinite(left)) continue;
      const onTick = (time: number) => {
        // The pattern is chosen anew on each tick, so the hours vanish as soon as less than one is
        // left.
        place.textContent = commonutils.formatTimeLeft(time, patternFor(time));
      };
      const onEnd = () => {
        place.textContent = '00:00';
        sessiontimer._check();
      };
      countDown(place, left, { onTick, onEnd });
    }
  }
}
