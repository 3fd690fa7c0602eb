/*
 * Reduces the catalogue reply to the tickets on sale, then lets callers take out those whose ids
 * the content service lists as invalid. The first step happens in parse(), the second on request
 * and on the models in memory, so the collection has to be fetched before either getter has
 * anything to return.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { BaseCollection } from 'site/js/models/BaseCollection';
import { readRecords, readTexts, withoutNulls } from 'site/js/utils/common/records';
import { store } from 'site/js/utils/common/store';
import { externalcontentmanager } from 'site/packages/cms/js/ExternalContentManager';
import { type InstantTicket, InstantTicketRevealSummary, onSale } from './InstantTicketRevealSummary';

/** The scratchers on sale, by the platform's clock. */
export class InstantTicketCatalogCollection extends BaseCollection<InstantTicketRevealSummary> {
  override get model() {
    return InstantTicketRevealSummary;
  }

  override parse(reply: { games?: InstantTicket[] }) {
    const now = store.get<number>('ktsSystemDate') ?? Date.now();
    // Infinity lets games with a future launch date through; the checks on status, price and
    // repeated ids still apply.
    return onSale(
      readRecords<InstantTicket>(withoutNulls(reply.games), 'gameId'),
      mobileconfig.allowAllInstantTickets ? Infinity : now,
    );
  }

  /** Without those that the content service has taken back; all of them when it does not answer. */
  async getFilteredCollection(): Promise<InstantTicketRevealSummary[]> {
    try {
      // Awaited inside the try, so that a rejected request also ends in the catch.
      const invalid = await externalcontentmanager.getContent(
        mobileconfig.cms.endPoints.invalidScratchers,
        ([{ invalidGames }]) => readTexts(invalidGames),
        true,
      );
      return this.models.filter((game) => !invalid.includes(String(game.get('gameId'))));
    } catch {
      return this.models;
    }
  }

  async getNInstantGames() {
    // Cut after filtering, so withdrawn games take up no places in the carousel.
    return (await this.getFilteredCollection()).slice(0, mobileconfig.homeInstantCarouselMaxLimit);
  }
}
