import { deployment } from 'deployment';
import type { CmsEndpoint } from 'site/config/contentEndpoints';
import { native } from 'site/js/native/native';
import { isAndroid, isIos } from 'site/js/native/platform';
import type { Markup } from 'site/js/utils/common/html';
import { openOutside } from 'site/js/utils/plugins/BrowserOverlayPlugin';
import { BaseView } from 'site/js/views/BaseView';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { common } from 'site/nls/i18n';
import { externalcontentmanager } from 'site/packages/cms/js/ExternalContentManager';
import type { SectionsDocument } from 'site/packages/player/utils/SectionsDocument';

declare module 'site/js/native/native' {
  interface Native {
    emailComposer?: { open(mail: { to: string[] }): void };
  }
}

/** A page that shows a document in sections. */
export abstract class AccordionBaseView extends BaseView {
  abstract readonly content: CmsEndpoint;
  /** The last that could be read. */
  data: SectionsDocument = {};

  override events(): Record<string, (event: ViewEvent) => void> {
    return { 'click a[href^="mailto"]': this.writeMail, 'click a[target="_blank"]': this.openLink };
  }

  abstract getTemplate(): Markup;

  handlePageChange() {
    return this.changePage();
  }

  override async doBeforeContentAnimationForNewView() {
    try {
      const [document] = await externalcontentmanager.getContent<SectionsDocument>(this.content, true);
      this.data = document ?? {};
    } catch {
      this.showAlert(common.generalError, common.failureCallbackGenericTitle);
    }
  }

  override render() {
    this.renderPanels({ showNav: true });
    return this.renderTemplate(this.getTemplate());
  }

  writeMail(event: ViewEvent) {
    if (!isIos() || !native.emailComposer) return;
    event.preventDefault();
    native.emailComposer.open({ to: [event.currentTarget.textContent.trim()] });
  }

  openLink(event: ViewEvent) {
    event.preventDefault();
    const { href } = event.currentTarget as HTMLAnchorElement;
    if (isAndroid() && href.includes('.pdf')) {
      window.open(`${deployment.pages.documentViewer}?url=${encodeURIComponent(href)}`, '_blank', 'location=yes');
    } else {
      openOutside(href);
    }
  }
}
