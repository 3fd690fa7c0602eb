import { mobileconfig } from 'site/config/MobileConfig';
import { setHtml } from 'site/js/utils/common/dom';
import { quietly } from 'site/js/utils/loader/Loader';
import { BaseView } from 'site/js/views/BaseView';
import { common } from 'site/nls/i18n';
import { externalcontentmanager } from 'site/packages/cms/js/ExternalContentManager';
import {
  SecondChanceDocumentTmpl,
  type SecondChanceText,
  SecondChanceTextTmpl,
} from '../templates/SecondChanceDocumentTmpl';

const { endPoints } = mobileconfig.cms;
const hub = '#secondChance/howItWorks';

const documents = {
  'secondChance/howToPlay': { title: common.howToPlayTitle, source: endPoints.secondChanceHowToPlayContent },
  'secondChance/howToClaim': { title: common.howToClaim, source: endPoints.secondChanceHowToClaimContent },
  'secondChance/faq': { title: common.faq, source: endPoints.secondChanceFaqContent },
  'secondChance/rules': { title: common.rules, source: endPoints.secondChanceRulesContent },
};

/** What the lottery tells of second chance: one document at each of these routes. */
export class SecondChanceDocumentView extends BaseView {
  #document = documents['secondChance/howToPlay'];

  async handlePageChange(route: string) {
    this.#document = documents[route as keyof typeof documents];
    await this.changePage();
    try {
      const reading = quietly(() => externalcontentmanager.getContent<SecondChanceText>(this.#document.source));
      const [text = {}] = await this.during(reading);
      // The lottery's own pages have another address in each deployment.
      const content = text.content?.replaceAll('{{portalPATH}}', () => mobileconfig.secondChanceHowItWorkURL);
      setHtml(this.$('[data-qb="document"]'), SecondChanceTextTmpl({ ...text, content }));
    } catch (error) {
      this.showError(error, hub);
    }
  }

  override render(): this {
    this.renderPanels({ backUrl: hub });
    return this.renderTemplate(SecondChanceDocumentTmpl(this.#document));
  }
}
