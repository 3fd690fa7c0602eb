import { BaseSubView } from 'site/js/views/BaseSubView';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { tabContainerTmpl } from './tabContainerTmpl';

interface TabView extends BaseSubView {
  show(): Promise<void>;
}

export type WidgetTab = { name: string } & (
  | {
      /** Fills `container`; runs at every tap on the tab. */
      callback(this: TabWidget): void;
    }
  | {
      /** Makes the view that fills `container`, anew at every tap on the tab. */
      create(): TabView;
    }
);

/** Tabs inside a page or a popup. */
export class TabWidget extends BaseSubView {
  #view?: TabView;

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
    const tab = this.tabs[index];
    if (!tab) return;
    if ('create' in tab) this.#show(tab.create());
    else tab.callback.call(this);
  }

  override remove() {
    this.#view?.remove();
    return super.remove();
  }

  #show(view: TabView) {
    this.#view?.remove();
    this.#view = view;
    this.container.append(view.el);
    void view.show();
  }
}
