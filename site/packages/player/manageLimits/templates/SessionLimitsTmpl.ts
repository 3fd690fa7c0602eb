/*
 * Draws the form for the limits of play time: a card for each limit with its maximum, the time
 * left, and fields for days, hours and minutes. PlayTimesTmpl takes the kind of field as an
 * argument, so the same cards can be used with other inputs; SessionLimitsTmpl fills them with
 * typed ones and adds the buttons. The places for the time left are drawn empty and marked with
 * data attributes, so that a script can find and fill them.
 */
import type { SessionLimits } from 'site/externalServices/qb/js/models/SessionLimitsModel';
import { html, type Markup } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import { daysLabel, type PlayTime, partsOf, playTimes, type Unit, units } from '../utils/playTimes';
import 'site/skin/play-time.css';

const texts = common.sessionLimits;

/**
 * Typed as a full record, so a limit added to PlayTime does not compile until it has a name here.
 */
const names: Record<PlayTime, string> = {
  singleSessionLimit: texts.sessionLimit,
  dailyLimit: texts.dailyLimit,
  weeklyLimit: texts.weeklyLimit,
  monthlyLimit: texts.monthlyLimit,
};

const unitTexts: Record<Unit, string> = {
  Days: texts.daysCapitalized,
  Hours: texts.hoursCapitalized,
  Minutes: texts.minutesCapitalized,
};

const inWords = (time: number | null | undefined) => {
  // A missing time is passed on as it is; partsOf and daysLabel have to cope with null and
  // undefined. The label for the days is chosen from the whole time, not from the number of days.
  const { Days, Hours, Minutes } = partsOf(time);
  const { sessionLimitsHoursLabel, sessionLimitsMinutesLabel } = texts;
  return `${Days} ${daysLabel(time)} ${Hours} ${sessionLimitsHoursLabel} ${Minutes} ${sessionLimitsMinutesLabel}`;
};

/** One field of a duration: its name, its label for screen readers, its value, and the highest whole day. */
export type UnitField = (field: { name: string; label: string; value: number; unit: Unit; days: number }) => Markup;

/** Each limit of play time, with what is left of it; `Field` is how its days, hours and minutes are entered. */
export const PlayTimesTmpl = (limits: SessionLimits, Field: UnitField) => html`
  ${playTimes.map(({ limit, maximum }) => {
    const parts = partsOf(limits[limit]);
    const highest = limits[maximum];
    return html`
      <fieldset class="card">
        <legend class="sr-only">${names[limit]}</legend>
        <p class="card__title" aria-hidden="true">${names[limit]}</p>
        ${highest != null && html`<p class="list__detail">${texts.max} ${inWords(highest)}</p>`}
        <p class="list__detail">${texts.remaining} <b class="play-time__left" data-left="${limit}"></b></p>
        <div class="form__row">
          ${(Object.keys(units) as Unit[]).map(
            (unit) => html`
              <label class="input-group">
                <span class="input-group__label">${unitTexts[unit]}</span>
                ${Field({ name: `${limit}${unit}`, label: `${names[limit]} ${unitTexts[unit]}`, value: parts[unit], unit, days: partsOf(highest).Days })}
              </label>`,
          )}
        </div>
      </fieldset>`;
  })}`;

/**
 * The name joins limit and unit, as in dailyLimitHours, and PlayTimeFields finds the inputs by
 * exactly that name when it reads and refills them. Unit and days are left unused here, since a
 * typed field offers no list of choices. The input is of type text, so what is typed reaches the
 * script unchanged, even when it is no number.
 */
const TypedField: UnitField = ({ name, label, value }) => html`
  <input class="input-group__field" name="${name}" aria-label="${label}" type="text" inputmode="decimal" value="${value}" autocomplete="off" enterkeyhint="go">`;

/**
 * The browser's own validation is off, which leaves checking to the script that handles the
 * submit. The reset button has type button because it would otherwise submit the form.
 */
export const SessionLimitsTmpl = (limits: SessionLimits) => html`
  <form class="form" novalidate>
    <p class="card card__head">${icon('clock')} ${texts.sessionTimeLeft} <b class="play-time__left" data-qb-selector="globalSessionCountDown"></b></p>
    ${PlayTimesTmpl(limits, TypedField)}
    <button type="submit" class="btn btn--primary btn--block" data-qb-selector="saveSessionLimits">${common.updateLimits}</button>
    <button type="button" class="btn btn--text" data-qb-selector="resetLimits">${common.resetLimits}</button>
  </form>`;
