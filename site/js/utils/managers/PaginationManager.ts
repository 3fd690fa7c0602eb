interface Page {
  readonly length: number;
  url(): string;
}

interface PagerOptions<C extends Page, R> {
  collection: new () => C;
  /** Reads one window into the collection. */
  load(collection: C): Promise<R>;
  /** Length of a window in hours. */
  period?: number;
}

const hour = 3_600_000;

/** Pages through dated records, from now into the past, until a window holds none. */
export class PaginationManager<C extends Page, R> {
  readonly #options: PagerOptions<C, R>;
  readonly #duration: number;
  #dateTo = 0;
  #isFinished = false;
  collection!: C;

  constructor(options: PagerOptions<C, R>) {
    this.#options = options;
    this.#duration = (options.period ?? 2) * hour;
    this.reset();
  }

  /** Starts again with the window that ends now. */
  reset() {
    const collection = new this.#options.collection();
    const base = collection.url();
    const separator = base.includes('?') ? '&' : '?';
    collection.url = () => `${base}${separator}date-from=${this.#dateTo - this.#duration}&date-to=${this.#dateTo}`;
    this.collection = collection;
    this.#dateTo = Date.now();
    this.#isFinished = false;
  }

  /** The next window; an empty one is the last. A window that could not be read is read again by the next call. */
  async getNextByDate(): Promise<R | { finish: true }> {
    if (this.#isFinished) return { finish: true };
    const reply = await this.#options.load(this.collection);
    this.#dateTo -= this.#duration;
    this.#isFinished = this.collection.length === 0;
    return reply;
  }
}
