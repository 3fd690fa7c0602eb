/*
 * Runs the landing page with buttons to the other pages, a row of promotions and the recent
 * entries of a signed-in player. Promotions and entries are read side by side once the page
 * stands, and a failure of one leaves the other as it is. After a ticket was submitted, the
 * entries are read repeatedly until their number changes or the player leaves. That loop compares
 * with the list drawn last and stops by the signal of the visit, which render renews and the
 * removal of the view aborts.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import type { SecondChanceSubmission } from 'site/externalServices/qb/js/models/SecondChanceSubmissionModel';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { setHtml } from 'site/js/utils/common/dom';
import { html } from 'site/js/utils/common/html';
import { inBackground } from 'site/js/utils/common/inBackground';
import { readRecords } from 'site/js/utils/common/records';
import { quietly } from 'site/js/utils/loader/Loader';
import { TaskRetryManager } from 'site/js/utils/managers/TaskRetryManager';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';
import { redirectSignedIn, whenSignedIn } from 'site/js/utils/session/whenSignedIn';
import { BaseView } from 'site/js/views/BaseView';
import { on, type ViewEvent } from 'site/js/views/CommonBaseView';
import { externalcontentmanager } from 'site/packages/cms/js/ExternalContentManager';
import { openDocumentLink } from 'site/packages/layout/home/utils/openDocumentLink';
import { type Promotion, PromotionsTmpl, SecondChanceLandingTmpl } from '../templates/SecondChanceLandingTmpl';
import { SecondChanceRecentEntriesSecctionTmpl } from '../templates/SecondChanceRecentEntriesSecctionTmpl';
import { SecondChanceGameManager } from '../utils/SecondChanceGameManager';

/**
 * The first reading and the repeated ones share this call, so the numbers compared later come from
 * the same list.
 */
const readEntries = () => SecondChanceGameManager.getEntries('all', 'lastyear');

/** An entry whose game has no picture here is left out. */
const pictured = ({ gameName }: SecondChanceSubmission) => {
  const game = gameconfigmanager.getGameConfiguration(gameName);
  // One game is shown by its imageLogo instead of its image; lower case makes the comparison
  // independent of how the name is written.
  const picture = gameName.toLowerCase() === 'powerball' ? game?.imageLogo : game?.image;
  // A list of one or of none, which flatMap in #draw joins into the pictures to show.
  return picture ? [{ gameName, gameClass: game?.classname, picture }] : [];
};

/** The way to all of second chance, with the player's latest entries. */
export class SecondChanceLandingView extends BaseView {
  #entries: readonly SecondChanceSubmission[] = [];
  #visit = new AbortController();

  override events() {
    return {
      'click [data-qb-selector="drawsAndPrizesBtn"]': () => redirectSignedIn('#secondChance/drawsAndPrizes'),
      'click [data-qb-selector="resultsAndWinnersBtn"]': () => redirectSignedIn('#secondChance/resultsAndWinners'),
      'click [data-qb-selector="myEntriesBtn"]': () => this.redirect('#secondChance/myEntries'),
      'click [data-qb-selector="howItWorksBtn"]': () => this.redirect('#secondChance/howItWorks'),
      'click [data-qb-selector="submitBtn"]': this.submitTicket,
      'click [data-qb-selector="carouselItem"]': this.openPromotion,
    };
  }

  override messageBusEventHandlers() {
    // A visitor who signs in while the page is open gets the entries now, because the first call
    // returned without reading.
    return [on(EVENTS.SESSION_LOGIN_ALL_PROCESSES_COMPLETE, this.showEntries)];
  }

  async handlePageChange() {
    await this.changePage();
    // Both turn a failed reading into an empty list, so neither failure rejects the pair.
    await Promise.all([this.showPromotions(), this.showEntries()]);
  }

  override render(): this {
    // An aborted controller cannot be used again, so each render starts a new one; with the old
    // one, waiting for an entry after a return to the page would be called off from the start.
    this.#visit = new AbortController();
    this.#entries = [];
    this.renderPanels({ showNav: true });
    return this.renderTemplate(SecondChanceLandingTmpl({ hasPlayer: session.isAuthenticated() }));
  }

  override onViewRemove() {
    super.onViewRemove();
    this.#visit.abort();
  }

  async showPromotions() {
    const { secondChanceContent } = mobileconfig.cms.endPoints;
    const reading = quietly(() =>
      externalcontentmanager.getContent(secondChanceContent, ([{ games }]) => readRecords<Promotion>(games, 'image')),
    );
    // A failed reading counts as having no promotions: in both cases the row is removed rather
    // than left empty.
    const promotions = await this.during(reading.catch(() => []));
    const row = this.$('[data-qb="promotions"]');
    if (promotions.length) setHtml(row, PromotionsTmpl(promotions));
    else row.remove();
  }

  async showEntries() {
    if (!session.isAuthenticated()) return;
    this.#draw(await this.during(readEntries().catch(() => [])));
  }

  submitTicket() {
    whenSignedIn(() =>
      messagebus.publish(EVENTS.OPEN_POPUP, {
        popupClass: 'submitTicket',
        // The waiting starts when the results are shown and runs in the background, so the popup
        // does not depend on it.
        onShowResultsCallback: () => inBackground('SecondChanceLandingView', this.awaitNewEntry()),
      }),
    );
  }

  openPromotion({ currentTarget }: ViewEvent) {
    const { qbUrl } = currentTarget.dataset;
    // A promotion with an address opens it; without one, a tap offers to submit a ticket.
    if (qbUrl) openDocumentLink(qbUrl);
    else this.submitTicket();
  }

  /** A code joins the entries some time after it was accepted. */
  async awaitNewEntry() {
    const entries = await TaskRetryManager.runWithRetry({
      label: 'SecondChanceLandingView._getRecentEntries',
      retryLimit: mobileconfig.secondChanceRecentEntriesRetryLimit,
      timeBetweenAttempts: mobileconfig.secondChanceRecentEntriesCallbackTimeout,
      signal: this.#visit.signal,
      retryLogicFunction: async () => {
        const read = await readEntries().catch(() => undefined);
        // Throwing is what asks for another attempt. With two entries at hand, a reading of two
        // throws and a reading of three is returned. A failed reading is undefined, which equals
        // no length, so it ends the attempts as well, without entries.
        if (read?.length === this.#entries.length) throw new Error('There is no new entry yet.');
        return read;
      },
    });
    // Without a result the entries on screen stay as they are.
    if (entries) this.#draw(entries);
  }

  #draw(entries: readonly SecondChanceSubmission[]) {
    // Keeps the whole list, including entries without a picture, because awaitNewEntry compares
    // its length. Of Lotto and Fantasy 5 only the first may be drawn, yet two are counted.
    this.#entries = entries;
    // An empty list clears the place altogether instead of showing a section without entries.
    const markup = entries.length ? SecondChanceRecentEntriesSecctionTmpl(entries.flatMap(pictured)) : html``;
    setHtml(this.$('[data-qb="recent-entries"]'), markup);
  }
}
