/*
 * Shows one of three texts, chosen by the name that the page change brings. Opening the page
 * forgets the former text, then read fetches the new one and draws it; trying again runs read
 * alone. Where a page has texts for sharing and the device can share, the button is added after
 * the drawing.
 */
import type { CmsEndpoint } from 'site/config/contentEndpoints';
import { mobileconfig } from 'site/config/MobileConfig';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { readText } from 'site/js/utils/common/records';
import { BaseView } from 'site/js/views/BaseView';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { common } from 'site/nls/i18n';
import { externalcontentmanager } from 'site/packages/cms/js/ExternalContentManager';
import { sharingTextsOf } from 'site/packages/player/socialMedia/sharingTextsOf';
import { canShare, SocialSharingWidget } from 'site/packages/player/socialMedia/widgets/SocialSharingWidget';
import { InformationTmpl } from '../templates/InformationTmpl';

interface Information {
  title: string;
  content: CmsEndpoint;
  /** The page's name among the texts for sharing. */
  sharedAs?: string;
}

const { endPoints } = mobileconfig.cms;

/**
 * With satisfies the keys stay literal, so handlePageChange accepts just these names. An entry
 * without sharedAs offers no sharing.
 */
const pages = {
  responsibleGaming: { title: common.menuNavResponsibleGaming, content: endPoints.responsibleGamingContent },
  privacy: { title: common.privacyPolicy, content: endPoints.privacyContent },
  howToPlay: { title: common.howToPlay, content: endPoints.howToPlayContent, sharedAs: 'HowToPlayPage' },
} satisfies Record<string, Information>;

/** A text of the lottery's. The app opens its links, as in every document. */
export class InformationView extends BaseView {
  /**
   * A starting value, replaced before the page is opened.
   */
  #page: Information = pages.privacy;
  /** None while it is on its way; null when it cannot be read. */
  #text: string | null | undefined;

  /**
   * Catches links in the document that begin with http. Others, such as "#menu", go their usual
   * way without the network check.
   */
  override events() {
    return { 'click .document a[href^="http"]': this.openPage, 'click [data-qb-selector="tryAgain"]': this.read };
  }

  async handlePageChange(name: keyof typeof pages) {
    this.#page = pages[name];
    // Otherwise the former page's text would stand under the new title until the reading ends.
    this.#text = undefined;
    void this.changePage();
    await this.read();
  }

  override render() {
    this.renderPanels({ showNav: true });
    return this.renderTemplate(InformationTmpl({ title: this.#page.title, text: this.#text }));
  }

  async read() {
    const reading = externalcontentmanager.getContent(this.#page.content, ([{ content }]) => readText(content));
    // A failed reading becomes null instead of an exception, so the drawing below happens either
    // way.
    this.#text = await this.during(reading.catch(() => null));
    this.render();
    // After the drawing, because the widget's place is looked up in the markup just made.
    if (this.#page.sharedAs && canShare()) await this.#offerSharing(this.#page.sharedAs);
  }

  /** Videos and the like need the network; who has none is told before anything opens. */
  openPage(event: ViewEvent) {
    // With a network the tap keeps its default behaviour; only without one is it stopped.
    if (commonutils.hasNetworkAccess()) return;
    event.preventDefault();
    this.showAlert(common.noNetworkAlertMsg, common.failureCallbackGenericTitle);
  }

  /**
   * Has its own error handling: when the texts for sharing cannot be read, an alert says so and
   * the text stays on the page.
   */
  async #offerSharing(page: string) {
    try {
      const { message, subject, image } = await this.during(sharingTextsOf(page));
      const place = this.el.querySelector<HTMLElement>('[data-qb="share"]');
      const text = commonutils.formatMessage(message, mobileconfig.serviceHostExact);
      // Without a place for it in the markup, no widget is made.
      if (place) new SocialSharingWidget(place, text, subject, image).render();
    } catch {
      this.showAlert(common.generalError);
    }
  }
}
