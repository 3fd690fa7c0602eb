import { DotsTmpl } from 'site/js/templates/DotsTmpl';
import { FailedTmpl } from 'site/js/templates/FailedTmpl';
import { appendHtml, elementFrom, setHtml } from 'site/js/utils/common/dom';
import { html, type Markup } from 'site/js/utils/common/html';
import type { Pages } from 'site/js/utils/common/pages';
import { UserError } from 'site/js/utils/messages/UserError';

export interface InfinityScrollOptions<Item> {
  /** The list that the items go into. */
  el: HTMLElement;
  /** `index` counts the items from the top. */
  itemTemplate(item: Item, index: number): Markup;
  /** What was just added to the list is on the page. */
  onDraw?(added: HTMLElement[]): void;
  /** Tells of a page that could not be read, where the list's place is not to say so. */
  onFailure?(error: unknown): void;
}

/** How far below the screen the end of the list may be when the next page is drawn. */
const margin = 100;

/** Draws a long list as far as the player scrolls. */
export class InfinityScrollWidget<Item> {
  readonly #options: InfinityScrollOptions<Item>;
  readonly #end = elementFrom(html`<div class="list-end"></div>`);
  readonly #observer: IntersectionObserver;
  #pages?: Pages<Item>;
  /** How many of their items are on the page. */
  #drawn = 0;

  constructor(options: InfinityScrollOptions<Item>) {
    this.#options = options;
    options.el.after(this.#end);
    this.#observer = new IntersectionObserver((changes) => changes.at(-1)?.isIntersecting && this.#goOn(), {
      root: document,
      rootMargin: `0px 0px ${margin}px`,
    });
  }

  /** Draws these in place of what is there: all that was read before, else the first page. */
  async show(pages: Pages<Item>) {
    this.#pages = pages;
    this.#drawn = 0;
    if (pages.shown.length) this.#draw(pages);
    else await this.#read(pages);
  }

  destroy() {
    this.#pages = undefined;
    this.#observer.disconnect();
    this.#end.remove();
  }

  #goOn() {
    if (this.#pages?.hasNext) void this.#read(this.#pages);
  }

  async #read(pages: Pages<Item>) {
    this.#observer.unobserve(this.#end);
    setHtml(this.#end, DotsTmpl());
    // Another list was asked for meanwhile, or the page has gone.
    const isLate = () => pages !== this.#pages;
    try {
      await pages.next();
      if (!isLate()) this.#draw(pages);
    } catch (error) {
      if (!isLate()) this.#showFailure(pages, error);
    }
  }

  /** Adds what is not on the page yet. */
  #draw(pages: Pages<Item>) {
    const { el, itemTemplate, onDraw } = this.#options;
    const isFirst = this.#drawn === 0;
    const before = isFirst ? 0 : el.children.length;
    const markup = html`${pages.shown.slice(this.#drawn).map((item) => itemTemplate(item, this.#drawn++))}`;
    if (isFirst) setHtml(el, markup);
    else appendHtml(el, markup);
    onDraw?.(([...el.children] as HTMLElement[]).slice(before));
    this.#end.replaceChildren();
    // Looks again at once: a short page may leave the end on screen.
    this.#observer.unobserve(this.#end);
    this.#observer.observe(this.#end);
  }

  #showFailure(pages: Pages<Item>, error: unknown) {
    // What stands there until the first page comes is another list, or only the shape of this one.
    if (!this.#drawn) setHtml(this.#options.el, html``);
    if (this.#options.onFailure) {
      this.#end.replaceChildren();
      this.#options.onFailure(error);
      return;
    }
    setHtml(this.#end, FailedTmpl(UserError.textOf(error)));
    this.#end.querySelector('button')?.addEventListener('click', () => void this.#read(pages));
  }
}
