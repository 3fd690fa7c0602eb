import type { Markup } from 'site/js/utils/common/html';
import { type Page, PagedRecords, type Pages, PlatformPages, ShorterPages } from 'site/js/utils/common/pages';
import { quietly } from 'site/js/utils/loader/Loader';
import { Tab } from 'site/js/utils/tabs/Tab';

export interface HistoryQuery {
  from: Date;
  to: Date;
  /** Turns each of the platform's pages round by itself, unless the tab `isSortedWhole`. */
  isOldestFirst: boolean;
  /** A game's product number, and a type in capitals; empty for all. */
  product: string;
  type: string;
}

const perPage = 20;

/** One kind of history: how it is read, and how its entries are shown. */
export abstract class HistoryTab<Item = unknown> extends Tab {
  /** What the entries can be narrowed to, beside their time. */
  readonly types: readonly string[] = [];
  readonly hasGames: boolean = false;
  /** Its pages are so long that there is seldom a second one: the oldest entry is found by reading them all. */
  readonly isSortedWhole: boolean = false;
  /** The field that holds the time by which the entries are sorted. */
  abstract readonly dateField: keyof Item & string;

  abstract read(query: HistoryQuery, page: number): Promise<Page<Item>>;

  abstract itemTemplate(item: Item): Markup;

  /** The time that the entry shows. */
  timeOf(item: Item) {
    return item[this.dateField] as number;
  }

  /** `onRead` runs after every reply. */
  getHistoryData(query: HistoryQuery, onRead: () => void): Pages<Item> {
    const order = query.isOldestFirst ? this.dateField : `-${this.dateField}`;
    let page = 0;
    const read = async () => {
      const { items, ...reply } = await quietly(() => this.read(query, page));
      page += 1;
      onRead();
      return { ...reply, items: new PagedRecords(items, { perPage, order }).all };
    };
    const pages = new PlatformPages(read);
    const readWhole = async () => {
      while (pages.hasNext) await pages.next();
      return { items: new PagedRecords(pages.shown, { perPage, order }).all };
    };
    const isWhole = this.isSortedWhole && query.isOldestFirst;
    return new ShorterPages(isWhole ? new PlatformPages(readWhole) : pages, perPage);
  }
}
