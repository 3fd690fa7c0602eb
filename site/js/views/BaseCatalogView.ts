import $ from 'jquery';
import type { Markup } from 'site/js/utils/common/html';
import type { PagedRecords } from 'site/js/utils/common/pages';
import { InfinityScrollWidget } from 'site/js/widgets/InfinityScrollWidget';
import type { PanelSettings } from './BasePanelView';
import type { BaseSubView } from './BaseSubView';
import { BaseView } from './BaseView';

const list = '[data-qb="catalog-list"]';
const rowHeight = 172;
const aboveList = 170;

/** Fills the screen with whole rows; wider screens have more items in each. */
export const elementsPerPage = (width: number, height: number, headerHeight: number) => {
  const rows = Math.max(1, Math.round((height - headerHeight - aboveList) / rowHeight));
  if (width > 767 && width !== height) return (width > height ? 6 : 5) * rows;
  if (width > 668) return 4 * rows + 4;
  if (width === 668) return 10;
  return width < 479 ? 2 * rows + 2 : 3 * rows + 3;
};

/** A page with a long list that the player filters and sorts. */
export abstract class BaseCatalogView<Item> extends BaseView {
  /** All that the catalogue holds; nothing until it has been read. */
  items?: readonly Item[];
  filteredItems?: PagedRecords<Item>;
  panelSettings: PanelSettings = { showNav: true, showShoppingCart: true };
  #list?: InfinityScrollWidget<Item>;
  #filterWidget?: BaseSubView;

  abstract readonly i18n: { filterNoResults: string; filterAlertTitle: string };

  /** Reads the items. */
  abstract itemProvider(): Promise<readonly Item[]>;
  /** The items as filters and order leave them. */
  abstract getFilteredCollection(items: readonly Item[], perPage: number): PagedRecords<Item>;
  /**
   * Holds the list, marked `data-qb="catalog-list"`. Skeletons, wherever on the page, go when nothing can be read. Only
   * where nothing is left by the filters `data-qb="catalog-empty"` is shown.
   */
  abstract getTemplate(): Markup;
  abstract itemTemplate(item: Item, index: number): Markup;
  /** Draws the filters into the page's `#filterPanel`. */
  renderFilterWidget?(el: HTMLElement): BaseSubView;

  async handlePageChange() {
    this.items = undefined;
    await this.changePage();
    try {
      this.items = await this.during(this.itemProvider());
    } catch (error) {
      this.$('.skeleton').remove();
      this.showError(error, '#');
      return;
    }
    await this.renderItems();
  }

  override render(): this {
    this.#removeParts();
    this.renderPanels(this.panelSettings);
    this.renderTemplate(this.getTemplate());
    const bar = this.el.querySelector<HTMLElement>('#filterPanel');
    if (bar) this.#filterWidget = this.renderFilterWidget?.(bar);
    const el = this.el.querySelector<HTMLElement>(list);
    if (el) {
      this.#list = new InfinityScrollWidget({
        el,
        itemTemplate: (item, index) => this.itemTemplate(item, index),
      });
    }
    return this;
  }

  override onViewRemove() {
    super.onViewRemove();
    this.#removeParts();
  }

  /** Draws the list from its first item, as filters and order are now. */
  async renderItems() {
    if (!this.items) return;
    const filtered = this.getFilteredCollection(this.items, this.getNumberOfElementsPerPage());
    this.filteredItems = filtered;
    await this.#list?.show(filtered);
    // The player has chosen something else meanwhile.
    if (this.filteredItems !== filtered) return;
    window.scrollTo(0, 0);
    const { length } = filtered.all;
    this.$('[data-qb="catalog-count"]').text(
      length === this.items.length ? length : `${length} of ${this.items.length}`,
    );
    this.$('[data-qb="catalog-empty"]').prop('hidden', length > 0);
    if (!length) this.showAlert(this.i18n.filterNoResults, this.i18n.filterAlertTitle);
  }

  /** The list's pictures appear softly, each when it is there; those of later pages too. */
  imageFadeIn(selector: string) {
    const fadeIn = ({ target }: Event) => {
      if (target instanceof Element && target.matches(selector)) target.classList.add('fade-in');
    };
    // Pictures tell only on the way down that they have loaded.
    this.$(list)[0]?.addEventListener('load', fadeIn, true);
  }

  getNumberOfElementsPerPage() {
    return elementsPerPage(window.innerWidth, window.innerHeight, $('#header').outerHeight() ?? 0);
  }

  #removeParts() {
    this.#list?.destroy();
    this.#filterWidget?.remove();
  }
}
