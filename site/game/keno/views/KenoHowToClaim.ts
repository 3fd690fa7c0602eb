/*
 * Shows a fixed page frame with a title and fills its article with a document from the content
 * service. The frame is rendered without waiting for the document, so the title is there even if
 * loading fails.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { setHtml } from 'site/js/utils/common/dom';
import { markupOf } from 'site/js/utils/common/html';
import { readText } from 'site/js/utils/common/records';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { BaseView } from 'site/js/views/BaseView';
import { common } from 'site/nls/i18n';
import { externalcontentmanager } from 'site/packages/cms/js/ExternalContentManager';
import { KenoHowToClaimTmpl } from '../templates/KenoHowToClaimTmpl';

/** Where and how a prize is paid out. */
export class KenoHowToClaim extends BaseView {
  async handlePageChange() {
    // Has to be set before the page changes, because render reads it for the back link.
    navmanager.backButtonUrl = '#game/keno/home';
    void this.changePage();
    await this.getData();
  }

  override render() {
    this.renderPanels({ showLogin: false, hideShoppingCartButton: true, backUrl: navmanager.backButtonUrl });
    return this.renderTemplate(KenoHowToClaimTmpl());
  }

  async getData() {
    try {
      const source = mobileconfig.cms.endPoints.kenoHowToClaim;
      // Takes the text from the first record of the reply only.
      const text = await this.during(externalcontentmanager.getContent(source, ([{ content }]) => readText(content)));
      setHtml(this.$('article'), markupOf(text));
    } catch {
      // The article stays as the template made it.
      this.showAlert(common.generalError, common.failureCallbackGenericMessage, '#game/keno/home');
    }
  }
}
