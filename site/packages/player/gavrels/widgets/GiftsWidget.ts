/*
 * Draws a row of gifts in portions as it is scrolled. `show` starts a row and `#draw` adds to it,
 * while the observer watches the last card and asks for the next portion. The owner has to call
 * `remove` when the row goes.
 */
import type { GavrelVoucher } from 'site/externalServices/qb/js/models/GavrelVoucherModel';
import type { GavrelVouchersCollection } from 'site/externalServices/qb/js/models/GavrelVouchersCollection';
import { appendHtml, setHtml } from 'site/js/utils/common/dom';
import { html, type Markup } from 'site/js/utils/common/html';

const perDraw = 10;

interface GiftsOptions {
  /** The strip that the gifts go into. */
  el: HTMLElement;
  itemTemplate(gift: GavrelVoucher): Markup;
  /** In place of none. */
  emptyTemplate(): Markup;
}

/** A row of gifts, drawn as far as the player pushes it along. */
export class GiftsWidget {
  readonly #options: GiftsOptions;
  readonly #observer: IntersectionObserver;
  #gifts: readonly GavrelVoucher[] = [];
  /**
   * How many gifts are in the row, and so also the index of the next one.
   */
  #drawn = 0;

  constructor(options: GiftsOptions) {
    this.#options = options;
    // Changes can arrive in a batch, and the last one holds the current state. The margin of 100%
    // draws one row's width ahead of what is seen.
    this.#observer = new IntersectionObserver((changes) => changes.at(-1)?.isIntersecting && this.#draw(perDraw), {
      root: options.el,
      rootMargin: '0px 100%',
    });
  }

  /** Shown again, the row stays where the player has pushed it. */
  show({ models }: GavrelVouchersCollection) {
    const { el, emptyTemplate } = this.#options;
    const { scrollLeft } = el;
    const hasFocus = el.contains(document.activeElement);
    // Draws at least as many as before: with 20 in the row, 20 are drawn at once, so the old
    // scroll position exists again.
    const count = Math.max(this.#drawn, perDraw);
    this.#gifts = models.map(({ attributes }) => attributes);
    this.#drawn = 0;
    setHtml(el, models.length ? html`` : emptyTemplate());
    this.#draw(count);
    // Has to follow the drawing, since an emptied row cannot be scrolled.
    el.scrollLeft = scrollLeft;
    // A focused button has gone with its old card, so the row takes the focus instead of losing
    // it.
    if (hasFocus) el.focus({ preventScroll: true });
  }

  remove() {
    this.#observer.disconnect();
  }

  #draw(count: number) {
    const { el, itemTemplate } = this.#options;
    const gifts = this.#gifts.slice(this.#drawn, this.#drawn + count);
    this.#drawn += gifts.length;
    appendHtml(el, html`${gifts.map(itemTemplate)}`);
    // Observing the new last card reports its position at once, so drawing goes on while that card
    // is within the margin. After the last gift nothing is observed.
    this.#observer.disconnect();
    if (this.#drawn < this.#gifts.length && el.lastElementChild) this.#observer.observe(el.lastElementChild);
  }
}
