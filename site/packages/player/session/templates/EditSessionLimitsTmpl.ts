/*
 * Builds the page on which a player picks limits of play time. While the limits are missing it
 * shows a waiting block under the title. Once they are there it shows the form, whose fields
 * PlayTimesTmpl lays out with the select defined here.
 */
import type { SessionLimits } from 'site/externalServices/qb/js/models/SessionLimitsModel';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { PlayTimesTmpl, type UnitField } from 'site/packages/player/manageLimits/templates/SessionLimitsTmpl';
import { TabWaitingTmpl } from 'site/packages/player/manageLimits/templates/TabWaitingTmpl';

const ChosenField: UnitField = ({ name, label, value, unit, days }) => {
  // A limit above the usual number of days still needs its own option: with 7 days and a value of
  // 10 the list runs from 0 to 10. Without a selected option the browser would show 0.
  const highest = { Days: Math.max(days, value), Hours: 23, Minutes: 59 }[unit];
  return html`
    <select class="input-group__field" name="${name}" aria-label="${label}">
      ${Array.from({ length: highest + 1 }, (_, count) => html`<option${count === value && html` selected`}>${count}</option>`)}
    </select>`;
};

/** Without limits while they are on their way. */
export const EditSessionLimitsTmpl = (limits?: SessionLimits) => html`
  <div class="page">
    <h1 class="page__title">${common.sessionLimitsTitle}</h1>
    ${
      limits
        ? html`
          <form class="form" novalidate>
            ${PlayTimesTmpl(limits, ChosenField)}
            <button type="submit" class="btn btn--primary btn--block">${common.updateLimits}</button>
            <button type="button" class="btn btn--text" data-qb="reset">${common.reset}</button>
          </form>`
        : TabWaitingTmpl()
    }
  </div>`;
