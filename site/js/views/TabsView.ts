import $ from 'jquery';
import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import type { Markup } from 'site/js/utils/common/html';
import type { Tab } from 'site/js/utils/tabs/Tab';
import { BaseView } from './BaseView';
import { TAB_CLICK, TabsPaneView } from './TabsPaneView';

export interface TabsConfig<T extends Tab> {
  TabsPane: {
    Class?: new (options: { tabs: readonly T[] }) => TabsPaneView;
    /** The first one when absent. */
    DefaultTabId?: string;
    Tabs: readonly T[];
  };
  Template: () => Markup;
}

/** A page whose tabs stand right under the header. */
export abstract class TabsView<T extends Tab = Tab> extends BaseView {
  #config!: TabsConfig<T>;
  #pane?: TabsPaneView;

  constructor(options?: Partial<StartOptions>) {
    super(options);
    this.resetTabs();
  }

  /** Read anew by `resetTabs`. A getter: it is needed before the fields of the page are there. */
  abstract get InitConfig(): TabsConfig<T>;

  /** Fills the page for the active tab. */
  abstract renderItems(): unknown;

  /** Goes back to the default tab. */
  resetTabs() {
    this.#config = this.InitConfig;
    const { Tabs, DefaultTabId = Tabs[0]?.tabId } = this.#config.TabsPane;
    for (const tab of Tabs) tab.selected = tab.tabId === DefaultTabId;
  }

  getTabById(id: string) {
    return this.#config.TabsPane.Tabs.find(({ tabId }) => tabId === id);
  }

  getActiveTab() {
    return this.#config.TabsPane.Tabs.find(({ selected }) => selected);
  }

  /** The tab that is active now; nothing when it already was, or when there is none of that name. */
  setActiveTab(id: string): T | undefined {
    const last = this.getActiveTab();
    const next = this.getTabById(id);
    if (!next || next === last) return undefined;
    if (last) {
      last.selected = false;
      this.#pane?.unselectTab(last.tabId);
    }
    next.selected = true;
    this.#pane?.selectTab(id);
    return next;
  }

  async handlePageChange(tabId?: string | null) {
    if (tabId) this.setActiveTab(tabId);
    await this.changePage();
    await this.renderItems();
  }

  override render(): this {
    this.#removePane();
    const { Template, TabsPane } = this.#config;
    const { Class = TabsPaneView, Tabs } = TabsPane;
    this.renderTemplate(Template());
    this.#pane = new Class({ tabs: Tabs });
    this.listenTo(this.#pane, TAB_CLICK, this.onTabClick);
    this.#pane.el.classList.add('page-item');
    this.#pane.el.role = 'navigation';
    this.#pane.el.ariaLabel = 'Tabs';
    $('#header').after(this.#pane.render().el);
    return this;
  }

  override onViewRemove() {
    super.onViewRemove();
    this.#removePane();
  }

  onTabClick({ clickedTabId }: { clickedTabId: string }) {
    if (this.setActiveTab(clickedTabId)) void this.renderItems();
  }

  #removePane() {
    if (!this.#pane) return;
    this.stopListening(this.#pane);
    this.#pane.remove();
    this.#pane = undefined;
  }
}
