/*
 * Draws two selects side by side, one for the year and one for the month, from lists that the
 * caller has prepared. Both come from the same helper and differ in name, label and options.
 */
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';

interface Choice {
  value: number;
  label: string | number;
  /**
   * At most one per list should be true: a single select keeps the last option marked, and shows
   * the first when none is.
   */
  selected: boolean;
}

const Chooser = (name: string, label: string, choices: Choice[]) => html`
  <label class="input-group">
    <span class="input-group__label">${label}</span>
    <select class="input-group__field" name="${name}" data-inline="true">
      ${choices.map(
        (choice) => html`<option value="${choice.value}" ${choice.selected && 'selected'}>${choice.label}</option>`,
      )}
    </select>
  </label>`;

export const FilterPanelCustomDateControlTmpl = ({ years, months }: { years: Choice[]; months: Choice[] }) => html`
  <div class="form__row">
    ${Chooser('customDate-year', common.year, years)}
    ${Chooser('customDate-month', common.month, months)}
  </div>`;
