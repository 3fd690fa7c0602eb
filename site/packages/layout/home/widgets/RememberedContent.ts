import { setHtml } from 'site/js/utils/common/dom';
import type { Markup } from 'site/js/utils/common/html';
import type { WidgetContent } from './LazyWidget';

/** Fills a section at once with what it had at the last visit, and then with what is new. */
export abstract class RememberedContent<Content> implements WidgetContent {
  /** What is on screen. */
  protected content?: Content;
  #visit = {};

  /** Rejects when it cannot be read; gives nothing when there is nothing to show. */
  abstract read(): Promise<Content | undefined>;
  abstract template(content: Content): Markup;
  /** Hears the taps on the section; called once for each. */
  abstract listen(section: HTMLElement): void;
  /** Brings to life what was just drawn. */
  start?(section: HTMLElement): void;

  async render(section: HTMLElement) {
    const visit = {};
    this.#visit = visit;
    this.listen(section);
    const known = this.content;
    if (known !== undefined) this.#draw(section, known);
    const content = await this.read().catch((reason) => {
      // What is there already is better than a hole in the page.
      if (known === undefined) throw reason;
      return known;
    });
    if (visit !== this.#visit) return;
    this.content = content;
    if (content === undefined) section.remove();
    else if (known === undefined || !this.#isSame(known, content)) this.#draw(section, content);
  }

  /** The next visit starts afresh, and what is on its way is dropped. */
  forget() {
    this.content = undefined;
    this.#visit = {};
  }

  /** Drawn anew, a strip would jump back to its start. */
  #isSame(one: Content, other: Content) {
    return String(this.template(one)) === String(this.template(other));
  }

  /** What had no place kept would push the page away under the finger: it is there at the next visit. */
  #draw(section: HTMLElement, content: Content) {
    if (!section.isConnected || !section.hasChildNodes()) return;
    setHtml(section, this.template(content));
    this.start?.(section);
  }
}
