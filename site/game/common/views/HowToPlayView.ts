/*
 * Shows a game's rules in a frame, at an address made of a prefix from the content service and the
 * game's own `howtoplay`. A page change first draws an empty titled page, then reads the content
 * record, requests the address, and renders again with the frame once that request has succeeded.
 * Any failure on the way ends in an alert.
 */
import $ from 'jquery';
import { mobileconfig } from 'site/config/MobileConfig';
import type { GameConfig } from 'site/game/common/GameConfig';
import { mobileapp } from 'site/js/bootstrap/namespace';
import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import { html } from 'site/js/utils/common/html';
import { readRecord } from 'site/js/utils/common/records';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { common } from 'site/nls/i18n';
import { externalcontentmanager } from 'site/packages/cms/js/ExternalContentManager';
import { EmbeddedIFrameView } from 'site/packages/embeddedContent/views/EmbeddedIFrameView';
import { DocumentPageTmpl } from 'site/packages/player/templates/DocumentPageTmpl';

interface HowToPlay {
  /** The addresses of the games' pages begin with it. */
  url: string;
  pageTitle: string;
  loadingMessage: string;
  loadingMessageVisible: boolean;
  messageOnFailure: string;
}

/** How a game is played, on a page of the content service. */
export class HowToPlayView extends EmbeddedIFrameView {
  readonly #game: GameConfig;
  /**
   * Undefined until the address has answered; render chooses between the frame and the empty page
   * by it.
   */
  #page?: { url: string; title: string };

  constructor(game: GameConfig, options: StartOptions) {
    super(options);
    this.#game = game;
  }

  async handlePageChange() {
    // Cleared before the page change, so that a render during it cannot show the frame of an
    // earlier visit.
    this.#page = undefined;
    await this.changePage();
    let failure = common.unableToLoadContent;
    try {
      const content = await this.during(
        externalcontentmanager.getContent(mobileconfig.cms.endPoints.howToPlayContent, ([item]) =>
          readRecord<HowToPlay>(item, 'url'),
        ),
      );
      // From here on a failure is told in the record's words; before it, only the general text is
      // at hand.
      failure = content.messageOnFailure;
      const url = content.url + this.#game.howtoplay;
      // A frame does not tell when it stays empty.
      const request = $.ajax({ url, dataType: 'text' });
      if (content.loadingMessageVisible) mobileapp.loader('show', content.loadingMessage);
      // Turns jQuery's request into a native promise, which rejects on a status such as 404 and so
      // skips the frame.
      await this.during(Promise.resolve(request));
      this.#page = { url, title: content.pageTitle };
      this.render();
    } catch {
      this.showAlert(failure, common.failureCallbackGenericTitle, '#');
    }
  }

  override render() {
    navmanager.backButtonUrl = '#';
    this.renderPanels({ backUrl: '#', hideUserbar: true });
    if (this.#page) return super.render(this.#page.url, this.#page.title);
    return this.renderTemplate(DocumentPageTmpl({ title: common.howToPlayTitle, content: html`` }));
  }
}
