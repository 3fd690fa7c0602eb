/*
 * Draws a strip of tabs and turns a tap into a TAB_CLICK event with the id of the tapped tab. A
 * tap marks nothing by itself: whoever listens decides, and then calls `unselectTab` and
 * `selectTab`, which change the drawn elements in place.
 */
import { TabsPaneTemplate } from 'site/js/templates/TabsPaneTemplate';
import type { Markup } from 'site/js/utils/common/html';
import type { Tab } from 'site/js/utils/tabs/Tab';
import { checkRegistrationLevel } from './accessFilters';
import { BaseSubView } from './BaseSubView';
import type { ViewEvent } from './CommonBaseView';

export const TAB_CLICK = 'TAB_CLICK';

/** The tabs of a tabbed page, under the header. */
export class TabsPaneView extends BaseSubView {
  readonly tabs: readonly Tab[];

  constructor({ tabs }: { tabs: readonly Tab[] }) {
    super();
    this.tabs = tabs;
  }

  override events() {
    return { 'click [data-qb-selector="tabSelected"]': this.onTabClick };
  }

  /** Other strips may add a title; their tabs keep the marks. */
  getTemplate(): Markup {
    return TabsPaneTemplate({ tabs: this.tabs });
  }

  override render(): this {
    this.renderTemplate(this.getTemplate());
    // Works on the drawn tabs, so it has to come after the template.
    checkRegistrationLevel(this.$el);
    return this;
  }

  selectTab(id: string) {
    this.#mark(id, true);
  }

  unselectTab(id: string) {
    this.#mark(id, false);
  }

  onTabClick({ currentTarget }: ViewEvent) {
    this.trigger(TAB_CLICK, { clickedTabId: currentTarget.dataset.tabid });
  }

  /**
   * The id is escaped because it may hold characters that mean something in a selector. An id
   * without an element changes nothing.
   */
  #mark(id: string, selected: boolean) {
    this.$(`[data-tabid="${CSS.escape(id)}"]`).attr('aria-selected', String(selected));
  }
}
