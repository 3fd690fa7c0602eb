import $ from 'jquery';
import { FilterPanelTmpl } from 'site/js/templates/FilterPanelTmpl';
import { cover, elementFrom, setHtml } from 'site/js/utils/common/dom';
import type { Markup } from 'site/js/utils/common/html';
import { removeAfterMotion } from 'site/js/utils/common/motion';
import { messagebus } from 'site/js/utils/messages/MessageBus';
import { BaseSubView } from './BaseSubView';
import type { ViewEvent } from './CommonBaseView';
import { FilterPanelCustomDateControl } from './FilterPanelCustomDateControl';

/** What is chosen in each group: a list of values, or one value. */
export type Filters = Record<string, string | string[] | undefined>;
export type Sort = Record<string, string>;

/** Holds the choices of a screen; the panel only shows and changes them. */
export interface FilterManager {
  /** A column for each group, with one form: its `data-filter` names the group, "<group>[]" its fields. */
  readonly subfilterTmpls: Record<string, (state: { filters: Filters; sort: Sort }) => Markup>;
  getFilters(): Filters;
  setFilters(filters: Filters): void;
  resetFilters(): void;
  getSort(): Sort;
  setSort(sort: Sort): void;
  resetSort(): void;
  getFilterDisplayLabels(): Record<string, string>;
  getSortDisplayLabel(): string;
}

export interface FilterPanelOptions {
  filterPanelId: string;
  filterManager: FilterManager;
  /** The groups, each an element of ".panelNav" that names its column in `data-href`, and the link ".reset". */
  mainFilterPanelTmpl(labels: { sort: string; filterDisplayLabels: Record<string, string> }): Markup;
}

declare module 'site/js/utils/messages/MessageBus' {
  interface Messages {
    /** The player is done with the panel of that id. */
    [topic: `${string}:filter`]: { filters: Filters; sort: Sort };
  }
}

/** Controls that a column may hold: an element names its one in `data-filtercontrol`. */
const controls: Record<string, typeof FilterPanelCustomDateControl | undefined> = { FilterPanelCustomDateControl };

const waiting = 'view-content-stage-right';
const pushedOut = 'view-content-stage-left';

/** The form's choices; fields without a value are left out. */
const read = (form: HTMLFormElement) => {
  const choices: Record<string, string | string[]> = {};
  for (const [field, value] of new FormData(form)) {
    if (typeof value !== 'string' || !value) continue;
    const name = field.replace(/\[\]$/, '');
    choices[name] = name === field ? value : [...(choices[name] ?? []), value];
  }
  return choices;
};

/** Slides in over the page; a tap on a group slides in a column with its choices. */
export class FilterPanelView extends BaseSubView {
  readonly #options: FilterPanelOptions;
  /** The group that the player is choosing in. */
  #column?: HTMLElement;
  #uncover: () => void = () => undefined;

  constructor(options: FilterPanelOptions) {
    super();
    this.#options = options;
    const { filterPanelId: id } = options;
    this.$el.attr({ id, 'aria-labelledby': `${id}Title`, 'aria-modal': 'true' }).addClass('filter-panel');
  }

  override tagName() {
    return 'dialog';
  }

  override events() {
    return {
      'click .panelNav [data-href]': this.openSubFilterPanel,
      'click .panelBack': this.closeSubFilterPanel,
      'click .panelClose': this.close,
      'click .panelDone': this.closePanelDone,
      'click .reset': this.resetFilters,
      keydown: this.closeAtEscape,
    };
  }

  override render(): this {
    this.renderTemplate(FilterPanelTmpl({ id: this.el.id }));
    this.renderMainFilterPanel();
    $('#container').append(this.el);
    return this;
  }

  renderMainFilterPanel() {
    const { filterManager, mainFilterPanelTmpl } = this.#options;
    const sort = filterManager.getSortDisplayLabel();
    setHtml(
      this.$('.mainNav'),
      mainFilterPanelTmpl({ sort, filterDisplayLabels: filterManager.getFilterDisplayLabels() }),
    );
  }

  /** Shows the groups, wherever the player left the panel last time. */
  open() {
    this.#column?.remove();
    this.#show(undefined);
    this.close();
    // A modal dialog would lie over alerts, too, and keep the player from them.
    this.#uncover = cover(this.el);
    (this.el as HTMLDialogElement).show();
  }

  close() {
    this.#uncover();
    (this.el as HTMLDialogElement).close();
  }

  closeAtEscape({ key }: KeyboardEvent) {
    if (key === 'Escape') this.close();
  }

  override remove(): this {
    this.close();
    return super.remove();
  }

  openSubFilterPanel({ currentTarget }: ViewEvent) {
    const { filterManager } = this.#options;
    const template = filterManager.subfilterTmpls[currentTarget.dataset.href ?? ''];
    if (this.#column || !template) return;
    const filters = filterManager.getFilters();
    const column = elementFrom(template({ filters, sort: filterManager.getSort() }));
    column.classList.add(waiting);
    this.$('.filter-panel__content').append(column);
    for (const element of column.querySelectorAll<HTMLElement>('[data-filtercontrol]')) {
      const Control = controls[element.dataset.filtercontrol ?? ''];
      if (Control) new Control(element, filters).render();
    }
    // The column slides in from where it has been drawn.
    column.getBoundingClientRect();
    column.classList.remove(waiting);
    this.#show(column);
    this.$('.panelBack').trigger('focus');
  }

  closeSubFilterPanel() {
    const column = this.#column;
    if (!column) return;
    this.serilizeSubFilterPanelForm();
    column.classList.add(waiting);
    void removeAfterMotion(column);
    this.#show(undefined);
    this.$('.panelClose').trigger('focus');
  }

  /** The screen hears of the choices when the panel no longer covers it. */
  closePanelDone() {
    const { filterPanelId, filterManager } = this.#options;
    this.serilizeSubFilterPanelForm();
    this.close();
    messagebus.publish(`${filterPanelId}:filter`, {
      filters: filterManager.getFilters(),
      sort: filterManager.getSort(),
    });
  }

  resetFilters() {
    const { filterManager } = this.#options;
    filterManager.resetFilters();
    filterManager.resetSort();
    this.renderMainFilterPanel();
    this.closePanelDone();
  }

  /** Takes over what is chosen in the open column. */
  serilizeSubFilterPanelForm() {
    const form = this.#column?.querySelector('form');
    if (!form) return;
    const { filterManager } = this.#options;
    const group = form.dataset.filter ?? '';
    const choices = read(form);
    if (group === 'sort') filterManager.setSort({ ...filterManager.getSort(), ...(choices as Sort) });
    else filterManager.setFilters({ ...filterManager.getFilters(), [group]: [], ...choices });
    this.renderMainFilterPanel();
  }

  #show(column: HTMLElement | undefined) {
    this.#column = column;
    this.$('.mainNav')
      .toggleClass(pushedOut, column !== undefined)
      .prop('inert', column !== undefined);
    this.$('.panelBack').prop('hidden', column === undefined);
    this.$('.panelClose').prop('hidden', column !== undefined);
  }
}
