import $ from 'jquery';
import type { Markup } from 'site/js/utils/common/html';
import { EVENTS } from 'site/js/utils/messages/MessageBus';
import { InfinityScrollWidget } from 'site/js/widgets/InfinityScrollWidget';
import { BaseView } from './BaseView';
import { type BusHandler, on } from './CommonBaseView';
import type { FilterManager, FilterPanelView } from './FilterPanelView';

/** Items as filters and sort leave them, in pages. */
export interface PagedItems<Item> {
  getFilteredLength(): number;
  hasNextPage(): boolean;
  nextPage(): void;
  /** Those of the current page. */
  toJSON(): readonly Item[];
}

export interface CatalogFilterManager<Items, Item> extends FilterManager {
  getFilteredCollection(items: Items, perPage: number): PagedItems<Item>;
}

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
  filteredItems?: PagedItems<Item>;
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

  override messageBusEventHandlers(): BusHandler[] {
    return [on(EVENTS.INFINITY_SCROLL_NEXT_PAGE, this.nextPage)];
  }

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
    const el = this.el.querySelector<HTMLElement>('[data-qb="catalog-list"]');
    if (el) {
      this.#list = new InfinityScrollWidget({
        el,
        itemTemplate: (item, index) => this.itemTemplate(item, index),
        getDisplayItems: () => this.getDisplayItems(),
        hasNextPage: () => this.hasNextPage(),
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
    await this.#list?.renderItems();
    window.scrollTo(0, 0);
    const count = this.filteredItems.getFilteredLength();
    this.$('#filters span').text(count);
    if (!count) this.showAlert(this.i18n.filterNoResults, this.i18n.filterAlertTitle);
  }

  /** Heard from the filter panel. */
  onFilterDone() {
    void this.renderItems();
  }

  hasNextPage() {
    return this.filteredItems?.hasNextPage() ?? false;
  }

  nextPage() {
    this.filteredItems?.nextPage();
  }

  /** Catalogues may add what their items show. */
  async getDisplayItems(): Promise<readonly Item[]> {
    return this.filteredItems?.toJSON() ?? [];
  }

  openFilterPanel() {
    this.#filterView?.open();
  }

  /** Pictures appear softly, each when it is there. */
  imageFadeIn(selector: string) {
    this.$(selector)
      .off('load.fade')
      .on('load.fade', ({ currentTarget }) => currentTarget.classList.add('fade-in'));
  }

  getNumberOfElementsPerPage() {
    return elementsPerPage(window.innerWidth, window.innerHeight, $('#header').outerHeight() ?? 0);
  }

  #removeParts() {
    this.#list?.destroy();
    this.#filterView?.remove();
  }
}
