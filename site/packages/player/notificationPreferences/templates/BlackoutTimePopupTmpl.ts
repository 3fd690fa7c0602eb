/*
 * Builds the popup for a daily time range, with a start and an end clock of two number fields
 * each. One flag makes it a mere display: it disables the fields and leaves out the buttons.
 */
import type { Blackout } from 'site/externalServices/qb/js/models/CommunicationPreferencesModel';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';

export interface BlackoutQuestion {
  title: string;
  /**
   * Without it both clocks start with no time of their own.
   */
  time?: Blackout;
  /** It can only be looked at. */
  isFixed: boolean;
}

/**
 * These texts are labels and also part of the field names, so whoever reads the form must build
 * the names from the same texts.
 */
const { hoursCapitalized, minutesCapitalized } = common.sessionLimits;

interface Clock {
  name: 'start' | 'end';
  legend: string;
  label: string;
  /** "HH:MM" */
  time: string | undefined;
  /**
   * Placeholders for hours and minutes, in that order.
   */
  examples: [string, string];
  isFixed: boolean;
}

/**
 * The enter key of a phone offers "go" only at the minutes of the end clock, the last field, and
 * "next" before it.
 */
const ClockTmpl = ({ name, legend, label, time, examples, isFixed }: Clock) => {
  // "08:30" becomes 8 and 30, and "00:05" becomes 0 and 5, so leading zeros are not shown. No time
  // gives an empty list.
  const parts = time?.split(':').map(Number) ?? [];
  return html`
    <fieldset class="input-group">
      <legend class="input-group__label">${legend}</legend>
      <div class="form__row">
        ${[hoursCapitalized, minutesCapitalized].map(
          (unit, index) => html`
            <label class="input-group">
              <span class="input-group__hint">${unit}</span>
              <input class="input-group__field" name="${name}${unit}" aria-label="${label}: ${unit}" type="text" inputmode="numeric" maxlength="2"
                placeholder="${examples[index]}" value="${parts[index]}" autocomplete="off" enterkeyhint="${name === 'end' && index === 1 ? 'go' : 'next'}" ${isFixed && 'disabled'}>
            </label>`,
        )}
      </div>
    </fieldset>`;
};

export const BlackoutTimePopupTmpl = ({ title, time, isFixed }: BlackoutQuestion) => html`
  <form class="popup__dialog" novalidate>
    <h3 class="popup__title">${title}</h3>
    ${ClockTmpl({ name: 'start', legend: common.from, label: common.enterStartTime, time: time?.startTime, examples: ['01', '00'], isFixed })}
    ${ClockTmpl({ name: 'end', legend: common.to, label: common.enterEndTime, time: time?.endTime, examples: ['00', '00'], isFixed })}
    ${
      !isFixed &&
      html`
        <div class="popup__actions">
          <button type="submit" class="btn btn--primary btn--block">${common.confirmTimeRange}</button>
          <button type="button" class="btn btn--text btn--block" data-qb="clearAll">${common.clearAll}</button>
        </div>`
    }
  </form>`;
