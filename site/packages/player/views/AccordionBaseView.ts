import type { CmsEndpoint } from 'site/config/contentEndpoints';
import { FailedTmpl } from 'site/js/templates/FailedTmpl';
import type { Markup } from 'site/js/utils/common/html';
import type { PanelSettings } from 'site/js/views/BasePanelView';
import { BaseView } from 'site/js/views/BaseView';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { common } from 'site/nls/i18n';
import { externalcontentmanager } from 'site/packages/cms/js/ExternalContentManager';
import { DocumentPageTmpl } from 'site/packages/player/templates/DocumentPageTmpl';
import { type SectionsDocument, sectionsDocumentOf } from 'site/packages/player/utils/SectionsDocument';

/** A page that shows a document in sections. */
export abstract class AccordionBaseView extends BaseView {
  abstract readonly content: CmsEndpoint;
  abstract readonly title: string;
  /** The last that could be read. */
  data?: SectionsDocument;

  override events(): Record<string, (event: ViewEvent) => void> {
    return { 'click [data-qb-selector="tryAgain"]': this.readAgain };
  }

  abstract getTemplate(document: SectionsDocument): Markup;

  getPanels(): PanelSettings {
    return { showNav: true };
  }

  handlePageChange() {
    return this.changePage();
  }

  override async doBeforeContentAnimationForNewView() {
    const wasRead = await this.#read();
    if (!wasRead && this.data) this.showAlert(common.generalError, common.failureCallbackGenericTitle);
  }

  override render() {
    this.renderPanels(this.getPanels());
    const content = this.data ? this.getTemplate(this.data) : FailedTmpl(common.unableToLoadContent);
    return this.renderTemplate(DocumentPageTmpl({ title: this.title, content }));
  }

  async readAgain() {
    await this.during(this.#read());
    this.render();
  }

  async #read() {
    try {
      this.data = await externalcontentmanager.getContent(this.content, sectionsDocumentOf, true);
      return true;
    } catch {
      return false;
    }
  }
}
