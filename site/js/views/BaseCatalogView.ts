import $ from 'jquery';
import type { Markup } from 'site/js/utils/common/html';
import type { PagedRecords } from 'site/js/utils/common/pages';
import { InfinityScrollWidget } from 'site/js/widgets/InfinityScrollWidget';
import { BaseView } from './BaseView';
import type { FilterManager, FilterPanelView } from './FilterPanelView';

export interface CatalogFilterManager<Items, Item> extends FilterManager {
  /** The items as filters and sort leave them. */
  getFilteredCollection(items: Items, perPage: number): PagedRecords<Item>;
}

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
export abstract class BaseCatalogView<Items, Item> extends BaseView {
  /** All that the catalogue holds, as last read. */
  items?: Items;
  filteredItems?: PagedRecords<Item>;
  #list?: InfinityScrollWidget<Item>;
  #filterView?: FilterPanelView;

  abstract readonly filterManager: CatalogFilterManager<Items, Item>;
  abstract readonly i18n: { filterNoResults: string; filterAlertTitle: string };

  /** Reads the items. */
  abstract itemProvider(): Promise<Items>;
  /** Holds the list, marked `data-qb="catalog-list"`. */
  abstract getTemplate(): Markup;
  abstract itemTemplate(item: Item, index: number): Markup;
  /** Prepares the filters for a new visit, and makes their panel. */
  abstract initializeFilter(): FilterPanelView;
  /** Draws the controls that stand on the page itself, if it has any. */
  renderFilterWidget?(bar: HTMLElement): void;

  async handlePageChange() {
    await this.changePage();
    try {
      this.items = await this.during(this.itemProvider());
    } catch (error) {
      this.showError(error, '#');
      return;
    }
    await this.renderItems();
  }

  override render(): this {
    this.#removeParts();
    this.renderPanels({ showNav: true, showShoppingCart: true });
    this.#filterView = this.initializeFilter().render();
    this.renderTemplate(this.getTemplate());
    const bar = this.el.querySelector<HTMLElement>('#filterPanel');
    if (bar) this.renderFilterWidget?.(bar);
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

  /** Draws the list from its first item, as filters and sort are now. */
  async renderItems() {
    if (this.items === undefined) return;
    this.filteredItems = this.filterManager.getFilteredCollection(this.items, this.getNumberOfElementsPerPage());
    await this.#list?.show(this.filteredItems);
    window.scrollTo(0, 0);
    const count = this.filteredItems.all.length;
    this.$('#filters span').text(count);
    if (!count) this.showAlert(this.i18n.filterNoResults, this.i18n.filterAlertTitle);
  }

  /** Heard from the filter panel. */
  onFilterDone() {
    void this.renderItems();
  }

  openFilterPanel() {
    this.#filterView?.open();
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
    this.#filterView?.remove();
  }
}
