/*
 * Holds the markup of the filter samples: the part with its places to fill, a menu of filter
 * groups, and a column of choices for one group. The data-sample attributes mark where code can
 * attach the panel and the widget.
 */
import { html } from 'site/js/utils/common/html';
import { icon } from 'site/skin/icons';
import { Part, Sample } from './SampleTmpl';

export const FiltersTmpl = () =>
  Part(
    'Filters',
    Sample(
      'new FilterPanelView({ filterPanelId, filterManager, mainFilterPanelTmpl }).render().open()',
      html`
        <div class="styleguide__row">
          <button type="button" class="btn btn--light btn--small" data-sample="filter">Filter</button>
        </div>`,
    ),
    Sample(
      'new CatalogFilterWidget({ el, groups, orders, onFilter, onSort }).render()',
      html`<div data-sample="catalogFilter"></div>`,
    ),
  );

export const FilterGroupsTmpl = ({
  sort,
  filterDisplayLabels,
}: {
  sort: string;
  /**
   * Only the label under "prices" is read; if it is missing, Group shows an empty detail.
   */
  filterDisplayLabels: Record<string, string>;
}) => html`
  <ul class="list panelNav">
    ${Group('#prices', 'Price', filterDisplayLabels.prices)}
    ${Group('#sort', 'Sort by', sort)}
  </ul>
  <button type="button" class="btn btn--text btn--block reset">Reset</button>`;

/**
 * The column goes into data-href, not href, as this is a button and no link.
 */
const Group = (column: string, name: string, chosen = '') => html`
  <li>
    <button type="button" class="list__row" data-href="${column}">
      <span class="list__main"><span class="list__title">${name}</span><span class="list__detail">${chosen}</span></span>
      ${icon('chevron-right')}
    </button>
  </li>`;

/** A field whose name ends with "[]" takes several choices. */
export const FilterColumnTmpl = (group: string, field: string, choices: string[], chosen: string | string[] = []) => {
  // "price[]" gives checkboxes, "price" gives radios. Wrapping and flattening lets chosen be one
  // string or a list; a choice is checked only on an exact match.
  const type = field.endsWith('[]') ? 'checkbox' : 'radio';
  return html`
    <div class="view-content">
      <form data-filter="${group}">
        ${choices.map(
          (choice) => html`
            <label class="${type}"><input type="${type}" name="${field}" value="${choice}" ${[chosen].flat().includes(choice) && 'checked'}><span>${choice}</span></label>`,
        )}
      </form>
    </div>`;
};
