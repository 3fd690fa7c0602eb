/*
 * Fills a container with a year and a month chooser, both newest first, from the bounds on the
 * container and the choice held in `filters`. A new year is written to `filters` and everything is
 * drawn again, because the months on offer depend on it.
 */
import { FilterPanelCustomDateControlTmpl } from 'site/js/templates/FilterPanelCustomDateControlTmpl';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { setHtml } from 'site/js/utils/common/dom';
import type { Filters } from './FilterPanelView';

const monthNames = ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sep', 'Oct', 'Nov', 'Dec'];

/** Chooses a year and a month of it, none of them in the future. `data-yearfrom` and `data-yearto` bound the years. */
export class FilterPanelCustomDateControl {
  constructor(
    readonly container: HTMLElement,
    readonly filters: Filters,
  ) {}

  render() {
    const from = Number(this.container.dataset.yearfrom);
    const to = Number(this.container.dataset.yearto);
    const year = Number(this.filters['customDate-year'] ?? to);
    // NaN while no month is chosen, which equals no entry, so none is marked as selected.
    const month = Number(this.filters['customDate-month']);
    const isCurrent = year === Number(commonutils.formatDate(Date.now(), 'YYYY'));
    const lastMonth = isCurrent ? Number(commonutils.formatDate(Date.now(), 'M')) : 12;

    // Both ends count: 2022 to 2024 gives 2024, 2023, 2022.
    const years = Array.from({ length: to - from + 1 }, (_, index) => to - index);
    const months = Array.from({ length: lastMonth }, (_, index) => lastMonth - index);
    setHtml(
      this.container,
      FilterPanelCustomDateControlTmpl({
        years: years.map((value) => ({ value, label: value, selected: value === year })),
        months: months.map((value) => ({ value, label: monthNames[value - 1] ?? '', selected: value === month })),
      }),
    );
    // Each drawing replaces the select, so the new one needs its own listener.
    const chooser = this.container.querySelector<HTMLSelectElement>('[name="customDate-year"]');
    chooser?.addEventListener('change', () => {
      this.filters['customDate-year'] = chooser.value;
      this.render();
      // The select that had the focus is gone after the redraw; its successor takes it over for
      // keyboard users.
      this.container.querySelector<HTMLSelectElement>('[name="customDate-year"]')?.focus();
    });
  }
}
