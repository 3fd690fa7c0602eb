/** A long list, read page by page. */
export interface Pages<Item> {
  /** All that was read so far: a list that is drawn again shows it at once. */
  readonly shown: readonly Item[];
  readonly hasNext: boolean;
  /** A page that could not be read is read again by the next call. */
  next(): Promise<readonly Item[]>;
}

type Value = string | number | null | undefined;

interface Choice<Item> {
  perPage: number;
  where?: (item: Item) => boolean;
  /** The name of a field, with "-" before it for the reverse; without one the items keep the order they came in. */
  order?: string;
  /** What to sort by, where a field's own value won't do. */
  valueIn?: (item: Item, field: string) => Value;
}

const fieldOf = (item: unknown, field: string) => (item as Record<string, Value>)[field];

/** Equal ones keep their order, and those without a value come last; "-" turns the whole list round. */
const sorted = <Item>(items: Item[], { order = '', valueIn = fieldOf }: Choice<Item>) => {
  const field = order.replace(/^-/, '');
  if (!field) return items;
  const compare = (a: Value, b: Value) => {
    if (a == null || b == null) return Number(a == null) - Number(b == null);
    return a < b ? -1 : Number(a > b);
  };
  items.sort((a, b) => compare(valueIn(a, field), valueIn(b, field)));
  return order.startsWith('-') ? items.reverse() : items;
};

/** Records that are all there, filtered and sorted. */
export class PagedRecords<Item> implements Pages<Item> {
  readonly all: readonly Item[];
  readonly #perPage: number;
  #end = 0;

  constructor(items: readonly Item[], choice: Choice<Item>) {
    this.all = sorted(items.filter(choice.where ?? (() => true)), choice);
    this.#perPage = choice.perPage;
  }

  get shown() {
    return this.all.slice(0, this.#end);
  }

  get hasNext() {
    return this.#end < this.all.length;
  }

  async next() {
    const start = this.#end;
    this.#end = Math.min(start + this.#perPage, this.all.length);
    return this.all.slice(start, this.#end);
  }
}

/** What a list of the platform tells of its next page. */
export interface NextPage {
  nextPageUrl?: string | null;
  /** How many records it has. Lists may leave it out. */
  nextItems?: number | null;
}

/** Where a list goes on. Some name another page after their last one, which has no items. */
export const nextPageOf = ({ nextPageUrl, nextItems }: NextPage) => (nextItems !== 0 && nextPageUrl) || null;

export interface Page<Item> extends NextPage {
  items: readonly Item[];
  /** What the platform sent, where the items are only some of it. */
  records?: readonly unknown[];
}

/** The platform may send back what keeps a read out of the browser's cache: another number each time. */
const withoutCacheBuster = (url?: string) => url?.replace(/([?&])_=\d+&?/, '$1');

/** Records that the platform pages. */
export class PlatformPages<Item> implements Pages<Item> {
  shown: readonly Item[] = [];
  hasNext = true;
  readonly #read: (url?: string) => Promise<Page<Item>>;
  readonly #known = new Set<string | undefined>();
  #url?: string;
  #lastRecords = '';
  #reading?: Promise<readonly Item[]>;

  /** `read` is called without an address for the first page. */
  constructor(read: (url?: string) => Promise<Page<Item>>) {
    this.#read = read;
  }

  /** Whoever asks while a page is on its way gets that one. */
  next() {
    this.#reading ??= this.#readNext().finally(() => {
      this.#reading = undefined;
    });
    return this.#reading;
  }

  /** A page that the caller's filter has emptied is followed by the next. */
  async #readNext() {
    let items: readonly Item[] = [];
    while (this.hasNext && !items.length) {
      const page = await this.#read(this.#url);
      this.#known.add(withoutCacheBuster(this.#url));
      this.#url = nextPageOf(page) ?? undefined;
      // Some lists name their last page again.
      this.hasNext = this.#url !== undefined && !this.#known.has(withoutCacheBuster(this.#url));
      items = page.items;
      if (this.hasNext && this.#isRepeated(page)) {
        this.hasNext = false;
        items = [];
      }
    }
    this.shown = [...this.shown, ...items];
    return items;
  }

  /** Behind its end a list may go on for ever, with empty pages or with its last one. */
  #isRepeated({ items, records = items }: Page<Item>) {
    const before = this.#lastRecords;
    this.#lastRecords = JSON.stringify(records);
    return this.#lastRecords === before;
  }
}

/** What is read in pages too long to be drawn at once, handed on in shorter ones. */
export class ShorterPages<Item> implements Pages<Item> {
  readonly #pages: Pages<Item>;
  readonly #perPage: number;
  #end = 0;

  constructor(pages: Pages<Item>, perPage: number) {
    this.#pages = pages;
    this.#perPage = perPage;
  }

  get shown() {
    return this.#pages.shown.slice(0, this.#end);
  }

  get hasNext() {
    return this.#end < this.#pages.shown.length || this.#pages.hasNext;
  }

  async next() {
    const start = this.#end;
    if (start === this.#pages.shown.length) await this.#pages.next();
    this.#end = Math.min(start + this.#perPage, this.#pages.shown.length);
    return this.shown.slice(start);
  }
}
