/*
 * Renders the bar and the two panels with which a catalogue is sorted and filtered. The bar's
 * toggles name the panels by id, and both panels start hidden. Orders are buttons of which the one
 * given as first is pressed; filters are checkboxes in a form, grouped by name. The places for the
 * count and for what is chosen are left empty.
 */
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import 'site/skin/catalog-filter.css';

/** Choices of which any number may be on. */
interface FilterGroup {
  /**
   * Shared by all checkboxes of the group, so that the form gives their values under one name.
   */
  name: string;
  title: string;
  choices: readonly { text: string; value: string }[];
}

/**
 * With the orders "name" and "-name" and "-name" as the first, the second button starts as
 * pressed. Without a first order none does.
 */
export interface CatalogFilters {
  groups: readonly FilterGroup[];
  /** `order` names a field, with "-" before it for the reverse. */
  orders: readonly { name: string; order: string }[];
  /** The one that is on at first. */
  order?: string;
  /** What the bar counts; games without it. */
  counted?: string;
  /** All filters can be taken off at once. */
  canClear?: boolean;
}

/**
 * The panel is the id of the element that the button opens, so it must be the same as the id in
 * the template below. The button starts as not expanded because the panels start hidden.
 */
const Toggle = (panel: string, text: string) => html`
  <button type="button" class="btn btn--light btn--small catalog-filter__toggle" aria-expanded="false" aria-controls="${panel}">
    ${text} <span data-qb="chosen"></span>${icon('chevron-down')}
  </button>`;

/**
 * The first order gets another name here because the list of buttons has an "order" of its own,
 * with which it is compared. The clear button is there only with canClear, and even then starts
 * hidden.
 */
export const CatalogFilterTmpl = ({
  groups,
  orders,
  order: first,
  counted = common.AllGames,
  canClear,
}: CatalogFilters) => html`
  <div class="catalog-filter__bar">
    ${Toggle('catalogOrders', common.sort)}
    ${Toggle('catalogFilters', common.filter)}
    ${canClear && html`<button type="button" class="btn btn--text btn--small catalog-filter__clear" data-qb="clear" hidden>${common.clearAll}</button>`}
    <p class="catalog-filter__count" role="status"><span>${counted}</span> <b data-qb="catalog-count"></b></p>
  </div>
  <div class="catalog-filter__panel" id="catalogOrders" hidden>
    <fieldset>
      <legend>Sort by:</legend>
      <div class="catalog-filter__pills">
        ${orders.map(({ name, order }) => html`<button type="button" class="catalog-filter__pill" aria-pressed="${String(order === first)}" data-order="${order}">${name}</button>`)}
      </div>
    </fieldset>
  </div>
  <form class="catalog-filter__panel" id="catalogFilters" hidden>
    ${groups.map(
      (group) => html`
        <fieldset>
          <legend>${group.title}</legend>
          <div class="catalog-filter__pills">
            ${group.choices.map(
              ({ text, value }) => html`
                <label class="catalog-filter__pill"><input type="checkbox" name="${group.name}" value="${value}">${text}</label>`,
            )}
          </div>
        </fieldset>`,
    )}
  </form>`;
