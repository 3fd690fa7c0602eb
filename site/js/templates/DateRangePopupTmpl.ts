/*
 * Draws the form in which a first and a last day are entered. The form is `novalidate`, so the
 * browser does not stop a submit over `required` or `max`; the submit handler has to check the
 * dates.
 */
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';

const texts = common.myTransactions;

/**
 * `today` must be YYYY-MM-DD, as 2024-07-14, or the browser ignores the limit.
 */
export const DateRangePopupTmpl = ({ today }: { today: string }) => {
  const Day = (name: string, label: string) => html`
    <div class="input-group">
      <label class="input-group__label" for="${name}">${label}:</label>
      <input class="input-group__field" id="${name}" name="${name}" type="date" max="${today}" required>
    </div>`;
  return html`
    <form class="popup__dialog" novalidate>
      <h3 class="popup__title">${texts.filterDateRangeCustomDate}</h3>
      ${[Day('startDate', texts.from), Day('endDate', texts.to)]}
      <div id="message" role="alert"></div>
      <div class="popup__actions"><button type="submit" class="btn btn--primary btn--block">${common.submit}</button></div>
    </form>`;
};
