import { BaseSubView } from 'site/js/views/BaseSubView';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { tabContainerTmpl } from './tabContainerTmpl';

export interface WidgetTab {
  name: string;
  /** Fills `container`; runs at every tap on the tab. */
  callback(this: TabWidget): void;
}

/** Tabs inside a page or a popup. */
export class TabWidget extends BaseSubView {
  constructor(
    readonly tabs: readonly WidgetTab[],
    el?: HTMLElement,
  ) {
    super({ el });
  }

  override events() {
    return {
      'click [data-qb="tab"]': ({ currentTarget }: ViewEvent) => this.select(Number(currentTarget.dataset.qbTabindex)),
    };
  }

  /** What the chosen tab shows. */
  get container() {
    return this.$('[data-qb-tab="container"]');
  }

  override render(defaultTab = 0): this {
    this.renderTemplate(tabContainerTmpl(this.tabs.map(({ name }) => name)));
    this.select(defaultTab);
    return this;
  }

  select(index: number) {
    this.$('[data-qb="tab"]').each((position, tab) => {
      tab.ariaSelected = String(position === index);
    });
    this.tabs[index]?.callback.call(this);
  }
}
