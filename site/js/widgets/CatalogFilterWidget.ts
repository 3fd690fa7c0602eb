import { type CatalogFilters, CatalogFilterTmpl } from 'site/js/templates/CatalogFilterTmpl';
import { BaseSubView } from 'site/js/views/BaseSubView';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { closeOutside, showPanel, togglePanel } from './panels';

interface CatalogFilterOptions extends CatalogFilters {
  el: HTMLElement;
  /** The values that are on in each group. */
  onFilter(chosen: Record<string, string[]>): void;
  onSort(order: string): void;
  /** What a second tap on the chosen order sorts by; without it that order stays. */
  orderWhenOff?: string;
}

/** Filters and orders of a catalogue, on a bar that stays in reach; one panel is open at a time. */
export class CatalogFilterWidget extends BaseSubView {
  readonly #options: CatalogFilterOptions;

  constructor(options: CatalogFilterOptions) {
    super({ el: options.el });
    this.#options = options;
    this.el.classList.add('catalog-filter');
  }

  override events() {
    return {
      click: (event: Event) => closeOutside(this.$el, event),
      'click [aria-controls]': this.togglePanel,
      'click [data-order]': this.sort,
      'change #catalogFilters': this.filter,
      'click [data-qb="clear"]': this.clear,
    };
  }

  override render(): this {
    return this.renderTemplate(CatalogFilterTmpl(this.#options));
  }

  togglePanel({ currentTarget }: ViewEvent) {
    togglePanel(this.$el, currentTarget);
  }

  /** The panel stays open: there may be more to choose. */
  filter({ currentTarget }: ViewEvent) {
    const choices = new FormData(currentTarget as HTMLFormElement);
    const { groups, onFilter } = this.#options;
    const count = [...choices].length;
    this.$('[data-qb="clear"]').prop('hidden', !count);
    this.$('[aria-controls="catalogFilters"] [data-qb="chosen"]').text(count ? `(${count})` : '');
    onFilter(Object.fromEntries(groups.map(({ name }) => [name, choices.getAll(name).map(String)])));
  }

  clear() {
    const filters = this.$('#catalogFilters');
    (filters[0] as HTMLFormElement).reset();
    filters.trigger('change');
    // The button has gone, and took the focus with it.
    this.$('[aria-controls="catalogFilters"]').trigger('focus');
  }

  sort({ currentTarget }: ViewEvent) {
    const { orderWhenOff, onSort } = this.#options;
    const isTurnedOff = currentTarget.ariaPressed === 'true' && orderWhenOff !== undefined;
    this.$('[data-order]').attr('aria-pressed', 'false');
    currentTarget.ariaPressed = String(!isTurnedOff);
    showPanel(this.$el);
    onSort(isTurnedOff ? orderWhenOff : (currentTarget.dataset.order ?? ''));
  }
}
