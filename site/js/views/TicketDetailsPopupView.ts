import { DotsTmpl } from 'site/js/templates/DotsTmpl';
import { type TicketDetails, TicketDetailsTmpl } from 'site/js/templates/TicketDetailsTmpl';
import { setHtml } from 'site/js/utils/common/dom';
import { html, type Markup } from 'site/js/utils/common/html';
import { readRecords, withoutNulls } from 'site/js/utils/common/records';
import { quietly } from 'site/js/utils/loader/Loader';
import { TabWidget } from 'site/js/utils/tabs/TabWidget';
import { externalcontentmanager } from 'site/packages/cms/js/ExternalContentManager';
import { BasePopupView, type PopupOptions } from './BasePopupView';

export interface TicketTab<Texts> {
  name: string;
  /** Drawn at once, and again when the texts are there. */
  template(texts?: Texts): Markup | undefined;
}

/** The facts of a scratcher or promotion over tabs, with the texts of its document. */
export abstract class TicketDetailsPopupView<
  Options extends PopupOptions,
  Texts extends { gameId: string },
> extends BasePopupView<Options> {
  override popupType = 'plain-white popup--instant-ticket';
  /** What the document says of the ticket; nothing while it has not been read. */
  texts?: Texts;
  /** Another one with each tab that is chosen, and none when the popup has closed. */
  #chosen?: object;

  abstract readonly ticket: TicketDetails & { gameId: string; textsUrl: string };
  abstract readonly tabs: readonly TicketTab<Texts>[];
  /** Completes the facts; nothing is known where the document has failed or lacks the ticket. */
  onTextsRead?(texts?: Texts): void;

  override getTemplate() {
    return TicketDetailsTmpl(this.ticket);
  }

  override createEl() {
    super.createEl();
    const tabs = this.tabs.map(({ name, template }) => ({ name, callback: () => void this.#show(template) }));
    new TabWidget(tabs, this.$('[data-qb-selector="tabs"]')[0]).render();
  }

  override close(cancelled?: boolean) {
    this.#chosen = undefined;
    super.close(cancelled);
  }

  async #show(template: TicketTab<Texts>['template']) {
    const chosen = {};
    this.#chosen = chosen;
    const draw = (otherwise?: Markup) =>
      setHtml(this.$('[data-qb-tab="container"]'), html`${template(this.texts) ?? otherwise}`);
    draw(this.texts ? undefined : DotsTmpl());
    if (this.texts) return;
    const texts = await this.#read();
    if (this.#chosen !== chosen) return;
    this.texts = texts;
    this.onTextsRead?.(texts);
    draw();
  }

  async #read() {
    const { gameId, textsUrl } = this.ticket;
    try {
      const documents = await quietly(() =>
        externalcontentmanager.getContent(textsUrl, (items) => readRecords<Texts>(withoutNulls(items), 'gameId')),
      );
      return documents.find((texts) => String(texts.gameId) === String(gameId));
    } catch {
      return undefined;
    }
  }
}
