/*
 * Shows the two kinds of filter in the style guide: a panel that opens on a click, and a catalog
 * widget that stands in the page. The panel gets its state from a small manager kept in memory,
 * made once for each start. Each click makes a new panel over that same manager, so earlier
 * choices are still there.
 */
import type { BaseView } from 'site/js/views/BaseView';
import { type FilterManager, FilterPanelView, type Filters, type Sort } from 'site/js/views/FilterPanelView';
import { CatalogFilterWidget } from 'site/js/widgets/CatalogFilterWidget';
import { FilterColumnTmpl, FilterGroupsTmpl, FiltersTmpl } from './templates/FiltersTmpl';

const prices = ['$1', '$5', '$10'];
const orders = ['Newest First', 'Price: Low - High'];
const noFilters: Filters = { prices: [] };
const usualSort: Sort = { by: 'Newest First' };

/**
 * The choices live in these two variables, and the functions returned are the only way to them.
 */
const choose = (): FilterManager => {
  let filters = noFilters;
  let sort = usualSort;
  // The templates are functions so that they read the choices of the moment whenever a panel is
  // drawn.
  return {
    subfilterTmpls: {
      '#prices': () => FilterColumnTmpl('prices', 'prices[]', prices, filters.prices),
      '#sort': () => FilterColumnTmpl('sort', 'by', orders, sort.by),
    },
    getFilters: () => filters,
    setFilters: (chosen) => {
      filters = chosen;
    },
    resetFilters: () => {
      filters = noFilters;
    },
    getSort: () => sort,
    setSort: (chosen) => {
      sort = chosen;
    },
    resetSort: () => {
      sort = usualSort;
    },
    // One price may come as a bare value and several as an array; wrapping and flattening makes a
    // list of either. "$1" and "$5" give "$1, $5", and an empty list gives "All".
    getFilterDisplayLabels: () => ({ prices: [filters.prices].flat().join(', ') || 'All' }),
    getSortDisplayLabel: () => sort.by ?? '',
  };
};

export const filterSamples = {
  Tmpl: FiltersTmpl,
  start(page: BaseView) {
    const filterManager = choose();
    page.$('[data-sample="filter"]').on('click', () => {
      const panel = new FilterPanelView({
        filterPanelId: 'guideFilter',
        filterManager,
        mainFilterPanelTmpl: FilterGroupsTmpl,
      });
      // Each click adds a panel, so a closed one has to be removed or they would pile up.
      panel.el.addEventListener('close', () => panel.remove());
      panel.render().open();
    });
    const [el] = page.$('[data-sample="catalogFilter"]');
    if (!el) return;
    new CatalogFilterWidget({
      el,
      groups: [{ name: 'prices', title: 'Price', choices: prices.map((price) => ({ text: price, value: price })) }],
      orders: orders.map((name) => ({ name, order: name })),
      // The sample shows only the controls; there is no list behind them to filter or sort.
      onFilter: () => undefined,
      onSort: () => undefined,
    }).render();
  },
};
