/*
 * Shows one tab's history as an endless list under its filters. A choice in the filter goes to the
 * owner through onFilter and starts show() again, which builds a query, gets pages from the tab
 * and hands them to the scrolling list. The current pages are kept in #pages: item templates look
 * there for the entry before theirs, and a show() that finishes late sees there that it has been
 * overtaken.
 */
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { setHtml } from 'site/js/utils/common/dom';
import { html } from 'site/js/utils/common/html';
import type { Pages } from 'site/js/utils/common/pages';
import { InfinityScrollWidget } from 'site/js/widgets/InfinityScrollWidget';
import { type HistoryChoice, MyTransactionFilterWidget } from '../filters/MyTransactionFilterWidget';
import type { HistoryFilters } from '../filters/MyTransactionsFilterManager';
import type { HistoryTab } from '../tabs/HistoryTab';
import { DayTmpl, HistoryListTmpl, HistoryWaitingTmpl, NoHistoryTmpl } from '../templates/MyTransactionsTmpl';
import { HistoryUtils } from '../utils/HistoryUtils';

/**
 * Stands for no restriction: show() compares the type with this one and then sends an empty
 * string.
 */
export const everything: HistoryChoice = { type: 'All', game: 'all' };

interface HistoryOptions<Item> {
  tab: HistoryTab<Item>;
  filters: HistoryFilters;
  /** The player can turn the list round. */
  hasOrders: boolean;
  choice: HistoryChoice;
  onFilter(choice: HistoryChoice): void;
  /** After every reply. */
  onRead?(): void;
}

/** One kind of history under its filters, with a heading for each day. */
export class HistoryListWidget<Item = unknown> {
  readonly #options: HistoryOptions<Item>;
  readonly #entries: HTMLElement;
  readonly #filter: MyTransactionFilterWidget;
  readonly #list: InfinityScrollWidget<Item>;
  #choice: HistoryChoice;
  /**
   * Undefined before the first show() and after remove().
   */
  #pages?: Pages<Item>;

  constructor(place: JQuery, options: HistoryOptions<Item>) {
    this.#options = options;
    this.#choice = options.choice;
    // Must come before the lookups below, which search for the places it creates.
    setHtml(place, HistoryListTmpl());
    const { tab, filters, hasOrders, choice } = options;
    const { types, hasGames } = tab;
    this.#entries = place.find('[data-qb="entries"]')[0] as HTMLElement;
    this.#filter = new MyTransactionFilterWidget({
      el: place.find('[data-qb="filters"]')[0] as HTMLElement,
      filters,
      types,
      hasGames,
      hasOrders,
      choice,
      onFilter: (next) => this.#filterBy(next),
    }).render();
    const dayOf = (entry: Item) => HistoryUtils.dayText(tab.timeOf(entry));
    this.#list = new InfinityScrollWidget<Item>({
      el: this.#entries,
      itemTemplate: (entry, index) => {
        // For the first entry this looks at index -1, finds nothing and so opens a day. Entries of
        // 10, 10 and 9 March get headings before the first and the third. This relies on the
        // entries being in order of time.
        const before = this.#pages?.shown[index - 1];
        const day = dayOf(entry);
        const opensDay = before === undefined || dayOf(before) !== day;
        return html`${opensDay && DayTmpl(day)}${tab.itemTemplate(entry)}`;
      },
    });
  }

  /**
   * Period and order are read afresh from the shared filters at each call. A game without a
   * configuration sends an empty product.
   */
  async show() {
    const { tab, filters, onRead } = this.#options;
    const { type, game } = this.#choice;
    const query = {
      ...filters.getPeriod(),
      isOldestFirst: filters.filters.isOldestFirst,
      product: String(gameconfigmanager.getGameConfiguration(game)?.productId ?? ''),
      type: type === everything.type ? '' : type.toUpperCase(),
    };
    const pages = tab.getHistoryData(query, () => onRead?.());
    // Set before the list draws, because the item template reads it.
    this.#pages = pages;
    await this.#list.show(pages);
    // Says that there is nothing only if no newer show() or remove() came in between and no
    // further page could still bring entries.
    if (pages === this.#pages && !pages.shown.length && !pages.hasNext) setHtml(this.#entries, NoHistoryTmpl());
  }

  remove() {
    // Makes a show() that is still waiting leave the list alone.
    this.#pages = undefined;
    this.#filter.remove();
    this.#list.destroy();
  }

  /**
   * The owner is told so that a later widget can start from the same choice. The choice is stored
   * before show(), which reads it.
   */
  #filterBy(choice: HistoryChoice) {
    this.#choice = choice;
    this.#options.onFilter(choice);
    setHtml(this.#entries, HistoryWaitingTmpl());
    void this.show();
  }
}
