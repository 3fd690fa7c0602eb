import { DotsTmpl } from 'site/js/templates/DotsTmpl';
import { appendHtml, elementFrom, setHtml } from 'site/js/utils/common/dom';
import { html, type Markup } from 'site/js/utils/common/html';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';

declare module 'site/js/utils/messages/MessageBus' {
  interface Messages {
    'infinityscroll:endpage': InfinityScrollWidget<unknown>;
  }
}

export interface InfinityScrollOptions<Item> {
  /** The list that the items go into. */
  el: HTMLElement;
  /** `index` counts the items of all pages since the list was last drawn from the start. */
  itemTemplate(item: Item, index: number): Markup;
  /** The items of the current page. */
  getDisplayItems(): Promise<readonly Item[]>;
  hasNextPage(): boolean;
}

/** How far below the screen the end of the list may be when the next page is drawn. */
const margin = 100;
const spinnerTime = 250;

/** Draws a long list page by page. Its owner moves on to the next page when it hears `INFINITY_SCROLL_NEXT_PAGE`. */
export class InfinityScrollWidget<Item> {
  readonly #options: InfinityScrollOptions<Item>;
  readonly #end = elementFrom(html`<div class="list-end"></div>`);
  readonly #observer: IntersectionObserver;
  #index = 0;
  #timer = 0;
  #isLoading = false;
  #latest = {};

  constructor(options: InfinityScrollOptions<Item>) {
    this.#options = options;
    options.el.after(this.#end);
    this.#observer = new IntersectionObserver((changes) => changes.at(-1)?.isIntersecting && this.#onEnd(), {
      root: document,
      rootMargin: `0px 0px ${margin}px`,
    });
  }

  /** Draws the current page: after those that are there already, or in their place. */
  async renderItems(append = false) {
    const draw = {};
    this.#latest = draw;
    clearTimeout(this.#timer);
    let items: readonly Item[];
    try {
      items = await this.#options.getDisplayItems();
    } catch {
      if (draw !== this.#latest) return;
      this.#endLoading();
      messagebus.publish(EVENTS.INFINITY_SCROLL_RENDER_ERROR);
      return;
    }
    // Another filter was chosen meanwhile, or the page has gone.
    if (draw !== this.#latest) return;

    const { el, itemTemplate } = this.#options;
    if (!append) this.#index = 0;
    const markup = html`${items.map((item) => itemTemplate(item, this.#index++))}`;
    if (append) appendHtml(el, markup);
    else setHtml(el, markup);
    this.#endLoading();
    messagebus.publish(EVENTS.INFINITY_SCROLL_RENDER_COMPLETE);
    // Looks again at once: a short page may leave the end on screen.
    this.#observer.unobserve(this.#end);
    this.#observer.observe(this.#end);
  }

  destroy() {
    this.#latest = {};
    clearTimeout(this.#timer);
    this.#observer.disconnect();
    this.#end.remove();
  }

  #onEnd() {
    if (this.#isLoading) return;
    if (this.#options.hasNextPage()) {
      this.#isLoading = true;
      setHtml(this.#end, DotsTmpl());
      this.#timer = window.setTimeout(() => {
        messagebus.publish(EVENTS.INFINITY_SCROLL_NEXT_PAGE);
        void this.renderItems(true);
      }, spinnerTime);
    }
    messagebus.publish(EVENTS.INFINITY_SCROLL_END_PAGE, this);
  }

  #endLoading() {
    this.#isLoading = false;
    this.#end.replaceChildren();
  }
}
