/*
 * Takes one entry from its id to the screen. `handlePageChange` stores the id and the waiting
 * markup, starts the page change and hands over to `load`, which swaps in either the subclass's
 * template or a failure message. Subclasses supply the title, the way back, the reading and the
 * template; `render` wraps whatever content is current.
 */
import { ServiceError } from 'site/externalServices/qb/js/utils/Reply';
import { ResponseParser } from 'site/externalServices/qb/js/utils/ResponseParser';
import { FailedTmpl } from 'site/js/templates/FailedTmpl';
import type { Markup } from 'site/js/utils/common/html';
import { quietly } from 'site/js/utils/loader/Loader';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { UserError } from 'site/js/utils/messages/UserError';
import { BaseView } from 'site/js/views/BaseView';
import { EntryTmpl, EntryWaitingTmpl } from '../templates/EntryTmpl';

const { getReasonCode } = ResponseParser;

/** One entry of the history, read anew at each visit. */
export abstract class EntryView<Entry> extends BaseView {
  #id = '';
  #content: Markup = EntryWaitingTmpl();

  abstract readonly title: string;
  /** The tab that the entry belongs to. */
  abstract readonly backUrl: string;
  abstract read(id: string): Promise<Entry>;
  abstract getTemplate(entry: Entry): Markup;

  override events() {
    return { 'click [data-qb-selector="tryAgain"]': this.load };
  }

  async handlePageChange(id: string) {
    navmanager.reset();
    this.#id = id;
    this.#content = EntryWaitingTmpl();
    // Not awaited, so reading the entry starts without waiting for the page change to finish.
    void this.changePage();
    await this.load();
  }

  override render(): this {
    this.renderPanels({ title: this.title, backUrl: this.backUrl, hideUserbar: true, hideShoppingCartButton: true });
    return this.renderTemplate(EntryTmpl(this.#content));
  }

  /** In the place of an entry that cannot be read. */
  textOf(error: unknown) {
    return UserError.textOf(error);
  }

  async load() {
    this.#show(EntryWaitingTmpl());
    try {
      this.#show(this.getTemplate(await this.during(quietly(() => this.read(this.#id)))));
    } catch (error) {
      // The player has signed in elsewhere, and is told so.
      if (error instanceof ServiceError && getReasonCode(error.request) === 'SESSION_ALREADY_EXISTS') return;
      this.#show(FailedTmpl(this.textOf(error)));
    }
  }

  #show(content: Markup) {
    // Compared as text: when `load` starts on a fresh visit the waiting markup is already in place
    // and nothing is drawn twice, while after "tryAgain" it differs from the failure message and
    // replaces it.
    if (String(content) === String(this.#content)) return;
    this.#content = content;
    this.render();
  }
}
