/*
 * Loads a document in sections and draws it, a waiting page or a failure, whichever fits. A
 * subclass supplies the endpoint, the title and the template. Opening the page and trying again
 * both mark the reading as begun before they draw, then read; the end of the reading clears the
 * mark and draws again.
 */
import type { CmsEndpoint } from 'site/config/contentEndpoints';
import { FailedTmpl } from 'site/js/templates/FailedTmpl';
import type { Markup } from 'site/js/utils/common/html';
import { quietly } from 'site/js/utils/loader/Loader';
import type { PanelSettings } from 'site/js/views/BasePanelView';
import { BaseView } from 'site/js/views/BaseView';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { common } from 'site/nls/i18n';
import { externalcontentmanager } from 'site/packages/cms/js/ExternalContentManager';
import { DocumentPageTmpl, DocumentWaitingTmpl } from 'site/packages/player/templates/DocumentPageTmpl';
import { type SectionsDocument, sectionsDocumentOf } from 'site/packages/player/utils/SectionsDocument';

/** A page that shows a document in sections. */
export abstract class AccordionBaseView extends BaseView {
  abstract readonly content: CmsEndpoint;
  abstract readonly title: string;
  /** The last that could be read. */
  data?: SectionsDocument;
  /**
   * Tells waiting from failure while there is no document, so it has to be set before the page is
   * drawn.
   */
  #isReading = false;

  override events(): Record<string, (event: ViewEvent) => void> {
    return { 'click [data-qb-selector="tryAgain"]': this.readAgain };
  }

  abstract getTemplate(document: SectionsDocument): Markup;

  getPanels(): PanelSettings {
    return { showNav: true };
  }

  async handlePageChange() {
    this.#isReading = true;
    // Not awaited, so that the reading starts without waiting for the page change.
    void this.changePage();
    await this.#read();
  }

  override render() {
    this.renderPanels(this.getPanels());
    return this.renderTemplate(DocumentPageTmpl({ title: this.title, content: this.#getContent() }));
  }

  async readAgain() {
    this.#isReading = true;
    this.render();
    await this.#read();
  }

  #getContent() {
    // A document read earlier wins over both other states: a second visit shows it while the new
    // one is on its way.
    if (this.data) return this.getTemplate(this.data);
    return this.#isReading ? DocumentWaitingTmpl() : FailedTmpl(common.unableToLoadContent);
  }

  async #read() {
    const reading = quietly(() => externalcontentmanager.getContent(this.content, sectionsDocumentOf, true));
    const document = await this.during(reading.catch(() => undefined));
    this.#isReading = false;
    // An older document stays on the page and an alert tells of the failure. Without one, the
    // failure page is drawn below.
    if (!document && this.data) {
      this.showAlert(common.generalError, common.failureCallbackGenericTitle);
      return;
    }
    this.data = document;
    this.render();
  }
}
