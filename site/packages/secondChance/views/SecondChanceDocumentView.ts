/*
 * Shows one of four documents, picked by the route. The page is drawn first, from the document's
 * entry in the table, and the text is read and filled in afterwards. A document may bring a single
 * content, a list of items that become sections, or both; the placeholder for the lottery's
 * address is replaced in the content. When reading fails, the page stays without its text and an
 * error is shown.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { setHtml } from 'site/js/utils/common/dom';
import { readText } from 'site/js/utils/common/records';
import { quietly } from 'site/js/utils/loader/Loader';
import { BaseView } from 'site/js/views/BaseView';
import { common } from 'site/nls/i18n';
import { externalcontentmanager, type Items } from 'site/packages/cms/js/ExternalContentManager';
import { sectionsOf } from 'site/packages/player/utils/SectionsDocument';
import {
  SecondChanceDocumentTmpl,
  type SecondChanceText,
  SecondChanceTextTmpl,
} from '../templates/SecondChanceDocumentTmpl';

/**
 * Taken when the module loads, so the sources below are fixed from then on, while the lottery's
 * address is looked up at each use.
 */
const { endPoints } = mobileconfig.cms;
const hub = '#secondChance/howItWorks';

/**
 * The keys are the routes as handlePageChange gets them, so another route for this view needs its
 * entry here.
 */
const documents = {
  'secondChance/howToPlay': { title: common.howToPlayTitle, source: endPoints.secondChanceHowToPlayContent },
  'secondChance/howToClaim': { title: common.howToClaim, source: endPoints.secondChanceHowToClaimContent },
  'secondChance/faq': { title: common.faq, source: endPoints.secondChanceFaqContent },
  'secondChance/rules': { title: common.rules, source: endPoints.secondChanceRulesContent },
};

/** The lottery's own pages have another address in each deployment. */
const addressed = (text: string) => text.replaceAll('{{portalPATH}}', () => mobileconfig.secondChanceHowItWorkURL);

/** Either may be missing, not both. */
const textsIn = ([{ content, items }]: Items): SecondChanceText => ({
  content: items && !content ? undefined : addressed(readText(content)),
  items: items ? sectionsOf(items) : [],
});

/** What the lottery tells of second chance: one document at each of these routes. */
export class SecondChanceDocumentView extends BaseView {
  #document = documents['secondChance/howToPlay'];

  async handlePageChange(route: string) {
    // Set before the page changes, because render draws from it.
    this.#document = documents[route as keyof typeof documents];
    await this.changePage();
    try {
      const reading = quietly(() => externalcontentmanager.getContent(this.#document.source, textsIn));
      setHtml(this.$('[data-qb="document"]'), SecondChanceTextTmpl(await this.during(reading)));
    } catch (error) {
      // With the hub passed along, closing the alert leads the player there.
      this.showError(error, hub);
    }
  }

  override render(): this {
    this.renderPanels({ backUrl: hub });
    return this.renderTemplate(SecondChanceDocumentTmpl(this.#document));
  }
}
